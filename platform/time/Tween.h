#pragma once
#include <functional>
#include <optional>

class Node;

enum class Ease { Linear, QuadOut, BackOut, ElasticOut };
/// The curve's value at t from 0 to 1.
double ease(Ease curve, double t);

struct TweenTarget {
    std::optional<double> x, y, scaleX, scaleY, rotation, alpha;
};
struct TweenOptions {
    Ease ease = Ease::QuadOut;
    double delay = 0;                       ///< seconds
    std::function<void()> step = {};        ///< after every change
    std::function<void()> end = {};
};

/// Glides the given values of a node to their targets on the one clock, also while the match is held.
/// A new tween of the same node and value replaces the old one. The node is kept until the end.
void tween(Node* node, double seconds, const TweenTarget& target, const TweenOptions& options = {});
/// Glides any value; `owner` names it: a new one of the same owner replaces the old one.
void tweenValue(
    const void* owner, double from, double to, double seconds, std::function<void(double)> set, const TweenOptions& options = {});
/// Ends all tweens of a node or owner where they stand, without their end call.
void stopTweens(const void* nodeOrOwner);

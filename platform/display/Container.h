#pragma once
#include "platform/display/Node.h"
#include <string_view>
#include <vector>

/// A node with children, drawn from the first to the last.
class Container : public Node {
public:
    /// Puts the child on top. A child that is already here moves to the top; one of another parent leaves it first.
    void add(Node* child);
    void addAt(Node* child, int index);
    /// False when it was not there.
    bool remove(Node* child);
    void removeAll();
    /// Exchanges the places of two children in the order.
    void swap(Node* first, Node* second);

    int count() const { return int(children_.size()); }
    Node* at(int index) const { return children_[index].get(); }
    int indexOf(const Node* child) const;                   ///< -1 when it is not here
    Node* child(std::string_view name) const;               ///< the first of that name, or null
    /// The first child of that name if it is of that kind, or null.
    template <class T> T* child(std::string_view name) const { return dynamic_cast<T*>(child(name)); }

    Rect bounds() const override;
    void collectPlaying(std::vector<Ref<Clip>>& clips) const override;

protected:
    ~Container() override;
    void draw(Canvas& canvas, const Canvas::State& state) const override;
    Ref<Node> copyLook() const override;
    virtual void childLeft(Node*) {}

    PoolVector<Ref<Node>> children_;
};

/// A layer whose scenery hides nobody: it is drawn depth by depth.
class DepthSorted : public Container {
protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override;
};

/// Stops every clip inside a node, at every depth, itself included.
void stopAllClips(Node* node);

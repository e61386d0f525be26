#pragma once
#include "platform/display/Clip.h"

/// A child that waits to leave as a bullet or an attacker.
bool isHitSprite(const Node& child);
/// One frame on for the child clips of a fighter's or an assist's clip, round and round, except those that wait to leave
/// and those that stand on "stop".
void stepChildClips(const Clip& clip);

#pragma once
#include <string>
#include <string_view>

/// What a text in a cue names. The studio reads this off the parameters of a handle's members: so it knows what a movie has to
/// hold, puts it there, and tells an author who names what isn't.
enum class Named { Label, Hit, Face, Checker, Grip, Bullet, Attacker, Sound };

template <Named> struct Name : std::string_view {
    Name() = default;
    Name(const char* text) : std::string_view(text) {}
    Name(const std::string& text) : std::string_view(text) {}
    Name(std::string_view text) : std::string_view(text) {}
};

using Label = Name<Named::Label>;                   ///< of the clip that the handle drives
using HitId = Name<Named::Hit>;                     ///< a row of the form's `hits`
using FaceId = Name<Named::Face>;                   ///< one of the form's `faces`
using Checker = Name<Named::Checker>;               ///< an area that finds out whether the opponent is there
using BulletChild = Name<Named::Bullet>;            ///< a child that flies off
using AttackerChild = Name<Named::Attacker>;        ///< a child that acts by itself: a `clip` of the fighter's file
using SoundId = Name<Named::Sound>;                 ///< one of content/sounds/

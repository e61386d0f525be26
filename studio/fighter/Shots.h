#pragma once
#include "studio/draw/Look.h"
#include "studio/movie/MovieBuilder.h"

/// What a fighter sends off or raises out of the ground: a short film in its colour, and the box that hits.
struct Shot {
    std::vector<std::string> film;
    double scale;                       ///< of the film
    Rect box;                           ///< game units round its own place
    enum Course {
        Loops,                          ///< goes round
        Once,                           ///< from beginning to end; again when there is time
        Lasts                           ///< opens, stands, closes
    } course;
    enum Place { Hand, Ground, Body } place;        ///< at the striking hand or weapon, ahead on the ground, round the fighter

    /// One picture a frame.
    std::vector<std::string> filmOver(int frames) const;
};

/// Draws shots, each kind once a movie.
class Shots {
public:
    Shots(MovieBuilder& movie, const Look& look, Colour colour) : movie_(movie), look_(look), colour_(colour) {}

    static bool known(const std::string& drawing);
    /// What fits to the theme of a fighter: something that flies, or something that rises where the opponent stands.
    static std::string flying(const std::string& theme);
    static std::string rising(const std::string& theme);

    /// `size` is a radius in game units.
    Shot make(const std::string& drawing, double size);

private:
    MovieBuilder& movie_;
    const Look& look_;
    Colour colour_;
};

#pragma once
#include "studio/draw/Pen.h"

namespace drawings {

/// Something that stands and stirs; a life moves it. It has its base at (0, 0), is 2 high and looks to the right or at us.
/// `stir` goes round from 0 to 1 in its own small motion.
struct Thing {
    const char* name;
    void (*draw)(Pen& pen, Colour colour, double stir);
    const char* life; ///< that suits it best
    enum Bearing { Upright, Tumbles, TipUp, TipDown } bearing = Upright; ///< in flight: a tip goes first
    double bulk = 1; ///< of the life's usual size
};

// The families, each in a file of its name
std::vector<Thing> waterAnimals();
std::vector<Thing> landAnimals();
std::vector<Thing> airAnimals();
std::vector<Thing> buildings();
std::vector<Thing> harbour();
std::vector<Thing> tools();
std::vector<Thing> kitchen();
std::vector<Thing> belongings();
std::vector<Thing> landscape();
std::vector<Thing> growth();
std::vector<Thing> finds();
std::vector<Thing> music();
std::vector<Thing> effigies();
std::vector<Thing> limbs();
std::vector<Thing> treats();
std::vector<Thing> rooms();
std::vector<Thing> arms();
std::vector<Thing> rides();
std::vector<Thing> landmarks();
}

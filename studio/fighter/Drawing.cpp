/*
 * Turns a word such as "pillar:30+60" into a Drawing and back, and works out its measures from the
 * catalogue. A name belongs to a power, a scene or a thing; a thing is moved by a life, which
 * supplies its staging. The measuring methods build on staging() and radius(), and a value written
 * in the word goes before the catalogue's.
 */
#include "studio/fighter/Drawing.h"
#include "platform/core/Nearest.h"
#include "studio/drawings/Catalogue.h"
#include <charconv>
#include <sstream>
#include <stdexcept>

using drawings::Catalogue;
using drawings::named;

namespace {
constexpr std::string_view signs = ":+-^*>#";

void expectAmong(const std::vector<std::string>& known, const std::string& name, const std::string& kind)
{
    if (std::ranges::count(known, name) == 0) refuseName(kind, name, known);
}

/// One sign and its value, such as "^40".
void readDetail(Drawing& drawing, std::string_view detail)
{
    // The whole rest after the sign must be a number within the limits; "30x" is refused just like
    // one out of range.
    const auto number = [&](double least, double most) {
        double value = 0;
        const auto [end, error] = std::from_chars(detail.data() + 1, detail.data() + detail.size(), value);
        if (error == std::errc() && end == detail.data() + detail.size() && value >= least && value <= most) return value;
        throw std::runtime_error("\"" + std::string(detail) + "\" needs a number from " + std::to_string(int(least)) + " to " +
            std::to_string(int(most)));
    };
    switch (detail[0]) {
    case ':': drawing.size = number(1, 200); break;
    case '+': drawing.ahead = number(0, 2000); break;
    case '-': drawing.ahead = -number(0, 2000); break;
    case '^': drawing.higher = number(-2000, 2000); break;
    case '*': drawing.number = int(number(1, 30)); break;
    case '>': drawing.path = number(-2000, 2000); break;
    // The colour is handed on with its sign, unlike the numbers.
    case '#': drawing.colour = rgb(detail); break;
    }
}

template <class Kind> void addNames(std::vector<std::string>& names, const std::vector<Kind>& all)
{
    for (const Kind& one : all) names.push_back(one.name);
}

const drawings::Life* lifeOf(const Drawing& drawing) { return Catalogue::get().lifeOf(drawing.name, drawing.life); }

// Grows with the power between 8 and 26 pixels: a power of 200 gives 16.
double shotSize(double power) { return std::round(std::clamp(7 + power * .045, 8.0, 26.0)); }
}

Drawing Drawing::read(std::string_view word)
{
    Drawing drawing;
    size_t next = word.find_first_of(signs);
    const std::string_view title = word.substr(0, next);
    // The dot is sought only ahead of the first sign, so one in ":1.5" doesn't count. Without a
    // dot, npos + 1 wraps to 0 and the whole title is the name.
    const size_t dot = title.find('.');
    drawing.name = title.substr(dot + 1);
    expectAmong(names(), drawing.name, "drawing");
    if (dot != title.npos) {
        drawing.life = title.substr(0, dot);
        expectAmong(lives(), drawing.life, "life");
        if (!lifeOf(drawing)) throw std::runtime_error("\"" + drawing.name + "\" moves by itself: only things take a life");
    }
    while (next != word.npos) {
        const size_t start = next;
        // A minus right after "^" or ">" belongs to the value. Without skipping it, "^-40" would
        // be split into an empty "^" and a "-40" that moves the drawing back.
        const bool negative = word.substr(start).starts_with("^-") || word.substr(start).starts_with(">-");
        next = word.find_first_of(signs, start + 1 + negative);
        readDetail(drawing, word.substr(start, next - start));
    }
    return drawing;
}

std::string Drawing::text() const
{
    std::ostringstream word;
    word << life << (life.empty() ? "" : ".") << name;
    if (size > 0) word << ':' << size;
    if (ahead != 0) word << (ahead > 0 ? "+" : "") << ahead;
    if (higher != 0) word << '^' << higher;
    if (number > 0) word << '*' << number;
    // Written even when it is 0, as a path of 0 differs from none.
    if (path) word << '>' << *path;
    if (colour) word << drawings::hexOf(*colour);
    return word.str();
}

std::vector<std::string> Drawing::names()
{
    std::vector<std::string> names;
    addNames(names, Catalogue::get().powers);
    addNames(names, Catalogue::get().scenes);
    addNames(names, Catalogue::get().things);
    return names;
}

std::vector<std::string> Drawing::lives()
{
    std::vector<std::string> names;
    addNames(names, Catalogue::get().lives);
    return names;
}

drawings::Staging Drawing::staging() const
{
    if (const drawings::Power* power = named(Catalogue::get().powers, name)) return power->staging();
    if (const drawings::Scene* scene = named(Catalogue::get().scenes, name)) {
        // A copy, so that the shift doesn't alter the catalogue.
        drawings::Staging staging = scene->staging;
        staging.box.x += scene->shift.x, staging.box.y += scene->shift.y;
        return staging;
    }
    drawings::Staging staging = lifeOf(*this)->staging;
    const double bulk = named(Catalogue::get().things, name)->bulk;
    staging.size = std::round(staging.size * bulk);
    // The way counts in radii, so dividing keeps the pixels: size 20 and way 3 with bulk 2 become
    // 40 and 1.5, both 60 pixels.
    staging.way /= bulk;
    staging.flies = true;
    return staging;
}

bool Drawing::isGrounded() const
{
    const drawings::Scene* scene = named(Catalogue::get().scenes, name);
    return place() == Place::Ground && !staging().hovers && !(scene && scene->shift.y < 0);
}

int Drawing::count() const
{
    const drawings::Life* moved = lifeOf(*this);
    return number > 0 ? number : std::max(1, moved ? moved->count : 1);
}

int Drawing::pieces() const
{
    const drawings::Life* moved = lifeOf(*this);
    // A life with a count of its own is one piece, however many it shows.
    return moved && moved->count > 0 ? 1 : count();
}

double Drawing::radius(double power) const
{
    const double usual = staging().size;
    // The written size, then the catalogue's, then one from the power: 200 gives 16 * 1.3, rounded
    // to 21.
    return size > 0 ? size : usual > 0 ? usual : std::round(shotSize(power) * 1.3);
}

double Drawing::bulletRadius(double power) const
{
    return size > 0 ? size : staging().size > 0 ? shotSize(power) + 3 : shotSize(power); // a shape needs more room than a glow
}

Rect Drawing::box(double power) const
{
    const drawings::Staging row = staging();
    // Copies may spread to either side: three with apart at -2 make more -4, which moves the left
    // edge four radii back and widens the box by as much. Y points down, so higher is subtracted.
    const double more = row.apart * (count() - 1), k = radius(power);
    return {ahead + (row.box.x + std::min(0.0, more)) * k, row.box.y * k - higher, (row.box.width + std::abs(more)) * k,
        row.box.height * k};
}

Point Drawing::placeFrom(const Point& hand, double power) const
{
    switch (place()) {
    // The radius is added so that a bigger drawing stands farther off.
    case Place::Ground: return {22 + radius(power), 0};
    case Place::Body: return {0, -26};
    default: return hand;
    }
}

int Drawing::framesUnderWay(int hits) const { return path ? hits : std::max(hits, int(staging().strikingFrames())); }

double Drawing::way(double power, int frames) const
{
    const drawings::Staging row = staging();
    // Fewer frames than it strikes for cover only their share: way 2, radius 30 and 5 of 10 frames
    // make 30 pixels, and more than 10 frames stay at 60.
    return path ? *path : row.way * radius(power) * std::min(1.0, frames / row.strikingFrames());
}

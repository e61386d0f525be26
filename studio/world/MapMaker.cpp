/*
 * Collects things, which can be drawn, and items, which put them on layers, and writes the whole
 * as a movie or as a still picture. An item knows its thing only by name, and the name is looked
 * up on writing, so the order of adding is free but a missing thing throws then. The movie gets a
 * picture or clip for each thing first; after that the layers are filled with items that refer to
 * them, and moving items are wrapped in clips with key frames.
 */
#include "studio/world/MapMaker.h"
#include <algorithm>
#include <cmath>
#include <stdexcept>

void MapMaker::paint(Layer layer, const Rect& around, const Drawing& draw, double scale)
{
    constexpr double widest = 600;                          // so that a page takes it
    constexpr double grid = 10;                             // whole pixels at every scale: no seam shows
    const int parts = int(std::ceil(around.width / widest));
    // A width of 1300 makes 3 parts of 433.3 each. The inner cuts are rounded down to 430 and 860
    // and the last is the exact width, so the pieces are 430, 430 and 440 wide and nothing is
    // lost.
    const double part = around.width / parts;
    const auto cut = [&](int i) { return i < parts ? std::floor(i * part / grid) * grid : around.width; };
    for (int i = 0; i < parts; ++i) {
        const double from = cut(i), to = cut(i + 1);
        // Things are not taken out again, so their number gives a fresh name each time.
        const std::string name = "paint" + std::to_string(things_.size());
        thing(name, {around.x + from, around.y, to - from, around.height}, draw, scale);
        put(layer, name, {});
    }
}

void MapMaker::thing(const std::string& name, const Rect& around, const Drawing& draw, double scale)
{
    // A still is a film of one picture that ignores its phase, so both kinds can be drawn alike. A
    // name used twice replaces the earlier thing, also for items already put.
    things_[name] = {around, scale, [=](cairo_t* c, double) { draw(c); }, 1, 1};
}

MapMaker::Thing& MapMaker::film(
    const std::string& name, const Rect& around, int pictures, int hold, const Film& draw, double scale)
{
    // The caller may set script and labels through this reference; a std::map keeps it good while
    // more things are added.
    return things_[name] = {around, scale, draw, pictures, hold};
}

MapMaker::Item& MapMaker::put(Layer layer, const std::string& thing, const Place& place)
{
    // The returned reference holds only until the next item joins this layer, as the vector may
    // then move its contents.
    layers_[layer].push_back({thing, 1, {place}});
    return layers_[layer].back();
}

MapMaker::Item& MapMaker::move(
    Layer layer, const std::string& thing, int frames, const std::function<Place(double)>& at, int steps, double start)
{
    // Only the fraction of start counts: 2.25 becomes .25, and -.25 becomes .75.
    Item item{thing, frames, {}, start - std::floor(start)};
    // Both ends are included, so 12 steps give 13 places. steps must be at least 1, as it divides.
    for (int i = 0; i <= steps; ++i) item.way.push_back(at(double(i) / steps));
    layers_[layer].push_back(std::move(item));
    return layers_[layer].back();
}

MapMaker::Item& MapMaker::sway(
    Layer layer, const std::string& thing, const Place& place, double degrees, int frames, double start)
{
    const auto at = [=](double t) {
        Place swung = place;
        // A whole sine wave ends where it began, so the round closes. With 12 steps the keys 3 and
        // 9 hit the full swing to either side.
        swung.rotation += degrees * std::sin(2 * M_PI * t);
        return swung;
    };
    return move(layer, thing, frames, at, 12, start);
}

MapMaker::Item& MapMaker::glow(Layer layer, const std::string& thing, const Place& place, int frames, double start)
{
    const auto at = [=](double t) {
        Place lit = place;
        // Goes between half and all of the place's own alpha, starting at three quarters.
        lit.alpha *= .75 + .25 * std::sin(2 * M_PI * t);
        return lit;
    };
    Item& item = move(layer, thing, frames, at, 12, start);
    item.blend = "add";
    return item;
}

Place MapMaker::Item::place(double share) const
{
    // With 13 places a share of .3 gives step 3.6: six tenths of the way from way[3] to way[4]. At
    // share 1, or with a single place, the min keeps both on the last one.
    const double step = share * double(way.size() - 1);
    const Place &from = way[size_t(step)], &to = way[std::min(size_t(step) + 1, way.size() - 1)];
    const double part = step - std::floor(step);
    return {std::lerp(from.x, to.x, part), std::lerp(from.y, to.y, part), std::lerp(from.scaleX, to.scaleX, part),
        std::lerp(from.scaleY, to.scaleY, part), std::lerp(from.rotation, to.rotation, part),
        std::lerp(from.alpha, to.alpha, part)};
}

const MapMaker::Thing& MapMaker::found(const std::string& name) const
{
    const auto thing = things_.find(name);
    if (thing == things_.end()) throw std::runtime_error("There is no \"" + name + "\" to put on the map");
    return thing->second;
}

/// All pictures, and a clip for every film.
void MapMaker::draw(MovieBuilder& movie) const
{
    for (const auto& [name, thing] : things_) {
        if (thing.pictures == 1) {
            movie.picture(name, thing.around, thing.scale, [&](cairo_t* c) { thing.draw(c, 0); });
            continue;
        }
        std::vector<std::string> film;
        for (int i = 0; i < thing.pictures; ++i) {
            const std::string picture = name + "." + std::to_string(i);
            // The phase stops short of 1, which would show the first picture again: three pictures
            // get 0, 1/3 and 2/3. Held for 2 frames each, they make a clip of 6.
            movie.picture(picture, thing.around, thing.scale, [&](cairo_t* c) { thing.draw(c, double(i) / thing.pictures); });
            film.insert(film.end(), thing.hold, picture);
        }
        // The clip bears the thing's plain name, by which hasClip later tells a film from a still.
        ClipBuilder& clip = movie.clip(name, int(film.size())).script(thing.script);
        for (const auto& [label, frame] : thing.labels) clip.label(label, frame);
        clip.film(film);
    }
}

/// A clip that holds the item and moves it.
std::string MapMaker::symbol(MovieBuilder& movie, const Item& item, int number) const
{
    const std::string name = "item" + std::to_string(number);
    ClipBuilder& clip = movie.clip(name, item.frames);
    ChildBuilder& child = movie.hasClip(item.thing) ? clip.clip(item.thing) : clip.picture(item.thing);
    child.blend(item.blend).at(item.place(item.start));
    const int steps = int(item.way.size()) - 1;
    // The timeline starts in the middle of the way. With 64 frames, 8 steps and start .25, way[3]
    // falls on frame 9 and the end, way[8], on 49; way[0] follows on 50, way[1] on 57, and frame
    // 64 is back at the starting place.
    const auto key = [&](double share, const Place& place) {        // share: from the item's start on
        const int frame = 1 + int(share * item.frames);
        // Keys must go forward and stay within the clip. When there are more steps than frames,
        // several fall on the same one and the first stays.
        if (frame > child.keys.back().frame && frame <= item.frames) child.key(frame, place);
    };
    for (int i = 1; i <= steps; ++i)
        if (const double share = double(i) / steps; share > item.start) key(share - item.start, item.way[i]);
    if (item.start > 0) key(1 - item.start + 1. / item.frames, item.way[0]);        // from the end it jumps to the beginning
    for (int i = 1; i <= steps; ++i)
        if (const double share = double(i) / steps; share < item.start) key(1 - item.start + share, item.way[i]);
    // Closes the round on the last frame, for rounding can leave the final step short of it. A
    // still item has no steps and needs no second key.
    if (steps > 0) key(1 - 1. / item.frames, item.start > 0 ? item.place(item.start) : item.way.back());
    return name;
}

/// The stage is as wide as what stands on the ground.
void MapMaker::checkWidth(const Item& item) const
{
    // Looks at all places of the way, since an item may start inside and drift out. The box is
    // turned and scaled as placed, and .01 forgives rounding.
    for (const Place& place : item.way) {
        const Rect box = Matrix::place(place.x, place.y, place.scaleX, place.scaleY, place.rotation) * found(item.thing).around;
        if (box.x < -.01 || box.right() > width + .01) throw std::runtime_error("\"" + item.thing + "\" sticks out of the map");
    }
}

void MapMaker::write(const std::string& path) const
{
    constexpr double brink = 30;                // so far from its sides the stage ends for fighters: they stay in the picture
    MovieBuilder movie;
    // Comes first, because both symbol and fill ask the movie whether a thing has become a clip or
    // a picture.
    draw(movie);
    ClipBuilder& root = movie.clip("root");
    ClipBuilder& ground = movie.clip("ground");
    ChildBuilder& sky = root.container("bg").at({.scaleX = 1.04, .scaleY = 1.04}); // larger than the screen, which may shake
    root.clip("ground", "map");

    int number = 0;
    const auto fill = [&](Layer layer, auto& holder, double x, double y, bool clips) {
        for (const Item& item : layers_[layer]) {
            // In Near and Front even an item that stands still gets its own clip; elsewhere only
            // one that moves.
            const bool wrapped = clips || item.way.size() > 1;
            const bool roams = !found(item.thing).script.empty();           // its script counts from the place where it is put
            ChildBuilder& child = wrapped                     ? holder.clip(symbol(movie, item, number++))
                                  : roams                     ? holder.container("")
                                  : movie.hasClip(item.thing) ? holder.clip(item.thing)
                                                              : holder.picture(item.thing);
            if (roams) child.clip(item.thing, item.thing);
            // The clip from symbol already holds place and blend, so its holder gets only the
            // layer's offset; otherwise both would apply twice.
            Place place = wrapped ? Place{} : item.way[0];
            place.x += x, place.y += y;
            child.at(place);
            if (!wrapped) child.blend(item.blend);
        }
    };
    const auto has = [&](Layer layer) { return !layers_[layer].empty(); };
    for (const Item& item : layers_[Ground]) checkWidth(item);
    fill(Sky, sky, 0, 0, false);
    // The origin of map_bg is the middle of the lower edge, so its items are shifted back: in a
    // map 1000 wide by -485 and -600, which brings x 500 to 15.
    if (has(Far)) fill(Far, root.container("map_bg").at(width / 2, bottom), (brink - width) / 2, -bottom, false);
    fill(Ground, ground, 0, 0, false);
    if (has(Near) || has(Air)) {
        ChildBuilder& near = root.container("front_fix");
        fill(Near, near, 0, 0, true);
        // Air lies in one container of its own inside front_fix, apart from the clips of the Near
        // items.
        if (has(Air)) fill(Air, near.container(), 0, 0, false);
    }
    if (has(Front)) fill(Front, root.container("front"), 0, 0, true);

    const auto marker = [&](const char* name, double x, double y) { root.container(name).at(x, y); };
    // Markers are empty containers of which only name and position count. A map 1000 wide has its
    // lines at 30 and 970 and the two players at 370 and 630.
    marker("line_left", brink, 0);
    marker("line_right", width - brink, 0);
    marker("line_bottom", 0, bottom);
    marker("line_player_bottom", 0, feet);
    marker("p1", width / 2 - 130, feet);
    marker("p2", width / 2 + 130, feet);
    if (!platforms_.empty()) {
        movie.picture("platform", {0, 0, 10, 10}, 1, [](cairo_t* c) { cairo_paint(c); });
        ChildBuilder& floor = root.container("floor");
        // The picture is 10 wide, so a platform of length 120 is scaled by 12; its thickness stays
        // the same for all.
        for (const Rect& platform : platforms_)
            floor.picture("platform").at({.x = platform.x, .y = platform.y, .scaleX = platform.width / 10});
    }
    movie.write(path);
}

void MapMaker::writePicture(const std::string& path) const
{
    constexpr int pictureWidth = 450, pictureHeight = 240;
    constexpr double zoom = 1.25, shown = double(pictureWidth) / 800;
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, pictureWidth, pictureHeight);
    cairo_t* c = cairo_create(surface);
    cairo_scale(c, shown, shown);
    // The picture shows 800 by about 427 units, so everything moves up by about 173 and the lower
    // part of the screen remains.
    cairo_translate(c, 0, -(600 - pictureHeight / shown));
    // The part of the ground that fills the screen at this zoom, 640 by 480, centred and at the
    // bottom: for a width of 1000 it starts at x 180, y 120.
    const double left = (width - 800 / zoom) / 2, top = 600 - 600 / zoom;
    for (int layer = Sky; layer < Front; ++layer) {
        cairo_save(c);
        if (layer == Far) {
            // Shifts by only half of left, since this layer moves half as much as the ground, and
            // scales by 1.25 about the middle of the lower edge.
            cairo_translate(c, width / 2 - .5 * left, 600 + .1 * top);
            cairo_scale(c, 1 + .2 * zoom, 1 + .2 * zoom);
            cairo_translate(c, -width / 2, -600);
        } else if (layer != Sky) {
            cairo_scale(c, zoom, zoom);
            cairo_translate(c, -left, -top);
        }
        for (const Item& item : layers_[layer]) {
            const Thing& thing = found(item.thing);
            // The place where the movie's first frame has it, so picture and game begin alike.
            const Place place = item.place(item.start);
            cairo_save(c);
            cairo_translate(c, place.x, place.y);
            cairo_rotate(c, place.rotation * M_PI / 180);
            cairo_scale(c, place.scaleX, place.scaleY);
            // Three units wider than the thing, so that neighbouring parts of a painted layer
            // overlap.
            cairo_rectangle(c, thing.around.x, thing.around.y, thing.around.width + 3, thing.around.height);
            cairo_set_antialias(c, CAIRO_ANTIALIAS_NONE);           // neighbours meet without a seam
            cairo_clip(c);
            cairo_set_antialias(c, CAIRO_ANTIALIAS_DEFAULT);
            // Drawn as a group, so that alpha and added light act once on the finished thing and
            // not on each stroke where strokes overlap.
            cairo_push_group(c);
            thing.draw(c, 0);
            cairo_pop_group_to_source(c);
            if (item.blend == "add") cairo_set_operator(c, CAIRO_OPERATOR_ADD);
            cairo_paint_with_alpha(c, place.alpha);
            cairo_restore(c);
        }
        cairo_restore(c);
    }
    cairo_destroy(c);
    // The status is kept until the surface is released, so a failed write throws without leaving
    // it behind.
    const cairo_status_t status = cairo_surface_write_to_png(surface, path.c_str());
    cairo_surface_destroy(surface);
    if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(path + ": " + cairo_status_to_string(status));
}

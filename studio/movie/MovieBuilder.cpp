/*
 * Collects pictures, sounds, figures, poses and clips by name, then turns them into one
 * FlatBuffers movie. Pictures are drawn with cairo and trimmed as they are added; sounds are kept
 * as paths until finish() reads them. Each name map holds the position of an entry in its list,
 * and finish() writes the lists in that same order, so these positions serve as references inside
 * the file. finish() packs the pictures into pages first, lasting ones before fleeting ones, then
 * writes the tables, and write() packs the result and saves it.
 */
#include "studio/movie/MovieBuilder.h"
#include "platform/files/Files.h"
#include "studio/movie/Pieces.h"
#include <algorithm>
#include <cmath>
#include <cstring>
#include <fstream>
#include <stdexcept>

namespace {
/// What cairo drew, without its empty edges; `left` and `top` tell how much went. They are whole units of so many pixels:
/// at the size of one pixel a unit, nothing gets blurred by half a pixel.
Pixels trimmed(cairo_surface_t* surface, int unit, int& left, int& top)
{
    // Cairo may still hold back drawing; its pixels may be read directly only after a flush.
    cairo_surface_flush(surface);
    const int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
    // Cairo gives the stride in bytes and may pad rows, so rows are stepped by this count of
    // four-byte pixels and not by the width.
    const int stride = cairo_image_surface_get_stride(surface) / 4;
    const auto* from = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(surface));
    int right = 0, bottom = 0;
    // The bounds start inside out, so the first pixel with any alpha sets all four. `right` and
    // `bottom` lie one past the last such pixel.
    left = width, top = height;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            if (from[y * stride + x] >> 24) {
                left = std::min(left, x), right = std::max(right, x + 1);
                top = std::min(top, y), bottom = std::max(bottom, y + 1);
            }
    // Nothing was drawn: one transparent pixel stands in, so a picture has a size of at least 1 by
    // 1, which PagePacker::copy needs to clamp into it.
    if (right == 0) left = top = 0, right = bottom = 1;
    // Rounds down to a whole unit, which may keep a few empty pixels. With a unit of 2, a left
    // edge of 7 becomes 6, which is exactly 3 units.
    left -= left % unit, top -= top % unit;
    Pixels pixels{right - left, bottom - top, {}};
    pixels.data.reserve(size_t(pixels.width) * pixels.height);
    for (int y = top; y < bottom; ++y)
        for (int x = left; x < right; ++x) {
            // Cairo's pixel is a word with alpha on top, then red, green and blue. Red and blue
            // change places: 0xff112233 becomes 0xff332211. The colours stay multiplied by alpha,
            // as cairo keeps them.
            const uint32_t p = from[y * stride + x];
            pixels.data.push_back((p & 0xff00ff00u) | (p >> 16 & 0xff) | (p & 0xff) << 16);
        }
    return pixels;
}
}

void MovieBuilder::picture(const std::string& name, const Rect& around, double scale, const Drawing& draw)
{
    // Checked before anything is drawn, so asking again for a known name costs no drawing.
    if (hasPicture(name)) return;
    // A sketch still registers the name, with a single transparent pixel, so that references to it
    // resolve as in the full movie.
    if (sketch) {
        pictureNumber_[name] = int(pictures_.size());
        return pictures_.push_back({name, {1, 1, {0}}, around.x, around.y, scale});
    }
    cairo_surface_t* surface = cairo_image_surface_create(
        CAIRO_FORMAT_ARGB32, int(std::ceil(around.width * scale)), int(std::ceil(around.height * scale)));
    cairo_t* c = cairo_create(surface);
    cairo_scale(c, scale, scale);
    // Shifts in units, since the scale is already set. With {-50, -20, 100, 40} at scale 2, the
    // surface is 200 by 80 pixels and the registration point falls on pixel (100, 40).
    cairo_translate(c, -around.x, -around.y);
    draw(c);
    // A cairo error sticks to its context, so one look after drawing covers the steps before it as
    // well. The status is kept while context and surface are released, and the throw comes last.
    const cairo_status_t status = cairo_status(c);
    cairo_destroy(c);
    int left, top;
    Pixels pixels;
    // A scale below 1 would give a unit of 0, by which the trimming can't divide; 1 is the least.
    if (status == CAIRO_STATUS_SUCCESS) pixels = trimmed(surface, std::max(1, int(scale)), left, top);
    cairo_surface_destroy(surface);
    if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error("Picture \"" + name + "\": " + cairo_status_to_string(status));
    pictureNumber_[name] = int(pictures_.size());
    // The trimmed pixels are turned back into units: 6 pixels off the left at scale 2 move an edge
    // at -50 to -47.
    pictures_.push_back({name, std::move(pixels), around.x + left / scale, around.y + top / scale, scale});
}

void MovieBuilder::fleetingPicture(const std::string& name, const Rect& around, double scale, const Drawing& draw)
{
    picture(name, around, scale, draw);
    // The name is there by now, whether drawn just now or earlier. One drawn earlier keeps its
    // pixels and becomes fleeting too.
    pictures_[pictureNumber_.at(name)].fleeting = true;
}

void MovieBuilder::sound(const std::string& name, const std::string& path) { sounds_.emplace_back(name, path); }

bool MovieBuilder::hasSound(const std::string& name) const
{
    return std::any_of(sounds_.begin(), sounds_.end(), [&](auto& sound) { return sound.first == name; });
}

void MovieBuilder::figure(const std::string& name, const file::Body& body, std::vector<Part> parts)
{
    // The pictures of the parts are looked up on writing, so they may be added after the figure.
    figureNumber_[name] = int(figures_.size());
    figures_.push_back({name, body, std::move(parts)});
}

uint16_t MovieBuilder::pose(const Pose& pose)
{
    const file::Pose stored = pose.stored();
    // Compares the stored form byte by byte, so poses that differ only in what storing drops share
    // a number.
    const auto same = [&](const file::Pose& other) { return std::memcmp(&other, &stored, sizeof stored) == 0; };
    const size_t number = std::find_if(poses_.begin(), poses_.end(), same) - poses_.begin();
    if (number == poses_.size()) poses_.push_back(stored);
    return uint16_t(number);
}

ClipBuilder& MovieBuilder::clip(const std::string& name, int frames)
{
    // A clip's number is its place in the list, and children refer to clips by name, so a name
    // must stand for one clip.
    if (hasClip(name)) throw std::runtime_error("Two clips are called \"" + name + "\"");
    clipNumber_[name] = int(clips_.size());
    return clips_.emplace_back(ClipBuilder{.name = name, .frames = frames});
}

/// Turns the builders into the file's tables.
struct MovieBuilder::Writer {
    const MovieBuilder& movie;
    flatbuffers::FlatBufferBuilder out{1 << 20};

    template <class T> using List = flatbuffers::Offset<flatbuffers::Vector<flatbuffers::Offset<T>>>;

    // Turns a name into its place in the table; `user` serves only to tell in the error which clip
    // asked for it.
    int number(const std::map<std::string, int>& numbers, const std::string& name, const ClipBuilder& user) const
    {
        const auto found = numbers.find(name);
        if (found == numbers.end()) throw std::runtime_error("\"" + user.name + "\" uses \"" + name + "\", which is not there");
        return found->second;
    }

    flatbuffers::Offset<file::Child> write(const ChildBuilder& child, const ClipBuilder& clip)
    {
        std::vector<flatbuffers::Offset<file::Child>> children;
        // FlatBuffers can't start a table while another is open. Inner children, strings and
        // vectors are therefore finished first, and the table that refers to them comes last.
        for (const ChildBuilder& inner : child.children) children.push_back(write(inner, clip));
        // Stays 0 for containers, films and texts, which have no target to look up.
        int target = 0;
        if (child.kind == file::Kind::Clip) target = number(movie.clipNumber_, child.target, clip);
        if (child.kind == file::Kind::Figure) target = number(movie.figureNumber_, child.target, clip);
        if (child.kind == file::Kind::Picture) target = number(movie.pictureNumber_, child.target, clip);
        std::vector<uint16_t> film;
        for (const std::string& picture : child.film) film.push_back(uint16_t(number(movie.pictureNumber_, picture, clip)));
        std::vector<file::Key> keys;
        for (const auto& [frame, curve, p] : child.keys)
            keys.emplace_back(frame, curve, p.x, p.y, p.scaleX, p.scaleY, p.rotation, p.alpha);
        // A child that was never placed gets one key at the origin, at full size and opaque, so
        // the written list of keys is never empty.
        if (keys.empty()) keys.emplace_back(child.first, file::Curve::Hold, 0, 0, 1, 1, 0, 1);
        const TextLook& t = child.text;
        flatbuffers::Offset<file::TextStyle> style;
        if (child.kind == file::Kind::Text)
            style = file::CreateTextStyleDirect(out, t.text.c_str(), t.font.c_str(), t.size, t.colour, t.align, t.width, t.rim,
                t.rimColour, t.spacing, t.leading);
        // Absent parts are passed as null and left out of the file. A last frame of 0 becomes the
        // clip's length, also for children deep in containers, because the recursion hands down
        // the same clip.
        return file::CreateChildDirect(out, child.name.c_str(), child.kind, target, film.empty() ? nullptr : &film, style,
            children.empty() ? nullptr : &children, child.first, child.last ? child.last : clip.frames, &keys,
            child.blendName.empty() ? nullptr : child.blendName.c_str());
    }

    flatbuffers::Offset<file::Symbol> write(const ClipBuilder& clip)
    {
        std::vector<flatbuffers::Offset<file::Label>> labels;
        for (auto& [label, frame] : clip.labels) labels.push_back(file::CreateLabelDirect(out, label.c_str(), frame));
        std::vector<flatbuffers::Offset<file::Action>> actions;
        for (const auto& a : clip.actions)
            actions.push_back(file::CreateActionDirect(out, a.frame, a.stop, a.complete, a.go.empty() ? nullptr : a.go.c_str()));
        std::vector<flatbuffers::Offset<file::Child>> children;
        for (const ChildBuilder& child : clip.children) children.push_back(write(child, clip));
        std::vector<flatbuffers::Offset<file::Area>> areas;
        for (const auto& a : clip.areas)
            areas.push_back(
                file::CreateAreaDirect(out, a.name.c_str(), a.first, a.last, a.rect.x, a.rect.y, a.rect.width, a.rect.height));
        std::vector<flatbuffers::Offset<file::Act>> acts;
        for (const auto& a : clip.acts)
            acts.push_back(file::CreateActDirect(out, a.first, a.last, &a.track, a.strikeFrom, a.strikeTo,
                a.strikeWith.empty() ? nullptr : &a.strikeWith, a.level, a.air, a.colour));
        std::vector<flatbuffers::Offset<file::Cues>> cues;
        // Equal cue texts are stored once and shared.
        for (const auto& [frame, text] : clip.cues) cues.push_back(file::CreateCues(out, frame, out.CreateSharedString(text)));
        return file::CreateSymbolDirect(out, clip.name.c_str(), clip.scriptName.empty() ? nullptr : clip.scriptName.c_str(),
            clip.frames, &labels, &actions, &children, &areas, acts.empty() ? nullptr : &acts, cues.empty() ? nullptr : &cues);
    }

    flatbuffers::Offset<file::Figure> write(const Figure& figure)
    {
        std::vector<flatbuffers::Offset<file::Part>> parts;
        for (const auto& [part, ink, picture] : figure.parts)
            parts.push_back(file::CreatePart(out, part, ink, uint16_t(movie.pictureNumber_.at(picture))));
        return file::CreateFigureDirect(out, figure.name.c_str(), &figure.body, &parts);
    }

    std::vector<flatbuffers::Offset<file::Page>> writePages(const PagePacker& packer, size_t lasting)
    {
        std::vector<flatbuffers::Offset<file::Page>> written;
        for (size_t i = 0; i < packer.pages.size(); ++i) {
            const Pixels& page = packer.pages[i];
            const std::vector<std::byte> packed = packPage(page, packer.tiles[i]);
            const auto bytes = out.CreateVector(reinterpret_cast<const uint8_t*>(packed.data()), packed.size());
            // Pages from number `lasting` on hold fleeting pictures and are marked so.
            written.push_back(file::CreatePage(out, page.width, page.height, bytes, i >= lasting));
        }
        return written;
    }
};

std::vector<std::byte> MovieBuilder::finish()
{
    Writer writer{*this};
    auto& out = writer.out;

    // These pointers lead into pictures_ and are also the keys of the packer's spots, so pictures_
    // must not change until the spots are looked up below.
    std::vector<const Pixels*> lasting, fleeting;
    for (const Drawn& picture : pictures_) (picture.fleeting ? fleeting : lasting).push_back(&picture.pixels);
    PagePacker packer;
    packer.pack(lasting);
    // Counted between the two packings: with 3 lasting pages, page 3 and those after it are
    // fleeting.
    const size_t lastingPages = packer.pages.size();
    packer.packSmall(fleeting);
    const auto pages = writer.writePages(packer, lastingPages);
    std::vector<flatbuffers::Offset<file::Picture>> pictures;
    // Goes by the order of pictures_, not by that of packing, because children refer to pictures
    // by this position.
    for (const Drawn& p : pictures_) {
        const PagePacker::Spot spot = packer.spots.at(&p.pixels);
        const std::vector<file::Piece> pieces = piecesOf(p.pixels);
        pictures.push_back(file::CreatePictureDirect(out, p.name.c_str(), spot.page, spot.x, spot.y, p.pixels.width,
            p.pixels.height, p.left, p.top, p.scale, pieces.empty() ? nullptr : &pieces));
    }
    std::vector<flatbuffers::Offset<file::Sound>> sounds;
    for (auto& [name, path] : sounds_) {
        const auto bytes = readFile(path);
        const auto data = out.CreateVector(reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size());
        sounds.push_back(file::CreateSound(out, out.CreateString(name), data));
    }
    std::vector<flatbuffers::Offset<file::Symbol>> symbols;
    for (const ClipBuilder& clip : clips_) symbols.push_back(writer.write(clip));
    std::vector<flatbuffers::Offset<file::Figure>> figures;
    for (const Figure& figure : figures_) figures.push_back(writer.write(figure));
    file::FinishMovieBuffer(out, file::CreateMovieDirect(out, &pages, &pictures, &sounds, &symbols, &figures, &poses_));
    // The buffer can be read only once it is finished. It belongs to the local writer, so the
    // bytes are copied out before that goes away.
    const auto* bytes = reinterpret_cast<const std::byte*>(out.GetBufferPointer());
    return {bytes, bytes + out.GetSize()};
}

void MovieBuilder::write(const std::string& path)
{
    // The movie is complete before the file is opened, which empties it: if finish() throws, an
    // existing file stays as it was.
    const std::vector<std::byte> bytes = pack(finish(), sketch ? 1 : 9);
    std::ofstream out(path, std::ios::binary);
    if (!out.write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size())) || !out.flush())
        throw std::runtime_error("Can't write " + path);
}

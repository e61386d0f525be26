/*
 * Builds a movie from the bytes of its file and hands out its symbols, pictures and sounds by
 * name. read unpacks and verifies the bytes before the constructor follows a single offset in
 * them; the constructor then fills the lists and the maps of names. The file's data stays in
 * memory and is used in place, while the pages' pixels are unpacked only when an image asks for
 * them. Lookups return null for an unknown name, but create and clip throw.
 */
#include "platform/movie/Movie.h"
#include "platform/display/Clip.h"
#include "platform/display/Picture.h"
#include "platform/figure/Figure.h"
#include "platform/movie/Packing.h"
#include "platform/movie/Symbol.h"
#include "platform/movie/Text.h"
#include "platform/sound/Sound.h"
#include <stdexcept>

namespace {
constexpr size_t largestFile = 64 << 20;
constexpr int largestPage = 4096;

// FlatBuffers gives null for a list that the file leaves out; it counts as empty.
template <class T> uint32_t count(const flatbuffers::Vector<T>* list) { return list ? list->size() : 0; }
}

int Symbol::frameOf(std::string_view label) const
{
    for (auto& known : labels)
        if (known.name == label) return known.frame;
    return 0;
}

Ref<Movie> Movie::read(std::string name, std::vector<std::byte> file)
{
    // An empty result leaves the file as it came, which is how a movie that is not packed gets
    // through.
    if (std::vector<std::byte> unpacked = unpack(file, largestFile); !unpacked.empty()) file = std::move(unpacked);
    flatbuffers::Verifier verifier(reinterpret_cast<const uint8_t*>(file.data()), file.size(), 64, 10'000'000);
    // The size is tested first, because the identifier lies in bytes 4 to 7. The verifier checks
    // that offsets stay inside the file, not that the values make sense; readPictures does that
    // for pages and pictures.
    if (file.size() < 8 || !file::MovieBufferHasIdentifier(file.data()) || !file::VerifyMovieBuffer(verifier))
        throw std::runtime_error(name + ": not a movie file, or a broken one");
    return Ref<Movie>(new Movie(std::move(name), std::move(file)));
}

Movie::Movie(std::string name, std::vector<std::byte> file)
    : name_(std::move(name)), file_(std::make_shared<const std::vector<std::byte>>(std::move(file)))
{
    // Points into file_, so the bytes must neither move nor change while the movie lives. The
    // names that serve as keys in the maps rely on this too.
    data_ = file::GetMovie(file_->data());
    // Must come before the figures, which are given pictures_.
    readPictures();
    if (data_->figures())
        for (const file::Figure* figure : *data_->figures())
            figures_.push_back(std::make_unique<FigurePainter>(*figure, *data_, pictures_));
    readSymbols();
    if (data_->sounds())
        for (const file::Sound* sound : *data_->sounds()) {
            const auto* bytes = reinterpret_cast<const std::byte*>(sound->file() ? sound->file()->data() : nullptr);
            sound_[text(sound->name())] = makeRef<Sound>(std::vector<std::byte>(bytes, bytes + count(sound->file())));
        }
}

// Stands here because the header only declares FigurePainter and Sound, and deleting them needs
// the whole types.
Movie::~Movie() = default;

static Cutout cutoutOf(const file::Picture& picture, const Ref<Image>& page)
{
    // Neighbours reckon their common edge alike, so that no gap shows between them
    const auto piece = [&picture](int left, int top, int width, int height, bool opaque) {
        const auto x = [&](int pixel) { return picture.left() + pixel / double(picture.scale()); };
        const auto y = [&](int pixel) { return picture.top() + pixel / double(picture.scale()); };
        // The size is the difference of two edges, not width / scale: with left -10 and scale 2, a
        // piece from pixel 4 to 10 reaches from -8 to -5 and is 3 wide.
        return Cutout::Piece{{double(picture.x() + left), double(picture.y() + top), double(width), double(height)},
            {x(left), y(top), x(left + width) - x(left), y(top + height) - y(top)}, opaque};
    };
    const auto whole = piece(0, 0, picture.width(), picture.height(), false);
    Cutout cutout{page, whole.part, whole.place};
    if (picture.pieces()) {
        std::vector<Cutout::Piece> pieces;
        for (const file::Piece* p : *picture.pieces())
            pieces.push_back(piece(p->x(), p->y(), p->width(), p->height(), p->opaque()));
        // Shared, so that copies of the cutout don't copy the list.
        cutout.pieces = std::make_shared<const std::vector<Cutout::Piece>>(std::move(pieces));
    }
    return cutout;
}

void Movie::readPictures()
{
    std::vector<Ref<Image>> pages;
    if (data_->pages())
        for (const file::Page* page : *data_->pages()) {
            if (!page->pixels() || std::max(page->width(), page->height()) > largestPage)
                throw std::runtime_error(name_ + ": a page of the wrong size");
            // Holds the file itself and not the movie: `page` points into those bytes, and an
            // image may outlive its movie.
            const auto unpack = [file = file_, page] {
                return unpackPage(
                    std::as_bytes(std::span(page->pixels()->data(), page->pixels()->size())), page->width(), page->height());
            };
            pages.push_back(makeRef<Image>(page->width(), page->height(), unpack, page->fleeting()));
        }
    if (!data_->pictures()) return;
    // picture_ keeps pointers to the elements, which would dangle if the vector had to grow.
    pictures_.reserve(data_->pictures()->size());
    for (const file::Picture* picture : *data_->pictures()) {
        // The page number is tested first, since the later tests use it as an index. On a page 256
        // wide, a picture at 200 may be 56 wide but not 57.
        if (picture->page() >= pages.size() || picture->scale() <= 0 ||
            picture->x() + picture->width() > pages[picture->page()]->width ||
            picture->y() + picture->height() > pages[picture->page()]->height)
            throw std::runtime_error(name_ + ": picture \"" + std::string(text(picture->name())) + "\" lies outside its page");
        pictures_.push_back(cutoutOf(*picture, pages[picture->page()]));
        picture_[text(picture->name())] = &pictures_.back();
    }
}

const Symbol* Movie::symbol(std::string_view name) const
{
    const auto found = symbol_.find(name);
    return found == symbol_.end() ? nullptr : found->second;
}

const Cutout* Movie::picture(std::string_view name) const
{
    const auto found = picture_.find(name);
    return found == picture_.end() ? nullptr : found->second;
}

std::string_view Movie::nameOf(const Cutout& picture) const
{
    // pictures_ has the order of the file's list, so one index serves both. Of two names for the
    // same part of a page, the first is found.
    for (size_t i = 0; i < pictures_.size(); ++i)
        if (pictures_[i].image == picture.image && pictures_[i].part == picture.part)
            return text(data_->pictures()->Get(unsigned(i))->name());
    return {};
}

Sound* Movie::sound(std::string_view name) const
{
    const auto found = sound_.find(name);
    return found == sound_.end() ? nullptr : found->second.get();
}

Ref<Node> Movie::create(std::string_view name) const
{
    // A symbol goes before a picture of the same name.
    if (symbol(name)) return clip(name);
    if (const Cutout* found = picture(name)) return makeRef<Picture>(*found);
    throw std::runtime_error(name_ + " has no \"" + std::string(name) + "\"");
}

Ref<Clip> Movie::clip(std::string_view name) const
{
    if (const Symbol* found = symbol(name)) {
        const Ref<Clip> clip(new Clip(this, *found));
        // The clip is already held by a Ref here, so references that come and go during start()
        // cannot delete it.
        clip->start();
        return clip;
    }
    throw std::runtime_error(name_ + " has no clip \"" + std::string(name) + "\"");
}

std::vector<std::string_view> Movie::symbolNames() const
{
    std::vector<std::string_view> names;
    // These are views, good only as long as the movie lives.
    for (const Symbol& symbol : symbols_) names.push_back(symbol.name);
    return names;
}

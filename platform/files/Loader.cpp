/*
 * Puts requests for files in a queue and answers them later, oldest first, within deliverLoads.
 * Each load function gives ask a reader, which makes the answer or throws, and the caller's
 * function, which receives the answer or null. Of a picture only the size is taken at this point;
 * its file is read again when the pixels are wanted.
 */
#include "platform/files/Loader.h"
#include "platform/core/Guard.h"
#include "platform/files/Files.h"
#include <SDL_image.h>
#include <algorithm>
#include <chrono>
#include <deque>
#include <limits>
#include <map>
#include <memory>
#include <stdexcept>
#include <string_view>

namespace {
std::deque<std::function<void()>> waiting;
double longest = std::numeric_limits<double>::infinity();

/// Queues one file: `read` makes the answer of it, and what it throws becomes a line in the trace and no answer.
template <class Answer, class Read, class Done> void ask(const std::string& path, Read read, Done done)
{
    // The reader's failure is caught inside the job, so `done` runs in either case and then gets
    // the null that `answer` began with.
    waiting.push_back([path, read, done = std::move(done)] {
        Answer answer{};
        guarded("Loading", [&] { answer = read(path); });
        done(std::move(answer));
    });
}

std::vector<uint32_t> unpackPng(const std::vector<std::byte>& file)
{
    const auto check = [](SDL_Surface* surface) {
        if (!surface) throw std::runtime_error(std::string("A picture cannot be unpacked: ") + SDL_GetError());
        return std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>(surface, SDL_FreeSurface);
    };
    const auto read = check(IMG_Load_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1));
    const auto plain = check(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0));
    std::vector<uint32_t> pixels(size_t(plain->w) * plain->h);
    // The library only knows this format, but treats red, green and blue alike.
    constexpr auto format = SDL_PIXELFORMAT_ARGB8888;
    SDL_PremultiplyAlpha(plain->w, plain->h, format, plain->pixels, plain->pitch, format, pixels.data(), plain->w * 4);
    return pixels;
}

/// Keeps the size only: of hundreds of faces, few are ever drawn.
Ref<Image> readImage(const std::string& path)
{
    const std::vector<std::byte> file = readFile(programFolder() / path);
    const std::string_view bytes(reinterpret_cast<const char*>(file.data()), file.size());
    // A PNG ends with the type of its last chunk and a checksum of 4 bytes, so a file that was cut
    // short has no IEND 8 bytes before its end.
    if (!bytes.starts_with("\x89PNG") || bytes.substr(0, 16).substr(12) != "IHDR" ||
        !bytes.substr(bytes.size() - 8).starts_with("IEND"))
        throw std::runtime_error(path + " is no whole PNG picture");
    // PNG numbers start with the highest byte: 00 00 02 80 is 640. The width stands at 16, after
    // the signature (8), the chunk's length (4) and its type (4).
    const auto number = [&bytes](size_t at) { return int(SDL_SwapBE32(*reinterpret_cast<const Uint32*>(&bytes[at]))); };
    const int width = number(16), height = number(20);
    constexpr int largest = 16384;
    // Clamping changes only what is out of range: 0 becomes 1 and 16385 becomes 16384, so both are
    // refused.
    if (std::clamp(width, 1, largest) != width || std::clamp(height, 1, largest) != height)
        throw std::runtime_error(path + " has no size that a picture can have");
    return makeRef<Image>(width, height, [path, width, height] {
        std::vector<uint32_t> pixels;
        guarded("Picture", [&] { pixels = unpackPng(readFile(programFolder() / path)); });
        pixels.resize(size_t(width) * height);          // a broken one shows nothing
        return pixels;
    });
}

/// Movies that are in use are shared: two sides with the same fighter need it once.
Ref<Movie> readMovie(const std::string& path)
{
    static std::map<std::string, Ref<Movie>> movies;
    // A count of 1 is the map's own reference: nobody else holds that movie. As this is done only
    // here, an unused movie stays in memory until the next one is asked for.
    std::erase_if(movies, [](auto& known) { return known.second->references() == 1; });
    if (const auto known = movies.find(path); known != movies.end()) return known->second;
    const Ref<Movie> movie = Movie::read(std::filesystem::path(path).stem().string(), readFile(programFolder() / path));
    return movies[path] = movie;
}
}

void loadMovie(const std::string& path, std::function<void(Ref<Movie>)> done)
{
    ask<Ref<Movie>>(path, readMovie, std::move(done));
}

void loadImage(const std::string& path, std::function<void(Ref<Image>)> done)
{
    ask<Ref<Image>>(path, readImage, std::move(done));
}

void loadSound(const std::string& path, std::function<void(Ref<Sound>)> done)
{
    const auto read = [](auto& path) {
        auto sound = makeRef<Sound>(readFile(programFolder() / path));
        if (sound->length() <= 0) throw std::runtime_error(path + " is no sound");
        return sound;
    };
    ask<Ref<Sound>>(path, read, std::move(done));
}

void loadText(const std::string& path, std::function<void(const std::string*)> done)
{
    const auto read = [](auto& path) { return std::make_unique<std::string>(readTextFile(programFolder() / path)); };
    // The text belongs to this job, so the pointer is good only until `done` returns.
    ask<std::unique_ptr<std::string>>(path, read, [done = std::move(done)](auto text) { done(text.get()); });
}

void limitLoading(double milliseconds) { longest = milliseconds; }

void deliverLoads()
{
    using Clock = std::chrono::steady_clock;
    const auto start = Clock::now();
    // The clock is read between files: with a limit of 5 ms and files of 3 ms each, the second
    // starts at 3 and the third waits for the next call.
    while (!waiting.empty() && std::chrono::duration<double, std::milli>(Clock::now() - start).count() < longest) {
        // Taken out before it runs, because an answer may ask for more files. Those go to the end
        // of the queue and can still be served in this call.
        const auto next = std::move(waiting.front());
        waiting.pop_front();
        guarded("Loaded", next);
    }
}

/*
 * Finds the program's folder and reads and writes whole files, with failures thrown as exceptions
 * that name the path and the system's reason. Writing goes to a fresh file beside the target,
 * which takes the target's place only once it is complete, so a failure before that leaves the old
 * content as it was.
 */
#include "platform/files/Files.h"
#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <fcntl.h>
#include <fstream>
#include <stdexcept>
#include <sys/stat.h>
#include <unistd.h>

const std::filesystem::path& programFolder()
{
    static const std::filesystem::path folder = [] {
        char* base = SDL_GetBasePath();
        const std::filesystem::path found = base ? base : "";
        SDL_free(base);
        return found;
    }();
    return folder;
}

std::vector<std::byte> readFile(const std::filesystem::path& path)
{
    // Otherwise the message could show an older error.
    errno = 0;
    std::ifstream file(path, std::ios::binary | std::ios::ate);
    std::vector<std::byte> bytes(file ? std::max<std::streamoff>(file.tellg(), 0) : 0);
    file.seekg(0).read(reinterpret_cast<char*>(bytes.data()), std::streamsize(bytes.size()));
    // One check covers a failed opening, seek and read.
    if (!file) throw std::runtime_error(path.string() + " cannot be read: " + std::strerror(errno));
    return bytes;
}

std::string readTextFile(const std::filesystem::path& path)
{
    const std::vector<std::byte> bytes = readFile(path);
    std::string text(reinterpret_cast<const char*>(bytes.data()), bytes.size());
    if (text.starts_with("\xEF\xBB\xBF")) text.erase(0, 3);
    std::erase(text, '\r');
    return text;
}

/// Closes the file too.
static bool writeWhole(int file, std::string_view text)
{
    // A single write may take only part of the text.
    for (ssize_t count; !text.empty() && (count = write(file, text.data(), text.size())) > 0;) text.remove_prefix(size_t(count));
    const bool written = text.empty() && fsync(file) == 0;
    // Closing comes first in the condition, so it also happens after a failed write.
    return close(file) == 0 && written;
}

void writeFile(const std::filesystem::path& path, std::string_view text)
{
    std::string fresh = path.string() + ".XXXXXX";              // a name of its own: another program may be writing too
    const int file = mkostemp(fresh.data(), O_CLOEXEC);
    struct stat old;
    if (file >= 0 && stat(path.c_str(), &old) == 0) fchmod(file, old.st_mode);          // whoever could read it still can
    if (file >= 0 && writeWhole(file, text) && std::rename(fresh.c_str(), path.c_str()) == 0) return;
    // Copied before remove can change errno.
    const std::string reason = std::strerror(errno);
    if (file >= 0) std::remove(fresh.c_str());
    throw std::runtime_error(path.string() + " cannot be written: " + reason);
}

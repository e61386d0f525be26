#include "platform/files/Files.h"
#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <cerrno>
#include <cstring>
#include <fstream>
#include <stdexcept>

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
    errno = 0;
    std::ifstream file(path, std::ios::binary | std::ios::ate);
    std::vector<std::byte> bytes(file ? std::max<std::streamoff>(file.tellg(), 0) : 0);
    file.seekg(0).read(reinterpret_cast<char*>(bytes.data()), std::streamsize(bytes.size()));
    if (!file) throw std::runtime_error(path.string() + " cannot be read: " + std::strerror(errno));
    return bytes;
}

std::string readText(const std::filesystem::path& path)
{
    const std::vector<std::byte> bytes = readFile(path);
    return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}

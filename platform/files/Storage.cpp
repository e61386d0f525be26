#include "platform/files/Storage.h"
#include "platform/core/Log.h"
#include "platform/files/Files.h"
#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <fcntl.h>
#include <spawn.h>
#include <stdexcept>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace {
std::filesystem::path folder;

std::filesystem::path placeOf(const std::string& name)
{
    if (name.empty() || name != std::filesystem::path(name).filename() || name.front() == '.')
        throw std::runtime_error("\"" + name + "\" is no plain file name");
    if (folder.empty()) {
        char* own = SDL_GetPrefPath("", "HundredBells");
        if (!own) throw std::runtime_error("There is no folder to keep files in");
        folder = own;
        SDL_free(own);
    }
    return folder / name;
}

/// Closes the file too.
bool writeWhole(int file, std::string_view text)
{
    for (ssize_t count; !text.empty() && (count = write(file, text.data(), text.size())) > 0;) text.remove_prefix(size_t(count));
    const bool written = text.empty() && fsync(file) == 0;
    return close(file) == 0 && written;
}
}

void setStorageFolder(const std::string& path) { folder = path; }

std::optional<std::string> readStored(const std::string& name)
{
    try {
        const auto path = placeOf(name);
        if (!std::filesystem::exists(path)) return {};
        const auto bytes = readFile(path);
        return std::string(reinterpret_cast<const char*>(bytes.data()), bytes.size());
    } catch (const std::exception& error) {
        trace(error.what());
        return {};
    }
}

bool writeStored(const std::string& name, const std::string& text)
{
    try {
        const auto path = placeOf(name);
        std::string fresh = path.string() + ".XXXXXX";          // a name of its own: another game may be saving too
        const int file = mkostemp(fresh.data(), O_CLOEXEC);
        if (file >= 0 && writeWhole(file, text) && std::rename(fresh.c_str(), path.c_str()) == 0) return true;
        const std::string reason = std::strerror(errno);
        if (file >= 0) std::remove(fresh.c_str());
        throw std::runtime_error(path.string() + " cannot be written: " + reason);
    } catch (const std::exception& error) {
        trace(error.what());
        return false;
    }
}

bool openAddress(const std::string& address)
{
    if (!address.starts_with("https://") && !address.starts_with("http://")) return false;
    std::string program = "xdg-open", argument = address;
    char* const arguments[]{program.data(), argument.data(), nullptr};
    pid_t browser;
    if (const int error = posix_spawnp(&browser, program.c_str(), nullptr, nullptr, arguments, environ)) {
        trace(address + " cannot be shown: " + std::strerror(error));
        return false;
    }
    std::thread([browser] { waitpid(browser, nullptr, 0); }).detach();
    return true;
}

/*
 * Keeps texts under plain names in one folder and hands web addresses to the desktop's browser.
 * Reading and writing both go through placeOf, which checks the name and finds the folder at first
 * use; failures end as a line in the trace and an empty or false result.
 */
#include "platform/files/Storage.h"
#include "platform/core/Log.h"
#include "platform/files/Files.h"
#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <cstring>
#include <spawn.h>
#include <stdexcept>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace {
std::filesystem::path folder;

std::filesystem::path placeOf(const std::string& name)
{
    // "a/b" differs from its last part "b" and is refused; the test for a leading dot also stops
    // "." and "..".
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
}

void setStorageFolder(const std::string& path) { folder = path; }

std::optional<std::string> readStored(const std::string& name)
{
    try {
        const auto path = placeOf(name);
        // A text that was never stored is no failure, so it leaves no line in the trace.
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
        writeFile(placeOf(name), text);
        return true;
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
    // The address is one argument and passes through no shell, so "&" or "?" in it keep their
    // plain meaning. The call returns its error number instead of setting errno.
    if (const int error = posix_spawnp(&browser, program.c_str(), nullptr, nullptr, arguments, environ)) {
        trace(address + " cannot be shown: " + std::strerror(error));
        return false;
    }
    // Somebody must wait for the child, or it would stay behind as a zombie; a thread does so
    // without holding up the caller.
    std::thread([browser] { waitpid(browser, nullptr, 0); }).detach();
    return true;
}

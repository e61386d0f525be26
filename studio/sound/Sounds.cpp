/*
 * Turns the text recipes in content/sounds into audio files by running shell scripts, once for
 * each pair of name and speed in a run. A request looks its name up in a table that is read once,
 * takes a shared future from a cache under a lock and waits for it outside the lock, so different
 * sounds can render side by side. The results lie in a scratch folder that is removed at normal
 * exit. Products either run the tune script on a score or copy a rendered sound to its place.
 */
#include "studio/sound/Sounds.h"
#include "platform/files/Files.h"
#include "studio/Source.h"
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <future>
#include <map>
#include <mutex>
#include <sstream>
#include <stdexcept>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {
/// Runs a script of studio/sound/. What it complains about is the reason when it fails.
void run(const std::string& root, const std::string& script, const std::vector<std::string>& arguments)
{
    // Inside single quotes the shell reads nothing special. A quote in the word closes the string,
    // stands escaped and opens it again: it's becomes 'it'\''s'. The space at the end also keeps
    // the 2 of 2>&1 from sticking to the last word.
    const auto quoted = [](const std::string& word) {
        std::string text = "'";
        for (const char letter : word) letter == '\'' ? text += "'\\''" : text += letter;
        return text + "' ";
    };
    std::string command = "bash " + quoted(root + "/studio/sound/" + script);
    for (const std::string& argument : arguments) command += quoted(argument);
    FILE* const output = popen((command + "2>&1").c_str(), "r");
    if (!output) throw std::runtime_error(script + " can't be run");
    std::string reason;
    // Reads to the end before pclose, which would shut the pipe on a script that still writes. The
    // int tells EOF from a byte of 255.
    for (int letter; (letter = std::fgetc(output)) != EOF;) reason += char(letter);
    if (pclose(output) == 0) return;
    while (reason.ends_with('\n')) reason.pop_back();
    // A script that fails silently is reported with its first argument, so callers must pass at
    // least one.
    throw std::runtime_error(reason.empty() ? script + " failed for " + arguments.front() : reason);
}

/// Every sound that content/sounds/ describes, and the file that does.
const std::map<std::string, std::string>& recipes(const std::string& root)
{
    // Filled on the first call, with the root of that call. If reading throws, nothing is kept and
    // the next call reads again.
    static const auto found = [&] {
        std::map<std::string, std::string> names;
        for (const auto& file : fs::directory_iterator(root + "/content/sounds")) {
            if (file.path().extension() != ".txt") continue;
            Source at{"content/sounds/" + file.path().filename().string()};
            std::istringstream in(readTextFile(file.path()));
            for (std::string line; std::getline(in, line);) {               // a name stands at the start of its line
                ++at.line;
                if (line.empty() || !std::isalpha(static_cast<unsigned char>(line[0]))) continue;
                const std::string name = line.substr(0, line.find(' '));
                // Names are unique across all recipe files, because the cache and the rendered
                // files go by name alone.
                if (!names.emplace(name, at.file).second) at.fail("there are two sounds \"" + name + "\"");
            }
        }
        return names;
    }();
    return found;
}

/// A folder that goes with the program.
struct Scratch {
    Scratch() { fs::create_directories(path); }
    ~Scratch()
    {
        std::error_code ignored;
        // With an error code it doesn't throw, which in a destructor would end the program.
        fs::remove_all(path, ignored);
    }
    const fs::path path = fs::temp_directory_path() / ("studio-sounds-" + std::to_string(getpid()));
};

bool isVoice(const std::string& name) { return name.starts_with("voice_"); }
}

std::string renderedSound(const std::string& root, const std::string& name, double speed)
{
    static const Scratch scratch;
    static std::mutex mutex;
    static std::map<std::string, std::shared_future<std::string>> rendered;
    const auto found = recipes(root).find(name);
    if (found == recipes(root).end()) throw std::runtime_error("content/sounds/ describes no sound \"" + name + "\"");
    // The speed is written with six decimals, as in "snd_ko1.000000"; speeds that look the same in
    // that form share one file.
    const std::string recipe = root + "/" + found->second, pace = std::to_string(speed), variant = name + pace;
    std::shared_future<std::string> sound;
    {
        const std::lock_guard lock(mutex);
        auto& kept = rendered[variant];
        // A new entry in the map holds an empty future, which isn't valid: that marks the first
        // request.
        if (!kept.valid())
            kept = std::async(std::launch::deferred, [=] {                  // by whoever comes first; the others wait for him
                const std::string path = scratch.path / (variant + (isVoice(name) ? ".ogg" : ".wav"));
                run(root, "render-sound.sh", {recipe, name, path, pace});
                return path;
            }).share();
        sound = kept;
    }
    // Waits without the lock, since a deferred task runs right here and may take long. If the
    // script failed, the future keeps the exception and throws it again at each later request,
    // without another try.
    return sound.get();
}

std::vector<std::string> describedSounds(const std::string& root)
{
    std::vector<std::string> names;
    for (const auto& [name, file] : recipes(root)) names.push_back(name);
    return names;
}

std::vector<Product> soundProducts(const std::string& root)
{
    std::vector<Product> products;
    for (const auto& score : fs::directory_iterator(root + "/content/music")) {
        if (score.path().extension() != ".abc") continue;
        const std::string name = score.path().stem(), source = "content/music/" + name + ".abc";
        // the one tune that is streamed and plays once
        products.push_back({"bgm/" + name + (name == "congratulation" ? ".mp3" : ".ogg"), {source, "studio/sound/render-tune.sh"},
            [=](const std::string& path) { run(root, "render-tune.sh", {root + "/" + source, path}); }});
    }
    for (const auto& [name, recipe] : recipes(root))
        if (recipe.ends_with("/program.txt") || recipe.ends_with("/steps.txt"))
            products.push_back({"sounds/" + name + ".wav", {recipe, "studio/sound"}, [=, name = name](const std::string& path) {
                // Without overwrite_existing, copy_file fails when the product is already there
                // from an earlier run.
                fs::copy_file(renderedSound(root, name), path, fs::copy_options::overwrite_existing);
            }});
    return products;
}

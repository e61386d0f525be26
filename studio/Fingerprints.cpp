/*
 * Decides whether a product must be made again by comparing hashes of its sources, of the running
 * program and of its sketch with those written down before. The constructor reads the old file,
 * match() compares, keep() and forget() change the entries in memory, and save() writes them in
 * the format that the constructor reads. Source hashes are remembered for the life of the object,
 * so a source that changes after its first reading is not noticed.
 */
#include "studio/Fingerprints.h"
#include "platform/files/Files.h"
#include "studio/Source.h"
#include <fstream>
#include <iomanip>
#include <iterator>
#include <sstream>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {
constexpr uint64_t emptyHash = 0xcbf29ce484222325u;

uint64_t mix(uint64_t hash, std::string_view bytes)
{
    for (const unsigned char byte : bytes) hash = (hash ^ byte) * 0x100000001b3u;
    return hash;
}

uint64_t ofFile(uint64_t hash, const fs::path& path)
{
    std::ifstream in(path, std::ios::binary);
    // The name counts as well as the content, so renaming a file changes the hash.
    return mix(mix(hash, path.filename().string()), std::string(std::istreambuf_iterator<char>(in), {}));
}
}

Fingerprints::Fingerprints(fs::path root, fs::path file)
    : root_(std::move(root)), file_(std::move(file)), program_(ofFile(emptyHash, "/proc/self/exe")),
      buildStart_(fs::last_write_time(programFolder() / "build_start"))
{
    std::ifstream in(file_);
    in >> std::hex >> keptProgram_;
    Print print;
    // The output is read to the end of the line and so may contain spaces. Without a file nothing
    // is kept, and no product matches.
    for (std::string output; in >> print.sources >> print.sketch >> std::ws && std::getline(in, output);) kept_[output] = print;
}

bool Fingerprints::match(const Product& product)
{
    const auto found = kept_.find(product.output);
    // The sketch is worked out only when the program differs. A product without one has 0 on both
    // sides, so it still matches after the studio is compiled anew.
    return found != kept_.end() && found->second.sources == current(product) &&
        (keptProgram_ == program_ || found->second.sketch == ofSketch(product));
}

uint64_t Fingerprints::ofSketch(const Product& product)
{
    if (!product.sketch) return 0;
    try {
        const std::vector<std::byte> sketch = product.sketch();
        return mix(emptyHash, {reinterpret_cast<const char*>(sketch.data()), sketch.size()});
    } catch (const std::runtime_error&) {
        return 0;                       // whoever makes it is told why
    }
}

uint64_t Fingerprints::current(const Product& product)
{
    if (const auto known = now_.find(product.output); known != now_.end()) return known->second;
    uint64_t hash = emptyHash;
    for (const std::string& source : product.sources) hash = hash * 31 + ofSource(source);
    return now_[product.output] = hash;
}

uint64_t Fingerprints::ofSource(const std::string& source)
{
    if (const auto known = sources_.find(source); known != sources_.end()) return known->second;
    const fs::path path = root_ / source;
    uint64_t hash = mix(emptyHash, source);
    const auto add = [&](const fs::path& file) {
        hash = ofFile(hash, file);
        // A file saved after the build began hashes differently from how it will once the studio
        // is built again, so what was made from it meanwhile becomes due then.
        if (fs::last_write_time(file) > buildStart_) hash = mix(hash, "perhaps not compiled yet");
    };
    // For content/roster.json#M009 the entry M009 alone is hashed, so a change to another
    // fighter's entry does not matter. A missing entry counts as null.
    if (const size_t mark = source.find('#'); mark != source.npos) {
        const std::string file = root_ / source.substr(0, mark);
        if (!records_.contains(file)) records_[file] = JsonFile(file).all();
        hash = mix(hash, records_[file][source.substr(mark + 1)].dump());
    } else if (fs::is_directory(path)) {
        std::vector<fs::path> files;
        for (auto& entry : fs::recursive_directory_iterator(path))
            if (entry.is_regular_file()) files.push_back(entry.path());
        // The iterator's order is unspecified, and the hash depends on the order.
        std::sort(files.begin(), files.end());
        std::for_each(files.begin(), files.end(), add);
    } else if (fs::exists(path)) {
        add(path);
    } else {
        throw std::runtime_error("No source " + path.string());
    }
    return sources_[source] = hash;
}

void Fingerprints::save(const std::vector<Product>& products)
{
    fs::create_directories(file_.parent_path());
    std::ostringstream out;
    out << std::hex << program_ << '\n';
    for (const Product& product : products)
        if (const auto kept = kept_.find(product.output); kept != kept_.end())
            out << kept->second.sources << ' ' << kept->second.sketch << ' ' << product.output << '\n';
    writeFile(file_, out.str());
}

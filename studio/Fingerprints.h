#pragma once
#include "studio/Studio.h"
#include <cstdint>
#include <filesystem>
#include <map>
#include <nlohmann/json.hpp>

/// Remembers from which sources each file was made, and by which studio, so that only what changed is made anew.
class Fingerprints {
public:
    Fingerprints(std::filesystem::path root, std::filesystem::path file);

    bool match(const Product& product);
    void keep(const Product& product) { kept_[product.output] = {current(product), ofSketch(product)}; }
    void forget(const Product& product) { kept_.erase(product.output); }
    /// Writes them down; what is no product any more is forgotten.
    void save(const std::vector<Product>& products);

private:
    struct Print {
        uint64_t sources, sketch;
    };

    static uint64_t ofSketch(const Product& product);
    uint64_t current(const Product& product);
    uint64_t ofSource(const std::string& source);

    std::filesystem::path root_, file_;
    const uint64_t program_;
    const std::filesystem::file_time_type buildStart_;      // a source saved later may be missing in this program
    uint64_t keptProgram_ = 0;
    std::map<std::string, Print> kept_;
    std::map<std::string, uint64_t> sources_, now_;
    std::map<std::string, nlohmann::json> records_;         // of the files that are sources entry by entry
};

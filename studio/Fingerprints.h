#pragma once
#include "studio/Studio.h"
#include <cstdint>
#include <filesystem>
#include <map>
#include <nlohmann/json.hpp>

/// Remembers from which sources each file was made, so that only what changed is made anew.
class Fingerprints {
public:
    Fingerprints(std::filesystem::path root, std::filesystem::path file);

    bool match(const Product& product);
    void keep(const Product& product) { kept_[product.output] = current(product); }
    /// Writes them down; what is no product any more is forgotten.
    void save(const std::vector<Product>& products);

private:
    uint64_t current(const Product& product);
    uint64_t ofSource(const std::string& source);

    std::filesystem::path root_, file_;
    std::map<std::string, uint64_t> kept_, sources_, now_;
    std::map<std::string, nlohmann::json> records_;         // of the files that are sources entry by entry
};

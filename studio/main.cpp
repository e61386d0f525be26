#include "studio/Fingerprints.h"
#include "studio/Studio.h"
#include <atomic>
#include <cstdio>
#include <filesystem>
#include <mutex>
#include <thread>

namespace {
/// Makes what is missing or out of date, on all cores. True when everything could be made.
bool build(const std::string& root, const std::filesystem::path& assets)
{
    std::vector<Product> products;
    for (auto& room : {fighterProducts(root), interfaceProducts(root), worldProducts(root), fontProducts()})
        products.insert(products.end(), room.begin(), room.end());

    Fingerprints fingerprints(root, assets / ".fingerprints");
    std::vector<const Product*> due;
    for (const Product& product : products)
        if (!fingerprints.match(product) || !std::filesystem::exists(assets / product.output)) due.push_back(&product);

    std::atomic<size_t> next = 0;
    std::atomic<bool> good = true;
    std::mutex mutex;
    const auto work = [&] {
        for (size_t i; (i = next++) < due.size();) {
            const std::filesystem::path path = assets / due[i]->output;
            try {
                std::filesystem::create_directories(path.parent_path());
                due[i]->make(path.string());
                const std::lock_guard lock(mutex);
                fingerprints.keep(*due[i]);
            } catch (const std::exception& error) {
                const std::lock_guard lock(mutex);
                std::fprintf(stderr, "%s: %s\n", due[i]->output.c_str(), error.what());
                std::filesystem::remove(path);
                good = false;
            }
        }
    };
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) workers.emplace_back(work);
    workers.clear();
    fingerprints.save(products);
    if (!due.empty()) std::printf("%zu of %zu files made in %s\n", due.size(), products.size(), assets.c_str());
    return good;
}
}

int main(int count, char** arguments)
{
    try {
        if (count == 3 && std::string(arguments[1]).find('/') != std::string::npos)
            return build(arguments[1], arguments[2]) ? 0 : 1;
        return studioCommand({arguments + 1, arguments + count});
    } catch (const std::exception& error) {
        std::fprintf(stderr, "studio: %s\n", error.what());
        return 1;
    }
}

#include "studio/Assets.h"
#include "studio/Fingerprints.h"
#include "studio/Source.h"
#include <atomic>
#include <cstdio>
#include <mutex>
#include <set>
#include <thread>

std::vector<Product> allProducts(const std::string& root)
{
    std::vector<Product> products;
    // What takes longest comes first, so that no core waits for the music at the end
    for (auto& room : {worldProducts(root), interfaceProducts(root), fighterProducts(root), fontProducts()})
        products.insert(products.end(), room.begin(), room.end());
    return products;
}

bool makeAssets(const std::string& root, const std::filesystem::path& assets, const std::vector<Product>& products)
{
    Fingerprints fingerprints(root, assets / ".fingerprints");
    std::vector<const Product*> due;
    for (const Product& product : products)
        if (!fingerprints.match(product) || !std::filesystem::exists(assets / product.output)) due.push_back(&product);
    for (const Product* product : due) fingerprints.forget(*product);
    if (!due.empty()) fingerprints.save(products);          // one who breaks off here finds them due again

    std::atomic<size_t> next = 0;
    std::mutex mutex;
    size_t failed = 0;
    std::set<std::string> reasons;                          // many files may fail for the same one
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
                const bool saysWhere = dynamic_cast<const Mistake*>(&error);
                if (reasons.insert(error.what()).second)
                    std::fprintf(stderr, "%s%s\n", saysWhere ? "" : (due[i]->output + ": ").c_str(), error.what());
                std::filesystem::remove(path);
                ++failed;
            }
        }
    };
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) workers.emplace_back(work);
    workers.clear();
    fingerprints.save(products);
    if (!due.empty()) std::printf("%zu of %zu files made in %s\n", due.size() - failed, products.size(), assets.c_str());
    return failed == 0;
}

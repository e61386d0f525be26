/*
 * Brings the assets folder up to date: products are compared with their kept fingerprints, those
 * that differ or are missing are made on several threads, and what succeeded is written down.
 * Comparing, forgetting and the first and last saving happen while no worker runs. In between, the
 * mutex guards the fingerprints, the counter and the reasons already told.
 */
#include "studio/Assets.h"
#include "studio/Fingerprints.h"
#include "studio/Source.h"
#include <atomic>
#include <chrono>
#include <cstdio>
#include <mutex>
#include <set>
#include <thread>
#include <unistd.h>

using std::chrono::steady_clock;
using namespace std::chrono_literals;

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
    // Erased before the work begins, so that an old print cannot vouch for a file that is being
    // rewritten.
    for (const Product* product : due) fingerprints.forget(*product);
    if (!due.empty()) fingerprints.save(products);          // what one who breaks off leaves half written is due again

    size_t made = 0;
    const auto tellProgress = [&, seen = isatty(STDOUT_FILENO) && !due.empty()] {
        if (seen) std::printf("%zu of %zu files\r", made, due.size()), std::fflush(stdout);
    };
    tellProgress();                                         // the first file may take half a minute
    std::atomic<size_t> next = 0;
    std::mutex mutex;
    auto saved = steady_clock::now();
    std::set<std::string> reasons;                          // many files may fail for the same one
    const auto work = [&] {
        // The atomic counter gives each index to one thread, so make() can run outside the lock.
        for (size_t i; (i = next++) < due.size();) {
            const std::filesystem::path path = assets / due[i]->output;
            try {
                std::filesystem::create_directories(path.parent_path());
                due[i]->make(path.string());
                const std::lock_guard lock(mutex);
                fingerprints.keep(*due[i]);
                if (const auto now = steady_clock::now(); now - saved > 2s) {
                    fingerprints.save(products);        // what is made stays so when the build is broken off
                    saved = now;
                }
                ++made;
                tellProgress();
            } catch (const std::exception& error) {
                // The lock of the try block was released when the exception left it, so this one
                // does not wait for itself.
                const std::lock_guard lock(mutex);
                // A Mistake already names its file; other errors get the product's output in
                // front.
                const bool saysWhere = dynamic_cast<const Mistake*>(&error);
                if (reasons.insert(error.what()).second)
                    std::fprintf(stderr, "%s%s\n", saysWhere ? "" : (due[i]->output + ": ").c_str(), error.what());
                std::filesystem::remove(path);
            }
        }
    };
    std::vector<std::jthread> workers;
    // hardware_concurrency() may give 0, hence at least one worker.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) workers.emplace_back(work);
    // Destroying the jthreads joins them. From here on the counter and the fingerprints can be
    // used without the lock.
    workers.clear();
    // Adds what was made since the last save. It runs after failures too, so that the files that
    // succeeded are not due again.
    fingerprints.save(products);
    if (!due.empty()) std::printf("%zu of %zu files made in %s\n", made, products.size(), assets.c_str());
    return made == due.size();
}

#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

/// A service of the machine outside this program, such as adverts. Builds that have one offer it before the game starts.
class ExtensionContext {
public:
    virtual ~ExtensionContext() = default;
    virtual void call(const std::string& function, const std::vector<std::string>& arguments = {}) = 0;

    using Factory = std::function<std::unique_ptr<ExtensionContext>()>;
    static void offer(const std::string& id, Factory factory);
    /// Null, with a line in the trace, when nobody offers it.
    static std::unique_ptr<ExtensionContext> create(const std::string& id);
};

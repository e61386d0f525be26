#pragma once
#include "platform/core/Signal.h"
#include <cstddef>
#include <functional>
#include <memory>
#include <string>
#include <variant>
#include <vector>

/// What a function of an extension takes and answers; the first kind is nothing at all.
using ExtensionValue = std::variant<std::monostate, int, std::string, std::vector<std::byte>>;

/// A service of the machine outside this program, such as adverts. Builds that have one offer it before the game starts.
class ExtensionContext {
public:
    virtual ~ExtensionContext() = default;
    virtual ExtensionValue call(const std::string& function, const std::vector<ExtensionValue>& arguments = {}) = 0;
    /// What it tells by itself, between frames: a code, and a text that may be empty.
    Signal<const std::string&, const std::string&> status;

    using Factory = std::function<std::unique_ptr<ExtensionContext>()>;
    static void offer(const std::string& id, Factory factory);
    /// Null, with a line in the trace, when nobody offers it.
    static std::unique_ptr<ExtensionContext> create(const std::string& id);
};

#pragma once
#include <functional>
#include <memory>
#include <vector>

/// One kind of event: its listeners are called at once, in the order in which they were added.
/// A listener is known by its owner, counts once, and may add or remove listeners while it runs;
/// one that is added then waits for the next call.
template <class... Arguments> class Signal {
public:
    using Listener = std::function<void(Arguments...)>;

    void add(const void* owner, Listener listener)
    {
        if (!list_) list_ = std::make_shared<List>();
        for (auto& entry : list_->entries)
            if (entry->owner == owner) return;
        list_->entries.push_back(std::make_shared<Entry>(Entry{owner, std::move(listener)}));
    }
    void remove(const void* owner)
    {
        if (!list_) return;
        for (auto& entry : list_->entries)
            if (entry->owner == owner) entry->owner = nullptr;
        list_->tidy();
    }
    void clear()
    {
        if (!list_) return;
        for (auto& entry : list_->entries) entry->owner = nullptr;
        list_->tidy();
    }
    bool empty() const { return !list_ || list_->entries.empty(); }

    void operator()(Arguments... arguments) const
    {
        each([&](const Listener& listener) { listener(arguments...); });
    }
    /// Hands every listener to `call`, which decides what an error in one means for the others.
    template <class Call> void each(Call call) const
    {
        if (!list_) return;
        const auto list = list_;            // a listener may destroy the signal
        struct Visit {
            List& list;
            explicit Visit(List& list) : list(list) { ++list.visits; }
            ~Visit() { --list.visits, list.tidy(); }
        } visit(*list);
        for (size_t i = 0, count = list->entries.size(); i < count; ++i) {
            const auto entry = list->entries[i];
            if (entry->owner) call(entry->listener);
        }
    }

private:
    struct Entry {
        const void* owner;                  ///< null once removed
        Listener listener;
    };
    struct List {
        std::vector<std::shared_ptr<Entry>> entries;
        int visits = 0;
        void tidy()
        {
            if (visits == 0) std::erase_if(entries, [](auto& entry) { return !entry->owner; });
        }
    };
    std::shared_ptr<List> list_;
};

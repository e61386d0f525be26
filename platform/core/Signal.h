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
        for (auto& entry : list_->entries)
            if (entry->owner == owner) return;
        list_->entries.push_back(std::make_shared<Entry>(Entry{owner, std::move(listener)}));
    }
    void remove(const void* owner)
    {
        for (auto& entry : list_->entries)
            if (entry->owner == owner) entry->owner = nullptr;
        list_->tidy();
    }
    void clear()
    {
        for (auto& entry : list_->entries) entry->owner = nullptr;
        list_->tidy();
    }
    bool empty() const { return list_->entries.empty(); }

    void operator()(Arguments... arguments) const
    {
        const auto list = list_;            // a listener may destroy the signal
        struct Call {
            List& list;
            explicit Call(List& list) : list(list) { ++list.calls; }
            ~Call() { --list.calls, list.tidy(); }
        } call(*list);
        for (size_t i = 0, count = list->entries.size(); i < count; ++i) {
            const auto entry = list->entries[i];
            if (entry->owner) entry->listener(arguments...);
        }
    }

private:
    struct Entry {
        const void* owner;                  ///< null once removed
        Listener listener;
    };
    struct List {
        std::vector<std::shared_ptr<Entry>> entries;
        int calls = 0;
        void tidy()
        {
            if (calls == 0) std::erase_if(entries, [](auto& entry) { return !entry->owner; });
        }
    };
    std::shared_ptr<List> list_ = std::make_shared<List>();
};

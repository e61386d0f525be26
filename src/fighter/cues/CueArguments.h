#pragma once
#include "fighter/cues/CueLine.h"
#include "fighter/cues/Names.h"
#include "platform/core/Geometry.h"

/// Turns the words of a cue into the values that its function takes. Everything here throws std::runtime_error with the reason.
///
/// A record is written as its fields, `x=10,2.5,25 y.start=-4 hold=5`, and says which it has:
///     inline void fields(CueArguments& words, Point& point) { words.field("x", point.x).field("y", point.y); }
/// Values without a name fill the fields in their order.
class CueArguments {
public:
    explicit CueArguments(const Cue& cue) : name_(cue.name), words_(cue.words) {}

    struct Mention {
        Named what;
        std::string text;
    };
    /// The labels, blows and children that the values read so far name.
    std::vector<Mention> mentions;

    bool empty() const { return words_.empty(); }
    /// Refuses words that nothing has taken.
    void finish() const;
    [[noreturn]] void fail(const std::string& reason) const;

    /// The next argument; a record takes all that are left.
    template <class T> void next(T& value)
    {
        if constexpr (isRecord<T>) fields(*this, value);
        else read(take(), value);
    }
    /// A field of a record. One that is not written keeps its value.
    template <class T> CueArguments& field(std::string_view key, T& value)
    {
        if (const auto word = takeField(key)) read(*word, value);
        if constexpr (isRecord<T>) {
            CueArguments inner = takeInner(key);
            fields(inner, value);
            inner.finish();
        }
        return *this;
    }
    /// A field, or the next argument, that names something of the movie.
    CueArguments& field(std::string_view key, std::string& text, Named what);
    void next(std::string& text, Named what);

private:
    template <class T> static constexpr bool isRecord = requires(CueArguments& words, T& value) { fields(words, value); };

    std::string take();
    std::optional<std::string> takeField(std::string_view key);
    CueArguments takeInner(std::string_view key);       // "x.start=5" as "start=5"
    CueArguments listed(const std::string& word) const; // "10,2.5,25" as three words

    void read(const std::string& word, double& value) const;
    void read(const std::string& word, int& value) const;
    void read(const std::string& word, unsigned& colour) const;
    void read(const std::string& word, bool& value) const;
    void read(const std::string& word, std::string& value) const { value = word == "-" ? "" : unquoted(word); }
    void read(const std::string& word, std::vector<std::string>& texts) const;
    template <class T> void read(const std::string& word, std::optional<T>& value) const
    {
        if (word == "-") value.reset();
        else read(word, value.emplace());
    }
    template <class T>
        requires isRecord<T>
    void read(const std::string& word, T& record) const
    {
        CueArguments list = listed(word);
        fields(list, record);
        list.finish();
    }

    std::string name_;
    std::vector<std::string> words_;                    // those that are left
};

inline void fields(CueArguments& words, Point& point) { words.field("x", point.x).field("y", point.y); }

#include "studio/fighter/Scripts.h"
#include "studio/fighter/CppText.h"
#include <algorithm>
#include <filesystem>
#include <stdexcept>

/// Walks through the tokens of one file and notes classes, cases and calls.
class ScriptReader {
public:
    ScriptReader(Scripts& scripts, const CppText& text) : scripts_(scripts), text_(text), tokens_(text.tokens) {}

    void read()
    {
        for (i_ = 0; i_ < tokens_.size(); ++i_) {
            const std::string& word = tokens_[i_].text;
            if (word == "{") ++depth_;
            else if (word == "}") closeBrace();
            else if (word == "namespace") space_ = tokens_[i_ + 1].text == "{" ? space_ : tokens_[i_ + 1].text + "::";
            else if (word == "class" || word == "struct") openClass();
            else if (word == "MovieClass") registerClass();
            else if (class_.empty() && is(1, "::") && is(3, "(")) openMethod();
            else if (!class_.empty()) readStatement(word);
        }
    }

private:
    bool is(size_t ahead, const char* word) const { return i_ + ahead < tokens_.size() && tokens_[i_ + ahead].text == word; }
    ClipScripts& scope() { return scripts_.classes_[class_]; }

    void closeBrace()
    {
        if (--depth_ == classDepth_) class_.clear(), classDepth_ = -1;
    }
    /// The name that ends before a token, with its namespace.
    std::string nameBefore(size_t end) const
    {
        const std::string& name = tokens_[end - 1].text;
        return end > 2 && tokens_[end - 2].text == "::" ? tokens_[end - 3].text + "::" + name : space_ + name;
    }
    void openClass()
    {
        size_t end = i_ + 1;
        while (end < tokens_.size() && tokens_[end].text != "{" && tokens_[end].text != ";" && tokens_[end].text != ">") ++end;
        if (!class_.empty() || end == tokens_.size() || tokens_[end].text != "{") return;
        class_ = space_ + tokens_[i_ + 1].text, classDepth_ = depth_;
        if (end > i_ + 2) scope().base = nameBefore(end);
        frames_ = {0};
        i_ = end - 1;
    }
    void openMethod()           // void Form1::frame(int n) {
    {
        size_t end = i_ + 4;
        while (end < tokens_.size() && tokens_[end].text != "{" && tokens_[end].text != ";") ++end;
        if (end == tokens_.size() || tokens_[end].text != "{") return;
        class_ = space_ + tokens_[i_].text, classDepth_ = depth_;
        frames_ = {0};
        i_ = end - 1;
    }
    void registerClass()        // MovieClass<Form1> form1("M009::Form1");
    {
        size_t end = i_;
        while (end < tokens_.size() && tokens_[end].text != ">") ++end;
        const std::string name = nameBefore(end);
        while (end < tokens_.size() && !tokens_[end].quoted && tokens_[end].text != ";") ++end;
        if (end < tokens_.size() && tokens_[end].quoted) scripts_.registered_[tokens_[end].text] = name;
        i_ = end;
    }

    void readStatement(const std::string& word)
    {
        if (word == "case" && is(2, ":")) {
            if (ended_) frames_.clear();
            ended_ = false;
            frames_.push_back(std::atoi(tokens_[i_ + 1].text.c_str()));
            i_ += 2;
        } else if (word == "if" && is(2, "n") && is(3, "=") && is(4, "=")) {        // if (n == 51)
            frames_ = {std::atoi(tokens_[i_ + 5].text.c_str())};
        } else if (word == "default") {
            frames_ = {0};
        } else if (word == "switch") {
            frames_.clear();
        } else if (word == "break" || word == "return") {
            ended_ = true;
        } else if (tokens_[i_].identifier() && is(1, "(")) {
            if (word == "hits") readHits();
            const std::vector<std::string> arguments = text_.arguments(i_ + 1);
            const bool handled =
                i_ > 4 && tokens_[i_ - 1].text == "." && tokens_[i_ - 2].text == ")" && tokens_[i_ - 3].text == "(";
            for (const int frame : frames_.empty() ? std::vector{0} : frames_)
                scope().calls.push_back(
                    {text_.file, tokens_[i_].line, frame, handled ? tokens_[i_ - 4].text : "", word, arguments});
        }
    }
    void readHits()             // hits({ {"k1", 40, 4, ...}, ... })
    {
        for (size_t k = i_ + 1, open = 0; k < tokens_.size(); ++k) {
            if (tokens_[k].text == "(") ++open;
            if (tokens_[k].text == ")" && --open == 0) break;
            if (tokens_[k].text != "{" || k + 1 == tokens_.size() || !tokens_[k + 1].quoted) continue;
            std::vector<std::string> row = text_.arguments(k);
            row.resize(8);
            const auto number = [&](size_t column) { return std::atof(row[column].c_str()); };
            scope().hits.push_back({tokens_[k + 1].text, number(1), int(number(2)), number(3), number(4), number(6) == 1});
        }
    }

    Scripts& scripts_;
    const CppText& text_;
    const std::vector<CppText::Token>& tokens_;
    size_t i_ = 0;
    int depth_ = 0, classDepth_ = -1;
    std::string space_, class_;         // namespace and class, "M009::" and "M009::Form1"
    std::vector<int> frames_;
    bool ended_ = true;
};

std::string ScriptCall::text(size_t number) const
{
    const std::string argument = number < arguments.size() ? arguments[number] : "";
    return argument.size() > 1 && argument[0] == '"' && argument.find('"', 1) == argument.size() - 1
        ? argument.substr(1, argument.size() - 2)
        : "";
}

std::vector<std::string> ScriptCall::texts() const
{
    std::vector<std::string> found;
    for (const std::string& argument : arguments)
        for (size_t open = 0, close; (open = argument.find('"', open)) != argument.npos; open = close + 1) {
            close = argument.find('"', open + 1);
            found.push_back(argument.substr(open + 1, close - open - 1));
        }
    return found;
}

double ScriptCall::number(size_t argument) const
{
    return argument < arguments.size() ? std::atof(arguments[argument].c_str()) : 0;
}

std::string ScriptCall::field(const std::string& name) const
{
    for (const std::string& argument : arguments)
        if (const size_t at = argument.find("." + name + "="); at != argument.npos) return argument.substr(at + name.size() + 2);
    return "";
}

double ScriptCall::speed(const std::string& name) const
{
    std::string value = field(name);
    if (value.starts_with("{")) value.erase(0, 1);
    if (value.starts_with(".start=")) value.erase(0, 7);
    return std::atof(value.c_str());
}

const ClipScripts::Hit* ClipScripts::hit(const std::string& name) const
{
    for (size_t i = hits.size(); i-- > 0;)      // a later row replaces an earlier one
        if (hits[i].id == name) return &hits[i];
    const size_t mark = name.find("atm");
    return mark == name.npos ? nullptr : hit(std::string(name).erase(mark, 3));
}

bool ClipScripts::knows(const std::string& name) const
{
    const auto quotes = [&](const ScriptCall& call) {
        const std::vector<std::string> texts = call.texts();
        return std::find(texts.begin(), texts.end(), name) != texts.end();
    };
    return hit(name) || std::any_of(calls.begin(), calls.end(), quotes);
}

Scripts::Scripts(const std::string& folder)
{
    readFolder(folder);
    std::set<std::string> done;
    for (auto& [name, scripts] : classes_) inherit(name, done);
}

void Scripts::readFolder(const std::string& folder)
{
    if (!folders_.insert(folder).second || !std::filesystem::is_directory(folder)) return;
    std::vector<std::filesystem::path> files;
    for (const auto& file : std::filesystem::directory_iterator(folder))
        if (file.path().extension() == ".cpp" || file.path().extension() == ".h") files.push_back(file.path());
    std::sort(files.begin(), files.end());
    for (const auto& file : files) {
        const CppText text(file);
        ScriptReader(*this, text).read();
        for (const std::string& include : text.includes)        // "M005/Beast.h" is a class of another movie
            if (const size_t slash = include.find('/'); slash != include.npos) {
                const auto other =
                    std::filesystem::path(folder).parent_path() / include.substr(include.starts_with("movies/") ? 7 : 0);
                readFolder(other.parent_path());
            }
    }
}

void Scripts::inherit(const std::string& name, std::set<std::string>& done)
{
    if (!done.insert(name).second) return;
    ClipScripts& own = classes_[name];
    if (const auto found = classes_.find(own.base); found != classes_.end()) {
        inherit(own.base, done);
        std::set<int> frames;
        for (const ScriptCall& call : own.calls) frames.insert(call.frame);
        for (const ScriptCall& call : found->second.calls)
            if (call.frame == 0 || !frames.count(call.frame)) own.calls.push_back(call);
        own.hits.insert(own.hits.begin(), found->second.hits.begin(), found->second.hits.end());
    }
    std::stable_sort(own.calls.begin(), own.calls.end(), [](auto& a, auto& b) { return a.frame < b.frame; });
}

const ClipScripts* Scripts::find(const std::string& registered) const
{
    const auto name = registered_.find(registered);
    const auto found = name == registered_.end() ? classes_.end() : classes_.find(name->second);
    return found == classes_.end() ? nullptr : &found->second;
}

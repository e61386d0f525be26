#pragma once
#include "fighter/cues/CueTable.h"
#include <tuple>

/// The cue that calls a member of a handle, or of the clip's own class:  CUE(FighterMcCtrler, setAttack)
/// Its arguments are the member's parameters; those that are left out keep the usual values of the member's declaration.
#define CUE(Handle, member) CUE_OF_OVERLOAD(Handle, member, decltype(&Handle::member))
#define CUE_OF_OVERLOAD(Handle, member, Pointer) \
    cueBinding::kind<Handle>(#member, static_cast<Pointer>(nullptr), \
        [](auto& handle, const auto&... values) -> decltype(handle.member(values...)) { return handle.member(values...); })

/// How a script reaches a handle, and what stands before the names of its cues. A script is its own handle.
template <class Handle> struct CueHandle {
    static constexpr const char* prefix = "";
    static Handle& of(MovieScript& script) { return static_cast<Handle&>(script); }
};

namespace cueBinding {

/// An argument from the loading of the movie on.
template <class T> struct Kept {
    T value{};
    void read(CueArguments& arguments) { arguments.next(value); }
};
template <> struct Kept<std::string_view> : Kept<std::string> { };
template <Named what> struct Kept<Name<what>> {
    std::string value;
    void read(CueArguments& arguments) { arguments.next(value, what); }
};

/// Reads one more parameter as long as there are words; `kept` are those before it.
template <class Handle, class Call, class Parameters, class... Before> ReadyCue bind(CueArguments& arguments, Before... kept)
{
    if constexpr (sizeof...(Before) < std::tuple_size_v<Parameters>)
        if (!arguments.empty()) {
            Kept<std::tuple_element_t<sizeof...(Before), Parameters>> next;
            next.read(arguments);
            return cueBinding::bind<Handle, Call, Parameters>(arguments, std::move(kept)..., std::move(next.value));
        }
    if constexpr (std::is_invocable_v<Call, Handle&, Before...>)
        return [... kept = std::move(kept)](MovieScript& script) {
            auto&& handle = CueHandle<Handle>::of(script);
            if constexpr (std::is_void_v<std::invoke_result_t<Call, Handle&, Before...>>) return Call()(handle, kept...), false;
            else return bool(Call()(handle, kept...));
        };
    else arguments.fail("needs more arguments");
}

template <class Handle, class Answer, class Owner, class... Parameters, class Call>
CueKind kind(const char* member, Answer (Owner::*)(Parameters...), Call)
{
    return {std::string(CueHandle<Handle>::prefix) + member, !std::is_void_v<Answer>,
        cueBinding::bind<Handle, Call, std::tuple<std::remove_cvref_t<Parameters>...>>};
}

template <class Handle, class Answer, class Owner, class... Parameters, class Call>
CueKind kind(const char* member, Answer (Owner::*)(Parameters...) const, Call call)
{
    return kind<Handle>(member, static_cast<Answer (Owner::*)(Parameters...)>(nullptr), call);
}

}

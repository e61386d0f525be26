#pragma once
#include "harness/Game.h"
#include <array>
#include <cstring>

/// A Game in a process of its own, at its title. It does nothing unless it is asked to.
class OtherGame {
public:
    explicit OtherGame(const std::string& saveFile = {});
    ~OtherGame();

    /// Runs `call(game)` over there. What it captures and answers has to be plain values; the answer may also be a text.
    template <class Call> auto ask(Call call)
    {
        using Answer = decltype(call(std::declval<Game&>()));
        static_assert(std::is_trivially_copyable_v<Call> && sizeof call <= sizeof Request::call);
        Request request{[](const void* call, Game& game) -> std::string {
            const Call& run = *static_cast<const Call*>(call);
            if constexpr (std::is_void_v<Answer>) {
                run(game);
                return {};
            } else if constexpr (std::is_same_v<Answer, std::string>) {
                return run(game);
            } else {
                const Answer answer = run(game);
                return {reinterpret_cast<const char*>(&answer), sizeof answer};
            }
        }};
        std::memcpy(request.call.data(), &call, sizeof call);
        const std::string bytes = send(request);
        if constexpr (std::is_same_v<Answer, std::string>) {
            return bytes;
        } else if constexpr (!std::is_void_v<Answer>) {
            Answer answer;
            std::memcpy(&answer, bytes.data(), sizeof answer);
            return answer;
        }
    }

    template <class Screen> bool at()
    {
        return ask([](Game& game) { return game.screen<Screen>() != nullptr; });
    }
    /// Both take a literal.
    bool shows(const char* part);
    bool traced(const char* part);
    void setKey(int key, bool down);

private:
    /// The process is a copy of this one, so a function is where it is here.
    struct Request {
        std::string (*run)(const void* call, Game& game);
        alignas(8) std::array<std::byte, 64> call;
    };
    std::string send(const Request& request);
    static void serve(int line, const std::string& saveFile);

    int process_, line_;
};

/*
 * Forks a child that runs its own game and answers requests over a socket pair. A request carries
 * a function pointer and the bytes of its captures; the child runs it, and the caller blocks until
 * the answer comes. Calls are therefore strictly one after another.
 */
#include "harness/lan/OtherGame.h"
#include <cstdio>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

OtherGame::OtherGame(const std::string& saveFile)
{
    int ends[2];
    // SOCK_SEQPACKET keeps message boundaries, so one recv takes exactly one request or one
    // answer.
    if (socketpair(AF_UNIX, SOCK_SEQPACKET, 0, ends) != 0 || (process_ = fork()) < 0)
        throw std::runtime_error("no second process");
    line_ = ends[process_ == 0];
    // Each process drops the end it doesn't use; otherwise its own copy would hide that the other
    // side is gone.
    close(ends[process_ != 0]);
    if (process_ != 0) return;
    try {
        serve(line_, saveFile);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
    }
    // The child must not return into the caller's code, nor run the exit handlers it inherited.
    _exit(0);
}

OtherGame::~OtherGame()
{
    // Ends the child's recv, and with it the loop in serve, so that waitpid can return.
    shutdown(line_, SHUT_RDWR);
    close(line_);
    waitpid(process_, nullptr, 0);
}

void OtherGame::serve(int line, const std::string& saveFile)
{
    Game game(saveFile);
    game.toTitle();
    for (Request request; recv(line, &request, sizeof request, 0) == sizeof request;) {
        const std::string answer = request.run(request.call.data(), game) + '.';           // never empty
        ::send(line, answer.data(), answer.size(), MSG_NOSIGNAL);
    }
}

std::string OtherGame::send(const Request& request)
{
    char answer[4096];
    ::send(line_, &request, sizeof request, MSG_NOSIGNAL);
    const ssize_t size = recv(line_, answer, sizeof answer, 0);
    // An answer holds at least the final dot, so size 0 can only mean a closed line; the dot is
    // cut off below.
    if (size <= 0) throw std::runtime_error("the other game has crashed");
    return {answer, size_t(size - 1)};
}

bool OtherGame::shows(const char* part)
{
    return ask([part](Game& game) { return game.shows(part); });
}

bool OtherGame::traced(const char* part)
{
    return ask([part](Game& game) { return game.traced(part); });
}

void OtherGame::setKey(int key, bool down)
{
    ask([=](Game& game) { game.setKey(key, down); });
}

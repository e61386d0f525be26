/*
 * Runs a clip's cues from the timetable held by its symbol, and calls its named listeners from the
 * game's render loop. However many listeners a script has, they share the script's address as
 * their key there, which is withdrawn with the last of them or in the destructor.
 */
#include "fighter/script/MovieScript.h"
#include "GameConfig.h"
#include "ctrl/GameRender.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "fighter/cues/Timetable.h"
#include "platform/core/Guard.h"
#include <algorithm>

MovieScript::~MovieScript()
{
    // The registered callback captures this, so it must not outlive the script.
    if (!listeners_.empty()) GameRender::remove(this);
}

std::unique_ptr<const ReadyCues> CuedClass::prepare(std::span<const CueText> cues) const
{
    return std::make_unique<Timetable>(cues, table);
}

const CueTable& MovieScript::cues()
{
    static const CueTable none({});
    return none;
}

void MovieScript::frame(int n)
{
    // The cast relies on the symbol's cues having been made by CuedClass::prepare, which builds a
    // Timetable.
    if (const ReadyCues* const ready = clip_->symbol().cues.get()) static_cast<const Timetable*>(ready)->run(n, *this);
}

Node& MovieScript::child(std::string_view name) const
{
    if (Node* const child = clip_->child(name)) return *child;
    throw ScriptError("no child " + std::string(name));
}

// As many frames as FPS_GAME give 1000.
double MovieScript::fightTime() { return double(GameCtrl::I().gameRunData.frames) * 1000 / GameConfig::FPS_GAME; }

void MovieScript::listen(std::string_view name, std::function<void()> function)
{
    const auto same = [&](const Listener& known) { return known.name == name; };
    if (std::any_of(listeners_.begin(), listeners_.end(), same)) return;
    listeners_.push_back({std::string(name), std::move(function)});
    GameRender::add(this, [this] { callListeners(); });
}

void MovieScript::unlisten(std::string_view name)
{
    std::erase_if(listeners_, [&](const Listener& known) { return known.name == name; });
    if (listeners_.empty()) GameRender::remove(this);
}

void MovieScript::callListeners()
{
    if (GameCtrl::I().isPauseGame()) return;
    // A listener may remove the clip; the reference keeps it alive until the loop ends, and the
    // parent test then skips the rest.
    const Ref<Clip> kept(clip_);
    const auto listeners = listeners_;                  // they come and go while they are called
    for (const Listener& listener : listeners)
        if (clip_->parent()) guarded("Frame listener", listener.function);
}

// Presentations: the match stands still, the map gives way to a black ground, and one fighter goes on.
#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/EffectModel.h"
#include "fighter/FighterMain.h"
#include "state/GameState.h"

namespace {
/// The close-up has a slot for a fighter on the left and one on the right.
int faceSlot(FighterMain* fighter)
{
    const IGameSprite* const opponent = fighter->getCurrentTarget();
    // With no opponent, or one without a display, the fighter takes slot 1. Equal x counts as left
    // too.
    const bool right = opponent && opponent->getDisplay() && fighter->getDisplay()->x > opponent->getDisplay()->x;
    return right ? 2 : 1;
}
}

void EffectCtrl::showMap(bool v)
{
    if (MapMain* map = gameStage_->getMap()) map->setVisible(v);
}

void EffectCtrl::startScene(IGameSprite* animateTarget)
{
    // A target already listed is not added again. The null check lets a scene begin with nobody to
    // animate, as `replaceSkill` and `energyExplode` do.
    if (animateTarget && std::find(animateTargets_.begin(), animateTargets_.end(), animateTarget) == animateTargets_.end())
        animateTargets_.push_back(animateTarget);
    GameCtrl::I().pause();
    gameStage_->display()->addAt(blackBack_, 0);
    showMap(false);
}

void EffectCtrl::endScene()
{
    GameCtrl::I().resume();
    blackBack_->fadOut();
    showMap(true);
    // Both lists are emptied whole, not just of the one who began, so ending one scene also drops
    // the targets of another still running.
    animateTargets_.clear();
    renderTargets_.clear();
}

void EffectCtrl::showFace(IGameSprite* target, Node* face)
{
    FighterMain* const fighter = target->asFighter();
    if (face && fighter) blackBack_->showBishaFace(faceSlot(fighter), face, gameStage_->camera()->getZoom());
}

void EffectCtrl::changeFace(FighterMain* fighter, Node* face)
{
    if (face && gameStage_) blackBack_->changeBishaFace(faceSlot(fighter), face);
}

// `target` must not be null. Everything set here is undone by `endBisha`, which also resumes the
// camera after a plain bisha that never focused it.
void EffectCtrl::bisha(IGameSprite* target, bool isSuper, Node* face)
{
    if (!gameStage_) return;
    startScene(target);
    GameCtrl::I().setRenderHit(false);
    if (isSuper) gameStage_->cameraFocusOne(target->getDisplay());
    showFace(target, face);
    doEffectById(isSuper ? "bisha_super" : "bisha", target->x, target->y - 50, 1, target);
}

void EffectCtrl::endBisha()
{
    if (!gameStage_) return;
    GameCtrl::I().setRenderHit(true);
    endScene();
    gameStage_->cameraResume();
}

void EffectCtrl::drevai(IGameSprite* target, Node* face) { bisha(target, true, face); }
void EffectCtrl::endDrevai() { endBisha(); }

void EffectCtrl::ghostStep(IGameSprite* target)
{
    if (!gameStage_) return;
    startScene(target);
    // `startScene` has already listed him in `animateTargets_`; a ghost step needs him in this
    // second list as well. `endScene` clears both.
    renderTargets_.push_back(target);
    SoundCtrl::I().playSwcSound("snd_ghost_jump");
}

void EffectCtrl::endGhostStep()
{
    if (gameStage_) endScene();
}

void EffectCtrl::replaceSkill(IGameSprite* target)
{
    if (!gameStage_) return;
    startScene();
    // The extra frame marks the first pass of `renderScenes`: with 60 frames a second the count
    // starts at 61, and only 61 is greater than 60. The position is stored so that the second
    // effect plays where the first did, wherever the target is by then.
    replaceSkill_ = {GameConfig::FPS_GAME + 1, {target->x, target->y}};
    doEffectById("replaceSp", target->x, target->y);
}

void EffectCtrl::energyExplode(IGameSprite* target)
{
    if (!gameStage_) return;
    startScene();
    // At 60 frames a second this gives 42 frames.
    energyExplode_ = {int(0.7 * GameConfig::FPS_GAME), {target->x, target->y}};
    doEffectById("explodeSp", target->x, target->y);
}

void EffectCtrl::renderScenes()
{
    if (replaceSkill_.frame > 0) {
        // Tested before the count goes down, so "replaceSp2" plays exactly once, on the first
        // pass; the scene ends when the count reaches 0.
        const bool first = replaceSkill_.frame > GameConfig::FPS_GAME;
        if (first) doEffectById("replaceSp2", replaceSkill_.position.x, replaceSkill_.position.y);
        if (--replaceSkill_.frame == 0) endScene();
    }
    // The other way round from the replacement above: the second effect comes on the last frame,
    // together with the end of the scene.
    if (energyExplode_.frame > 0 && --energyExplode_.frame == 0) {
        doEffectById("explodeSp2", energyExplode_.position.x, energyExplode_.position.y);
        endScene();
    }
}

void EffectCtrl::BGEffect(std::string_view id, double hold)
{
    const EffectVO* const effect = EffectModel::I().getEffect(id);
    if (!gameStage_ || !effect) return;
    EffectView* const view = play(*effect, 0, 0, 1);
    // `hold` is in seconds and is cut to whole frames: 1.5 at 24 frames a second gives 36. The
    // value -1 is passed on unconverted.
    view->holdFrame = hold == -1 ? -1 : int(hold * GameConfig::FPS_ANIMATE);
    // The map is hidden below and comes back only through this callback. The match is not paused
    // here, unlike in `startScene`.
    view->onRemove = [this] { showMap(true); };
    gameStage_->display()->addAt(view->display(), 0);
    showMap(false);
}

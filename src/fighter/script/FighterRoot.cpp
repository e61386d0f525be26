/*
 * Keeps the handles the engine sets and, on each form frame, lets the form fill its tables before
 * the controller starts it.
 */
#include "fighter/script/FighterRoot.h"
#include "fighter/script/FormScript.h"

FighterCtrler& FighterRoot::fighter() const { return *ScriptRef(fighter_); }
FighterEffectCtrl& FighterRoot::effect() const { return *ScriptRef(effect_); }
FighterMcCtrler& FighterRoot::mc() const { return *ScriptRef(mc_); }
Clip& FighterRoot::form() const { return *ScriptRef(clip().child<Clip>("mc")); }

void FighterRoot::frame(int n)
{
    // Without the handle, a form's tables would have nowhere to go.
    if (n == 1 || !fighter_) return;
    Clip* const form = clip().child<Clip>("mc");
    if (FormScript* const script = form ? form->script<FormScript>() : nullptr) script->define();
    fighter_->initMc(form);
}

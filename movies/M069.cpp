#include "ctrl/SoundCtrl.h"
#include "fighter/script/Behaviour.h"

namespace M069 {

/// His entrance is louder, and comes with a whirl of air, when he has just transformed.
class Form2 : public FormScript {
public:
    void resound(SoundId sound) { SoundCtrl::I().playEffectSound(std::string(sound)); }
    void hide(const std::string& name) { child(name).visible = false; }
};

static MovieClass<Form2> form2("M069::Form2", {CUE(Form2, resound), CUE(Form2, hide)});

}

#include "fighter/script/Behaviour.h"

namespace M138 {

/// Remembers for a while which doubles are resting, and that she is powered up. Both are counted in frames of the game.
class Form1 : public FormScript {
public:
    void coolDown(const std::string& field, int frames)
    {
        rememberFor(field, frames, [] {});
    }
    /// She glows as long as it lasts; then her great super is the usual one again.
    void powerUp(const std::string& field, int frames, Label usualSuper)
    {
        clip().colour.offset = GLOW;
        rememberFor(field, frames, [this, label = std::string(usualSuper)] {
            clip().colour = {};
            mc().setBishaSUPER(label);
        });
    }

private:
    static constexpr std::array<float, 4> GLOW{30, 70, 110, 0};

    void rememberFor(const std::string& field, int frames, const std::function<void()>& then)
    {
        remember(field);
        framesLeft_[field] = frames;
        listen(field, [this, field, then] {
            if (--framesLeft_[field] > 0) return;
            unlisten(field);
            remember(field, 0);
            then();
        });
    }

    std::map<std::string, int> framesLeft_;
};

static MovieClass<Form1> form1("M138::Form1", {CUE(Form1, coolDown), CUE(Form1, powerUp)});

}

#include "fighter/script/Behaviour.h"
#include <array>

namespace M095 {

/// Her charge is the movie's field "yh". Each element dries by a count of its own, which takes away whatever is charged by then.
class Form1 : public FormScript {
public:
    void charge(int element)
    {
        remember("yh", element);
        wetFrames_.at(element - 1) = dryingFrames;
    }
    void stopDrying(int element) { wetFrames_.at(element - 1) = 0; }
    void discharge()
    {
        wetFrames_ = {};
        remember("yh", 0);
    }
    /// From now on charges dry, and only the child of the one that she holds is seen.
    void showCharge(const std::string& water, const std::string& earth, const std::string& fire)
    {
        const auto show = [this, signs = std::array{water, earth, fire}] {
            for (size_t i = 0; i < signs.size(); ++i) child(signs[i]).visible = remembers("yh", double(i + 1));
        };
        listen("dry", [this] { dry(); });
        listen("show", show);
    }

private:
    void dry()
    {
        for (int& frames : wetFrames_)
            if (frames > 0 && --frames == 0) remember("yh", 0);
    }

    static constexpr int dryingFrames = 75;
    std::array<int, 3> wetFrames_{};
};

static MovieClass<Form1> form1(
    "M095::Form1", {CUE(Form1, charge), CUE(Form1, stopDrying), CUE(Form1, discharge), CUE(Form1, showCharge)});

}

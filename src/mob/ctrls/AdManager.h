#pragma once
#include "ane/ydad/YdAdANE.h"

/// Shows adverts at moments of which the game tells.
class AdManager {
public:
    static AdManager& I();
    void initAD();
    void showInterAd() { ad_.showInter(); }
    void showOpenAd() { ad_.showOpen(); }

private:
    void hear(const std::string& message);
    void loadingStarts();

    YdAdANE ad_;
    int sinceInter_ = 0, sinceOpen_ = 0;        ///< fights loaded since the last advert of that kind
};

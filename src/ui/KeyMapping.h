#pragma once
#include "data/KeyConfigVO.h"
#include "pel/display/BitmapFontText.h"
#include "platform/display/Container.h"

/// One key on the key mapping page.
class KeyMapping {
public:
    struct Key {
        unsigned KeyConfigVO::*field;
        const char *name, *cn;
        double width, scale, drop;          ///< widest text, its usual size, and how much lower it sits
    };
    /// `place` is where the text stands on the page.
    KeyMapping(Container* place, const Key& key);

    const Key& key;
    /// Shows the name of a key code.
    void setKey(unsigned code);

private:
    Ref<BitmapFontText> keyTxt_;
};

#pragma once
#include "platform/display/Container.h"
#include <string>

class BitmapFontText;
class KeyConfigVO;

/// One key on the key mapping page.
class KeyMapping : public RefCounted {
public:
    KeyMapping(Container* mc, int KeyConfigVO::*key, const std::string& name, const std::string& cn, bool small);

    int KeyConfigVO::*const key;
    const std::string name, cn;
    /// Shows the name of a key code.
    void setKey(int code);

private:
    Ref<BitmapFontText> keyTxt_;
    bool small_;
};

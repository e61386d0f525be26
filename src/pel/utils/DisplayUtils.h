#pragma once
#include "platform/display/Clip.h"
#include "platform/display/TextField.h"

/// What stands on the display tree.
class DisplayUtils {
public:
    /// A picture of what the node shows now, in its own space; null for what is smaller than a pixel.
    /// `fixPosition` puts its upper left corner at (0, 0).
    static Ref<Node> drawDisplay(const Node* d, bool fixPosition = true, const ColourTransform& colour = {});
    /// A reflection: the part of the node between one and two heights, upside down below it.
    static Ref<Node> drawInverted(const Node* d, double height, double alpha = 0.3);
    /// A picture of every frame; the clip stays on its last one.
    static std::vector<Ref<Node>> getBitmapDatasByMC(Clip* mc);
    /// Takes the colours away, or gives them back.
    static void grayMC(Node* mc, bool returnOrg = false) { mc->colour.saturation = returnOrg ? 1 : 0; }

    /// Runs the function each time the clip enters that frame, in place of the frame's own script; -1 is the last frame.
    static void addFrameScript(Clip* mc, std::function<void()> script, int frame = -1);
    /// Sends the clip to the label, or, where it has none of that name, the clips in it.
    static void translateMC(Clip* mc, std::string_view label);

    /// Where the node stands in `to`, if nothing on the way is scaled or turned.
    static Point getToChildPoint(const Node* d, const Container* to);
    /// Puts the node on top of `to`, at the place where it shows now.
    static void moveDisplay(Node* d, Container* to, bool fixParentPoint = true);
    static void removeAllChildren(Container* d, const std::function<void(Node*)>& itemCallFunction = {});
    static void removeChildByName(Container* d, std::string_view name);
    static void sprite_removeAllChildren(Container* sp) { sp->removeAll(); }

    /// Shows the text, or `nulltxt` where there is none.
    static void setText(TextField* txt, const std::optional<std::string>& text, const std::string& nulltxt = "null",
                        bool autoSize = false);
    /// Makes the letters small enough for the field's width.
    static void textFieldAutoSize(TextField* txt);
    /// Puts the fields side by side, or, with `direct` 1, one below the other, from `startPos` or the first one's place on.
    static void alignTexts(const std::vector<TextField*>& txts, std::optional<double> startPos = {}, int direct = 0,
                           Point offset = {});
    /// Begins a new line where the text would be broken; true when it did.
    static bool appendTextAutoLine(TextField* txtfield, const std::string& text);
    /// Adds a line at the bottom and takes one off the top.
    static void appendTextBottom(TextField* textfield, const std::string& text, int totalLines);
};

/*
 * Helpers that take pictures of nodes, steer clips, move nodes between containers and fit text
 * into fields. The picture functions all build on `drawDisplay` and pass on its null when there is
 * nothing to show. The tree functions change the nodes they are given, and positions are added up
 * without regard to scale or rotation.
 */
#include "pel/utils/DisplayUtils.h"
#include "platform/core/Log.h"

Ref<Node> DisplayUtils::drawDisplay(const Node* d, bool fixPosition, const ColourTransform& colour)
{
    if (!d || d->width() < 1 || d->height() < 1) return nullptr;
    const Ref<Node> picture = d->still();
    if (!picture) return nullptr;
    const Rect bounds = d->bounds();
    // Bounds that begin at -20 put the picture at 20, so that its left edge comes to 0.
    picture->x = fixPosition ? -bounds.x : 0;
    picture->y = fixPosition ? -bounds.y : 0;
    // The picture starts from neutral settings, so the node's own scale, rotation, alpha and blend
    // do not show in it.
    picture->scaleX = picture->scaleY = 1;
    picture->rotation = 0;
    picture->alpha = 1;
    picture->blend = Blend::Normal;
    picture->colour = colour;
    return picture;
}

Ref<Node> DisplayUtils::drawInverted(const Node* d, double height, double alpha)
{
    const Ref<Node> picture = drawDisplay(d, false);
    if (!picture) return nullptr;
    const auto mirror = makeRef<Container>();
    mirror->add(picture);
    // The window starts one height down and is one height tall: with 30 it shows the part from 30
    // to 60.
    mirror->scrollRect = Rect{0, height, d->width(), height};
    mirror->scaleY = -1;
    mirror->y = d->height() + height / 1.7;
    mirror->alpha = alpha;
    return mirror;
}

std::vector<Ref<Node>> DisplayUtils::getBitmapDatasByMC(Clip* mc)
{
    std::vector<Ref<Node>> pictures;
    for (int frame = 1; frame <= mc->totalFrames(); ++frame) {
        mc->gotoAndStop(frame);
        // A frame too small to draw adds a null, which keeps the picture of frame n at index n -
        // 1.
        pictures.push_back(drawDisplay(mc, false));
    }
    return pictures;
}

void DisplayUtils::addFrameScript(Clip* mc, std::function<void()> script, int frame)
{
    mc->setFrameScript(frame == -1 ? mc->totalFrames() : frame, std::move(script));
}

void DisplayUtils::translateMC(Clip* mc, std::string_view label)
{
    if (label.empty()) return;
    // A clip that has the label ends the search in its own branch, and its inner clips are left
    // alone. Clips beside it are still searched.
    if (mc->hasLabel(label)) return mc->gotoAndStop(label);
    for (int i = 0; i < mc->count(); ++i)
        if (auto* inner = dynamic_cast<Clip*>(mc->at(i))) translateMC(inner, label);
}

Point DisplayUtils::getToChildPoint(const Node* d, const Container* to)
{
    Point place{d->x, d->y};
    const Container* above = d->parent();
    // Adds the position of each container on the way, but not that of `to`: a node at 5 in a
    // container at 20 stands at 25. When `to` is not above the node, the sum runs up to the root
    // and a message is logged.
    for (; above && above != to; above = above->parent()) place = {place.x + above->x, place.y + above->y};
    if (!above) trace(to->name + " is not " + d->name + " 's parent!");
    return place;
}

void DisplayUtils::moveDisplay(Node* d, Container* to, bool fixParentPoint)
{
    if (fixParentPoint) {
        // Read before `add`, which gives the node a new parent and so ends the old chain.
        const Point place = getToChildPoint(d, to);
        d->x = place.x;
        d->y = place.y;
    }
    to->add(d);
}

void DisplayUtils::removeAllChildren(Container* d, const std::function<void(Node*)>& itemCallFunction)
{
    while (d->count() > 0) {
        // The Ref keeps the child alive after its removal, so the callback can still use it.
        const Ref<Node> child = d->at(0);
        d->remove(child);
        if (itemCallFunction) itemCallFunction(child);
    }
}

void DisplayUtils::removeChildByName(Container* d, std::string_view name)
{
    if (Node* child = d->child(name)) d->remove(child);
}

void DisplayUtils::setText(TextField* txt, const std::optional<std::string>& text, const std::string& nulltxt, bool autoSize)
{
    txt->setText(text.value_or(nulltxt));
    if (autoSize) textFieldAutoSize(txt);
}

void DisplayUtils::textFieldAutoSize(TextField* txt)
{
    TextFormat format = txt->format();
    // Size 1 is the floor, which ends the loop even for a text that cannot fit. The size only goes
    // down, so a shorter text later does not get its larger letters back.
    while (txt->textWidth() > txt->fieldWidth && format.size > 1) {
        --format.size;
        txt->setFormat(format);
    }
}

void DisplayUtils::alignTexts(const std::vector<TextField*>& txts, std::optional<double> startPos, int direct, Point offset)
{
    if (txts.empty()) return;
    double place = startPos.value_or(direct == 0 ? txts.front()->x : txts.front()->y);
    for (TextField* txt : txts) {
        (direct == 0 ? txt->x : txt->y) = place;
        // The offset is the gap between fields: from 10, with a first field 40 wide and an offset
        // of 5, the second stands at 55.
        place += direct == 0 ? txt->width() + offset.x : txt->height() + offset.y;
    }
}

bool DisplayUtils::appendTextAutoLine(TextField* txtfield, const std::string& text)
{
    const std::string before = txtfield->text();
    const double height = txtfield->textHeight();
    txtfield->setText(before + text);
    // A greater height means that the added text wrapped, so it is set again with a line break in
    // front.
    if (txtfield->textHeight() <= height) return false;
    txtfield->setText(before + "\n" + text);
    return true;
}

void DisplayUtils::appendTextBottom(TextField* textfield, const std::string& text, int totalLines)
{
    std::string lines = textfield->text();
    if (lines.find('\n') == std::string::npos) lines.append(totalLines, '\n');
    lines += "\n" + text;
    // Cuts everything up to the first line break, so the count of lines holds: "a", "b" and a new
    // "c" leave "b", "c".
    textfield->setText(lines.substr(lines.find('\n') + 1));
}

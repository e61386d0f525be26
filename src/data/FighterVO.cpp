/*
 * Fills a fighter's record from his XML element and makes copies of it.
 */
#include "data/FighterVO.h"
#include "pel/utils/split.h"
#include "platform/core/Log.h"
#include <pugixml.hpp>

void FighterVO::initByXML(const pugi::xml_node& xml)
{
    id = xml.attribute("id").as_string();
    name = xml.attribute("name").as_string();
    comicType = xml.attribute("comic_type").as_int();
    // pugixml gives an empty node for a missing child, and reading that yields empty text or 0, so
    // a missing part does not stop the reading.
    const auto file = xml.child("file"), face = xml.child("face"), contact = xml.child("contact"), music = xml.child("bgm");
    fileUrl = file.attribute("url").as_string();
    startFrame = file.attribute("startFrame").as_int();
    faceUrl = face.attribute("url").as_string();
    faceBigUrl = face.attribute("big_url").as_string();
    faceBarUrl = face.attribute("bar_url").as_string();
    contactFriends = split(contact.child_value("friend"), ',');
    contactEnemys = split(contact.child_value("enemy"), ',');
    bgm = music.attribute("url").as_string();
    // The file gives a percentage: 40 becomes 0.4. Without a rate the result is 0, not the class's
    // default of 1.
    bgmRate = music.attribute("rate").as_double() / 100;
    // This list is appended to, so a second read would otherwise keep the old lines.
    says.clear();
    for (auto& say : xml.child("says").children("say_item")) says.push_back(say.child_value());
    if (startFrame != 0 && bgm.empty()) trace(id + " 没有定义bgm!");
}

// Copies field by field into a new record with a reference count of its own; a field added to the
// class has to be added here too.
Ref<FighterVO> FighterVO::clone() const
{
    const auto copy = makeRef<FighterVO>();
    copy->id = id;
    copy->name = name;
    copy->comicType = comicType;
    copy->fileUrl = fileUrl;
    copy->startFrame = startFrame;
    copy->faceUrl = faceUrl;
    copy->faceBigUrl = faceBigUrl;
    copy->faceBarUrl = faceBarUrl;
    copy->contactFriends = contactFriends;
    copy->contactEnemys = contactEnemys;
    copy->says = says;
    copy->bgm = bgm;
    copy->bgmRate = bgmRate;
    return copy;
}

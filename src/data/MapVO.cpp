/*
 * Copies a map's texts out of its XML element; a missing child or attribute gives an empty string.
 */
#include "data/MapVO.h"
#include <pugixml.hpp>

void MapVO::initByXML(const pugi::xml_node& xml)
{
    id = xml.attribute("id").as_string();
    name = xml.attribute("name").as_string();
    fileUrl = xml.child("file").attribute("url").as_string();
    picUrl = xml.child("img").attribute("url").as_string();
    bgm = xml.child("bgm").attribute("url").as_string();
}

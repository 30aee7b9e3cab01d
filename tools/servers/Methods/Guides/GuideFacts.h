#pragma once

#include "servers/World/Guides/WorldGuide.h"

class World;

// What a guide says about its city and country, from cities.json.
struct GuideFacts
{
    QStringList spokenLanguages;
    QStringList writtenLanguages; // that the guide is offered in
    QString greeting;
    QString phonePrefix;
    QString plug; // a letter
    QString voltage;
    QString tipping;
    QStringList transport;
    bool hasDistricts = true;
    bool sellsPass = false;

    static const GuideFacts &of(const WorldGuide &guide);
};

// The guide of a city, or of a larger city nearby if it has none. 0 without any.
qint64 guideCityFor(const AtlasPlace &city, const WorldAtlas &atlas);

// Paths below the static host; the same ones lead to the files of the picture archives.
QString guidePhotoPath(qint64 photoId, bool isLarge);

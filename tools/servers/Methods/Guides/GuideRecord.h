#pragma once

#include "servers/Methods/ServerCall.h"

struct GuidePlace;
class WorldAtlas;
class WorldGuide;

// The content of a guide, as the client stores it.
QVariantMap guideRecord(const WorldGuide &guide, const QString &language, const ServerCall &call,
                        const WorldAtlas &atlas);

// What a guide says first about a landmark.
QString storyOf(const GuidePlace &sight, const QString &language);
// By weekday, "1" for Monday: the periods {"open", "close"}.
QVariantMap openingHoursOf(const GuidePlace &place);
QVariantList foursquareRecords(const WorldGuide &guide, const ServerCall &call);

#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/Destinations/WorldDestination.h"
#include "servers/World/WorldAtlas.h"

// An inspiration theme: what its places are loved for, or the month for which they are recommended.
struct Theme
{
    QString id;
    QString subject = {};                      // as in WorldDestination::lovedFor; empty for a month's theme
    int month = 0;                             // for which temperatures and prices are given
    std::vector<WorldDestination> places = {}; // the most praised first

    QString title(const QString &language) const;

    static std::vector<Theme> all(const WorldAtlas &atlas);
};

// The month's name, as it stands alone.
QString monthName(int month, const QString &language, bool isShort = false);

// One thing that travellers love a city for: {"count", "icon", "name", "name_for"}.
QVariantMap endorsement(const WorldDestination &place, const QString &subject, const ServerCall &call,
                        const WorldAtlas &atlas);
// The URL of a picture of one subject in the city, or of "city".
QString cityPhoto(const AtlasPlace &city, const QString &subject, const ServerCall &call);

#pragma once

#include <QString>

class Hotel;

// Texts of a property's page, and the rules for showing them.

inline constexpr qint64 shortDescriptionType = 6;

// The type of accommodation.
QString hotelPageTitle(const Hotel &hotel);
// Offline, the title of a missing description. Otherwise that is empty.
QString descriptionText(const Hotel &hotel);
QString facilitiesTitle(const Hotel &hotel);
QString policiesTitle(const Hotel &hotel);
// Icon font glyphs for a pool, Wi-Fi and parking, separated by spaces.
QString topFacilityIconsString(const Hotel &hotel);

// The property's important information, or else the first of its further descriptions.
struct ImportantDescription
{
    qint64 type = -1;
    QString title; // empty if the type has no name
    QString text;
};
ImportantDescription importantDescription(const Hotel &hotel);

// For users of Simplified Chinese, in countries where it is worth mentioning.
bool highlightsChineseSpeakingStaff(const Hotel &hotel);
// There are reviews to read, but too few for a score.
bool showsReviewsWithoutScore(const Hotel &hotel);
// The property requires a card, except for tonight.
bool waivesCreditCardTonight(const Hotel &hotel);

#pragma once

#include <QString>

class Hotel;

// Praises a location that guests rated highly. Returns an empty text for all others.
struct RZLocationReassuranceScoreFormatter
{
    float locationReassuranceScoreGood = 8;
    float locationReassuranceScoreExcellent = 9;

    QString stringForLocationScoreOfHotel(const Hotel &hotel) const;
    QString stringForLocationReviewScore(float score, int reviewCount) const;
};

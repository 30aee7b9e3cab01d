#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;
struct RZUserProfile;

// How well a property suits the preferences in the user's profile. The server does the matching.

struct PreferenceMatch
{
    QString name;
    bool isMet;
};

// Those that are met come first.
std::vector<PreferenceMatch> preferenceMatches(const Hotel &hotel, const RZUserProfile &user);

void trackGAIfHotelMatchedForYou(const Hotel &hotel);
bool isMatchForYouBadgeCellExperimentOn(const Hotel &hotel);
QString matchForYouCellScoreText(const Hotel &hotel);
AttributedString matchForYouCellScoreAndCheckmarkAttributedText(const Hotel &hotel);

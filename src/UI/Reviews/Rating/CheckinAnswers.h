/*
 * Pairs the server's names for check-in answers with a face and a title, in a fixed order that
 * also gives them their indexes.
 */
#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Core/Support/IconGlyph.h"

#include <algorithm>
#include <array>
#include <optional>

// An answer to how the check-in was.
struct CheckinAnswer
{
    const char *response; // names it to the server
    QChar glyph;
    TranslationTag title;
};

// The best first.
inline constexpr std::array checkinAnswers{
    CheckinAnswer{"excellent", IconGlyph::excitedFace, "ios_reviews_rate_check_in_page_great"_tag},
    CheckinAnswer{"good", IconGlyph::happyFace, "ios_reviews_rate_check_in_page_good"_tag},
    CheckinAnswer{"average", IconGlyph::neutralFace, "ios_reviews_rate_check_in_page_ok"_tag},
    CheckinAnswer{"poor", IconGlyph::sadFace, "ios_reviews_rate_check_in_page_bad"_tag},
};

// "average" gives 2. An unknown or empty response gives no index, so callers must check the
// result.
inline std::optional<size_t> indexOfCheckinAnswer(const QString &response)
{
    // The comparison is case-sensitive, so "Good" is not found.
    const auto found = std::ranges::find(checkinAnswers, response, &CheckinAnswer::response);
    return found == checkinAnswers.end() ? std::nullopt : std::optional(size_t(found - checkinAnswers.begin()));
}

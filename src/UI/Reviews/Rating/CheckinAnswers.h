#pragma once

#include "Core/Localization/TranslationTag.h"

#include <algorithm>
#include <array>
#include <optional>

// An answer to how the check-in was.
struct CheckinAnswer
{
    const char *response; // names it to the server
    char16_t glyph;
    TranslationTag title;
};

// The best first.
inline constexpr std::array checkinAnswers{
    CheckinAnswer{"excellent", 0xB170, "ios_reviews_rate_check_in_page_great"_tag},
    CheckinAnswer{"good", 0xB16F, "ios_reviews_rate_check_in_page_good"_tag},
    CheckinAnswer{"average", 0xB16D, "ios_reviews_rate_check_in_page_ok"_tag},
    CheckinAnswer{"poor", 0xB16E, "ios_reviews_rate_check_in_page_bad"_tag},
};

inline std::optional<size_t> indexOfCheckinAnswer(const QString &response)
{
    const auto found = std::ranges::find(checkinAnswers, response, &CheckinAnswer::response);
    return found == checkinAnswers.end() ? std::nullopt : std::optional(size_t(found - checkinAnswers.begin()));
}

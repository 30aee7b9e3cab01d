#include "Core/Localization/LabelText.h"
#include "Core/Localization/ResvanaI18N.h"

#include <gtest/gtest.h>

TEST(LabelTextTests, WritesTheColonOfTheLanguage)
{
    for (const auto &[language, text] :
         {std::pair("en", "Room 1: Suite"), std::pair("fr", "Room 1\u00a0: Suite"), std::pair("zh", "Room 1：Suite")}) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        EXPECT_EQ(labelled("Room 1", "Suite"), text) << language;
    }
}

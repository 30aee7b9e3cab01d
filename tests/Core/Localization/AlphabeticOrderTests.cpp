/*
 * Sorts names by the rules of the current language, where code points would put "Äpfel" after
 * "Zucker" and "ñora" after "olivas".
 */
#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/ResvanaI18N.h"

#include <gtest/gtest.h>

TEST(AlphabeticOrderTests, SortsAsApplicationLanguageDoes)
{
    const struct
    {
        const char *language;
        std::vector<QString> sorted;
    } cases[] = {
        {"de", {"Äpfel", "birnen", "Öl", "Zucker"}},
        {"es", {"nuez", "ñora", "olivas"}},
    };
    for (const auto &[language, sorted] : cases) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        // Starting from the reverse order makes sure that the names have to be moved.
        std::vector<QString> names(sorted.rbegin(), sorted.rend());
        sortAlphabetically(names, std::identity());
        EXPECT_EQ(names, sorted) << language;
    }
}

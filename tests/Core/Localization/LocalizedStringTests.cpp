/*
 * Checks how translated texts are filled with arguments, replaced by texts from the server,
 * updated when something changes and laid out in languages written from right to left. Arguments
 * and server texts may contain anything that looks like a format, and neither may be passed to
 * printf as one. The language is global, so assertions after a change of language see the new one.
 */
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ReactiveStrings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/DestinationsStrings.h"
#include "Core/Localization/Strings/DiscoveryStrings.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "Core/Tracking/CopyTesting.h"

#include <gtest/gtest.h>

TEST(LocalizedStringTests, SubstitutesArguments)
{
    EXPECT_EQ(localizedHotelIn("Lisbon", "Portugal"), "Property · Lisbon, Portugal");
    EXPECT_EQ(localizedHotelIn("%n $2@ {n}", "%s"),
              "Property · %n $2@ {n}, %s"); // values aren't treated as format strings
    EXPECT_EQ(localizedNKm("2.2"), "2.2 km");
    // The number picks the singular or plural form as well as being shown in it.
    EXPECT_EQ(localizedIosSrNumNights(1, "3 Mar", "4 Mar"), "1 night (3 Mar – 4 Mar)");
    EXPECT_EQ(localizedIosSrNumNights(2, "3 Mar", "5 Mar"), "2 nights (3 Mar – 5 Mar)");
    EXPECT_EQ(localizedSeeAllReviews(21), "See all 21 reviews");
    EXPECT_EQ(localizedResvanaTitle(2), "Step 2 of 3");
    EXPECT_EQ(localizedIosStartupFactChooseDreamStay(), "Choose from 946,502 properties");
}

TEST(LocalizedStringTests, DoesNotTreatServerTextsAsPrintfFormats)
{
    // Only the saved overrides matter here, so requests are never answered and nothing is saved.
    class Source : public CopyTestingSource
    {
        void requestOverrides(const QString &, std::function<void(const QVariantMap &)>) override {}
        QVariantMap savedOverrides() override
        {
            const auto text = [](const char *tag, const char *text) {
                return QVariantMap{{"tag", tag}, {"text", text}, {"experiment", "no_exp"}};
            };
            // The numbered placeholders swap the two arguments. The remaining ones have no
            // argument and must appear as they are, since reading one would access memory that was
            // never passed.
            const QVariantList tags{text("hotel_in", "%2$@: %1$@ %s%n%p"), text("sorted_by", "%d!")};
            return {{"en", QVariantMap{{"tags", tags}}}};
        }
        void saveOverrides(const QVariantMap &) override {}
    };
    ResvanaI18N::instance();
    CopyTesting::instance().setSource(std::make_shared<Source>());
    EXPECT_EQ(localizedHotelIn("Lisbon", "Portugal"), "Portugal: Lisbon %s%n%p");
    // A text where a number is expected counts as 0.
    EXPECT_EQ(localizedSortedBy("price"), "0!");
}

TEST(LocalizedStringTests, ReactiveStringsUpdateWithLanguageAndArguments)
{
    const auto name = std::make_shared<RVVariableNode<QString>>("Ada", RVFilter::Identity);
    constexpr ReactiveString<QString> updated{"last_update"_tag};
    QStringList shown;
    // The subscription delivers the current text at once, which is the first of the three expected
    // entries. The other two come from the new language and the new name.
    const Subscription label = updated(RVExpression<QString>(name)).doEach([&](const QString &text) { shown << text; });
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    name->setValue("Eva");
    EXPECT_EQ(shown, QStringList({"Last updated: Ada", "Zuletzt aktualisiert: Ada", "Zuletzt aktualisiert: Eva"}));
    // The language is still German, and an argument of 1 selects the singular.
    EXPECT_EQ(reactiveDestRecommendTopNDestinationsTitleText(RV::constant(1)).value(), "Top-Reiseziel");
}

TEST(LocalizedStringTests, AlignsTextByLanguage)
{
    int changes = 0;
    const Subscription direction = RZSettings::shared()->observe("isRTL", [&] { ++changes; });
    const QString name = "Hotel 24";
    // In a language written from left to right, neither function adds a mark.
    EXPECT_EQ(bidiEnclose(name) + prefixBidiForString(name), name + name);
    EXPECT_EQ(naturalTextAlignment(), TextAlignment::Left);
    EXPECT_EQ(mirroredTextAlignment(TextAlignment::Right), TextAlignment::Right);

    ResvanaI18N::setCurrentLanguageCode(LanguageCode("he"));
    EXPECT_EQ(changes, 1);
    // The isolate marks U+2067 and U+2069 enclose the name, so its digits and letters don't
    // reorder the text around it. The prefix is a single right-to-left mark.
    EXPECT_EQ(bidiEnclose(name), u"\u2067Hotel 24\u2069");
    EXPECT_EQ(prefixBidiForString(name), u"\u200fHotel 24");
    EXPECT_EQ(naturalTextAlignment(), TextAlignment::Right);
    // Mirroring swaps the sides only now; in English, right stayed right.
    EXPECT_EQ(mirroredTextAlignment(TextAlignment::Right), TextAlignment::Left);
}

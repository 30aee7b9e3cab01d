/*
 * Checks the formatted texts for a hotel's prices, reviews and title, made by free functions and
 * by RZHotelTitleHelper, whose options are set before its attributedString is read. Wording is
 * compared as a plain string, while styles are read from a run or at a character index. Those
 * indices therefore hold only for the exact wording.
 */
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/Localization/ResvanaI18N.h"
#include "UI/DesignSystem/Properties/RZHotelTitleHelper.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <gtest/gtest.h>

TEST(HotelAttributedTextsTests, OnlyThePriceWithoutDiscountIsStruckThrough)
{
    Hotel hotel;
    hotel.currencyCode = CurrencyCode("EUR");
    hotel.fullPrice = 210;
    hotel.discountRate = 0.125;
    const AttributedString text = discountStringWithSize(hotel, 14);
    // The rate of 0.125 is 12.5%, which is rounded up to 13. "-13% " has five characters, so the
    // second run, the old price, starts at 5.
    EXPECT_EQ(text.string(), "-13% €210");
    ASSERT_EQ(text.runs().size(), 2);
    EXPECT_EQ(text.runs()[1].start, 5);
    EXPECT_EQ(text.runs()[1].attributes.strikethrough, true);
    EXPECT_EQ(text.runs()[0].attributes.color, resvanaOrangeColor());
}

TEST(HotelAttributedTextsTests, FormatsReviewCountAndScoreWord)
{
    Hotel hotel;
    hotel.reviewScore = 8.0f;
    hotel.reviewCount = 1;
    EXPECT_EQ(attributedReviewScore(hotel).string(), "8");
    // The hotel has no score word of its own here, so the word is derived from the score of 8.
    EXPECT_EQ(attributedReviewDescriptiveScore(hotel).string(), "Very good");
    EXPECT_EQ(attributedReviewCount(hotel).string(), "from 1 review");
}

TEST(HotelAttributedTextsTests, TitlesShowStarsAndIconsAfterName)
{
    Hotel hotel;
    hotel.name = "Inn";
    EXPECT_EQ(nameWithIcons(hotel).string(), "Inn");
    hotel.hotel_class = HotelClass(1.5f);
    hotel.preferred = true;
    // A class of 1.5 is one full and one half star. U+2060 after each glyph forbids a line break
    // there, and the no-break space below ties the thumb to the stars.
    const QString stars = QStringLiteral("\uB002\u2060\uB001\u2060"), thumb = QStringLiteral("\uB055");
    EXPECT_EQ(nameWithIcons(hotel).string(), "Inn " + stars + QChar(QChar::Nbsp) + thumb);
    EXPECT_EQ(attributedHotelRatingWithTextColor(hotel, Qt::white, true).string(), stars);

    hotel.hotel_class = HotelClass(2, true);
    const AttributedString title = attributedHotelNameAndRatingStringWithTextColor(hotel, Qt::white, {}, true);
    // Index 4 is the first character after "Inn ", where the rating begins.
    EXPECT_EQ(title.attributesAt(4).font->pointSize(), 8);

    RZHotelTitleHelper withBadge(hotel, {});
    withBadge.showDeals = true;
    withBadge.dealsImage = QImage(15, 15, QImage::Format_ARGB32);
    withBadge.elementsOrder = RZHotelTitleHelper::ElementsOrder::BadgesFirst;
    // With badges first, the deals image takes index 4, directly after the name, as an attachment.
    EXPECT_TRUE(withBadge.attributedString().attributesAt(4).attachment);
}

TEST(HotelAttributedTextsTests, LowestPriceIsEmphasisedOverNights)
{
    Hotel hotel;
    hotel.currencyCode = euro;
    EXPECT_TRUE(minPriceFormatted(hotel).isEmpty());
    hotel.searchedMinPrice = Price{210, euro};
    EXPECT_EQ(minPriceFormatted(hotel).string(), "€210");
    EXPECT_EQ(priceStringWithNumberOfNights(hotel, 1).string(), "€210");

    const AttributedString text = priceStringWithNumberOfNights(hotel, 3);
    EXPECT_EQ(text.string(), "3 nights from €210");
    // "3 nights from " has 14 characters, so the last run is exactly the price.
    EXPECT_EQ(text.runs().back().start, 14);
    EXPECT_EQ(text.attributesAt(0).color, resvanaGreenColor());
    // A limited time for checking in today turns the text from green to red.
    hotel.checkinTodayUntilMinutes = 90;
    EXPECT_EQ(priceStringWithNumberOfNights(hotel, 3).attributesAt(0).color, QColor(Qt::red));

    ResvanaI18N::setCurrentLanguageCode(LanguageCode("ja"));
    EXPECT_TRUE(priceStringWithNumberOfNights(hotel, 3).string().startsWith("3泊 "));
    // The language outlives the test, so later tests that expect English texts need it restored.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
}

TEST(RZHotelTitleHelperTests, WritesRatingInWordsAndOrdersLogoFirst)
{
    Hotel hotel;
    hotel.name = "Ritz";
    hotel.hotel_class = HotelClass(4.5f);
    RZHotelTitleHelper title(hotel, {});
    title.showStarRatingTitle = true;
    // The words name only whole stars: 4.5 gives "four-star".
    EXPECT_EQ(title.attributedString().string().trimmed(), "Ritz\nfour-star");

    title.showHotelName = title.showStarRatingTitle = false;
    title.showBusinessBookersLogo = true;
    title.elementsOrder = RZHotelTitleHelper::ElementsOrder::BadgesFirst;
    EXPECT_TRUE(title.attributedString().string().startsWith("\uB317 \uB002"));
}

TEST(RZHotelTitleHelperTests, BuildsRatingFromParts)
{
    const auto rating = [](double value) {
        return ratingStringWithValue(value, QString(","), QString("F"), QString("H"), QString("E")).string();
    };
    // The arguments above are separator, full, half and empty glyph. A remainder of 0.2 counts as
    // empty, one of 0.3 as half, and five glyphs are written in both cases.
    EXPECT_EQ(rating(3.2), "F,F,F,E");
    EXPECT_EQ(rating(3.3), "F,F,F,H,E");
    EXPECT_EQ(rating(0), "E,E,E,E,E");
}

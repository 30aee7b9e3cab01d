#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"

#include "Core/DataModel/Hotel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <gtest/gtest.h>

TEST(HotelAttributedTextsTests, OnlyThePriceWithoutDiscountIsStruckThrough)
{
    Hotel hotel;
    hotel.currencyCode = CurrencyCode("EUR");
    hotel.fullPrice = 210;
    hotel.discountRate = 0.125;
    const AttributedString text = discountStringWithSize(hotel, 14);
    EXPECT_EQ(text.string(), "-13% €210");
    ASSERT_EQ(text.runs().size(), 2);
    EXPECT_EQ(text.runs()[1].start, 5);
    EXPECT_EQ(text.runs()[1].attributes.strikethrough, true);
    EXPECT_EQ(text.runs()[0].attributes.color, resvanaOrangeColor());
}

TEST(HotelAttributedTextsTests, ReviewsAreCountedAndJudged)
{
    Hotel hotel;
    hotel.reviewScore = 8.0f;
    hotel.reviewCount = 1;
    EXPECT_EQ(attributedReviewScore(hotel).string(), "8");
    EXPECT_EQ(attributedReviewDescriptiveScore(hotel).string(), "Very good");
    EXPECT_EQ(attributedReviewCount(hotel).string(), "from 1 review");
}

TEST(HotelAttributedTextsTests, TheNameComesWithItsStars)
{
    Hotel hotel;
    hotel.name = "Sol";
    EXPECT_EQ(attributedHotelNameString(hotel, Qt::black, UIFont::systemFont(15)).string(), "Sol");
    hotel.hotel_class = HotelClass(2.5f);
    hotel.preferred = true;
    const AttributedString text = attributedHotelNameString(hotel, Qt::black, UIFont::systemFont(15));
    EXPECT_EQ(text.string(), QString("Sol ") + starRatingGlyphString(2.5) + QChar(0xa0) + QChar(0xb055));
    EXPECT_EQ(text.attributesAt(4).color, resvanaYellowColor());
    EXPECT_EQ(text.attributesAt(4).font->pointSize(), 13);
}

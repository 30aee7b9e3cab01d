#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"

#include "Core/DataModel/Hotel.h"
#include "UI/DesignSystem/ResvanaColors.h"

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

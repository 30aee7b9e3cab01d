/*
 * Checks the small views that go with a hotel: the band about credit cards, the review score, the
 * sold-out stamp and the sale tag. The first two are laid out in a driver's window and judged by
 * the frames of their texts; the others are only asked for their size.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Support/Driver.h"
#include "UI/DesignSystem/Properties/NoCCForTonightView.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"
#include "UI/DesignSystem/Properties/RZSoldoutView.h"
#include "UI/DesignSystem/Properties/SmallHotelReviewScoreView.h"

#include <gtest/gtest.h>

TEST(PropertyBadgesTests, NoCreditCardBandWrapsItsSecondPart)
{
    Driver driver;
    const auto band = std::make_shared<NoCCForTonightView>(QRectF(0, 100, 370, 44));
    driver.open(band);
    driver.settle();
    const auto top = [&](const char *text) { return driver.find(text).frame().top(); };
    EXPECT_EQ(top("Pay at the property"), top("No credit card needed"));
    // Kept as the measure for both the wrapped and the extended band below.
    const double onOneRow = band->actualBottom();

    band->setFrame({0, 100, 240, 44});
    driver.settle();
    EXPECT_GT(top("Pay at the property"), top("No credit card needed"));
    EXPECT_GT(band->actualBottom(), onOneRow);
    band->setExtended(true);
    driver.settle();
    // Extended drops the second part, so the band is back to the height of one row although it is
    // still only 240 wide.
    EXPECT_EQ(band->actualBottom(), onOneRow);
    EXPECT_FALSE(driver.sees("Pay at the property"));
}

TEST(PropertyBadgesTests, ScoreWordLeavesSpaceForScore)
{
    Driver driver;
    Hotel hotel;
    hotel.reviewScore = 8;
    hotel.reviewCount = 1;
    // Far too long for a width of 150, so the word has to give way to the score.
    hotel.reviewScoreWord = "Quite extraordinarily good";
    const auto score = std::make_shared<SmallHotelReviewScoreView>();
    score->setFrame({0, 0, 150, 50});
    score->setHotel(hotel);
    driver.open(score);
    driver.settle();
    EXPECT_LE(driver.find("Quite extraordinarily good").frame().right(), driver.find("8.0").frame().left());
    EXPECT_GE(driver.find("1 review").frame().top(), driver.find("8.0").frame().bottom());

    // The reference stays valid because changing colours keeps the label. Inverting must also
    // remember the green set before it.
    UILabel &label = driver.find("8.0").view<UILabel>();
    score->setTextColor(Qt::darkGreen);
    score->invertColors(true);
    EXPECT_EQ(label.textColor(), QColor(Qt::white));
    score->invertColors(false);
    EXPECT_EQ(label.textColor(), QColor(Qt::darkGreen));
}

TEST(PropertyBadgesTests, StampsAndTagsAreAsLargeAsTheirTexts)
{
    RZSoldoutView stamp;
    EXPECT_EQ(stamp.sizeThatFits({}), QSizeF(300, 54));
    stamp.setLastReservationText("The last room went two hours ago to somebody who had looked at it for a long time");
    EXPECT_GT(stamp.sizeThatFits({}).height(), 54);

    RZSaleTagView tag;
    EXPECT_EQ(tag.sizeThatFits({}), QSizeF(0, 0));
    tag.setSalePercents(35);
    // The static estimate must agree with a real tag, so that space can be reserved without
    // creating one.
    EXPECT_EQ(tag.sizeThatFits({}), RZSaleTagView::estimatedSizeForSalePercents(35));
    EXPECT_GT(tag.sizeThatFits({}).width(), 40);
}

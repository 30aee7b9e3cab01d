/*
 * Checks which lines of text the hotel cards show for a given style. Each test fills a card from
 * the fixture's hotel, for which only a name and an address are set here, and reads the result
 * through the driver. A card leaves the window before the next one is added.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Controls/ControlsFixture.h"
#include "UI/DesignSystem/Cards/RUIPropertyCardView.h"
#include "UI/DesignSystem/Cards/RUISimplifiedHotelCardView.h"

namespace {

class CardsTests : public ControlsFixture
{
protected:
    CardsTests()
    {
        hotel.name = "Hotel Sol";
        hotel.address = "Harbour Street 12";
    }
    Hotel hotel;
};

} // namespace

TEST_F(CardsTests, OnlyWishlistStyleShowsScore)
{
    using enum RUISimplifiedHotelCardViewStyle;
    for (const auto style : {Plain, Wishlist, Commented}) {
        const auto card = add<RUISimplifiedHotelCardView>({0, 0, 375, 96}, style);
        card->configureWithHotel(hotel);
        EXPECT_TRUE(driver.sees("Hotel Sol"));
        EXPECT_EQ(driver.sees("No score yet"), style == Wishlist);
        // Otherwise the score line of the Wishlist card would still be found while Commented is
        // checked.
        card->removeFromSuperview();
    }
}

TEST_F(CardsTests, ACardHasTheLinesOfItsStyle)
{
    const auto list = add<RUIPropertyCardView>({0, 0, 375, 200}, RUIPropertyCardStyle::List);
    list->configureWithHotel(hotel);
    list->configureWithHotel(hotel); // replaces the previous content
    EXPECT_EQ(driver.findAll("Hotel Sol").size(), 1);
    EXPECT_TRUE(driver.sees("Harbour Street 12"));
    EXPECT_FALSE(driver.sees("80% match for you"));
    list->removeFromSuperview();

    const auto result = add<RUIPropertyCardView>({0, 0, 375, 300}, RUIPropertyCardStyle::SearchResult);
    // Clears the pricing bit alone and before configuring, so the other lines of SearchResult
    // remain.
    result->lines &= ~RUIPropertyCardView::Pricing;
    result->configureWithHotel(hotel);
    EXPECT_TRUE(driver.sees("80% match for you"));
    EXPECT_FALSE(driver.sees("2 nights from"));
}

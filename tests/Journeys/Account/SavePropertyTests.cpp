/*
 * Drives the app through saving a property to a wish list: signed out, signed in, offline, and
 * while the server refuses a change. Tests reach the save screen by swiping a search result or by
 * opening SaveHotelRoute with a hand-made Hotel. The results are checked against WishListService,
 * which tests and screens share, so steps that depend on the server first wait for its state.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Journeys/Property/PropertyJourney.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"

namespace {

class SavePropertyTests : public PropertyJourney
{
protected:
    static bool isLoved(const Hotel &hotel) { return WishListService::instance()->hotelIsLoved(hotel); }

    std::shared_ptr<Hotel> saveFirstResult()
    {
        const auto hotel = searchSalzburg();
        driver.waitUntil([] { return HotelResults::instance().nearestLocation() != nullptr; });
        driver.settle();
        // The position is read after settling, because a card that still moves would not be where
        // the drag starts. The drag goes 100 points to the left and uncovers the Save button.
        const QPointF card = driver.waitFor(hotel->name).frame().center();
        driver.drag(card, card - QPointF(100, 0));
        driver.settle();
        driver.tap(button("Save"));
        return hotel;
    }
};

} // namespace

TEST_F(SavePropertyTests, SignedOutUserSavesToTheLocalList)
{
    launch();
    const auto hotel = saveFirstResult();
    // The save screen has no Save button until a list is chosen; tapping "Quick list" brings it
    // up.
    EXPECT_FALSE(driver.sees(button("Save")));
    driver.tap("Quick list");
    expectWholeTexts("save signed out");
    driver.tap(button("Save"));
    screenshot("saved result");
    EXPECT_TRUE(driver.find(button("Save")).isSelected());
    restart();
    EXPECT_TRUE(isLoved(*hotel));

    open(*resvana->window()->rootViewController(), SaveHotelRoute{hotel});
    driver.settle();
    driver.tap("Quick list");
    // The list already holds the property, so tapping it deselects it and Save takes the property
    // out.
    driver.tap(button("Save"));
    EXPECT_FALSE(isLoved(*hotel));
}

TEST_F(SavePropertyTests, SignedInUserSavesToANewList)
{
    launch();
    signIn("member@example.com");
    const auto hotel = saveFirstResult();
    driver.waitFor("Summer trip");
    driver.tap("Create a new list");
    driver.find(field()).type("Music");
    driver.tap(button("Create"));
    driver.waitUntil([] { return WishListService::instance()->wishlists().last()->wishlistId().has_value(); });
    screenshot("save signed in");
    driver.tap(button("Save"));
    // Polls a newly built WishListService instead of instance(), so the answer can't come from the
    // shared object's memory.
    driver.waitUntil([&] { return WishListService().hotelIsLoved(*hotel); }); // stored once the server has accepted it

    account().logout();
    EXPECT_FALSE(isLoved(*hotel));
    signIn("member@example.com");
    driver.waitUntil([&] { return isLoved(*hotel); });
}

TEST_F(SavePropertyTests, SavingOfflineNeedsTheLocalList)
{
    useTablet();
    launch();
    setLanguage("ar");
    signIn("member@example.com");
    const auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = 4242;
    hotel->name = "Hotel Aurora";
    open(*resvana->window()->rootViewController(), SaveHotelRoute{hotel});
    driver.settle();
    driver.waitFor("Summer trip").tap();
    // The app is in Arabic here, so the label has to be looked up by its tag.
    const auto save = button(translatedStringForTag("save"));
    EXPECT_TRUE(driver.sees(save));
    goOffline();
    driver.waitUntil([&] { return !driver.sees(save); });
    screenshot("save offline");

    // Without a token the first list is the local one, which accepts the property while offline.
    account().invalidateAuthToken();
    driver.settle();
    driver.tap(WishListService::instance()->wishlists().first()->name());
    driver.tap(save);
    EXPECT_TRUE(isLoved(*hotel));
}

TEST_F(SavePropertyTests, PropertyStaysInItsListIfSavingFailsWhileListsAreOpen)
{
    launch();
    signIn("member@example.com");
    WishListService &service = *WishListService::instance();
    driver.waitUntil([&] { return service.wishlists().size() == 2; });
    const WishListPointer first = service.wishlists().first(), second = service.wishlists().last();
    const auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = first->hotelIds().first();
    hotel->name = "Hotel Aurora";
    control("refuseWishlistChanges", {{"hotel_ids", QVariantList{hotel->hotel_id}}});
    // Holds back one wishlist call so that the save screen opens while the second list still
    // contains the property; the refusal arrives later.
    injectFault({{"fault", "delay"}, {"amount", 5000}, {"calls", "mobile.Wishlist"}, {"times", 1}});
    second->addHotelWithId(hotel->hotel_id);
    open(*resvana->window()->rootViewController(), SaveHotelRoute{hotel});
    driver.settle();
    driver.tap(first->name());
    EXPECT_TRUE(driver.sees(button("Save")));
    driver.waitUntil([&] { return !second->hotelIds().contains(hotel->hotel_id); });
    driver.settle();
    // The refusal resets the choice to the stored lists, so the earlier tap no longer counts as a
    // change to save.
    EXPECT_FALSE(driver.sees(button("Save")));

    driver.tap(first->name());
    service.updateWishlists(true);
    driver.waitUntil([&] { return !service.isLoading(); });
    driver.tap(button("Save"));
    EXPECT_FALSE(isLoved(*hotel));
}

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Journeys/Reserving/OfferKinds.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"

class OfferKindsTests : public ReservingJourney, public testing::WithParamInterface<OfferKind>
{
protected:
    OfferKindsTests()
    {
        launch();
        CurrencyManager::instance()->setCurrency(CurrencyCode(kind.userCurrency));
    }

    // Leaves the room list open.
    std::shared_ptr<const RZRoomBlock> openOffer()
    {
        stay().setCheckin(Calendar::today().addDays(kind.daysAhead));
        searchFor(kind.city);
        World &world = servers().world();
        WorldStay days = worldStay();
        days.isForMember = kind.isMember;
        for (const auto &hotel : HotelResults::instance().primaryRelevant()) {
            const WorldProperty &property = *world.property(hotel->hotel_id);
            const std::vector<WorldOffer> offers = RoomInventory(world).offers(property, days);
            const WorldOffer *offer = kind.findIn(offers, property);
            if (hotel->soldout || !offer)
                continue;
            const double listed = minPriceAmount(*hotel);
            open(*currentlyVisibleViewController(), HotelRoute{.hotel = hotel, .reason = "show_hotel"});
            driver.settle();
            driver.waitFor(button("Select rooms"));
            EXPECT_EQ(minPriceAmount(*stay().hotel()), listed);
            EXPECT_TRUE(driver.sees(formatPriceConverted(hotel->currencyCode, listed)));
            driver.tap(button("Select rooms"));
            driver.waitUntil([&] { return roomBlockWithId(*stay().hotel(), blockId(*offer)) != nullptr; });
            driver.wait(1);
            const auto room = roomBlockWithId(*stay().hotel(), blockId(*offer));
            EXPECT_EQ(room->basePrice(), offer->price);
            return room;
        }
        return nullptr;
    }

    void fillInForm()
    {
        if (!kind.isMember)
            typeContactDetails();
        if (!kind.formText) {
            EXPECT_FALSE(shouldBookWithCCDetails(*stay().hotel()));
            confirm();
            driver.tap(button("Yes"));
            return;
        }
        goToStepTwo();
        screenshot(QString("offers, %1, card").arg(kind.name));
        EXPECT_TRUE(driver.sees(kind.formText));
        EXPECT_LE(driver.names().filter("charged to your card").size(), 1);
        if (!kind.isMember) {
            typeVisaCard();
            confirm();
            return;
        }
        confirm();
        dismissAlert("The security code has");
        typeAndReturn(QString(stay().creditCard->type->numberOfCVCDigits(), '7'));
        confirm();
    }

    const OfferKind &kind = GetParam();
};

TEST_P(OfferKindsTests, ShowsSameAmountsAndConditionsOnEveryScreen)
{
    if (kind.isMember)
        signIn("member@example.com");
    const auto room = openOffer();
    ASSERT_TRUE(room) << "No result has such an offer.";
    ChosenOffer chosen(stay(), kind, room);
    driver.settle();
    openForm();
    chosen.total = totalPriceValue(stay());
    fillInForm();

    driver.waitFor(heading("Reservation confirmation"));
    driver.waitUntil([&] { return chosen.reservation() != nullptr; });
    const auto reservation = chosen.reservation();
    chosen.expectSameIn(*reservation);
    resizeWindow({driver.window()->bounds().width(), 4200});
    screenshot(QString("offers, %1, confirmation").arg(kind.name));
    EXPECT_TRUE(driver.sees(chosen.amount(*reservation)));
    EXPECT_TRUE(driver.sees(chosen.meals));
    if (kind.confirmationText)
        EXPECT_TRUE(driver.sees(kind.confirmationText));
    for (const char *other : {OfferKind::guaranteed, OfferKind::charged, OfferKind::chargedPart, "paid in full"})
        EXPECT_EQ(driver.sees(other), kind.confirmationText && QString(kind.confirmationText).contains(other)) << other;

    open(*currentlyVisibleViewController(), ManageReservationRoute{reservation});
    driver.settle();
    driver.waitFor(formatPriceConverted(reservation->hotel->currencyCode, chosen.total));
}

INSTANTIATE_TEST_SUITE_P(Offers, OfferKindsTests, testing::ValuesIn(offerKinds),
                         [](const auto &info) { return info.param.name; });

#include "Core/Networking/Changes/KeptIDs.h"
#include "Core/Reserving/Submission/ResvanaOrder.h"
#include "Core/Rooms/PropertyWithOffers.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

TEST(ResvanaOrderTests, EachDetailMakesItAnotherOrder)
{
    const auto stay = Resvana::currentResvana();
    const RZRoomBlock twin = namedOffer("twin", {100});
    chooseProperty(offers(twin));
    stay->creditCard = std::make_shared<CreditCard>();
    stay->creditCard->number = "4111111111111111";
    const auto room = [&]() -> BookedRoomInstance & { return *stay->bookedRoomInstanceForRoom(twin, 0); };
    const auto contents = [&] { return ResvanaOrder{.stay = stay}.asChange().contents; };

    const std::pair<const char *, std::function<void()>> changes[] = {
        {"age of a child", [&] { stay->setGuestInfo(RZGuestInfo(2, 1, {9})); }},
        {"another age", [&] { stay->setGuestInfo(RZGuestInfo(2, 1, {4})); }},
        {"purpose", [&] { stay->setTravelPurpose(TravelPurpose::Business); }},
        {"name", [&] { stay->guestDetails.lastName = "Byron"; }},
        {"email", [&] { stay->guestDetails.email = "ada@example.com"; }},
        {"special request", [&] { stay->guestDetails.comments = "A quiet room"; }},
        {"hour of arrival", [&] { stay->hourOfArrival = 9; }},
        {"invoice", [&] { stay->requestInvoice = true; }},
        {"email before the trip", [&] { stay->requestPreTripEmail = true; }},
        {"member number", [&] { stay->bonusProviderUserId = "1234"; }},
        {"card", [&] { stay->creditCard->number = "4012888888881881"; }},
        {"guest's email", [&] { room().guestEmail = "grace@example.com"; }},
        {"guests", [&] { room().numberOfGuests = 1; }},
        {"smoking", [&] { room().smokingPreference = SmokingPreference::Smoking; }},
        {"beds", [&] { room().preferredBedConfigurationIndex = 0; }},
        {"other beds", [&] { room().preferredBedConfigurationIndex = 1; }},
        {"extra", [&] { room().activeAddonIdentifiers = {"23"}; }},
    };
    stay->setGuestInfo(RZGuestInfo(2, 1));
    stay->setBookedCount(1, twin);
    for (const auto &[name, change] : changes) {
        const QString before = contents();
        change();
        stay->setBookedCount(1, twin); // another search has cleared the choice
        EXPECT_NE(contents(), before) << name;
    }
}

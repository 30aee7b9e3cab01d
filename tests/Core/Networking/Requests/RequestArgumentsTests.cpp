/*
 * Builds one request after another and compares the arguments it would send with the expected
 * text. Values come from the constructor or from fields set afterwards, and a field that was left
 * alone must not appear unless the request gives it a default. The helper ownArguments removes
 * each key that the common base class declares, so the expected texts hold just what is particular
 * to a request. Nothing is sent, so no server is needed.
 */
#include "Core/Networking/Requests/Account/RZKConfirmEmailAddressRequestConfig.h"
#include "Core/Networking/Requests/Account/RZKFacebookLinkRequestConfig.h"
#include "Core/Networking/Requests/Account/RZKFacebookUnlinkRequestConfig.h"
#include "Core/Networking/Requests/Account/RZKGetProfileRequestConfig.h"
#include "Core/Networking/Requests/Account/RZKSocialActionsRequestConfig.h"
#include "Core/Networking/Requests/Account/RZKUpdateProfileRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKGetCopyExperimentsRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKGetExperimentsRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKGetVariantsRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKLogVisitorRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKPushReceptionRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKSkrellRequestConfig.h"
#include "Core/Networking/Requests/Attractions/RZKAttractionspasschargeRequestConfig.h"
#include "Core/Networking/Requests/Attractions/RZKAttractionspassvalidateRequestConfig.h"
#include "Core/Networking/Requests/Attractions/RZKAttractionspassvenueloginRequestConfig.h"
#include "Core/Networking/Requests/Attractions/RZKAttractionspassvenuesignupRequestConfig.h"
#include "Core/Networking/Requests/Attractions/RZKProcessAttractionsSettingsRequestConfig.h"
#include "Core/Networking/Requests/Content/RZKCreateGoogleNowCardRequestConfig.h"
#include "Core/Networking/Requests/Content/RZKDeleteGoogleNowCardRequestConfig.h"
#include "Core/Networking/Requests/Content/RZKGetMobileComponentsRequestConfig.h"
#include "Core/Networking/Requests/Discovery/DiscoveryRequests.h"
#include "Core/Networking/Requests/Guides/RZKGetExplorerGuidesForUfiRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKStoreCSCallDataRequestConfig.h"
#include "Core/Networking/Requests/OwnArguments.h"
#include "Core/Networking/Requests/Property/RZKGetToHotelRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKGetRoomUpgradesRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKRequestNewCheckinCheckoutTimeRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKSetResvanaFlightInfoRequestConfig.h"
#include "Core/Networking/Requests/Reserving/RZKGetBBReservationRewardsRequestConfig.h"
#include "Core/Networking/Requests/Wishlists/RZKUserFavouritesRequestConfig.h"

#include <gtest/gtest.h>

// These requests aren't sent by any screen, so no other test uses them.
TEST(RequestArgumentsTests, SendsOnlyWhatWasSet)
{
    const QDate arrival(2027, 3, 1);
    // The booking number and pincode are required by the constructor, while the departure time is
    // optional and set separately.
    RZKSetResvanaFlightInfoRequestConfig flight(7, "1234");
    flight.departureTime = arrival;
    // The constructor takes the names of the fields to update, and their values are set one by
    // one. Both are sent: the names joined in fields, and each value under its own key.
    RZKUpdateProfileRequestConfig profile({"firstname", "cc1"});
    profile.firstname = "Ada";
    profile.cc1 = CountryCode("gb");
    RZKStoreCSCallDataRequestConfig call("+44");
    call.languageCode = LanguageCode("de");
    RZKGetProfileRequestConfig cards;
    // A number, not a bool, so it is sent as 1.
    cards.includeCcDetails = 1;
    RZKGetCopyExperimentsRequestConfig copies;
    copies.hashSum = "sum";
    RZKGetExperimentsRequestConfig experiments;
    // Already joined by the caller, unlike the tags of RZKGetVariantsRequestConfig, which are
    // passed as a list. Both are sent as a,b.
    experiments.experiments = "a,b";
    RZKLogVisitorRequestConfig visitor;
    // A list with one entry is sent as the bare entry, here goal=3. The same holds for message and
    // objectId below.
    visitor.goal = {3};
    RZKSkrellRequestConfig events;
    events.message = {"started"};
    RZKGetMobileComponentsRequestConfig components;
    components.version = 2;
    RZKGetBBReservationRewardsRequestConfig rewards;
    rewards.travelPurpose = "business";
    RZKUserFavouritesRequestConfig favourites("add");
    favourites.objectId = {7};

    // The requests are turned into text while this table is built, so the fields above must be set
    // before it. Arguments appear in the order of their keys, not in the order they were set: the
    // profile's cc1 comes before fields and firstname. An empty text means that nothing beyond the
    // common arguments is sent. The unlink request shows this although its constructor takes two
    // values. The last two cases also list flags the test never sets, such as include_cities=0 and
    // show_reviews=1, so changing such a default breaks them. The price 2.5 is exact in binary and
    // prints without rounding digits.
    const std::pair<QString, const char *> cases[] = {
        {ownArguments(RZKConfirmEmailAddressRequestConfig("code", "a@b.c")), "confirmation_code=code email=a@b.c"},
        {ownArguments(RZKFacebookLinkRequestConfig("token")), "fb_access_token=token"},
        {ownArguments(RZKFacebookUnlinkRequestConfig(9, LanguageCode("de"))), ""},
        {ownArguments(RZKSocialActionsRequestConfig(7)), "hotel_id=7"},
        {ownArguments(profile), "cc1=gb fields=firstname,cc1 firstname=Ada"},
        {ownArguments(RZKAttractionspasschargeRequestConfig(CurrencyCode("EUR"), "group", "scan", "signed", 2.5f)),
         "currency=EUR group=group scan_uid=scan signature=signed total_price=2.5"},
        {ownArguments(RZKAttractionspassvalidateRequestConfig("group")), "group=group"},
        {ownArguments(RZKAttractionspassvenueloginRequestConfig()), ""},
        {ownArguments(RZKAttractionspassvenuesignupRequestConfig("a@b.c", "Ada", "secret", "ada", "Museum", "museum")),
         "email=a@b.c name=Ada password=secret username=ada venue_name=Museum venue_username=museum"},
        {ownArguments(RZKProcessAttractionsSettingsRequestConfig(7, "1234")), "bn=7 pincode=1234"},
        {ownArguments(RZKCreateGoogleNowCardRequestConfig(arrival, arrival.addDays(2), 7)),
         "arrival_date=2027-03-01 departure_date=2027-03-03 hotel_id=7"},
        {ownArguments(RZKDeleteGoogleNowCardRequestConfig(7)), "hotel_id=7"},
        {ownArguments(RZKGetExplorerGuidesForUfiRequestConfig(-5)), "ufi=-5"},
        {ownArguments(call), "caller=+44 language_code=de"},
        {ownArguments(RZKGetToHotelRequestConfig(7)), "hotel_id=7"},
        {ownArguments(RZKGetRoomUpgradesRequestConfig(7, "1234")), "bn=7 pincode=1234"},
        {ownArguments(RZKRequestNewCheckinCheckoutTimeRequestConfig("7", "1234")), "bn=7 pincode=1234"},
        {ownArguments(flight), "bn=7 departure_time=2027-03-01 pincode=1234"},
        {ownArguments(cards), "include_cc_details=1"},
        {ownArguments(copies), "hash_sum=sum"},
        {ownArguments(experiments), "experiments=a,b"},
        {ownArguments(RZKGetVariantsRequestConfig({"a", "b"})), "experiment_tags=a,b"},
        {ownArguments(visitor), "goal=3"},
        {ownArguments(RZKPushReceptionRequestConfig(7, "opened")), "id=7 update_status=opened"},
        {ownArguments(events), "message=started"},
        {ownArguments(components), "version=2"},
        {ownArguments(rewards), "travel_purpose=business"},
        {ownArguments(favourites), "action=add object_id=7"},
        {ownArguments(inspirationThemesRequest()), "include_best_this_month=0 include_cities=0"},
        {ownArguments(cityPageRequest(-5, "ski")),
         "include_dest_info=1 show_reviews=1 show_top_attractions=1 show_top_attractions_count=1 theme_id=ski ufi=-5"},
    };
    // A mismatch doesn't stop the loop, so one run reports every request that differs. A new
    // request needs just one more row, with its arguments sorted by key.
    for (const auto &[sent, expected] : cases)
        EXPECT_EQ(sent, expected);
}

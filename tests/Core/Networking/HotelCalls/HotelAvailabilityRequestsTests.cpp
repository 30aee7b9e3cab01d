/*
 * Tests the arguments that hotel requests carry and the hotels that come back for them. The
 * argument tests build a request and compare selected arguments as text, without sending it. The
 * others pass the request to search(), which sends it to the test servers and parses the response
 * into a HotelList. The search options belong to the fixture, and a test changes them before it
 * builds its request.
 */
#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Locations/Address.h"
#include "Core/DataModel/Locations/HotelLocation.h"
#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Core/Networking/HotelCalls/HotelLists.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Kernio/RZKURLEncode.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"

namespace {

constexpr CLLocationCoordinate2D delft{52, 4.5};

std::shared_ptr<const Location> city(qint64 id, CLLocationCoordinate2D coordinate = delft)
{
    return std::make_shared<const City>(id, "Delft", CountryCode("nl"), coordinate);
}

class HotelAvailabilityRequestsTests : public ServersUnderTest
{
protected:
    // Sets no destination, so a test that uses these options has to set one first.
    HotelAvailabilityRequestsTests() { options.setCheckin(Calendar::today().addDays(30)); }

    // These arguments as they appear in the URL.
    static std::string sent(const RZKXMLRequestConfig &request, const char *names)
    {
        const QVariantMap all = request.requisitesForGet();
        QStringList sent;
        // The result follows the order of names, not that of the map, and leaves out what the
        // request lacks. An expected text therefore also states which of the names must not be
        // sent.
        for (const QString &name : QString(names).split(u' ')) {
            if (all.contains(name))
                sent += name + u'=' + stringRepresentation(all[name]);
        }
        return sent.join(u' ').toStdString();
    }
    // The 40 is the number of hotels to skip, which shows up as offset=40 in the expected texts.
    std::string sent(const char *names) const { return sent(requestWithOptions(options, 40), names); }

    static void signIn(const RequestIdentity &user)
    {
        // Replaces the whole identity, so fields that the test doesn't give go back to their
        // defaults.
        RequestIdentity::change([&](RequestIdentity &identity) { identity = user; });
    }

    static HotelList search(const RZKXMLRequestConfig &request)
    {
        const QVariantMap response = sendByOlderClient(request).content.toMap();
        // Hotels refer to these shared texts by index, so the list must be passed along with the
        // entries.
        return hotelsFrom_HotelListCall(response["result"].toList(), {.serverCopy = response["copyright"].toList()});
    }

    RZSearchOptions options;
};

} // namespace

TEST_F(HotelAvailabilityRequestsTests, BuildsArgumentsForEachDestinationType)
{
    const Country netherlands(CountryCode("nl"), "Netherlands");
    const auto cities = std::make_shared<RZCitiesInLocation>(netherlands);
    cities->addCityId(8);
    cities->addCityId(9);
    // A city goes by its ID, but with a radius by its coordinates, and the radius of 150 is cut to
    // 100. Without coordinates it keeps its ID, and with ID 0 it uses its coordinates. A group
    // without cities falls back to its country, and a single hotel sends neither offset nor
    // radius.
    const struct
    {
        std::shared_ptr<const Location> place;
        double radius;
        const char *expected;
    } cases[] = {
        {city(5), 0, "city_ids=5 offset=40 rows=auto"},
        {city(5), 150, "latitude=52 longitude=4.5 offset=40 radius=100 rows=auto"},
        {city(5, {}), 10, "city_ids=5 offset=40 radius=10 rows=auto"},
        {city(0), 0, "latitude=52 longitude=4.5 offset=40 rows=auto"},
        {Address::withPlacemark({.name = "Markt 1", .location = delft}), 0,
         "latitude=52 longitude=4.5 offset=40 order_by=popularity rows=auto"},
        {cities, 0, "city_ids=8,9 offset=40 rows=auto"},
        {std::make_shared<RZCitiesInLocation>(netherlands), 0, "countrycodes=nl offset=40 rows=auto"},
        {locationFromDictionary(QVariantMap{{"locationType_", 8}, {"id_", 28268}}), 0,
         "city_ids=28268 offset=40 rows=auto"},
        {std::make_shared<Country>(netherlands), 0, "countrycodes=nl offset=40 rows=auto"},
        {std::make_shared<HotelLocation>(70, "Inn", nullptr, delft, CountryCode("nl")), 10, "hotel_ids=70"},
    };
    for (const auto &each : cases) {
        // The options are reused, so destination and radius are both set each time, or a radius
        // would carry over to the next case.
        options.setDestination(each.place);
        options.setRadius(each.radius);
        EXPECT_EQ(sent("city_ids countrycodes hotel_ids latitude longitude offset order_by radius rows"),
                  each.expected);
    }
}

TEST_F(HotelAvailabilityRequestsTests, SendsGuestsAndTravelPurpose)
{
    const char *names = "guest_qty room_qty children_qty children_age travel_purpose infer_travel_purpose "
                        "bb_rewards_partner_id flash_deals_amount_if_unsigned lumaro_freebies pref_match "
                        "include_bbtool_destination_budget";
    options.setDestination(city(5));
    // Without children, their number and ages are left out instead of being sent as 0 and an empty
    // list.
    EXPECT_EQ(sent(names),
              "guest_qty=2 room_qty=1 flash_deals_amount_if_unsigned=1 lumaro_freebies=0 "
              "include_bbtool_destination_budget=0");
    signIn({.authToken = "an-account", .isLumaro = true, .bonusPartner = "air", .bonusPartnerID = 4});
    // The number of children comes from the list of ages. An age of 0 is a valid one and must be
    // sent.
    options.setGuestInfo(RZGuestInfo(3, 2, {4, 0}));
    options.setTravelPurpose(TravelPurpose::Business);
    EXPECT_EQ(sent(names),
              "guest_qty=3 room_qty=2 children_qty=2 children_age=4,0 travel_purpose=business "
              "bb_rewards_partner_id=4 lumaro_freebies=1 pref_match=2 "
              "include_bbtool_destination_budget=0");
    // Without a purpose, the server is asked to infer it, and travel_purpose itself is not sent.
    options.setTravelPurpose(TravelPurpose::NotGiven);
    Device::setTablet(true);
    EXPECT_EQ(sent("travel_purpose infer_travel_purpose pref_match show_uber show_top_facilities"),
              "infer_travel_purpose=1 show_top_facilities=1");
}

TEST_F(HotelAvailabilityRequestsTests, RequestsHotelsByIdOrRegion)
{
    // Both requests below are expected to carry add_rh_info=1 while this variant is on.
    const ExperimentVariant homes("rhpb_ios_add_new_rh_fields_to_hotel", 1);
    const QDate day(2027, 5, 12);
    const char *names = "arrival_date departure_date hotel_ids bbox rows autoextend add_rh_info guest_qty";
    EXPECT_EQ(sent(requestForHotels({3, 4}, day, day.addDays(2), RZGuestInfo(1)), names),
              "arrival_date=2027-05-12 departure_date=2027-05-14 hotel_ids=3,4 autoextend=0 add_rh_info=1 guest_qty=1");
    // The box reaches half of each span to either side of the centre: 52.37 ± 0.05 gives 52.32 to
    // 52.42, and 4.89 ± 0.1 gives 4.79 to 4.99. Both latitudes come before the longitudes.
    EXPECT_EQ(sent(requestForRegion({{52.37, 4.89}, {0.1, 0.2}}, day, day.addDays(1), RZGuestInfo(), 50, {}), names),
              "arrival_date=2027-05-12 departure_date=2027-05-13 "
              "bbox=52.320000,52.420000,4.790000,4.990000 rows=50 add_rh_info=1 guest_qty=2");
}

TEST_F(HotelAvailabilityRequestsTests, ReturnsEveryHotelOnce)
{
    const AtlasPlace &innsbruck = *servers().world().atlas().matching("innsbruck", 1).at(0);
    options.setDestination(city(innsbruck.id));
    std::set<int> seen;
    // The limit ends the loop even if the server never returns an empty batch.
    for (int batch = 0; batch < 10; ++batch) {
        // The number of hotels seen so far is the next offset. If batches overlapped, insert()
        // below would find the ID already there and fail the test.
        const HotelList list = search(requestWithOptions(options, seen.size()));
        if (list.hotels.empty())
            break;
        for (const auto &[id, hotel] : list.hotels) {
            EXPECT_TRUE(seen.insert(id).second);
            EXPECT_FALSE(hotel->name.isEmpty() || hotel->info.isEmpty());
            EXPECT_TRUE(hotel->reviewCount == 0
                        || !mainPicture60URL(*hotel).URL.isEmpty()); // new listings can lack photos
            EXPECT_EQ(hotel->city_id, innsbruck.id);
            // Exactly one of the two must hold: a hotel is either sold out or has a price.
            EXPECT_NE(hotel->soldout, hotel->searchedMinPrice.has_value());
        }
    }
    EXPECT_GT(seen.size(), 100u);
    // The set is sorted, so these are the lowest and the highest ID.
    const std::vector<qint64> some{*seen.begin(), *seen.rbegin()};
    const HotelList again = search(requestForHotels(some, options.checkin(), options.checkout(), options.guestInfo()));
    EXPECT_EQ(again.count, 2);
}

// The check-in day must not depend on the device's time zone.
TEST_F(HotelAvailabilityRequestsTests, CheckinDayIsIndependentOfTimeZone)
{
    options.setDestination(city(5));
    // Amsterdam changes to summer time on this day, which has only 23 hours there. The other two
    // zones are 25 hours apart, at UTC+14 and UTC-11, so a date converted through a point in time
    // could end up on a neighbouring day.
    options.setCheckin(QDate(2027, 3, 28));
    for (const char *zone : {"Pacific/Kiritimati", "Pacific/Pago_Pago", "Europe/Amsterdam"}) {
        Calendar::setZone(QTimeZone(zone));
        EXPECT_EQ(sent("arrival_date departure_date"), "arrival_date=2027-03-28 departure_date=2027-03-29") << zone;
    }
}

TEST_F(HotelAvailabilityRequestsTests, WrongFieldTypesGiveNoResults)
{
    options.setDestination(city(servers().world().atlas().matching("delft", 1).at(0)->id));
    const auto request = requestWithOptions(options, 0);
    // Shows that the request finds hotels, so that the 0 below can only come from the fault.
    EXPECT_GT(search(request).count, 0);
    injectFault({{"fault", "wrongTypes"}});
    EXPECT_EQ(search(request).count, 0);
}

/*
 * Tests how server entries become Hotel objects, in the format of hotel lists and in that of seen
 * hotels. Most tests give read() a few JSON fields, which it lays over a valid entry and parses as
 * a list of one, so a test shows only the fields it is about. Texts and budgets shared by several
 * hotels come in through the context, while device type and experiments are global state that a
 * test sets before it reads.
 */
#include "Core/Networking/HotelCalls/HotelLists.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Hotel/RZPreferedMatchDetails.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/DataModel/Responses/ResponseFromText.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"

#include <gtest/gtest.h>

namespace {

class HotelListsTests : public testing::Test
{
protected:
    // A valid entry, with fields added or overridden by the JSON.
    static QVariantMap entry(const char *json)
    {
        QVariantMap entry{{"hotel_id", 7},
                          {"currencycode", "EUR"},
                          {"latitude", 52.4},
                          {"longitude", 4},
                          {"accommodation_type", 204},
                          {"main_photo_id", 70},
                          {"main_photo_url", "https://images.test/square60/70.gif"}};
        // A null in the JSON replaces the valid value, which is how a test takes a required field
        // away.
        entry.insert(parsedJSON(json).toMap());
        return entry;
    }
    static std::shared_ptr<Hotel> read(const char *json, const HotelListContext &context = {})
    {
        const HotelList list = hotelsFrom_HotelListCall({entry(json)}, context);
        // A null pointer means that the entry was skipped as invalid.
        return list.hotels.empty() ? nullptr : list.hotels.begin()->second;
    }
};

} // namespace

TEST_F(HotelListsTests, SkipsInvalidEntriesWithoutCountingThem)
{
    const QVariantList entries{entry(R"({"hotel_id": 1})"),
                               entry(R"({"hotel_id": 0})"),
                               "no dictionary",
                               entry(R"({"hotel_id": 2, "currencycode": "Euro"})"),
                               entry(R"({"hotel_id": 2, "latitude": null})"),
                               entry(R"({"hotel_id": 2, "accommodation_type": null})"),
                               entry(R"({"hotel_id": "3", "hotel_name": "First"})"),
                               entry(R"({"hotel_id": 3, "hotel_name": "Second"})")};
    const HotelList list = hotelsFrom_HotelListCall(entries, {.rankingBase = 30});
    // Valid are ID 1, the "3" given as text and the second 3, so count is 3 while the map holds
    // two hotels. Ranking goes on from the base by valid entries only: 31, 32 and 33. The later
    // entry for hotel 3 replaces the earlier one, so its name is "Second" and its ranking 33.
    EXPECT_EQ(list.count, 3);
    ASSERT_EQ(list.hotels.size(), 2u);
    EXPECT_EQ(list.hotels.at(1)->ranking, 31);
    EXPECT_EQ(list.hotels.at(3)->ranking, 33);
    EXPECT_EQ(list.hotels.at(3)->name, "Second");
    // This call takes no ranking base, and its hotels stay without a ranking.
    EXPECT_EQ(hotelsFrom_XMLHotelGeoCall(entries).at(3)->ranking, 0);
}

TEST_F(HotelListsTests, ParsesResultFields)
{
    // Many lists mix good items with zeros, words or wrong types. A bad item must be dropped by
    // itself, without losing its neighbours or the hotel.
    const auto hotel = read(R"({
        "ufi": 900001, "city": "Delft", "countrycode": "nl", "districts": "12, 0,13,x",
        "hotel_facilities": "107,0,nine,999999",
        "min_total_price": 180.5, "min_prices_by_terms": [{"price": 210, "mealplan": 17, "refundable": true,
            "bed_types": ["twin"]}, 3, {"price": 180.5, "mealplan": 0, "refundable": false}, {"mealplan": 1}], "saving_full_price": 240, "saving_percentage": 25,
        "rack_rate_savings": {"saving_price": 60, "saving_percentage": 25},
        "review_score": "8.5", "business_review_score": null, "badge": "HOY", "class": 3.5, "class_is_estimated": 1,
        "facilities_review_score": {"review_count": 12, "rating": "8.2", "rating_message": "Great"},
        "offered_bed_types": ["twin", 3], "mealplans": ["1", "17", "x"], "bb_budget_type": "delft",
        "pref_match_score": 80, "pref_match_details": {"star": 1, "facilities": ["107", "x", 16]},
        "checkin": {"from": "14:00", "to": "22:00", "min_till_expiration": 90},
        "checkout": {"until": "11:00", "to": "12:00"}})",
                            {.budgets = {{"delft", RZBudget{.localityName = "Delft"}}}});
    ASSERT_TRUE(hotel);
    EXPECT_EQ(city(*hotel)->string(), "Delft");
    // The 0 and the x are dropped, and the space after the first comma does no harm.
    EXPECT_EQ(hotel->districtIDs, (std::vector<qint64>{12, 13}));
    EXPECT_EQ(hotel->facilities.size(), 1u);
    EXPECT_EQ(hotel->searchedMinPrice, (Price{180.5, CurrencyCode("EUR")}));
    // Only the offer of 210 has half board and can be refunded, so the cheaper one of 180.5
    // doesn't count.
    EXPECT_EQ(getMinPrice(*hotel, OfferTerm::HalfBoard | OfferTerm::FreeCancellation).price->amount, 210);
    EXPECT_EQ(getMinPrice(*hotel, OfferTerm::FreeCancellation).price->amount, 210);
    EXPECT_FALSE(mayHaveRoomOnTerms(*hotel, OfferTerm::FullBoard));
    // The one offer with half board lists only twin beds, so no offer meets both terms.
    EXPECT_FALSE(mayHaveRoomOnTerms(*hotel, OfferTerm::HalfBoard | OfferTerm::DoubleBed));
    EXPECT_EQ(getMinPrice(*hotel, OfferTerm::DoubleBed).price->amount, 180.5) << "of a room with unknown beds";
    // The percentage of 25 becomes a fraction. Working it out from the prices, 1 - 180.5 / 240,
    // would give about 0.248 instead. The rack rate below stays a percentage.
    EXPECT_EQ(hotel->discountRate, 0.25);
    EXPECT_EQ(hotel->rackRatePercentage, 25);
    EXPECT_EQ(hotel->reviewScore, 8.5f);
    // A score of null is read as -1, which can't be mistaken for a real score of 0.
    EXPECT_EQ(hotel->businessReviewScore, -1);
    EXPECT_TRUE(hotel->hasBadgeHotelOfTheYear);
    EXPECT_EQ(hotel->hotel_class, HotelClass(3.5f, true));
    EXPECT_EQ(hotel->hotelFacilitiesReviewCount, 12);
    EXPECT_EQ(hotel->hotelFacilitiesRating, 8.2);
    EXPECT_TRUE(hotel->offersTwinBeds && !hotel->offersDoubleBeds);
    EXPECT_TRUE(hotel->breakfastIncluded);
    EXPECT_EQ(hotel->mealPlans, (std::vector{1, 17}));
    // The entry holds only the key "delft", and the budget itself is looked up in the context.
    EXPECT_EQ(hotel->budget->localityName, "Delft");
    EXPECT_EQ(orEmpty(hotel->preferedMatchDetails).matchedFaciliyIDs, (std::set<qint64>{0, 107}));
    EXPECT_EQ(hotel->checkInUntil.words, "22:00");
    // When checkout has both "until" and "to", "until" wins.
    EXPECT_EQ(hotel->checkOutUntil.words, "11:00");
    EXPECT_EQ(hotel->checkinTodayUntilMinutes, 90);

    const auto soldOut = read(R"({"soldout": true, "pref_match_score": 0, "pref_match_details": {"star": 1}})");
    EXPECT_FALSE(soldOut->searchedMinPrice) << "sold out doesn't mean a price of zero";
    // A match score of 0 means no match, so the details are dropped even though the entry has
    // them.
    EXPECT_FALSE(soldOut->preferedMatchDetails);
    // The number is too large for a double. The hotel is kept, but with an empty location instead
    // of an infinite latitude.
    EXPECT_EQ(read(R"({"latitude": "1e999"})")->location, CLLocationCoordinate2D());
}

TEST_F(HotelListsTests, ParsesHomesWhenExperimentIsOn)
{
    const char *home = R"({"resvana_home": {"group": "apartment_like", "segment": 1}})";
    // While the experiment is off, the field is ignored even if the server sends it.
    EXPECT_FALSE(read(home)->resvanaHome);
    const ExperimentVariant variant("rhpb_ios_add_new_rh_fields_to_hotel", 1);
    EXPECT_EQ(orEmpty(read(home)->resvanaHome).segment, ResvanaHome::kRegularResvanaHome);
    // With the experiment on, an entry without the field still gives no home.
    EXPECT_FALSE(read("{}")->resvanaHome);
}

TEST_F(HotelListsTests, ResolvesSharedTextsByIndex)
{
    // An entry refers to a shared text by a list whose first item is the index, as a number or as
    // text, so ["0", 1] gives text 0. An index outside 0 to 2, an empty list, an item that is no
    // number and a value that is no list all give an empty text.
    const HotelListContext context{.serverCopy = {"Near the sea", "Quiet", "Central"}};
    const std::pair<const char *, const char *> cases[] = {
        {"[2]", "Central"}, {"[\"0\", 1]", "Near the sea"}, {"[3]", ""}, {"[-1]", ""}, {"[]", ""}, {"[{}]", ""},
        {"2", ""}};
    for (const auto &[position, text] : cases) {
        const QByteArray json = QByteArray(R"({"reinforcement_text_c": )") + position + '}';
        EXPECT_EQ(read(json, context)->reinforcementMessageServer, text) << position;
    }
}

TEST_F(HotelListsTests, PicksPhotoSizeForScreen)
{
    // A tablet or a retina screen is enough to go from 60 to 90 pixels for thumbnails and from 300
    // to 600 for full pictures. The full picture is always a .jpg, even though the given address
    // ends in .gif.
    const struct
    {
        bool isTablet, isRetina;
        const char *thumbnail, *full;
    } cases[] = {{false, false, "square60/70.gif", "max300/70.jpg"},
                 {false, true, "square90/70.gif", "max600/70.jpg"},
                 {true, false, "square90/70.gif", "max600/70.jpg"}};
    for (const auto &each : cases) {
        Device::setTablet(each.isTablet);
        Device::setRetina(each.isRetina);
        const auto hotel = read(R"({
            "secondary_photo_id": 71, "secondary_photo_url": "https://images.test/square60/71.jpg",
            "entrance_photo_id": 0, "entrance_photo_url": "https://images.test/square60/72.jpg"})");
        EXPECT_EQ(mainPicture60URL(*hotel).URL.toString(), QString("https://images.test/") + each.thumbnail);
        EXPECT_EQ(mainPictureFullURL(*hotel).URL.toString(), QString("https://images.test/") + each.full);
        EXPECT_EQ(mainPictureFullURL(*hotel).hotelId, "7");
        // The secondary photo comes after the main one, so it is the last.
        EXPECT_EQ(hotel->picture60URLs.back().ID, 71);
        // A photo ID of 0 means that there is no photo, even if an address is given.
        EXPECT_EQ(hotel->entrancePicture60URL, PhotoURL());
    }
}

TEST_F(HotelListsTests, ParsesSeenHotelsFormat)
{
    // This format has names of its own, such as hoteltype_id, and nests the coordinates in
    // location. Hotel 6 lacks required fields and 7 is no dictionary, so only hotel 5 is left.
    const HotelsByID hotels = hotelsFrom_Getviewed(parsedJSON(R"([
        {"hotel_id": 5, "name": "Seen", "currencycode": "EUR", "hoteltype_id": 204, "class": 4, "review_score": 9,
         "location": {"latitude": 52, "longitude": 4}, "city_id": 900002, "city": "Gouda", "countrycode": "nl",
         "url": "https://www.test/hotel/nl/seen.html", "default_language": "de", "timezone": "Europe/Amsterdam",
         "main_photo_id": 9, "main_photo_url": "https://images.test/square60/9.jpg",
         "description_translations": [
             {"hotel_id": 5, "languagecode": "en", "descriptiontype_id": 6, "description": "Calm"}]},
        {"hotel_id": 6, "hoteltype_id": 204}, 7])")
                                                       .toList());
    ASSERT_EQ(hotels.size(), 1u);
    const Hotel &hotel = *hotels.at(5);
    EXPECT_EQ(hotel.location, (CLLocationCoordinate2D{52, 4}));
    EXPECT_EQ(city(hotel)->string(), "Gouda");
    // The page address gets the application's language before its ending: for German, seen.html
    // becomes seen.de.html. The hotel's own default language goes into a separate field.
    EXPECT_EQ(hotel.hotelURL, "https://www.test/hotel/nl/seen." + ResvanaI18N::currentLanguageCode().code() + ".html");
    EXPECT_EQ(hotel.language, "de");
    EXPECT_EQ(hotel.info, "Calm");
    EXPECT_EQ(mainPicture60URL(hotel).ID, 9);
}

TEST_F(HotelListsTests, IgnoresPhotosThatAreNoWebAddress)
{
    // The address is valid but has a file scheme, so neither list gets a photo, while the hotel
    // itself is still read.
    const auto hotel = read(R"({"main_photo_url": "file:///dev/zero"})");
    EXPECT_TRUE(hotel->picture60URLs.empty());
    EXPECT_TRUE(hotel->pictureFullURLs.empty());
}

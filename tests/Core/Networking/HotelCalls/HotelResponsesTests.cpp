/*
 * Feeds responses to the functions that fill a Hotel and checks which fields change. The first
 * group uses short JSON texts with deliberately broken entries, all applied to one hotel with id
 * 7, so later responses in a test meet what earlier ones left behind. The second fetches the same
 * kinds of response from the test servers, with a hotel made from a list response that the others
 * then complete. Visitor counts are parsed separately, without a hotel.
 */
#include "Core/Networking/HotelCalls/HotelResponses.h"

#include "Core/DataModel/Responses/ResponseFromText.h"
#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Networking/HotelCalls/HotelLists.h"
#include "Core/Networking/ServersUnderTest.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Rooms/RoomInventory.h"

namespace {

struct HotelResponsesTests : testing::Test
{
    // The id decides which entries count: facilities of hotel 8, for example, are not taken over.
    HotelResponsesTests() { hotel.hotel_id = 7; }

    void response(const char *method, const char *json) { fillHotel(hotel, parsedJSON(json), method); }
    void fillPhotosFrom(const char *json)
    {
        fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(hotel, parsedJSON(json));
    }

    Hotel hotel;
};

QStringList urlsOf(const std::vector<PhotoURL> &photos)
{
    return mapped(QList(photos.begin(), photos.end()), [](const PhotoURL &photo) { return photo.URL.toString(); });
}

} // namespace

TEST_F(HotelResponsesTests, EachMethodFillsItsFields)
{
    // The empty list in place of a rack rate and the stray text after the hotel must not prevent
    // the room from being read.
    response("resvanas.getBlockAvailability", R"([{"hotel_id": 7, "block": [
        {"block_id": "1", "incremental_price": [{"price": 90, "currency": "EUR"}], "rack_rate": []}]}, "x"])");
    response("resvanas.getHotelDescriptionTranslations",
             R"([{"hotel_id": 7, "languagecode": "en", "descriptiontype_id": 6, "description": "Calm"}])");
    response("resvanas.getPolicies", R"([{"hotel_id": 7, "name": "Pets", "policy": [{"policy_id": 1}]}])");
    // The bare number in the list is skipped, which leaves one card type.
    response("resvanas.getCreditcards", R"([{"hotel_id": 7, "creditcard_id": 2, "payable": 1}, 3])");
    // These entries have no hotel id, and the last address wins. The empty object after it does
    // not clear it, and the language goes before the extension: b.html becomes b.en.html.
    response("resvanas.getHotels", R"([{"url": "https://www.test/a.html"}, {"url": "https://www.test/b.html"}, {}])");
    EXPECT_EQ(hotel.rooms().size(), 1u);
    EXPECT_EQ(hotel.info, "Calm");
    EXPECT_EQ(hotel.policyGroups.size(), 1u);
    EXPECT_EQ(hotel.ccTypesById.size(), 1u);
    EXPECT_EQ(hotel.hotelURL, "https://www.test/b.en.html");

    // The type id may be text. The second entry belongs to another hotel, so one facility remains.
    response("resvanas.getHotelFacilities", R"([{"hotel_id": 7, "hotelfacilitytype_id": "107"},
                                              {"hotel_id": 8, "hotelfacilitytype_id": 3}])");
    EXPECT_EQ(hotel.facilities.size(), 1u);
    // An object instead of a list, and a method that is not known, leave the facilities as they
    // were.
    response("resvanas.getHotelFacilities", R"({"message": "none"})");
    response("resvanas.getSomethingElse", "[]");
    EXPECT_EQ(hotel.facilities.size(), 1u);
    // In contrast to the object above, a proper list replaces the old facilities even if it holds
    // none for this hotel.
    response("resvanas.getHotelFacilities", R"([{"hotel_id": 8, "hotelfacilitytype_id": 3}])");
    EXPECT_TRUE(hotel.facilities.empty());
}

TEST_F(HotelResponsesTests, ParsesPhotoColumns)
{
    // The first column name is no text but still takes up a position, so the others keep their
    // places. The first two rows are valid; the other five lack an original address, have a number
    // for it, have a list as photo id, or are no usable rows at all. url_square60 serves as the
    // small size here and url_square90 further down.
    fillPhotosFrom(R"({"url_prefix": "https://images.test/",
        "data_columns": [3, "url_square60", "photo_id", "url_original", "url_max1024", "room_id"],
        "data": {"7": [[0, "s/1", "1", "o/1", "m/1", -1], [0, "s/2", 2, "o/2", null, 44], [0, "s/3", 3, 3, "m/3"],
                       [0, "s/4", "4"], [], "row", [0, "s/5", [], "o/5", "m/5"]]}})");
    EXPECT_EQ(urlsOf(hotel.picture60URLs), (QStringList{"https://images.test/s/1", "https://images.test/s/2"}));
    EXPECT_EQ(urlsOf(hotel.pictureFullURLs), (QStringList{"https://images.test/o/1", "https://images.test/o/2"}));
    // The second row has null as its large address, so the original o/2 stands in for it.
    EXPECT_EQ(urlsOf(hotel.pictureHighResURLs), (QStringList{"https://images.test/m/1", "https://images.test/o/2"}));
    // A room id of -1 means that the photo belongs to no room, and becomes empty text.
    EXPECT_EQ(hotel.picture60URLs[0].roomId, "");
    EXPECT_EQ(hotel.picture60URLs[1].roomId, "44");
    EXPECT_EQ(hotel.picture60URLs[1].hotelId, "7");

    Hotel other;
    // Here the table is wrapped in an object under its method's name, and the addresses are
    // complete without a prefix. The photos are listed under hotel 8 and are taken although other
    // was given no id.
    fillHotelFrom_HotelCall_getXYHotelDescriptionPhotos(other, parsedJSON(R"({"getHotelDescriptionPhotos": {
        "data_columns": ["photo_id", "url_original", "url_square90", "url_max1280"],
        "data": {"8": [[1, "https://images.test/o", "https://images.test/s", "https://images.test/m"]]}}})"));
    EXPECT_EQ(other.pictureHighResURLs.size(), 1u);
    // This table and the next have one row each, so accepting either would bring the count down to
    // 1. A count of 2 shows that the earlier photos survive an unusable response.
    fillPhotosFrom(R"({"data_columns": ["photo_id", "url_original", "url_square90"], "data": {"7": [[9, "o", "s"]]}})");
    EXPECT_EQ(hotel.picture60URLs.size(), 2u) << "a column was missing";
    fillPhotosFrom(R"({"url_prefix": "file:///dev/", "data_columns": ["photo_id", "url_original", "url_square90",
        "url_max1280"], "data": {"7": [[9, "zero", "zero", "zero"]]}})");
    EXPECT_EQ(hotel.picture60URLs.size(), 2u) << "a photo was no web address";
}

TEST_F(HotelResponsesTests, DeduplicatesReviewsAndSortsUserLanguageFirst)
{
    // The last entries lack a country, a score or a date.
    const char *reviews = R"({"result": [
        {"review_id": 1, "average_score": 4, "languagecode": "en", "date": 500, "author": {"countrycode": "de"}},
        {"review_id": 2, "average_score": 3, "languagecode": "fr", "date": 400, "author": {"countrycode": "fr"},
         "pros": "Bon", "good_review": 1, "is_moderated": 1},
        {"review_id": 3, "average_score": 3, "languagecode": "en", "date": 300, "author": {"countrycode": "gb"},
         "pros": "Good", "good_review": 1,
         "user_new_badges": [{"badge": "city_expert", "data": {"ufi_name": "Delft"}}]},
        {"review_id": 4, "average_score": 3, "languagecode": "en", "date": 350, "author": {"countrycode": "gb"},
         "cons": "Bad"},
        {"review_id": 8, "average_score": 3, "languagecode": "en", "date": -1e18, "author": {"countrycode": "gb"},
         "cons": "Old"},
        {"review_id": 5, "average_score": 3, "languagecode": "en", "date": 350, "author": {"countrycode": "gbr"}},
        {"review_id": 6, "average_score": 0, "languagecode": "en", "date": 350, "author": {"countrycode": "gb"}},
        {"review_id": 7, "average_score": 3, "languagecode": "en", "date": 0, "author": {"countrycode": "gb"}},
        null]})";
    response("resvanas.getHotelReviews", reviews);
    // The same reviews come twice and are recognised by their id, so the second response adds
    // nothing.
    response("resvanas.getHotelReviews", reviews);
    // A list without the result key, whose only review has nothing but an id: it is not added, and
    // it does not remove the reviews already there.
    response("resvanas.getHotelReviews", R"([{"review_id": 9}])");
    const auto ids = mapped(hotel.reviews, [](const auto &review) { return review->reviewId; });
    // English reviews 4, 3 and 8 come newest first, ahead of the French review 2 although that is
    // newer. Review 1 is the newest and in English but ends up last; it is the only one of the
    // five with neither pros nor cons. The hugely negative date of review 8 is kept and sorts as
    // very old.
    EXPECT_EQ(ids, (std::vector<qint64>{4, 3, 8, 2, 1}));
    ASSERT_TRUE(hotel.bestReview);
    // Reviews 2 and 3 are both marked as good. The badge with Delft belongs to 3, so the English
    // one was chosen.
    EXPECT_EQ(hotel.bestReview->cityExpert, "Delft");
    // The average score of 3 is multiplied by 2.5, which gives 7.5.
    EXPECT_EQ(hotel.bestReview->scoreOutOf10(), 7.5f);
}

using HotelPageTests = ServersUnderTest;

TEST_F(HotelPageTests, FillsHotelPageFromServers)
{
    const AtlasPlace &lisbon = *servers().world().atlas().matching("lisbon", 1).at(0);
    const auto properties = servers().world().city(lisbon).byPopularity();
    const QDate soon = Calendar::today().addDays(40);
    // Tells whether a property has an offer for one adult on that night. The inventory is created
    // once, inside the lambda, and used for each property tried.
    const auto isFree = [&, inventory = RoomInventory(servers().world())](const WorldProperty *each) {
        return !inventory.offers(*each, {.arrival = soon, .nights = 1, .adults = 1}).empty();
    };
    // Takes the most popular property that is free, as the room check below would fail for a full
    // one. At least one must be free, because the iterator is used without a check. The one map of
    // arguments serves all methods called here.
    const QVariantMap arguments{{"hotel_ids", (*std::ranges::find_if(properties, isFree))->id},
                                {"arrival_date", soon},
                                {"departure_date", soon.addDays(1)},
                                {"mark_good_review", 1},
                                {"fields", "photo_id,url_original,url_square90,url_max1280,room_id"}};
    const auto response = [&](const QString &method) { return send(RZKRequisition(method, arguments)).content; };
    // The list response creates the hotel, so it must be read before the others can fill it. The
    // map owns the hotel and has to outlive the reference taken from it.
    const HotelsByID hotels = hotelsFrom_Getviewed(response("resvanas.getHotels").toList());
    ASSERT_EQ(hotels.size(), 1u);
    Hotel &hotel = *hotels.begin()->second;
    for (const char *method :
         {"resvanas.getBlockAvailability", "resvanas.getHotelDescriptionTranslations", "resvanas.getPolicies",
          "resvanas.getCreditcards", "resvanas.getHotelFacilities", "resvanas.getHotelReviews"})
        fillHotel(hotel, response(method), method);
    fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(hotel, response("mobile.getHotelDescriptionPhotos"));
    EXPECT_FALSE(hotel.rooms().empty());
    EXPECT_FALSE(hotel.descriptions.empty());
    EXPECT_FALSE(hotel.policyGroups.empty());
    EXPECT_FALSE(hotel.ccTypesById.empty());
    EXPECT_FALSE(hotel.facilities.empty());
    // One response brings at most 25 reviews, so a hotel with 12 should have all 12 and one with
    // 300 should have 25.
    EXPECT_EQ(hotel.reviews.size(), std::min<size_t>(25, size_t(hotel.reviewCount)));
    EXPECT_GT(hotel.pictureHighResURLs.size(), 4u);
    // A negative number would mean that no count could be read.
    EXPECT_GE(countVisitorsForHotel(response("resvanas.countHotelVisitors")), 0);
}

TEST(VisitorResponseTests, ParsesVisitorCountWhenPresent)
{
    // The count may be a number or text, in a list or a bare object. A list without a usable entry
    // gives -1, whereas an object without a count gives 0.
    const std::pair<const char *, int> cases[] = {
        {R"([{"count": 4}])", 4}, {R"({"count": "5"})", 5}, {"[]", -1}, {"[3]", -1}, {R"({"message": "none"})", 0}};
    for (const auto &[json, count] : cases)
        EXPECT_EQ(countVisitorsForHotel(parsedJSON(json)), count) << json;
}

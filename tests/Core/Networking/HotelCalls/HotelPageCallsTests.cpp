/*
 * Checks the calls, request builders and parsers behind a hotel page. The tests that need a
 * connection put a response text in the fixture's said, start a call, wait for its callback, and
 * then look at what arrived or at the last recorded query. The others work on values alone: they
 * parse a photo table, read a request's arguments as text, or hand a parsed response straight to a
 * handler. Experiment variants and the device kind are set before the requests that depend on them
 * are built.
 */
#include "Core/Networking/HotelCalls/GetHotelDescriptionPhotosXMLCall.h"
#include "Core/Networking/HotelCalls/HotelGeoCall.h"
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/RZGetHotelDescriptionsPhotosCallHandler.h"
#include "Core/Networking/ListeningServer.h"
#include "Core/Networking/Requests/OwnArguments.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/Device.h"

using HotelPageCallsTests = ListeningServer;

TEST_F(HotelPageCallsTests, GeoCallCompletesOnceForEveryResponseOnBothClients)
{
    // Stands for an error in the same column as the entry counts; no list can have this size.
    constexpr int fails = -1;
    // A list counts its entries, a single object under result counts as one and a null result as
    // an empty list, while a bare list is taken without the result key. An object with no result,
    // a fault, a bare null and broken JSON have to arrive as errors.
    const std::pair<const char *, int> cases[] = {{R"({"result": [{}, {}]})", 2},
                                                  {R"({"result": {"hotel_id": 1}})", 1},
                                                  {R"({"result": null})", 0},
                                                  {"[{}]", 1},
                                                  {R"({"status": "ok"})", fails},
                                                  {R"({"code": 1, "message": "No"})", fails},
                                                  {"null", fails},
                                                  {"<", fails}};
    // Has to be set before the calls, as the query check at the end of each round expects the
    // token from one client and its absence from the other.
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken = "token"; });
    for (const int client : {0, 1}) {
        const ExperimentVariant variant("use_mobile_backend_for_hotelgeocall", client);
        for (const auto &[response, count] : cases) {
            said = response;
            // Collects all completions rather than setting a flag, so that a callback that had
            // already run twice would fail the comparison with a single count.
            std::vector<int> results;
            HotelGeoCall call;
            call.xmlCallWithRegion({{52.37, 4.89}, {0.1, 0.2}}, {2027, 3, 1}, {2027, 3, 2},
                                   RZSearchOptions().guestInfo(), 50,
                                   [&](const QVariantList &entries, const Error &error) {
                                       results.push_back(error ? fails : int(entries.size()));
                                   });
            ASSERT_TRUE(waitFor([&] { return !results.empty(); }));
            EXPECT_EQ(results, std::vector{count}) << response << " on client " << client;
        }
        // The region is a centre and a span, so half the span goes to each side: 52.37 ± 0.05
        // gives 52.32 to 52.42 and 4.89 ± 0.1 gives 4.79 to 4.99. Both latitudes come before both
        // longitudes. The query read here is that of the last response in the list.
        EXPECT_EQ(argument("bbox"), "52.320000,52.420000,4.790000,4.990000");
        EXPECT_EQ(query().hasQueryItem("auth_token"), client == 1);
    }
}

TEST_F(HotelPageCallsTests, PhotoTableSkipsInvalidRows)
{
    // Names the columns by role, in the order id, original, small and large. The rows follow the
    // separate column list passed to the parser, which starts with full, so values must be looked
    // up by name and not by position in this list.
    const QStringList fields{"id", "full", "small", "large"};
    // The first two rows are usable: an id may be text, and a missing large address is allowed.
    // The third has five values for four columns, and the fourth has a number where its full
    // address belongs, so both are left out.
    const QVariantList rows{
        QVariantList{"/a.jpg", 1, "/a60.jpg", "/aXL.jpg"}, QVariantList{"/b.jpg", "2", "/b60.jpg", {}},
        QVariantList{"/c.jpg", 3, "/c60.jpg", "/cXL.jpg", 0}, QVariantList{4, 4, "/d60.jpg", "/dXL.jpg"}};
    const QVariantMap data{{"7", rows}, {"5000000000", "none"}};

    const auto photos = parseDescriptionPhotos(data, "https://images.test", {"full", "id", "small", "large"}, fields);
    ASSERT_EQ(photos.at(7).pictureHighResURLs.size(), 2);
    // The large address gets the prefix, and the photo carries the key of its table, 7, as hotel
    // id. The room stays empty because no column gives one.
    EXPECT_EQ(photos.at(7).pictureHighResURLs[0], (PhotoURL{1, QUrl("https://images.test/aXL.jpg"), "7", {}}));
    // The second row has no large address, so its full one is used in that list too. This keeps
    // the lists equally long.
    EXPECT_EQ(photos.at(7).pictureHighResURLs[1], photos.at(7).pictureFullURLs[1]);
    // The key does not fit into 32 bits, so ids must be read as 64-bit numbers. Its value is text
    // instead of rows, which still makes an entry, but one without photos.
    EXPECT_TRUE(photos.at(5'000'000'000).picture60URLs.empty());

    // With five columns the four-value rows are one value short, and the five-value row has the
    // number 0 in the place of its small address. The hotel keeps its entry although no row is
    // left.
    EXPECT_TRUE(
        parseDescriptionPhotos(data, {}, {"full", "id", "large", "room", "small"}, fields).at(7).picture60URLs.empty());
    // A column that is missing altogether, here large, makes the table unusable: the result has no
    // entry even for hotel 7.
    EXPECT_TRUE(parseDescriptionPhotos(data, {}, {"full", "id", "small"}, fields).empty());
    // Three tables were parsed by now, yet the event is counted once. Leaving out single rows does
    // not add to it.
    EXPECT_EQ(
        RZSkrellManager::sharedSkrellManager().numberOfSkrells("getHotelDescriptionPhotos_XML_parse_columns_failed"),
        1);
}

TEST_F(HotelPageCallsTests, PhotoCallReportsAFaultAsAnError)
{
    // Fixes the device kind, so that the photo sizes the call looks for do not depend on where the
    // test runs. The response below offers url_square90 and url_max1024.
    Device::setRetina(false);
    Device::setTablet(true);
    const std::pair<const char *, bool> cases[] = {
        {R"({"data_columns": ["photo_id", "url_original", "url_square90", "url_max1024"], "data": {"7": [[1, "a", "b", "c"]]}})",
         true},
        {R"({"code": 1, "message": "No"})", false}};
    for (const auto &[response, succeeds] : cases) {
        said = response;
        std::atomic<bool> isDone = false;
        GetHotelDescriptionPhotosXMLCall call;
        call.loadHotelDescriptionPhotosForHotelIds({7},
                                                   [&, succeeds = succeeds](const auto &photos, const Error &error) {
                                                       EXPECT_EQ(!error, succeeds);
                                                       EXPECT_EQ(photos.contains(7), succeeds);
                                                       // Set last, because the wait below ends on it and
                                                       // the locals that the callback refers to go away
                                                       // soon after. It is atomic so that the callback may
                                                       // run on another thread.
                                                       isDone = true;
                                                   });
        ASSERT_TRUE(waitFor([&] { return isDone.load(); }));
    }
}

TEST_F(HotelPageCallsTests, RoomsRequestRepeatsTheSearchsGuestDistribution)
{
    Hotel hotel;
    hotel.hotel_id = 7;
    // Builds the same one-night request each time, so that differences in the text come from the
    // rooms alone.
    const auto arguments = [&](const QList<QVariantMap> &rooms) {
        return ownArguments(requestWithArrivalDate({2027, 3, 1}, {2027, 3, 2}, hotel, rooms));
    };
    EXPECT_FALSE(arguments({}).contains("rec_"));
    // The spaces on both sides make sure that whole arguments are matched, and not the end of a
    // longer name such as rec_guest_qty.
    EXPECT_TRUE(arguments({}).contains(" guest_qty=0 hotel_ids=7 "));
    // Ages of all rooms are joined into one list, 3,5 from the first and 8 from the third. The
    // child counts 2,1 skip the second room, which has no children, while the guest counts 2,1,1
    // have one number for each room and count adults only.
    EXPECT_TRUE(arguments({{{"adults", 2}, {"children", QVariantList{3, 5}}},
                           {{"adults", 1}},
                           {{"adults", 1}, {"children", QVariantList{8}}}})
                    .contains("rec_children_age=3,5,8 rec_children_qty=2,1 rec_guest_qty=2,1,1"));
}

TEST_F(HotelPageCallsTests, ExperimentsAddTheirArguments)
{
    EXPECT_FALSE(ownArguments(policiesRequest({7}, {2027, 3, 2})).contains("custom_policies"));
    EXPECT_EQ(ownArguments(creditCardsRequest({7}, false)), "hotel_ids=7 include_cvc_required=1 use_direct_payment=0");

    // The requests without the variants have to be built before this line. From here on the added
    // argument is expected at the very start of the text, ahead of hotel_ids.
    const ExperimentVariant policies("room_custom_policy_support", 1), cards("exclude_hardcoded_credit_cards", 1);
    EXPECT_TRUE(ownArguments(policiesRequest({7}, {2027, 3, 2})).startsWith("app_supports_custom_policies=1"));
    EXPECT_TRUE(ownArguments(creditCardsRequest({7})).startsWith("fix_payment_automatic=1"));
}

TEST_F(HotelPageCallsTests, PhotoHandlerPassesOnPhotosOrTheError)
{
    const auto request = descriptionPhotosRequest({7});
    // Uses the request's own required fields as columns, so the row 1, a, b, c is read as id,
    // original, small and large. The QVariant around the row keeps it a single element of the
    // outer list.
    const auto table = RZJSONWrapper::fromJSON<RZJSONHotelDescriptionPhotos>(
        QVariantMap{{"data_columns", QVariant(request.requiredFields).toList()},
                    {"url_prefix", "https://images.test/"},
                    {"data", QVariantMap{{"7", QVariantList{QVariant(QVariantList{1, "a", "b", "c"})}}}}});
    QStringList results;
    const RZGetHotelDescriptionsPhotosCallHandler handler(
        request.requiredFields, [&](const auto &photos, const Error &error) {
            // The error has to be tested first, since there may be no entry for hotel 7 to read
            // when the table is null.
            results += error ? error.domain() : photos.at(7).picture60URLs.at(0).URL.toString();
        });
    handler.handleResponse(table, request, {});
    handler.handleResponse(nullptr, request, badResponseError());
    // Nothing is waited for, so the handler must call back before handleResponse returns. The
    // small address is the prefix followed by b.
    EXPECT_EQ(results, (QStringList{"https://images.test/b", RZBackendResponseHandlerDomain}));
}

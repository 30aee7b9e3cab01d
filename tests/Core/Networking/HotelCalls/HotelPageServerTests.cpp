/*
 * Loads the parts of a property page one after another from the test servers through the older
 * client and fills a single Hotel with them. Each response is checked either by its own content or
 * by the field it should have filled.
 */
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Foundation/Calendar.h"

using HotelPageServerTests = ServersUnderTest;

TEST_F(HotelPageServerTests, ResponsesFillAProperty)
{
    const AtlasPlace &vienna = *servers().world().atlas().matching("vienna", 1).at(0);
    const auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = servers().world().city(vienna).byPopularity().front()->id;
    const std::vector<qint64> ids{hotel->hotel_id};
    // Counted from today, so that the stay lies in the future whenever the test runs.
    const QDate checkin = Calendar::today().addDays(30), checkout = checkin.addDays(2);
    // Sends one request, fills the shared hotel under the request's receiver as method name, and
    // returns the content for further checks.
    const auto load = [&](const RZKXMLRequestConfig &request) {
        const Response response = sendByOlderClient(request);
        EXPECT_FALSE(response.error) << qPrintable(request.receiver() + response.error.message());
        fillHotel(*hotel, response.content, request.receiver());
        return response.content;
    };

    auto rooms = requestWithArrivalDate(checkin, checkout, *hotel, {});
    addPhoneRoomListArguments(rooms, 2, TravelPurpose::Leisure);
    EXPECT_FALSE(load(rooms).toList().isEmpty());
    EXPECT_FALSE(load(policiesRequest(ids, checkout)).toList().isEmpty());
    EXPECT_FALSE(load(descriptionsRequest(ids)).toList().isEmpty());
    load(facilitiesRequest(ids));
    EXPECT_FALSE(hotel->facilities.empty());
    load(creditCardsRequest(ids));
    EXPECT_FALSE(hotel->ccTypesById.empty());
    // Photos have a filling function of their own, so the content that load returns is passed on
    // to it.
    fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(*hotel, load(galleryPhotosRequest(ids)));
    EXPECT_FALSE(hotel->pictureFullURLs.empty());
}

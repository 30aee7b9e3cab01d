/*
 * Passes one JSON value to the parsers of server responses, pushes and stored records, whatever
 * kind of value it is. canParseResponse() hands the same unchanged value to each group of them.
 * Many results are discarded, so there only a crash counts, while hotels, guides and links return
 * a verdict. Hotels go furthest: they are parsed, formatted by show(), and compared with a copy
 * that canBeSaved() restored from a dictionary.
 */
#include "Fuzzing/Readers.h"

#include "Core/Account/ProfileParsing.h"
#include "Core/Account/RZAuthTokenValidator.h"
#include "Core/Bonus/BonusProgram.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Hotel/HotelOrder.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/HotelSavedDictionary.h"
#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"
#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Policies/HotelPolicies.h"
#include "Core/DataModel/Responses/Application/RZJSONCurrencies.h"
#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"
#include "Core/DataModel/Responses/Attractions/RZJSONCreatedAttractionPass.h"
#include "Core/DataModel/Responses/Destinations/RZJSONDestinationDetails.h"
#include "Core/DataModel/Responses/Destinations/RZJSONFavoriteDestinationInfo.h"
#include "Core/DataModel/Responses/Destinations/RZJSONGetInspirationTheme.h"
#include "Core/DataModel/Responses/Destinations/RZJSONGetInspirationThemeCity.h"
#include "Core/DataModel/Responses/Destinations/RZJSONGetPhotos.h"
#include "Core/DataModel/Responses/Destinations/RZJSONThemeDetails.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelDescriptionPhotos.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelReview.h"
#include "Core/DataModel/Responses/Reviews/RZJSONDestinationExtendedReview.h"
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReservationReview.h"
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReviews.h"
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReviewsPhotosDescription.h"
#include "Core/DataModel/Responses/Reviews/RZJSONReviewsOnTheGo.h"
#include "Core/DataModel/Responses/Reviews/RZJSONSubmitReviewResult.h"
#include "Core/DataModel/Responses/Reviews/RZJSONUserReview.h"
#include "Core/DataModel/Responses/Wishlists/RZJSONWishlists.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/DataModel/Search/RZGuestInfo.h"
#include "Core/DataModel/Search/RZRecentSearch.h"
#include "Core/DataModel/Transport/RZHotelTransportOptions.h"
#include "Core/Deals/RZContinent.h"
#include "Core/Deals/RZSecretDeal.h"
#include "Core/Guides/Catalogue/RZTravelGuideCity.h"
#include "Core/Guides/Content/GuideContent.h"
#include "Core/Guides/Places/RZLocationRecord.h"
#include "Core/Guides/Transport/RZTransportStation.h"
#include "Core/Messaging/Entities/P2GIntercomResponseParser.h"
#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"
#include "Core/Messaging/Pushes/MessagePush.h"
#include "Core/Networking/HotelCalls/HotelDescriptionPhotosResult.h"
#include "Core/Networking/HotelCalls/HotelLists.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/RPCFaults.h"
#include "Core/Notifications/Center/NotificationsParsing.h"
#include "Core/Notifications/Settings/RZNotificationSettingsManager.h"
#include "Core/Notifications/Settings/RZNotificationsSettingsManager.h"
#include "Core/PhotoReviews/Composer/RZPhotoReview.h"
#include "Core/Reserving/Prices/RZPriceBreakdownParser.h"
#include "Core/Reviews/HotelReviewScoreLoader.h"
#include "Core/Rides/RideEstimate.h"
#include "Core/Stores/Hotels/HotelCollection.h"
#include "Core/Stores/Hotels/UpdateHotelsCall.h"
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"
#include "Core/Stores/ViewingHistory/RZRecentHotelHistory.h"
#include "Core/Support/TypedValues.h"
#include "Core/Surroundings/RZHotelTransportPoint.h"
#include "Core/Wayfinding/Routing/AStarRouter.h"
#include "Core/Wayfinding/Routing/WalkingPaths.h"
#include "Fuzzing/LayoutParsing.h"
#include "Fuzzing/LinkParsing.h"
#include "Platform/MapServices/MKDirections.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

namespace {

// Tries each listed type twice, on the value as one object and on the value as an array. The empty
// std::type_identity argument carries the type into the lambda, and the fold expression goes
// through the types in their given order.
template <class... Response>
void readAs(const QVariant &response)
{
    const auto readBack = [](const auto &wrapper) { wrapper->asDictionary(); };
    const auto read = [&]<class T>(std::type_identity<T>) {
        if (const auto wrapper = RZJSONWrapper::fromJSON<T>(response))
            readBack(wrapper);
        // An array that cannot be read becomes an empty list. value_or() returns a list of its
        // own, which the loop keeps alive after the temporary optional is gone.
        for (const auto &wrapper : RZJSONWrapper::fromJSONArray<T>(response).value_or(RZJSONList<T>()))
            readBack(wrapper);
    };
    (read(std::type_identity<Response>()), ...);
}

// Computes what lists and the hotel page display.
void show(const Hotel &hotel)
{
    // Nobody reads this list. It makes each text get built, and the calls after it discard their
    // results too.
    const QStringList texts{
        fullAddress(hotel),
        distanceText(hotel),
        subtitleForHotel(hotel),
        checkInString(hotel),
        checkOutString(hotel),
        checkInUrgencyString(hotel),
        judgementString(hotel),
        reviewString(hotel),
        urgencyMessage(hotel),
        policiesDescription(hotel),
        facilitiesDescription(hotel),
        preauthorizePolicyString(hotel),
        hotel.hotel_class.starImageName(),
        AcceptedCreditCardsFormatting::acceptedCreditCardsStringForCreditCardTypes(ccTypesBookable(hotel))};
    minPriceAmountConverted(hotel);
    mainPicture90URL(hotel);
    hotelIsWithinBudget(hotel);
    recommendedRoom(hotel);
    for (const PhotoURL &photo : hotel.pictureFullURLs)
        searchRoomForPhotoURL(hotel, photo);
}

bool canBeSaved(const Hotel &hotel)
{
    // A field that is lost or altered in either direction makes the copies differ if the
    // comparison covers it, so a new field of Hotel belongs in the encoder, the decoder and
    // operator==.
    const auto found = hotelFromDictionary(encodeToDictionary(hotel));
    return found && *found == hotel;
}

bool canListHotels(const QVariant &response)
{
    const QVariantMap dictionary = response.toMap();
    // A dictionary holds its hotels under "result", while a bare list is itself the entries.
    const QVariantList entries =
        response.typeId() == QMetaType::QVariantMap ? dictionary["result"].toList() : response.toList();
    const HotelList found = hotelsFrom_HotelListCall(entries, {.serverCopy = dictionary["copyright"].toList()});
    std::vector<std::shared_ptr<Hotel>> hotels;
    // Three parsers read the same entries, so one ID can occur several times in the combined list
    // that is sorted below.
    for (const HotelsByID &each : {found.hotels, hotelsFrom_XMLHotelGeoCall(entries), hotelsFrom_Getviewed(entries)}) {
        for (const auto &[id, hotel] : each) {
            show(*hotel);
            hotels.push_back(hotel);
        }
    }
    for (const HotelOrder *order : {&compareByPrice, &compareByDistanceFromCityCenter})
        sortHotels(hotels, *order);
    // The count may exceed the hotels of the first parser but not fall below them: 50 with 20
    // hotels passes, 3 with 4 fails.
    return found.count >= int(found.hotels.size())
        && std::ranges::all_of(hotels, [](const auto &hotel) { return canBeSaved(*hotel); });
}

bool canFillPage(const QVariant &response)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = 7;
    // One hotel goes through all the methods, so each call meets what the earlier ones left in it.
    // The same response serves for each, whatever method it would really belong to.
    for (const char *method :
         {"resvanas.getBlockAvailability", "resvanas.getHotelDescriptionTranslations", "resvanas.getPolicies",
          "resvanas.getCreditcards", "resvanas.getHotelFacilities", "resvanas.getHotels", "resvanas.getHotelReviews"})
        fillHotel(*hotel, response, method);
    fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(*hotel, response);
    const QVariantMap table = response.toMap();
    // The input supplies the column names too, so the four names requested here may be missing or
    // in another order.
    parseDescriptionPhotos(table["data"].toMap(), table["url_prefix"].toString(), table["data_columns"].toStringList(),
                           {"photo_id", "url_original", "url_square60", "url_max1024"});
    countVisitorsForHotel(response);
    show(*hotel);
    // Comes last, so that the hotel is saved with whatever the calls above wrote into it.
    return canBeSaved(*hotel);
}

void parseMessages(const QVariant &response)
{
    using namespace P2GIntercomResponseParser;
    messageThreadsFromResponseJSON(response);
    P2GReservationRequestsInfo::fromDictionary(response.toMap());
    MessagePush::fromPayload(response.toMap());
    // Only a page that parses has a thread and messages to convert back into dictionaries.
    if (const auto page = getMessagesResponseFromResponseJSON(response)) {
        dictionaryFromThread(P2GMessageThread(page->threadUpdateInfo));
        for (const auto &message : page->messages)
            dictionaryFromMessage(*message);
    }
}

void parseNotifications(const QVariant &response)
{
    RZJSONWrapper::fromJSON<NotificationsResponse>(response);
    // This class and the one in the next line differ only by an "s" in their names.
    RZNotificationsSettingsManager::settingsFromResponse(response.toMap());
    RZNotificationSettingsManager::parseFreeCancellationOptInSettingStatus(response, "7");
    // A recognized push is also turned into a dictionary, the kind of input that restoreRecords()
    // gives to notificationFromDictionary().
    if (const auto pushed = NotificationsParsing::notificationFromRemotePushNotificationPayload(response.toMap())) {
        pushed->resvanaIdentifier();
        NotificationsParsing::dictionaryFromNotification(*pushed);
    }
}

void restoreReservations(const QVariant &response)
{
    resvanasFromGetMyResvanasCallWithPagination(response);
    // The value itself joins the parsed reservations, so at least one dictionary is tried even if
    // the response yields none.
    for (const QVariantMap &saved : resvanasFromGetMyResvanasCall(response) + QList{response.toMap()}) {
        if (const auto resvana = RZCompletedResvana::fromSavedDictionary(saved)) {
            // The total is computed for a reservation that has no hotel attached.
            resvana->attachHotel(nullptr);
            totalNoLumaroPrice(*resvana);
        }
    }
}

// What earlier versions may have stored differently.
void restoreRecords(const QVariantMap &saved)
{
    HotelCollectionEntry::fromDictionary(saved).toDictionary();
    RZGuestInfo::fromDictionary(saved);
    RZLocationRecord::fromDictionary(saved);
    RZPhotoReview::decodeFromDictionary(saved).encodeToDictionary();
    RZRecentHotelHistory::withDictionary(saved);
    // Needs a name: RZRecentSearch(saved); would be read as the declaration of a variable called
    // saved.
    RZRecentSearch search(saved);
    NotificationsParsing::notificationFromDictionary(saved);
    if (const auto hotel = hotelFromDictionary(saved))
        show(*hotel);
}

void findRoute(const QVariant &response)
{
    WalkingPaths paths(QJsonObject::fromVariantMap(response.toMap()));
    // The second vertex is not checked, because a start means that the graph has vertices, so one
    // of them is closest to the other point as well. The points lie far apart to make a longer
    // route likely. In a graph of one vertex, start and end are the same.
    if (RKVertex *const start = paths.closestVertexTo({0, 0}))
        AStarRouter().routeFrom(*start, *paths.closestVertexTo({90, 180}), [] { return true; });
}

bool canReadGuide(const QVariant &response)
{
    const GuideContent guide(7, response.toMap());
    // A place in the guide must be found again through its own record. The opening hours and the
    // photo are only computed along the way.
    const auto isListed = [&](const auto &place) {
        checkIsOpen(place->denormalizedOpeningHours);
        checkIsAlwaysOpen(place->numericOpeningHours);
        place->headerPhotoURL();
        return guide.locationForRecord(place->locationRecord) != nullptr;
    };
    // Empty lists pass, and the first place that is not found ends the search.
    return std::ranges::all_of(guide.landmarks, isListed) && std::ranges::all_of(guide.restaurants, isListed)
        && std::ranges::all_of(guide.districts, isListed) && std::ranges::all_of(guide.citySecrets, isListed);
}

} // namespace

bool canParseResponse(const QByteArray &json)
{
    // Text that is not JSON gives an invalid QVariant, which goes through the parsers like any
    // other value.
    const QVariant response = QJsonDocument::fromJson(json).toVariant();
    std::ignore = errorFromResponse(response, "mobile.any");
    errorsFromXYResponse(response);
    viewsFrom_SeenHotelsCall(response);
    readAs<RZJSONCurrencies, RZJSONGetAppUpdate, RZJSONGetInspirationThemeCity, RZJSONGetPhotos,
           RZJSONHotelAvailability, RZJSONHotelDescriptionPhotos, RZJSONHotelReview, RZJSONWishlists>(response);
    readAs<RZContinent, RZSecretDealResponse, RZJSONCreatedAttractionPass, RZJSONDestinationDetails,
           RZJSONFavoriteDestinationInfo, RZJSONGetInspirationTheme, RZJSONThemeDetails,
           RZJSONDestinationExtendedReview, RZJSONHotelReservationReview, RZJSONHotelReviews,
           RZJSONHotelReviewsPhotosDescription, RZJSONReviewsOnTheGo, RZJSONSubmitReviewResult, RZJSONUserReview>(
        response);
    CreditCard::decodeFromDictionary(response.toMap())->description();
    locationFromDictionary(response);
    // The profile is read twice, from the output of the call's own parser and then from the raw
    // dictionary.
    userProfileFromDictionary(userProfileFrom_GetProfileCall(response.toMap()));
    userProfileFromDictionary(response.toMap());
    RZAuthTokenValidator::processAuthTokenValidationWithResponse(response.toMap());
    locationFromDestInfoDictionary(response.toMap());
    findRoute(response);
    // Wrapping the value under "airport", and under "prices" below, brings any input to these
    // parsers without the fuzzer having to find the key.
    RZHotelTransportOptions::fromDictionary({{"airport", response}});
    // If parsing fails, the choice of the best estimate still runs, with a default set.
    bestOfRideEstimates(parseRideEstimates({{"prices", response}}).value_or(RideEstimates()));
    nearestTransportPoints(arrayOfDictsForKey(response.toMap(), "landmarks"), {});
    HotelReviewScoreLoader::convertResult(response, "hotel_location");
    MKDirections::parseRoutes(QJsonArray::fromVariantList(response.toList()), MKDirectionsTransportType::Walking);
    restoreReservations(response);
    restoreRecords(response.toMap());
    BonusProgram::fromResponse(response);
    RZTravelGuideCity::fromDictionary(response.toMap());
    if (const auto stations = RZCityTransportMap::fromResponse(response, 7))
        stations->nearestStation({});
    RZPriceBreakdownParser::parseJSON(response);
    parseMessages(response);
    parseNotifications(response);
    parseAsServerDrivenView(response);
    // Both run before the return statement, because && stops at the first false and would skip
    // them there after an earlier failure.
    const bool canList = canListHotels(response);
    const bool canLink = canParseAsLink(response);
    return canFillPage(response) && canReadGuide(response) && canList && canLink;
}

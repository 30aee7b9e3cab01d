/*
 * Builds the availability requests for a search, for given properties and for a map region. Each
 * starts from the dates, adds the place and the guests, and then switches on the optional fields
 * it wants in the answer. Searches and given properties share the full set of fields, while the
 * map gets the basic ones. Many fields depend on experiments, the device and the signed-in user,
 * all read at the moment of building, so a request reflects the state at that time. Later
 * assignments override earlier ones, so the order of the steps counts.
 */
#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"

#include "Core/DataModel/Locations/Country.h"
#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIApplication.h"

namespace {

using Request = RZKGetHotelAvailabilityMobileRequestConfig;

void searchAround(Request &request, const Location &place)
{
    request.latitude = float(place.latitude());
    request.longitude = float(place.longitude());
}

// A country created from its code has no server ID.
void searchCountry(Request &request, const Location &country)
{
    // Comparing with a country made from the same code shows whether the ID was derived locally.
    // If so, the code is sent instead; a different ID goes to the server as it is.
    if (country.countryCode() && country.ID() == Country(country.countryCode(), {}).ID())
        request.countrycodes = {country.countryCode().code()};
    else
        request.cityIds = {country.ID()};
}

void setDestination(Request &request, const Location &place, double radius)
{
    switch (place.locationType()) {
    case LocationType::ReverseGeocoded: searchAround(request, place); return;
    case LocationType::City:
        // A radius needs a centre: with radius 5 and a coordinate the search goes around the
        // point, with radius 0 by the city's ID. Without a coordinate the ID is used in either
        // case.
        if ((place.isLatLon() || radius > 0) && place.hasCoordinate())
            searchAround(request, place);
        else
            request.cityIds = {place.ID()};
        return;
    case LocationType::CitiesInLocation:
        // Both iterators must belong to one container, so cityIdsIn() has to return a reference.
        request.cityIds.assign(cityIdsIn(place).begin(), cityIdsIn(place).end());
        if (request.cityIds.empty()) // the account's searches have none, nor does a map that is still loading
            searchCountry(request, place);
        return;
    case LocationType::District: request.districtIds = {place.ID()}; return;
    case LocationType::Region: request.regionIds = {place.ID()}; return;
    case LocationType::Hotel: request.hotelIds = {place.ID()}; return;
    case LocationType::Airport: request.airportIds = {place.ID()}; return;
    case LocationType::Landmark: request.landmarkIds = {place.ID()}; return;
    case LocationType::Country: searchCountry(request, place); return;
    case LocationType::None: request.cityIds = {place.ID()}; return;
    }
}

void setGuests(Request &request, const RZGuestInfo &guests)
{
    // The adults of all rooms go into a single entry. Two adults with a child of 5 give guestQty
    // {2}, childrenQty {1} and childrenAge {5}; without children, the last two stay unset.
    request.guestQty = {guests.adultsCount()};
    request.roomQty = guests.roomsCount();
    if (guests.childrenCount() == 0)
        return;
    request.childrenQty = {guests.childrenCount()};
    request.childrenAge.assign(guests.agesOfChildren().begin(), guests.agesOfChildren().end());
}

void setBonusPartner(Request &request, TravelPurpose purpose)
{
    const RequestIdentity user = RequestIdentity::current();
    // Both conditions are needed, so a business user on a leisure trip sends no partner.
    if (purpose == TravelPurpose::Business && !user.bonusPartner.isEmpty())
        request.bbRewardsPartnerId = user.bonusPartnerID;
}

void setTravelPurpose(Request &request, TravelPurpose purpose)
{
    // A purpose that the user gave takes precedence over inference. Phones and signed-out users
    // without one send neither field.
    if (purpose != TravelPurpose::NotGiven)
        request.travelPurpose = travelPurposeToString(purpose);
    else if (Device::isTablet() && RequestIdentity::current().isSignedIn())
        request.inferTravelPurpose = 1;
}

bool wantsBedTypes(TravelPurpose purpose)
{
    // Both variants are read before the decision; inside the || below, the second experiment would
    // be skipped whenever the first one decides.
    const int doubleBeds = trackVariant(tagForDevice("bb_sr_filter_add_bed_type_double"));
    const int twinBeds = trackVariant(tagForDevice("bb_sr_filter_add_bed_type_twin"));
    // Variant 1 is enough for business trips, while others need variant 2. With variants 1 and 0,
    // a business search asks for bed types and a leisure search doesn't.
    if (purpose == TravelPurpose::Business)
        return doubleBeds != 0 || twinBeds != 0;
    return doubleBeds == 2 || twinBeds == 2;
}

QString orderOf(const RZSearchOptions &options, const Location &place)
{
    auto &nearestFirst = singleton([] { return RZStableExperiment("ios_default_sort_distance_around_me_iphone", {}); });
    // The user's own order comes first, and then the experiment isn't consulted at all.
    if (!options.orderBy().isEmpty())
        return options.orderBy();
    if (place.isCurrentLocation() && nearestFirst.trackVariant() != 0)
        return "distance";
    if (place.locationType() == LocationType::ReverseGeocoded)
        return Device::isTablet() ? "distance" : "popularity";
    // Empty when nothing calls for a particular order, such as for a city without the user's
    // choice.
    return {};
}

// The fields that every property list needs.
void requestBasicFields(Request &request)
{
    request.detailLevel = 1;
    request.showPriceWithNoLumaro = 1;
    request.showLowAvailability = "1";
    request.includeTranslations = 1;
    request.newHotelType = 1;
    request.showLastReservationText = 1;
    request.showIfClassIsEstimated = 1;
    request.hotelFacilities = 1;
    request.hotelFacilitiesFiltered = 1;
    request.addRhInfo = quint8(trackVariant("rhpb_ios_add_new_rh_fields_to_hotel"));
}

void requestDealFields(Request &request)
{
    request.showLastMinuteSaving = 1;
    request.showFlashSaving = 1;
    request.includeRackRateSavings = 1;
    request.lumaroFreebies = RZLumaroFreebiesHelper::eligible();
    if (!RequestIdentity::current().isSignedIn())
        request.flashDealsAmountIfUnsigned = "1";
}

void requestPhoneFields(Request &request)
{
    request.showUber = "3";
    request.existingUberUser = UIApplication::shared().canOpenURL(QUrl("uber:"));
    if (RequestIdentity::current().isSignedIn())
        request.prefMatch = trackVariant("ios_profile_estimated_budget_range_iphone") != 0 ? 3 : 2;
}

// Includes the basic and the deal fields. Callers that want other values must set them after this
// call.
void requestAllFields(Request &request)
{
    requestBasicFields(request);
    requestDealFields(request);
    request.includeDefaultLanguage = 1;
    request.includeCount = 1;
    request.includeTimezone = 1;
    request.includeUrl = 1;
    request.showExtraCharges = 1;
    request.includePriceWarnings = 1;
    request.showCheckinExpiry = 1;
    request.optimizedCall = 1;
    request.autoextend = 1;
    request.showRefundable = 1;
    request.showSoldout = 1;
    request.addMealplans = 1;
    request.showReinforcementText = "1";
    request.addBadges = 1;
    request.addVeltranoInfo = 1;
    request.useDirectPayment = 1;
    request.showIfNoCcAllowed = cardRuleArgument();
    // Tests the user first, so the experiment isn't consulted for those without the business tool.
    request.includeBbtoolDestinationBudget =
        RequestIdentity::current().usesBusinessTool && trackVariant("bbse_destination_budget_iphone") != 0;
    if (Device::isTablet())
        request.showTopFacilities = 1;
    else
        requestPhoneFields(request);
}

} // namespace

// "2" if the experiment for this kind of device is on, otherwise "1".
QString cardRuleArgument()
{
    const char *extendedRule = Device::isTablet() ? "no_cc_day_before_ipad_outer" : "no_cc_day_before_iphone_outer";
    return trackVariant(extendedRule) != 0 ? "2" : "1";
}

Request requestWithOptions(const RZSearchOptions &options, quint64 offset, const std::vector<qint64> &bookedHotels)
{
    constexpr double farthest = 100;
    const Location &place = orEmpty(options.destination());
    Request request(options.checkin(), options.checkout());
    setDestination(request, place, options.radius());
    // A search for one property has no pages and no surroundings, so it goes without offset, rows
    // and radius.
    if (!options.isHotelSearch()) {
        request.offset = offset;
        request.rows = "auto";
        // Caps the radius: 250 is sent as 100, and 30 as 30. Zero means that none was chosen, and
        // is left out.
        if (options.radius() > 0)
            request.radius = float(std::min(options.radius(), farthest));
    }
    setGuests(request, options.guestInfo());
    setTravelPurpose(request, options.travelPurpose());
    setBonusPartner(request, options.travelPurpose());
    request.orderBy = orderOf(options, place);
    request.hotelsOnTop = bookedHotels;
    requestAllFields(request);
    // Uses the inferred purpose, whereas the fields above are set from the one that was given.
    if (wantsBedTypes(options.inferredTravelPurpose()))
        request.includeOfferedBedTypes = 1;
    request.showBusinessBadge = 1;
    request.showBusinessReviewScore = 1;
    if (trackVariant("ios_uf_sr_peek_pop_iphone") != 0)
        request.showIfInBestDistrict = 1;
    if (RZLumaroFreebiesHelper::eligible() && trackVariant("lumaro_show_chain_logo_iphone") > 0)
        request.addChainLogo = 1;
    return request;
}

Request requestForHotels(const std::vector<qint64> &hotels, QDate arrivalDate, QDate departureDate,
                         const RZGuestInfo &guests, TravelPurpose purpose)
{
    Request request(arrivalDate, departureDate);
    request.hotelIds = hotels;
    setGuests(request, guests);
    setBonusPartner(request, purpose);
    requestAllFields(request);
    // These two override what requestAllFields() has just set, so they must stay below it.
    request.autoextend = 0;
    request.addRhInfo = 1;
    return request;
}

Request requestForRegion(const MKCoordinateRegion &region, QDate arrivalDate, QDate departureDate,
                         const RZGuestInfo &guests, int limit, TravelPurpose purpose)
{
    Request request(arrivalDate, departureDate);
    const auto &[latitude, longitude] = region.center;
    const double northward = region.span.latitudeDelta / 2, eastward = region.span.longitudeDelta / 2;
    QStringList box;
    // The order is south, north, west, east. A centre of 52, 5 with spans of 2 and 4 gives
    // "51.000000,53.000000,3.000000,7.000000". The 'f' format avoids exponents for edges near
    // zero.
    for (const double edge : {latitude - northward, latitude + northward, longitude - eastward, longitude + eastward})
        box += QString::number(edge, 'f', 6);
    request.bbox = box.join(u',');
    request.rows = QString::number(limit);
    setGuests(request, guests);
    setBonusPartner(request, purpose);
    requestBasicFields(request);
    return request;
}

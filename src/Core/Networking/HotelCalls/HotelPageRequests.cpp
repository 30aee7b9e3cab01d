/*
 * Fills in the request objects for the rooms, policies, facilities, descriptions, cards and photos
 * of one or more properties, and returns them unsent. A room request takes two steps:
 * requestWithArrivalDate() creates it with what phone and tablet share, then one of the two
 * add…RoomListArguments() functions extends the same object by reference. Experiment variants,
 * language, units and the current user are read while a request is being built, so it reflects the
 * settings of that moment.
 */
#include "Core/Networking/HotelCalls/HotelPageRequests.h"

#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Policies/HotelPolicy.h"
#include "Core/DataModel/Policies/MealPlan.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

namespace {

using RoomsRequest = RZKGetBlockAvailabilityRequestConfig;

void requestRoomDetails(RoomsRequest &request)
{
    request.detailLevel = 1;
    request.includeAddonType = 1;
    request.includeCancellationSpecialCondition = 1;
    request.includeJustBooked = 1;
    request.includeMealplan = 1;
    request.includeNetPrice = 1;
    request.includeRoomHighlights = 1;
    request.includeSmokingStatus = 1;
    request.noHtml = 1;
    request.showAddons = 1;
    request.showAddressRequired = 1;
    request.showAllExtraCharges = 1;
    request.showExtraCharges = 1;
    request.showIfClassIsEstimated = 1;
    request.showLastReservationText = 1;
    request.showMaxChildrenFree = 1;
    request.showMaxChildrenFreeAge = 1;
    request.showPriceWithNoLumaro = 1;
    request.showSpokenLanguages = 1;
    request.useDirectPayment = 1;
}

// Flattens the rooms into separate lists. A room with 2 adults and children aged 4 and 7, followed
// by a room with 1 adult, gives recGuestQty {2, 1}, recChildrenQty {2} and recChildrenAge {4, 7};
// a room without children adds nothing to the last two.
void setRecommendedGuests(RoomsRequest &request, const QList<QVariantMap> &roomBreakdown)
{
    for (const QVariantMap &room : roomBreakdown) {
        request.recGuestQty.push_back(intForKey(room, "adults"));
        const QVariantList ages = arrayForKey(room, "children");
        if (!ages.isEmpty())
            request.recChildrenQty.push_back(ages.size());
        for (const QVariant &age : ages)
            request.recChildrenAge.push_back(age.toInt());
    }
}

// Those of the price that the results show, so that the recommended rooms cost the same.
void setRecommendedTerms(RoomsRequest &request, OfferTerms terms)
{
    // The order decides when several flags are set, because the search below stops at the first
    // match: terms with both Breakfast and FullBoard ask for breakfast.
    static constexpr std::pair<OfferTerm, int> plans[] = {{OfferTerm::Breakfast, MealPlan::breakfast},
                                                          {OfferTerm::HalfBoard, MealPlan::halfBoard},
                                                          {OfferTerm::FullBoard, MealPlan::fullBoard},
                                                          {OfferTerm::AllInclusive, MealPlan::allInclusive}};
    const auto plan = std::ranges::find_if(plans, [&](const auto &each) { return terms.testFlag(each.first); });
    // Without a meal flag, recMealplan stays as the request's constructor left it; the refund and
    // bed arguments below follow the same pattern.
    if (plan != std::end(plans))
        request.recMealplan = plan->second;
    if (terms.testFlag(OfferTerm::FreeCancellation))
        request.recRefundable = 1;
    // With both bed flags set, twin beds win, because that flag is tested first.
    if (terms & (OfferTerm::TwinBeds | OfferTerm::DoubleBed))
        request.recBedType = terms.testFlag(OfferTerm::TwinBeds) ? "twin" : "double";
}

// The part that the phone and tablet lists share. Both public functions call it before adding
// their own arguments.
void addRoomListArguments(RoomsRequest &request)
{
    request.recVersion = 2;
    if (areCustomPoliciesShown())
        request.appSupportsCustomPolicies = 1;
    // Variant 0 leaves both arguments out. The second one is set by its name through setObject(),
    // not through a member.
    if (trackVariant("room_list_support_other_mealplans") != 0) {
        request.showMetaMealplans = 1;
        request.setObject(true, "show_full_mealplan_description");
    }
}

} // namespace

RZKGetPoliciesRequestConfig policiesRequest(const std::vector<qint64> &hotelIds, QDate departureDate)
{
    RZKGetPoliciesRequestConfig request(hotelIds);
    request.specifyExtrabeds = 1;
    request.languagecodes = {ResvanaI18N::currentLanguageCode().code()};
    request.departureDate = departureDate;
    // A list with a single group type, so policies are requested for that type alone.
    request.policygroupTypeIds = {1};
    if (areCustomPoliciesShown())
        request.appSupportsCustomPolicies = 1;
    return request;
}

RZKGetHotelFacilitiesRequestConfig facilitiesRequest(const std::vector<qint64> &hotelIds)
{
    RZKGetHotelFacilitiesRequestConfig request;
    request.hotelIds = hotelIds;
    request.filterFacilities = 1;
    return request;
}

RZKGetHotelDescriptionTranslationsRequestConfig descriptionsRequest(const std::vector<qint64> &hotelIds)
{
    RZKGetHotelDescriptionTranslationsRequestConfig request;
    request.hotelIds = hotelIds;
    request.languagecodes = {ResvanaI18N::currentLanguageCode().code()};
    // Limits the response to these columns. The language code is among them, so each text can be
    // matched to its language.
    request.requiredFields = {"hotel_id", "descriptiontype_id", "description", "languagecode"};
    request.supportsPolicies = 1;
    return request;
}

RZKGetCreditcardsRequestConfig creditCardsRequest(const std::vector<qint64> &hotelIds, bool useDirectPayment)
{
    RZKGetCreditcardsRequestConfig request;
    request.hotelIds = hotelIds;
    request.includeCvcRequired = 1;
    request.useDirectPayment = useDirectPayment;
    // Only a positive variant adds the argument; zero or a negative value leaves the request
    // unchanged.
    if (trackVariant("exclude_hardcoded_credit_cards") > 0)
        request.setObject(true, "fix_payment_automatic");
    return request;
}

// A retina phone gets url_square90 and url_max1280, a tablet without retina gets url_square90 and
// url_max1024, and a phone without retina gets url_square60 and url_max1024. PhotoColumns in
// HotelResponses.cpp looks the columns up by these names, so a new size must be added there too.
RZKGetHotelDescriptionPhotosRequestConfig descriptionPhotosRequest(const std::vector<qint64> &hotelIds)
{
    const QString thumbnail = Device::isRetina() || Device::isTablet() ? "url_square90" : "url_square60";
    const QString highRes = Device::isRetina() ? "url_max1280" : "url_max1024";
    return {{"photo_id", "url_original", thumbnail, highRes}, hotelIds};
}

RZKGetHotelDescriptionPhotosRequestConfig galleryPhotosRequest(const std::vector<qint64> &hotelIds)
{
    auto request = descriptionPhotosRequest(hotelIds);
    // Gives photo_id, url_original, room_id, then the two sizes for the screen. The position
    // relies on descriptionPhotosRequest() listing at least two fields first; PhotoColumns finds
    // columns by name, so it does not depend on this order.
    request.requiredFields.insert(2, "room_id");
    return request;
}

RoomsRequest requestWithArrivalDate(QDate arrivalDate, QDate departureDate, const Hotel &hotel,
                                    const QList<QVariantMap> &roomBreakdown)
{
    RoomsRequest request(arrivalDate, departureDate, {hotel.hotel_id});
    requestRoomDetails(request);
    request.guestQty = {0};
    request.units = RZSettings::shared()->useMiles() ? "imperial" : "metric";
    request.showIfNoCcAllowed = cardRuleArgument();
    if (hotel.isTestHotel())
        request.showTest = 1;
    setRecommendedGuests(request, roomBreakdown);
    // Takes the terms from the price already stored in the hotel, so the hotel must hold its
    // search result before this is called.
    setRecommendedTerms(request, termsOfSearchedPrice(hotel));
    request.showDeals = {"lastm", "late", "smart", "lumaro", "flash"};
    if (trackVariant("extra_charge_inclusions") != 0)
        request.priceBreakdownVersion = 1;
    return request;
}

void addPhoneRoomListArguments(RoomsRequest &request, int recommendFor, TravelPurpose purpose)
{
    addRoomListArguments(request);
    request.recommendFor = recommendFor;
    request.lumaroFreebies = RZLumaroFreebiesHelper::eligible();
    request.showIfDomesticRate = 2;
    // The argument is left out altogether when the user has not stated a purpose.
    if (purpose != TravelPurpose::NotGiven)
        request.travelPurpose = travelPurposeToString(purpose);
    // Keeps one copy of the identity, so that the partner check and the ID sent come from the same
    // user.
    if (const RequestIdentity user = RequestIdentity::current(); !user.bonusPartner.isEmpty())
        request.bbRewardsPartnerId = user.bonusPartnerID;
}

void addTabletRoomListArguments(RoomsRequest &request)
{
    addRoomListArguments(request);
    request.includeRackRateSavings = 1;
    request.showHotelLumaroStatus = 1;
}

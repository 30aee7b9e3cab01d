/*
 * Builds the two requests for reservations, one by number and PIN and one for a page of the
 * account's list. Both pass through the same helper, so that a record has the same details
 * whichever request refreshes it, and then add what only they need. Experiment variants are read
 * while a request is built and decide several of its fields.
 */
#include "Core/Stores/Reservations/Server/MyResvanaRequests.h"

#include "Core/DataModel/CompletedReservation/RZInjectServerContentExp.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static void askForDetails(RZKResvanaDetailsRequestConfig &request)
{
    // The list holds pointers to the request's fields, so the loop sets the fields themselves.
    for (quint8 *flag :
         {&request.showCancelled, &request.showExtraCharges, &request.showAdditionalInfo, &request.showLumaroIdentifier,
          &request.currentResvanaTimes, &request.showDirectPaymentInfo, &request.localizedInfo,
          &request.checkinCheckoutData, &request.transportInfo, &request.showHotelImportantInfo,
          &request.addGuestReviewRating, &request.cityImage, &request.showTravelPurpose, &request.showReviewInvitations,
          &request.showWayfinderInfo, &request.showAddons})
        *flag = 1;
    request.setObject(true, "get_created_epoch");
    request.setObject(true, "modification_content_injection");
    if (RZLumaroFreebiesHelper::eligible())
        request.lumaroFreebies = 1;
    if (RZInjectServerContentExp::isContentInjectionEnabled())
        request.setObject(true, "confirmation_content_injection");
    if (trackVariant(tagForDevice("pb_cancelled_resvana_by_property")) != 0)
        request.showCancelledByHotel = 1;
    if (trackVariant(tagForDevice("pb_enable_p2g")) == 1)
        request.msgFeMessengerKillswitch = 1;
    // Has to follow the loop, which has set showHotelImportantInfo to 1. In the variant the plain
    // information goes back to 0 and the one with codes becomes 1, so just one of them is
    // requested.
    if (trackVariant("rhpb_ios_better_clarity_for_payments") != 0) {
        request.showHotelImportantInfo = 0;
        request.showHotelImportantInfoWithCodes = 1;
    }
    // These also when one reservation is refreshed, or its ride and its pass would get lost.
    if (trackVariant("destos_uber_ride_everyone_iphone") != 0)
        request.uber = 1;
    // Assigned in every variant, so the base variant sends an explicit false value instead of
    // leaving the field alone.
    request.attractionsInfo = trackVariant("attraction_activate_pass_destination_os_entry_point_iphone") != 0;
    if (trackVariant("room_custom_policy_support") != 0)
        request.appSupportsCustomPolicies = 1;
    if (trackVariant(tagForDevice("payment_transfer_by_resvana_clarity_p2")) != 0)
        request.showTransferByResvana = 1;
}

static bool showsSearchedLocation()
{
    return trackVariant("bb_pb_confirmation_search_location_iphone") != 0;
}

RZKGetMyResvanaRequestConfig requestForResvanas(const QStringList &numbers, const QStringList &pins)
{
    RZKGetMyResvanaRequestConfig request;
    askForDetails(request);
    request.bn = numbers;
    request.pincode = pins;
    request.showBbRewards = 1;
    request.showReservationSearchData = showsSearchedLocation();
    return request;
}

RZKGetMyResvanasRequestConfig requestForAccountResvanas(const QString &paginationToken)
{
    RZKGetMyResvanasRequestConfig request;
    askForDetails(request);
    // Later pages pass the token of the page before. The last page's token is empty, so a caller
    // has to stop there: passing it on would start again at the first page.
    request.pagination = paginationToken.isEmpty() ? "1" : paginationToken;
    // Later pages leave this field at its default.
    if (paginationToken.isEmpty())
        request.showReservationSearchData = showsSearchedLocation();
    // The request by number doesn't ask for this, which is why resvanaByMergingResvana() keeps the
    // stored value.
    if (trackVariant("revc_send_checkin_rating_to_hotel_iphone") == 1)
        request.showHotelHasVantro = 1;
    return request;
}

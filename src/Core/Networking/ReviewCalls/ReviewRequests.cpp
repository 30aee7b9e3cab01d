/*
 * Builds the requests for reading reviews and for submitting one, and leaves sending to the
 * caller. Small helpers turn enums, flags and texts into argument values, with unset or a null
 * string where there is nothing to say. The review page and the featured review share one helper
 * for the review details, which the featured one skips on tablets. A submission gathers its texts,
 * author and scores from a draft.
 */
#include "Core/Networking/ReviewCalls/ReviewRequests.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

namespace {

// Off becomes unset, not 0, so an option that is switched off looks the same as one that was never
// set.
quint8 flagOrUnset(bool isOn)
{
    return isOn ? quint8(1) : quint8(unset);
}

// An empty string would be sent, a null one isn't.
QString nullIfEmpty(const QString &text)
{
    return text.isEmpty() ? QString() : text;
}

void requestReviewDetails(RZKGetHotelReviewsRequestConfig &request, TravelPurpose purpose)
{
    request.showReviewId = 1;
    request.showReviewTravelPurpose = 1;
    // A purpose without a name becomes null and so adds no argument.
    request.travelPurpose = nullIfEmpty(travelPurposeToString(purpose));
}

QString stayPurposeName(RZRUserReviewTripPurpose purpose)
{
    using enum RZRUserReviewTripPurpose;
    // Without a default label, a compiler can warn about a purpose that has no case. NotChosen
    // falls out of the switch and yields a null string.
    switch (purpose) {
    case Leisure: return "leisure: other";
    case Business: return "business: other";
    case Other: return "other";
    case NotChosen: break;
    }
    return {};
}

QString customerTypeName(RZRUserReviewTravellerType type)
{
    using enum RZRUserReviewTravellerType;
    // Works like the switch in stayPurposeName: NotChosen yields a null string.
    switch (type) {
    case SoloTraveller: return "solo traveller";
    case YoungCouple: return "young couple";
    case MatureCouple: return "mature couple";
    case FamilyWithYoungChildren: return "family with young children";
    case FamilyWithOlderChildren: return "family with older children";
    case WithFriends: return "with friends";
    case Group: return "group";
    case NotChosen: break;
    }
    return {};
}

// Returns a reference into the request, so that assigning to the result sets the member for that
// aspect. It is valid only while the request lives.
quint64 &ratingArgument(RZKSubmitReviewRequestConfig &request, RZRReviewScoreComponent::Identifier aspect)
{
    using enum RZRReviewScoreComponent::Identifier;
    switch (aspect) {
    case Facilities: return request.hotelServices;
    case Comfort: return request.hotelComfort;
    case Location: return request.hotelLocation;
    case Cleanliness: return request.hotelClean;
    case ValueForMoney: return request.hotelValue;
    case Staff: return request.hotelStaff;
    }
    // Reaching this is undefined behaviour, so a new aspect needs its own case above.
    Q_UNREACHABLE();
}

} // namespace

RZKGetHotelReviewsRequestConfig reviewPageRequest(qint64 hotelId, quint64 offset, const ReviewPageOptions &options)
{
    RZKGetHotelReviewsRequestConfig request({hotelId});
    request.offset = offset;
    request.rows = "25";
    request.markGoodReview = 1;
    requestReviewDetails(request, options.travelPurpose);
    request.showTitle = flagOrUnset(options.showsTitles);
    request.includeAvatar = flagOrUnset(options.showsAvatars);
    request.includePhotos = flagOrUnset(options.showsPhotos);
    request.showHotelierResponse = flagOrUnset(options.showsHotelierResponses);
    request.includeNewBadges = flagOrUnset(options.showsCityExperts);
    request.showAuthorStats = flagOrUnset(options.showsReviewerStatistics);
    // Without a custom review this is unset.
    request.reviewIdForAppleMap = options.customReviewId.value_or(unset);
    // Added by name instead of through a member, and only if votes are shown.
    if (options.showsHelpfulVotes)
        request.setObject(1, "include_helpful_vote_count");
    // The filter wins over the sort order. With neither given, orderReviewerBy is null.
    if (!options.filterByReviewerType.isEmpty())
        request.reviewerType = options.filterByReviewerType;
    else
        request.orderReviewerBy = nullIfEmpty(options.sortByReviewerType);
    return request;
}

RZKGetHotelReviewsRequestConfig featuredReviewRequest(const std::vector<qint64> &hotelIds, TravelPurpose purpose)
{
    RZKGetHotelReviewsRequestConfig request(hotelIds);
    request.rows = "1";
    request.markGoodReview = 1;
    // Assigns 0 or 1, whereas flagOrUnset would give unset for the off case.
    request.showHotelierResponse = trackVariant("ugc_review_management_response_iphone") != 0;
    // Tablets get a shorter request, without review IDs, travel purpose, titles or author
    // statistics. The statistics experiment isn't consulted for them either.
    if (Device::isTablet())
        return request;
    requestReviewDetails(request, purpose);
    request.showTitle = 1;
    request.showAuthorStats = flagOrUnset(trackVariant("ugc_review_list_reviewer_stats") != 0);
    return request;
}

RZKGetHotelReservationReviewRequestConfig reservationReviewRequest(const QString &resvanaId,
                                                                   const QString &invitationId)
{
    RZKGetHotelReservationReviewRequestConfig request;
    request.hotelreservationId = resvanaId;
    request.reviewInvitationId = invitationId;
    request.includeHotelInfo = 1;
    return request;
}

RZKGetHotelReservationReviewRequestConfig reservationReviewRequest(const QString &reviewId)
{
    // Passes null for both the stay and the invitation, so the review ID set next is what
    // identifies the review.
    auto request = reservationReviewRequest({}, {});
    request.setObject(reviewId, "review_id");
    return request;
}

RZKSubmitReviewRequestConfig submitReviewRequest(const RZRUserReviewDraft &draft)
{
    // A traveller type or purpose that wasn't chosen is passed as a null string.
    RZKSubmitReviewRequestConfig request(draft.reviewInvitationID, customerTypeName(draft.travellerType),
                                         stayPurposeName(draft.tripPurpose));
    request.parametersForPost = {"title", "hotel_positive", "hotel_negative"}; // too long for a URL
    // A text left empty in the draft becomes null, and so isn't sent as an empty one.
    request.title = nullIfEmpty(draft.title);
    request.hotelPositive = nullIfEmpty(draft.positiveComment);
    request.hotelNegative = nullIfEmpty(draft.negativeComment);
    // Anonymity comes first: a custom name in the draft is then not copied into the request.
    if (draft.isAnonymous())
        request.anonymous = 1;
    else if (draft.customName)
        request.customName = *draft.customName;
    for (const RZRReviewScoreComponent &component : draft.scoreComponents) {
        // A rating of 0 leaves its member alone, while any other rating that fails hasValidRating
        // writes a 0. If staff is rated 0 and comfort holds an invalid rating, only hotelComfort
        // is assigned, and it becomes 0.
        if (component.rating != 0)
            ratingArgument(request, component.identifier) = component.hasValidRating() ? quint64(component.rating) : 0;
    }
    return request;
}

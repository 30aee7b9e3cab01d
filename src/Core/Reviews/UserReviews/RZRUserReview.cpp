/*
 * Turns two kinds of server reply into the same RZRUserReview and derives the texts for its places
 * and its status. Both conversions get the status from the card type, and statusString later maps
 * that status to a translated text. withJSON can also draw on the stored reservations, while
 * withHotelReservationJSON uses the reply alone. Country names are not stored but worked out from
 * the codes on each call.
 */
#include "Core/Reviews/UserReviews/RZRUserReview.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReservationReview.h"
#include "Core/DataModel/Responses/Reviews/RZJSONUserReview.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/CountryCode.h"
#include "FoundationExtensions/StringUtilities.h"

static RZRUserReviewStatus statusOfCardType(const QString &cardType)
{
    using enum RZRUserReviewStatus;
    static const QHash<QString, RZRUserReviewStatus> statuses{
        {"published_review", Published}, {"review_invitation", Invitation}, {"pending_approval", PendingApproval}};
    // An unknown card type becomes None, for which statusString returns an empty string.
    return statuses.value(cardType, None);
}

RZRUserReview RZRUserReview::withJSON(const RZJSONUserReview &response)
{
    // May be null if the reservation is not stored. An empty name or city then stays empty.
    const auto stay = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(response.resvanaID);
    // The fields must be listed in the order of their declaration in the struct. The dates are
    // taken in UTC so that the device's time zone cannot shift them: a check-in at midnight UTC on
    // the 10th stays the 10th for a user in New York, where it is still the 9th.
    return {.resvanaID = response.resvanaID,
            .invitationID = response.invitationID,
            .hotelID = response.hotelID,
            .hotelName = response.hotelName.isEmpty() && stay ? stay->hotelName : response.hotelName,
            .hotelCity = response.hotelCity.isEmpty() && stay ? stay->hotelCity : response.hotelCity,
            .hotelCountryCode = response.hotelCountryCode,
            .hotelThumbnailURL = response.hotelThumbnailURL,
            .checkinDate = response.checkinDate.toUTC().date(),
            .checkoutDate = response.checkoutDate.toUTC().date(),
            .status = statusOfCardType(response.cardType),
            .submissionDateString = response.submissionDateString,
            .rating = response.rating,
            .scoreWord = response.scoreWord,
            .title = response.title,
            .positiveBody = response.positiveBody,
            .negativeBody = response.negativeBody,
            .photos = RZReviewPhoto::reviewPhotosFromJSONDictionaries(response.photos),
            .guestName = response.guestName,
            .guestCountryCode = response.guestCountryCode,
            .reviewURL = response.reviewURL,
            .propertyResponse = response.propertyResponse,
            .propertyResponseDate = response.propertyResponseDate,
            .helpfulVoteCount = response.helpfulVoteCount,
            .agreementVoteCount = orEmpty(response.reviewer_agree_votes).positive};
}

RZRUserReview RZRUserReview::withHotelReservationJSON(const RZJSONHotelReservationReviewDetails &response)
{
    // Fields that are not listed keep their defaults, so the IDs, scoreWord and reviewURL are
    // empty and agreementVoteCount is 0.
    return {.hotelName = response.hotel_name,
            .hotelCity = response.hotel_city,
            .hotelCountryCode = response.hotel_countrycode,
            .hotelThumbnailURL = response.main_photo,
            .checkinDate = response.checkin_epoch.toUTC().date(),
            .checkoutDate = response.checkout_epoch.toUTC().date(),
            .status = statusOfCardType(response.card_type),
            .submissionDateString = response.formatted_submission,
            .rating = response.rating,
            .title = response.title,
            .positiveBody = response.hotel_positive,
            .negativeBody = response.hotel_negative,
            .photos = RZReviewPhoto::reviewPhotosFromJSONDictionaries(response.photos),
            .guestName = response.guest_name,
            .guestCountryCode = response.guest_countrycode,
            .helpfulVoteCount = response.helpful_vote_count};
}

QString RZRUserReview::hotelCountry() const
{
    return CountryCode(hotelCountryCode).name();
}

QString RZRUserReview::hotelLocationName() const
{
    return joinedNonEmpty({hotelCity, hotelCountry()}, listSeparator());
}

QString RZRUserReview::guestLocationName() const
{
    return CountryCode(guestCountryCode).name();
}

QString RZRUserReview::statusString() const
{
    // There is no default case, so the compiler can warn here when a status is added. None leaves
    // the switch and gets the empty string below.
    switch (status) {
    case RZRUserReviewStatus::Invitation: return translatedStringForTag("ios_write_review");
    case RZRUserReviewStatus::PendingApproval: return translatedStringForTag("reviews_ios_review_checking");
    case RZRUserReviewStatus::Published: return translatedStringForTag("reviews_ios_review_approved");
    case RZRUserReviewStatus::None: break;
    }
    return {};
}

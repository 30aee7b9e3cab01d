/*
 * Chooses the wording and icons of the launchpad from a step's state and the booking. Each step
 * has its own subtitle function, which looks at completion first and then at where the stay lies
 * in time, so the order of the checks decides which text wins. The banner text comes from the same
 * booking, plus a flag for the request for feedback. An empty result tells the caller to show
 * nothing.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/ReviewActionTexts.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

using Identifier = RZReviewAction::Identifier;

namespace {

QString checkinSubtitle(const RZReviewAction &action, const RZCompletedResvana &resvana)
{
    // Comes before the dates, since a rating that was given still counts when the stay is over.
    if (action.isCompleted) {
        const QString response = RZReviewOnTheGoManager::sharedInstance().reviewForResvana(resvana.resvana_id);
        return translatedStringForTag("ios_reviews_subheader_rate_check_in_done",
                                      RZReviewOnTheGoManager::titleForResponse(response));
    }
    if (resvana.isUpcoming())
        return translatedStringForTag("ios_reviews_subheader_rate_check_in_too_soon");
    if (resvana.isPast())
        return translatedStringForTag("ios_reviews_subheader_rate_check_in_too_late");
    // Neither upcoming nor past: the guest is there now.
    return translatedStringForTag("ios_reviews_subheader_rate_check_in");
}

QString photosSubtitle(const RZReviewAction &action, const RZCompletedResvana &resvana)
{
    if (action.isCompleted) {
        const auto review = RZRCoreDataController::sharedController().photoReviewWithResvanaID(resvana.resvana_id);
        // Counts the photos in the local store; without a stored photo review the count is 0.
        return pluralizedStringForTag("ios_reviews_subheader_share_photos_done",
                                      review ? int(review->photos().size()) : 0);
    }
    if (resvana.isUpcoming())
        return translatedStringForTag("ios_reviews_subheader_upload_photos_too_soon");
    // A past stay alone isn't too late for photos, unlike for the check-in rating: while the step
    // is enabled, the guest is still invited to upload.
    if (resvana.isPast() && !action.isEnabled)
        return translatedStringForTag("ios_reviews_subheader_share_photos_too_late");
    return translatedStringForTag("ios_reviews_subheader_upload_photos");
}

QString reviewSubtitle(const RZReviewAction &action, const RZCompletedResvana &resvana)
{
    if (action.isCompleted) {
        // The score of a new review comes with the next refresh.
        return resvana.reviewGuestRating > 0 ? translatedStringForTag("ios_reviews_subheader_write_review_done",
                                                                      withOneDecimal(resvana.reviewGuestRating))
                                             : translatedStringForTag("ios_thank_you_for_rating_your_stay");
    }
    // An invitation outweighs the dates, so this must come before them: a current stay that
    // already has one gets the text for writing, not the one for too soon.
    if (!resvana.reviewInvitationID.isEmpty())
        return translatedStringForTag("ios_reviews_subheader_write_review");
    if (resvana.isCurrent() || resvana.isUpcoming())
        return translatedStringForTag("ios_reviews_subheader_write_review_too_soon");
    // The stay is over and there is no invitation.
    if (resvana.isPast())
        return translatedStringForTag("ios_review_no_time_left_no_time");
    return translatedStringForTag("ios_reviews_subheader_write_review");
}

AttributedString headerWithLink(const QString &text, const QString &link)
{
    AttributedString header(text, {.font = resvanaBody(), .color = resvanaGrayColor01()});
    // The color goes to the part of the text that equals the link, so callers must build the text
    // from the very same translated string.
    header.addAttributesTo(link, {.color = resvanaBrightBlueColor()});
    return header;
}

} // namespace

QString titleForAction(const RZReviewAction &action)
{
    switch (action.identifier) {
    case Identifier::RateCheckin: return translatedStringForTag("ios_reviews_button_rate_check_in");
    case Identifier::AddPhotos: return translatedStringForTag("ios_reviews_button_upload_photos");
    case Identifier::WriteReview: return translatedStringForTag("ios_reviews_button_write_review");
    }
    // Reaching this is undefined behavior, so a new identifier needs a case here and in the two
    // switches below.
    Q_UNREACHABLE();
}

QString iconForAction(const RZReviewAction &action)
{
    switch (action.identifier) {
    case Identifier::RateCheckin: return IconGlyph::ratedPerson;
    case Identifier::AddPhotos: return IconGlyph::addPhoto;
    case Identifier::WriteReview: return IconGlyph::comment;
    }
    Q_UNREACHABLE();
}

QString subtitleForAction(const RZReviewAction &action, const RZCompletedResvana &resvana)
{
    // Checked before the step's own state, so even a completed step has no subtitle here. The cell
    // hides the empty label.
    if (resvana.cancelled || resvana.noShow)
        return {};
    switch (action.identifier) {
    case Identifier::RateCheckin: return checkinSubtitle(action, resvana);
    case Identifier::AddPhotos: return photosSubtitle(action, resvana);
    case Identifier::WriteReview: return reviewSubtitle(action, resvana);
    }
    Q_UNREACHABLE();
}

AttributedString launchpadHeader(const RZCompletedResvana &resvana, bool showsFeedbackBanner)
{
    // The request for feedback wins over the notices below. headerTapped() tests the same flag
    // first, so that the tap leads where the text says.
    if (showsFeedbackBanner) {
        const QString link = translatedStringForTag("ios_reviews_thanks_review_again_link");
        return headerWithLink(
            joinedTexts(translatedStringForTag("ios_reviews_thanks_review_again", resvana.hotelName), link), link);
    }
    const QString link = translatedStringForTag("ios_reviews_contact_us_hyperlink");
    if (resvana.cancelled)
        return headerWithLink(translatedStringForTag("ios_reviews_info_cancelled_stay", link), link);
    if (resvana.noShow)
        return headerWithLink(translatedStringForTag("ios_reviews_info_not_checked_in", link), link);
    // The launchpad makes no header view for an empty text.
    return {};
}

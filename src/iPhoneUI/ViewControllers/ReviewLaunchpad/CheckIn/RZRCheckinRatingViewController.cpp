/*
 * Takes one rating of the check-in, or shows the one already given. loadView asks the queue for a
 * stored response and locks the view if there is one. Otherwise the first answer releases the
 * submit button, and submit hands the rating to the queue together with its options. Submitting
 * and cancelling both end in complete, which tells the owner how the screen was left.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CheckIn/RZRCheckinRatingViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CheckIn/RZRCheckinRatingView.h"

static constexpr auto sendToHotelExperiment = "revc_send_checkin_rating_to_hotel_iphone";
static constexpr auto citySecretExperiment = "ugc_tip_during_stay";

RZRCheckinRatingViewController::RZRCheckinRatingViewController(const QString &resvanaID, bool hotelHasVantro)
    : resvanaID_(resvanaID), hotelHasVantro_(hotelHasVantro)
{
    showTranslation(*this, "ios_reviews_header_rate_check_in");
    navigationItem(*this).setLeftBarButtonItem(barButton("ios_cancel_cta", [this] { complete(false); }));
    // Keeps the content below the navigation bar instead of letting it run underneath.
    setEdgesForExtendedLayout({});
}

void RZRCheckinRatingViewController::loadView()
{
    const RZReviewOnTheGoManager &queue = RZReviewOnTheGoManager::sharedInstance();
    // The variant is asked for only if the property can receive the rating, because && stops at
    // the first false.
    checkinRatingView_ =
        std::make_shared<RZRCheckinRatingView>(hotelHasVantro_ && trackVariant(sendToHotelExperiment) == 1);
    checkinRatingView_->setSelectedResponse(queue.reviewForResvana(resvanaID_));
    // Asks the view and not the queue, so a stored response that the view can't match to an answer
    // counts as not rated and the screen stays usable.
    const bool isRated = !checkinRatingView_->selectedResponse().isEmpty();
    checkinRatingView_->setUserInteractionEnabled(!isRated);
    if (const auto &sendToHotel = checkinRatingView_->sendToHotelSwitch()) {
        sendToHotel->setOn(queue.sendsReviewToHotelForResvana(resvanaID_));
        sendToHotel->setEnabled(!isRated);
    }
    if (!isRated)
        checkinRatingView_->submitButtonView()->setMissing(translatedStringForTag("ios_pb_rc_reviews_error"));
    // An answer can be changed but not taken back by a tap, so nothing has to set the missing text
    // again.
    checkinRatingView_->didSelectResponse = [this] { checkinRatingView_->submitButtonView()->setMissing({}, true); };
    checkinRatingView_->submitButtonView()->onTap([this] { submit(); });
    setView(checkinRatingView_);
    trackStage(1, sendToHotelExperiment);
}

void RZRCheckinRatingViewController::submit()
{
    // Until an answer is chosen, a tap explains what is missing, in the same words that VoiceOver
    // gives as the button's hint.
    if (const auto &button = checkinRatingView_->submitButtonView(); !button->isReady())
        return showMessage(button->accessibilityHint());
    // The options are flags that are combined, so a rating can carry both, one or none. A missing
    // switch counts as off.
    unsigned options = 0;
    if (const auto &sendToHotel = checkinRatingView_->sendToHotelSwitch(); sendToHotel && sendToHotel->isOn())
        options |= RZReviewOnTheGoManager::SendToHotel;
    trackCustomGoal(1, citySecretExperiment);
    if (trackVariant(citySecretExperiment) == 1)
        options |= RZReviewOnTheGoManager::ReturnCitySecret;
    trackStage(1, citySecretExperiment);
    RZReviewOnTheGoManager::sharedInstance().queueReview("checkin_rating", checkinRatingView_->selectedResponse(),
                                                         resvanaID_, options);
    complete(true);
}

// The owner may drop its last reference to this controller inside didComplete. The local one keeps
// the controller, and the function being called, alive until the call returns. This requires that
// the controller is held by a shared pointer.
void RZRCheckinRatingViewController::complete(bool isComplete)
{
    const auto keptAlive = shared_from_this();
    if (didComplete)
        didComplete(isComplete);
}

/*
 * Loads the user's reviews each time the screen appears and shows them, a sign-in prompt, an empty
 * message or an error. Reviews go through showReviews into the list controller, and
 * reviewsDidChange tells subclasses before the view switches state. A tap opens the review's
 * details or, if it has a URL, a screen to write in, which gets a callback for another fetch. A
 * change of account empties the list and starts over.
 */
#include "iPhoneUI/ViewControllers/MyReviews/RZMyReviewsViewController.h"

#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailViewController.h"
#include "iPhoneUI/ViewControllers/MyReviews/RZMyReviewsView.h"

RZMyReviewsViewController::RZMyReviewsViewController(UserReviewDetails details)
    : listController_(std::make_shared<RZUserReviewListController>(tableView_, reviewManager_, details))
{
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
    listController_->didSelectUserReview = [this](const RZRUserReview &review) { openReview(*this, review); };
    profileChanges_ =
        NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) { accountChanged(); });
    showTranslation(*this, "reviews_ios_review_sidebar");
}

void RZMyReviewsViewController::loadView()
{
    myReviewsView_ = std::make_shared<RZMyReviewsView>(makeContentView());
    setView(myReviewsView_);
}

void RZMyReviewsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Fetched on every appearance, so that what was changed on another screen shows up on return.
    fetchReviews();
}

// Reviews

void RZMyReviewsViewController::fetchReviews()
{
    if (!RequestIdentity::current().isSignedIn()) {
        return myReviewsView_->showMessage("ios_sign_in"_tag, "ios_sign_in_create_account"_tag,
                                           [this] { open(*this, SignInRoute{}); });
    }
    // The spinner hides the content, so it is kept for an empty list; otherwise the old reviews
    // stay readable while new ones load.
    if (reviews().empty())
        myReviewsView_->showLoading();
    request_ =
        RZRUserReviewManager::fetchReviews([this](const std::vector<RZRUserReview> &reviews, const Error &error) {
            if (error)
                showFailure(error);
            else
                showReviews(reviews);
        });
}

void RZMyReviewsViewController::showReviews(const std::vector<RZRUserReview> &reviews)
{
    listController_->setUserReviews(reviews);
    // Comes after the list is set, so that an override reads the new reviews.
    reviewsDidChange();
    if (reviews.empty())
        myReviewsView_->showMessage("ios_no_reviews"_tag);
    else
        myReviewsView_->showContent();
}

void RZMyReviewsViewController::showFailure(const Error &error)
{
    // Reviews on screen outlive a failed refresh: with 3 of them the error is reported and the
    // list stays, with none the card offers a retry.
    if (!reviews().empty())
        return showError(error);
    myReviewsView_->showMessage(textFor(error).message, "try_again"_tag, [this] { fetchReviews(); });
}

void RZMyReviewsViewController::openReview(UIViewController &from, const RZRUserReview &review)
{
    // Without a URL there is no form to open, so the review is only displayed.
    if (review.reviewURL.isEmpty()) {
        pushScreen(from, [&] { return std::make_shared<RZRUserReviewDetailViewController>(review); });
        return;
    }
    // Handed to other screens, which may call it after this one is gone; hence the guard.
    const auto reload = guarded(this, [this] { fetchReviews(); });
    // The compose screen is used off tablets and needs both identifiers. A tablet, or a review
    // that lacks one of them, gets the form by URL instead.
    if (!Device::isTablet() && !review.resvanaID.isEmpty() && !review.invitationID.isEmpty()) {
        open(from, ReviewComposeRoute{review.resvanaID, review.invitationID, reload});
        return;
    }
    open(from,
         ReviewFormRoute{review.invitationID, review.reviewURL, [reload, stay = review.resvanaID](bool submitted) {
                             // Closing the form without sending changes nothing, so neither the
                             // stay nor the list is loaded again.
                             if (!submitted)
                                 return;
                             // The stay still offers to write one.
                             AggregateResvanaCloud::instance()->refreshResvanaWithIdentifier(stay);
                             reload();
                         }});
}

// The next user must not see what the last one wrote.
void RZMyReviewsViewController::accountChanged()
{
    // The notification can also come while the account is still the same, which must not throw
    // away the list.
    if (session_.isCurrent())
        return;
    session_ = AccountSession::current();
    // An answer for the former account could otherwise still arrive and fill the emptied list.
    request_.cancel();
    // Before the view is loaded no reviews have been fetched, so there is nothing to empty;
    // viewWillAppear fetches later.
    if (!isViewLoaded())
        return;
    listController_->setUserReviews({});
    reviewsDidChange();
    // Screens pushed from here may show a review of the former user, so they are popped, without
    // animation.
    if (UINavigationController *const navigation = navigationController(*this))
        navigation->popToViewController(sharedPointerTo(*this), false);
    // Ends in the sign-in prompt if nobody is signed in now.
    fetchReviews();
}

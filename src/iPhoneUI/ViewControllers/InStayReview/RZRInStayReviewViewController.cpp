/*
 * Joins the rating, photo and completion pages and moves the guest through them. A new check-in
 * answer is queued in RZReviewOnTheGoManager and, once its animation is over, leads to the photos.
 * A finished photo composer leads to the completion page. Photos are read again from
 * RZPhotoReviewsManager at each appearance and each return from the composer, so the page keeps no
 * copy of the review. The order of the Page enum, the list in loadView and the labels in
 * trackVisit must agree.
 */
#include "iPhoneUI/ViewControllers/InStayReview/RZRInStayReviewViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Clock.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/PhotoReviews/InStay/RZRInStayPhotosView.h"
#include "iPhoneUI/ViewControllers/InStayReview/RZRInStayCompletionView.h"
#include "iPhoneUI/ViewControllers/InStayReview/RZRInStayRatingView.h"
#include "iPhoneUI/ViewControllers/InStayReview/RZRInStayReviewView.h"

static void track(const QString &action, const QString &label = {})
{
    GoogleAnalyticsHelper::trackEvent(action, "In Stay Reviews", label);
}

RZRInStayReviewViewController::RZRInStayReviewViewController(const QString &resvanaID,
                                                             std::shared_ptr<RZCompletedResvana> resvana)
    : resvanaID_(resvanaID), completedResvana_(std::move(resvana))
{
    showTranslation(*this, "in_stay_ratings_rate_header");
    setEdgesForExtendedLayout({});
}

void RZRInStayReviewViewController::showDoneButton(std::function<void()> didFinish)
{
    navigationItem(*this).setRightBarButtonItem(barButton("done", std::move(didFinish)));
}

void RZRInStayReviewViewController::loadView()
{
    ratingView_ = std::make_shared<RZRInStayRatingView>();
    photosView_ = std::make_shared<RZRInStayPhotosView>();
    completionView_ = std::make_shared<RZRInStayCompletionView>();
    inStayReviewView_ =
        std::make_shared<RZRInStayReviewView>(RZRInStayReviewView::Pages{ratingView_, photosView_, completionView_});
    // The callbacks have to be in place before the view can be displayed, because the views call
    // them unchecked.
    connectPages();
    setView(inStayReviewView_);
}

void RZRInStayReviewViewController::connectPages()
{
    inStayReviewView_->willDisplayPage = [this](size_t page) { trackVisit(page); };
    // The animation waits until the page is at rest. willDisplayPage would be too early, as it
    // comes when only an edge is visible.
    inStayReviewView_->didScrollToPage = [this](size_t page) {
        if (page == Completion)
            completionView_->animateCompletionViewOnce();
    };
    // Restores an earlier answer. This selection isn't animated, so it doesn't trigger
    // didSelectResponse and the guest stays on the first page.
    ratingView_->setSelectedResponse(RZReviewOnTheGoManager::sharedInstance().reviewForResvana(resvanaID_));
    ratingView_->shouldSelectResponse = [this](const QString &response) { return shouldSelectResponse(response); };
    ratingView_->didSelectResponse = [this] { scrollLater(Photos); };
    photosView_->addPhotosButton()->onTap([this] { presentPhotoReviewComposeViewController(); });
}

void RZRInStayReviewViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("In Stay Review");
    track("In Stay Review Opened");
    configurePhotosView();
}

// Pages

void RZRInStayReviewViewController::trackVisit(size_t page)
{
    static constexpr std::array labels{"Checkin", "Photos", "Completion"};
    // exchange returns the old flag, so only the first visit to a page is tracked: the Photos page
    // yields false once and true from then on.
    if (!std::exchange(visitedPages_[page], true))
        track("Page Visited", labels[page]);
}

void RZRInStayReviewViewController::scrollLater(Page page)
{
    // The handle lives in nextPage_, so a later request takes the place of the earlier one.
    nextPage_ = Clock::after(0.25, [this, page] { inStayReviewView_->scrollToPage(page); });
}

// Check-in

bool RZRInStayReviewViewController::shouldSelectResponse(const QString &response) const
{
    RZReviewOnTheGoManager &queue = RZReviewOnTheGoManager::sharedInstance();
    const QString rated = queue.reviewForResvana(resvanaID_);
    // Tracked before the comparison, so tapping the current answer again also counts as "Update".
    track("Checkin Rated", rated.isEmpty() ? "Set" : "Update");
    // With false the view starts no animation, so the same answer is neither queued twice nor
    // scrolls on to the photos.
    if (response == rated)
        return false;
    queue.queueReview("checkin_rating", response, resvanaID_);
    return true;
}

// Photos

std::shared_ptr<RZCompletedResvana> RZRInStayReviewViewController::resvana() const
{
    // Looked up anew at each call when none was passed in. The result can be null, so callers have
    // to check it.
    return completedResvana_ ? completedResvana_
                             : AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvanaID_);
}

void RZRInStayReviewViewController::configurePhotosView()
{
    const RZPhotoReview review = RZPhotoReviewsManager::loadReviewForResvana(resvanaID_);
    const auto &thumbnails = photosView_->thumbnailViews();
    for (size_t type = 0; type < thumbnails.size(); ++type) {
        // Cleared first, so that a type without a photo ends up empty and an old thumbnail doesn't
        // linger while the new one loads.
        thumbnails[type]->setImage({});
        if (const auto photo = review.photoWithType(type)) {
            PhotoFiles::load(photo->thumbnailPath(), PhotoFiles::anySide,
                             guarded(thumbnails[type].get(), [thumbnail = thumbnails[type].get()](const QImage &image) {
                                 thumbnail->setImage(image);
                             }));
        }
    }
    photosView_->titleLabel()->setText(review.photos.empty()
                                           ? translatedStringForTag("in_stay_ratings_accomodation")
                                           : translatedStringForTag("in_stay_ratings_you_added_these"));
    // The composer needs a reservation, so without one there is no button.
    photosView_->addPhotosButton()->setHidden(!resvana());
}

void RZRInStayReviewViewController::presentPhotoReviewComposeViewController()
{
    track("Add Photos Button Tapped");
    const auto stay = resvana();
    // The reservation may have gone since the button was shown. Configuring the page again hides
    // the button.
    if (!stay) // the session has expired
        return configurePhotosView();
    // The thumbnails are refreshed even if the guest leaves the composer unfinished, but only a
    // finished review scrolls on.
    open(*this, PhotoReviewComposeRoute{stay, guarded(this, [this](bool isFinished) {
                                            configurePhotosView();
                                            if (isFinished)
                                                scrollLater(Completion);
                                        })});
}

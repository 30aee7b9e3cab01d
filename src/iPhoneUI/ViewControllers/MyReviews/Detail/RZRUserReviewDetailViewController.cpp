/*
 * Shows one review, either handed over complete or fetched by its identifiers, and offers a retry
 * when the fetch fails. Once there is a review, showReview fills the view, asks for the hotel
 * picture and, if the experiment is on, prepares the photo grid. The photos themselves load later,
 * in viewDidLayoutSubviews, because their size depends on the laid out grid.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailViewController.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Reviews/Cards/ReviewPhotos.h"
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailView.h"
#include "iPhoneUI/ViewControllers/MyReviews/RZMyReviewsView.h"

static constexpr auto photosExperiment = "ugc_single_review_screen_photos";

RZRUserReviewDetailViewController::RZRUserReviewDetailViewController(const RZRUserReview &review)
    : RZRUserReviewDetailViewController(QString(), review.resvanaID)
{
    // A delegating constructor can't initialize members itself, so the review is stored here. From
    // then on showOrFetchReview skips the request.
    review_ = review;
}

RZRUserReviewDetailViewController::RZRUserReviewDetailViewController(const QString &reviewInvitationID,
                                                                     const QString &resvanaID)
    : reviewInvitationID_(reviewInvitationID), resvanaID_(resvanaID),
      photosExperimentEnabled_(trackVariant(photosExperiment) != 0)
{
    showTranslation(*this, "user_review_title");
    setEdgesForExtendedLayout({});
}

void RZRUserReviewDetailViewController::loadView()
{
    reviewDetailView_ = std::make_shared<RZRUserReviewDetailView>();
    myReviewsView_ = std::make_shared<RZMyReviewsView>(reviewDetailView_);
    setView(myReviewsView_);
}

void RZRUserReviewDetailViewController::showOrFetchReview()
{
    if (review_)
        showReview();
    else
        fetchReview();
}

void RZRUserReviewDetailViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("User Review Detail");
}

void RZRUserReviewDetailViewController::fetchReview()
{
    myReviewsView_->showLoading();
    request_ = RZRUserReviewManager::fetchReviewWithInvitationID(
        reviewInvitationID_, resvanaID_, [this](const std::optional<RZRUserReview> &review, const Error &error) {
            // A failure leaves this empty, so a later language change fetches again instead of
            // showing a review.
            review_ = review;
            if (review)
                return showReview();
            myReviewsView_->showMessage(textFor(error).message, "try_again"_tag, [this] { fetchReview(); });
        });
}

void RZRUserReviewDetailViewController::showReview()
{
    myReviewsView_->showContent();
    reviewDetailView_->setReview(*review_);
    reviewManager_.fetchHotelThumbnailForReview(
        *review_, [this](const UIImage &image, const Error &) { reviewDetailView_->setHotelImage(image); });
    if (review_->photos.empty())
        return;
    // Counted in both variants, which is why it comes before the check, but only for reviews with
    // photos.
    trackStage(1, photosExperiment);
    if (!photosExperimentEnabled_)
        return;
    RZRUserReviewDetailReviewView &reviewView = reviewDetailView_->reviewView();
    reviewView.setNumberOfPhotos(int(review_->photos.size()));
    // Also marks the grid as ready: viewDidLayoutSubviews loads no photos until the handler is
    // set.
    reviewView.photoGridView().tapHandler = [this](int index) { openReviewPhoto(*this, review_->photos, index); };
    // Asks for another layout pass, since the last one may have run before the handler was set and
    // so loaded no photos.
    myReviewsView_->setNeedsLayout();
}

// The size of the thumbnails follows from the width of the screen.
void RZRUserReviewDetailViewController::viewDidLayoutSubviews()
{
    // Brings the grid's bounds up to date before its width is read.
    reviewDetailView_->layoutIfNeeded();
    RZRReviewPhotosView &grid = reviewDetailView_->reviewView().photoGridView();
    const QSizeF size = grid.itemSize(grid.bounds().width());
    // The exchange comes last, so a pass without a handler or a width doesn't store a size. With
    // photoSide_ at 0 and a width of 100, the first pass stores 100 and loads; the next pass at
    // 100 finds no change and loads nothing.
    if (grid.tapHandler && size.width() > 0 && std::exchange(photoSide_, size.width()) != size.width())
        showReviewPhotos(grid, review_->photos, size, reviewPhotoLoader_);
}

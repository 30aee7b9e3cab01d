/*
 * Declares a portrait screen for one review that gets its data when its view is loaded and fills
 * it in again when the language changes.
 */
#pragma once

#include "Core/Reviews/Images/RZReviewPhotoLoader.h"
#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"
#include "Platform/Views/UIViewController.h"

class RZMyReviewsView;
class RZRUserReviewDetailView;

// A review that the user wrote. Without the review itself, the screen loads it.
class RZRUserReviewDetailViewController : public UIViewController
{
public:
    explicit RZRUserReviewDetailViewController(const RZRUserReview &review);
    RZRUserReviewDetailViewController(const QString &reviewInvitationID, const QString &resvanaID);

    void loadView() override;
    void viewDidLoad() override { showOrFetchReview(); }
    // With a review at hand this runs showReview again, so that texts such as the vote count are
    // looked up in the new language; without one it repeats the request.
    void languageDidChange() override { showOrFetchReview(); }
    void viewWillAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void showOrFetchReview();
    void fetchReview();
    void showReview();

    std::optional<RZRUserReview> review_;
    // The invitation is empty if the screen was opened with a review.
    const QString reviewInvitationID_, resvanaID_;
    // Read once, so the variant can't change while the screen is open.
    const bool photosExperimentEnabled_;
    RZRUserReviewManager reviewManager_;
    RZReviewPhotoLoader reviewPhotoLoader_;
    RequestHandle request_;
    std::shared_ptr<RZMyReviewsView> myReviewsView_;
    std::shared_ptr<RZRUserReviewDetailView> reviewDetailView_;
    double photoSide_ = 0; // of the thumbnails that have been requested
};

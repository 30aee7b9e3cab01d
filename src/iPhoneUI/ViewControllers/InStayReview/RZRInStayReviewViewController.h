#pragma once

#include "Platform/Views/UIViewController.h"

class RZCompletedResvana;
class RZRInStayCompletionView;
class RZRInStayPhotosView;
class RZRInStayRatingView;
class RZRInStayReviewView;

// Lets guests rate their check-in and add photos while they stay. It doesn't close itself.
class RZRInStayReviewViewController : public UIViewController
{
public:
    // Without the reservation, the stored one is used.
    explicit RZRInStayReviewViewController(const QString &resvanaID,
                                           std::shared_ptr<RZCompletedResvana> resvana = nullptr);

    // Adds a button that finishes the review at any time.
    void showDoneButton(std::function<void()> didFinish);

    void loadView() override;
    void viewWillAppear(bool animated) override;

private:
    enum Page : size_t { Checkin, Photos, Completion };

    void connectPages();
    void trackVisit(size_t page);
    void scrollLater(Page page);

    bool shouldSelectResponse(const QString &response) const;

    std::shared_ptr<RZCompletedResvana> resvana() const;
    void configurePhotosView();
    void presentPhotoReviewComposeViewController();

    const QString resvanaID_;
    const std::shared_ptr<RZCompletedResvana> completedResvana_;
    std::shared_ptr<RZRInStayRatingView> ratingView_;
    std::shared_ptr<RZRInStayPhotosView> photosView_;
    std::shared_ptr<RZRInStayCompletionView> completionView_;
    std::shared_ptr<RZRInStayReviewView> inStayReviewView_;
    std::array<bool, 3> visitedPages_{};
    Subscription nextPage_;
};

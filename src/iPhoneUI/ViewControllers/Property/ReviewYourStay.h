#pragma once

#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"

class Hotel;
class UIViewController;

// Finds the stay at the page's property that the user is invited to review, and opens the form for it.
class ReviewYourStay
{
public:
    ReviewYourStay(UIViewController &page, std::function<void()> didChange)
        : page_(page), didChange_(std::move(didChange))
    {
    }

    void load(const Hotel &hotel);
    bool hasInvitation() const { return invitation_.has_value(); }
    bool isReviewed() const { return isReviewed_; }
    void openReviewForm();

private:
    void reviewed();

    UIViewController &page_;
    const std::function<void()> didChange_;
    RequestHandle request_;
    std::optional<RZRUserReview> invitation_;
    bool isReviewed_ = false;
};

/*
 * Declares the container and the delegate that hears of taps in it. The container swaps its two
 * views on reload, and the delegate learns from the method called which of them was tapped.
 */
#pragma once

#include "Platform/Foundation/Weak.h"
#include "UI/Reviews/Summary/HotelNoReviewsView.h"
#include "UI/Reviews/Summary/HotelReviewView.h"

class HotelReviewContainerView;

class RZHotelReviewsContentViewDelegate
{
public:
    virtual ~RZHotelReviewsContentViewDelegate() = default;
    // The tapped view is the summary or the notice itself, not a label inside it.
    virtual void hotelReviewsContentViewDidTapReviews(HotelReviewContainerView &container, UIView &tapped) = 0;
    virtual void hotelReviewsContentViewDidTapNoReviews(HotelReviewContainerView &container, UIView &tapped) = 0;
};

// The reviews on the tablet's property page: their summary, or a notice if there are too few for a score.
class HotelReviewContainerView : public UIView, public RZHotelContaining
{
public:
    HotelReviewContainerView();

    void setDelegate(Weak<RZHotelReviewsContentViewDelegate> delegate) { delegate_ = std::move(delegate); }
    // Returns the summary even while it is hidden and the notice shows instead.
    std::shared_ptr<UIView> viewForReviewsPopover() const { return hotelReviewView_; }

private:
    void reloadData() override;

    const std::shared_ptr<HotelReviewView> hotelReviewView_ = std::make_shared<HotelReviewView>();
    const std::shared_ptr<HotelNoReviewsView> hotelNoReviewView_ = std::make_shared<HotelNoReviewsView>();
    Weak<RZHotelReviewsContentViewDelegate> delegate_;
};

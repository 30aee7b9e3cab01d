/*
 * Stacks the summary and the notice in one column and shows one of them, chosen anew at each
 * reload by whether the hotel has enough reviews. A tap on either goes to the delegate, if there
 * is one.
 */
#include "UI/Reviews/Summary/HotelReviewContainerView.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"

HotelReviewContainerView::HotelReviewContainerView()
{
    addFillingSubview(*this, columnOf({hotelReviewView_, hotelNoReviewView_}));
    hotelReviewView_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (delegate_)
            delegate_->hotelReviewsContentViewDidTapReviews(*this, *hotelReviewView_);
    }));
    hotelNoReviewView_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (delegate_)
            delegate_->hotelReviewsContentViewDidTapNoReviews(*this, *hotelNoReviewView_);
    }));
    // Run once here so that the two views aren't both visible before a hotel is set.
    HotelReviewContainerView::reloadData();
}

void HotelReviewContainerView::reloadData()
{
    const bool hasScore = hasEnoughReviews(orEmpty(hotel()));
    hotelReviewView_->didUpdateHotel(hotel());
    hotelReviewView_->setHidden(!hasScore);
    hotelNoReviewView_->setHidden(hasScore);
}

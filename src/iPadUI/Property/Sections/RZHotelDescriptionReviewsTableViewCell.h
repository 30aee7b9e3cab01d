#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/PropertyPage/Description/HotelDescriptionView.h"
#include "UI/Reviews/Summary/HotelReviewContainerView.h"

// The beginning of the description beside the summary of the reviews.
class RZHotelDescriptionReviewsTableViewCell : public UITableViewCell, public RZHotelContaining
{
public:
    RZHotelDescriptionReviewsTableViewCell();

    const std::shared_ptr<HotelDescriptionView> &leftContentView() const { return leftContentView_; }
    const std::shared_ptr<HotelReviewContainerView> &rightContentView() const { return rightContentView_; }

    // For content that points to the facilities further down the page.
    std::function<void()> didTapScrollToFacilities;

private:
    bool isElementByDefault() const override { return false; }
    void reloadData() override;

    const std::shared_ptr<HotelDescriptionView> leftContentView_ = std::make_shared<HotelDescriptionView>();
    const std::shared_ptr<HotelReviewContainerView> rightContentView_ = std::make_shared<HotelReviewContainerView>();
};

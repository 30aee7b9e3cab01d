#pragma once

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Platform/Scrolling/Tables/UITableView.h"

// One way of presenting reviews as table rows.
class ReviewCells
{
public:
    using Review = std::shared_ptr<const HotelReview>;

    virtual ~ReviewCells() = default;

    virtual std::shared_ptr<UITableViewCell> cellForReview(UITableView &table, const Review &review) = 0;
    virtual double heightForReview(const Review &review, double width) = 0;
    // Forgets what the user did with the rows.
    virtual void reset() {}

    // Called when the user has changed the height of a review's row.
    std::function<void(const Review &)> heightChanged;
};

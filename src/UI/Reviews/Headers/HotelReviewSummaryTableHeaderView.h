#pragma once

#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class Hotel;
class UIButton;

// Base class for server-driven summaries of a property's reviews. Layouts can read "hotel".
class HotelReviewSummaryTableHeaderView : public SSVTableViewCell
{
public:
    const Fields &fields() const override;

    void setHotel(const std::shared_ptr<Hotel> &hotel);

    std::function<void()> actionButtonTapped;

protected:
    explicit HotelReviewSummaryTableHeaderView(const QString &componentName);

    // A subclass calls it at the end of its constructor.
    void loadLayout();

    std::shared_ptr<UIButton> actionButton_;
};

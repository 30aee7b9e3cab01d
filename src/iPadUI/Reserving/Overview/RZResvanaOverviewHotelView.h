/*
 * Keeps one set of subviews for its whole life: setHotel() refills them for a property, and
 * arrange() positions them by their new sizes.
 */
#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class Hotel;
class RZRatingIconView;
class UILabel;

// The property's name, class and address.
class RZResvanaOverviewHotelView : public FrameLayoutView
{
public:
    RZResvanaOverviewHotelView();

    void setHotel(const Hotel &hotel);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<UILabel> nameLabel_, addressLabel_;
    const std::shared_ptr<RZRatingIconView> ratingIconView_;
};

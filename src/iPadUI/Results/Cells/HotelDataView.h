#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class DealDiscountView;
class Hotel;
class RZInsetLabel;
class UILabel;

// The text column of the tablet's card: the row's number, the name with its stars, the place, a deal and the urgency.
class HotelDataView : public FrameLayoutView
{
public:
    HotelDataView();

    // Without a number (0) the name starts at the edge. Inverted colours are for a selected card.
    void setHotel(const Hotel &hotel, int number, bool invertsColors);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<RZInsetLabel> rowCounterLabel_;
    const std::shared_ptr<UILabel> nameLabel_, locationLabel_, urgencyLabel_;
    const std::shared_ptr<DealDiscountView> dealView_;
};

#pragma once

#include "iPhoneUI/ViewControllers/Results/Card/SwipeableHotelCell.h"

class RKHotelSearchCardView;

// A row of the tablet's results list.
class RKHotelSearchCardCell : public SwipeableHotelCell
{
public:
    static double heightForHotel(const Hotel &hotel, int number, double tableWidth);

    explicit RKHotelSearchCardCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                   const QString &reuseIdentifier = {});

    // Highlights the property that is selected on the map. Set it before the property.
    void setSelectedCell(bool isSelected) { selectedCell_ = isSelected; }
    // The number is the position among the relevant properties, from 1; 0 for none.
    void setHotel(const std::shared_ptr<Hotel> &hotel, int number);
    const std::shared_ptr<Hotel> &hotel() const override { return hotel_; }
    void setIsFavorite(bool isFavorite) override;

    void layoutSubviews() override;

private:
    UIView &cardView() const override;
    unsigned defaultAccessibilityTraits() const override;

    const std::shared_ptr<RKHotelSearchCardView> card_;
    std::shared_ptr<Hotel> hotel_;
    bool selectedCell_ = false;
};

#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

class UILabel;

// The name of a weekday above its column.
class RZCalendarCollectionViewWeekdayCell : public UICollectionViewCell
{
public:
    RZCalendarCollectionViewWeekdayCell();

    const std::shared_ptr<UILabel> &weekdayLabel() const { return weekdayLabel_; }

    void layoutSubviews() override;

private:
    std::shared_ptr<UILabel> weekdayLabel_;
};

#pragma once

#include "UI/Loyalty/Benefits/RZBaseLumaroBenefitsCell.h"

// A member's savings on this stay. Expanded, it lists the property's freebies instead.
class RZResvanaProcessLumaroBenefitsCell : public RZBaseLumaroBenefitsCell
{
public:
    explicit RZResvanaProcessLumaroBenefitsCell(double padding = 10);

    // Call it before setHotel().
    void setLegendBackgroundVisible(bool isVisible);
    // Call it again when the price changes.
    void setHotel(const Hotel &hotel, double lumaroSavingsAmount);

    bool isExpandedView() const { return isExpandedView_; }
    void toggleExpandedInView(UITableView &table);

private:
    void setIsExpandedView(bool isExpanded);

    const std::shared_ptr<UILabel> savingsLabel_, infoIcon_;
    const std::shared_ptr<UIView> borderTop_ = std::make_shared<UIView>();
    bool isExpandedView_ = false;
};

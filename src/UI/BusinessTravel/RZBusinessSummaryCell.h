#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Hotel;
class UIFont;

// The property page's row that opens the business summary. Self-sizing.
class RZBusinessSummaryCell : public UITableViewCell
{
public:
    RZBusinessSummaryCell();
    void configureWithHotel(const Hotel &hotel, const UIFont &titleFont);

private:
    const std::shared_ptr<UIImageView> iconView_;
    const std::shared_ptr<UILabel> titleLabel_;
};

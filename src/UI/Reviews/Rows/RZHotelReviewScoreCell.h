#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Hotel;

// The business travellers' score on the phone's property page. Self-sizing.
class RZHotelReviewScoreCell : public UITableViewCell
{
public:
    explicit RZHotelReviewScoreCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                    const QString &reuseIdentifier = {});

    void configureCellForHotel(const Hotel &hotel);

private:
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
};

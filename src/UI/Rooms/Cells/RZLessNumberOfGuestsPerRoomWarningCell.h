#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A band above the offers that are too small for the guests. Self-sizing.
class RZLessNumberOfGuestsPerRoomWarningCell : public UITableViewCell
{
public:
    explicit RZLessNumberOfGuestsPerRoomWarningCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                                    const QString &reuseIdentifier = {});

    void setMessage(const QString &message);

private:
    const std::shared_ptr<UILabel> label_;
};

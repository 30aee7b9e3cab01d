#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Says why no rooms are listed. Self-sizing.
class RZHotelNoRoomsCell : public UITableViewCell
{
public:
    RZHotelNoRoomsCell();

    void setMessage(const QString &message);

private:
    const std::shared_ptr<UILabel> messageLabel_;
};

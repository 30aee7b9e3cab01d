#pragma once

#include "UI/Presentation/Cells/RZTableViewCell.h"

// A title above a text; either may be empty. Self-sizing.
class RoomInfoTextCell : public RZTableViewCell
{
public:
    explicit RoomInfoTextCell(const QString &title, const QString &subtitle = {});

    UILabel &titleLabel() const { return *titleLabel_; }
    UILabel &subtitleLabel() const { return *subtitleLabel_; }

private:
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
};

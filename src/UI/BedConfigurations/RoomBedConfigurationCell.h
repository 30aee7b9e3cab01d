#pragma once

#include "UI/Presentation/Cells/RZTableViewCell.h"

// One option in a list of bed configurations.
class RoomBedConfigurationCell : public RZTableViewCell
{
public:
    RoomBedConfigurationCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setShowsCheckmark(bool shows);

private:
    unsigned defaultAccessibilityTraits() const override;
};

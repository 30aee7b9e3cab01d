#pragma once

#include "UI/ProfileFields/Cells/RZUserProfileFieldCell.h"

// The row of a counter.
class RZUserProfileCounterCell : public RZUserProfileFieldCell
{
public:
    using RZUserProfileFieldCell::RZUserProfileFieldCell;

protected:
    // The counter carries the title.
    bool isElementByDefault() const override { return false; }
    QString defaultAccessibilityLabel() const override { return {}; }
    void showPalette(const RZUserProfilePalette &palette) override;
};

#pragma once

#include "UI/ProfileFields/Cells/RZUserProfileFieldCell.h"

// The row of a switch.
class RZUserProfileSwitchCell : public RZUserProfileFieldCell
{
public:
    using RZUserProfileFieldCell::RZUserProfileFieldCell;

protected:
    // The switch carries the title.
    bool isElementByDefault() const override { return false; }
    QString defaultAccessibilityLabel() const override { return {}; }
    void showPalette(const RZUserProfilePalette &palette) override;
};

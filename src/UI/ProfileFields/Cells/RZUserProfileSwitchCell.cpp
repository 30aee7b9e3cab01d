#include "UI/ProfileFields/Cells/RZUserProfileSwitchCell.h"

#include "Platform/Controls/UILabel.h"

void RZUserProfileSwitchCell::showPalette(const RZUserProfilePalette &palette)
{
    RZUserProfileFieldCell::showPalette(palette);
    textLabel()->setTextColor(palette.switchCellTitleColor);
}

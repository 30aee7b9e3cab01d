#include "UI/ProfileFields/Cells/RZUserProfileCounterCell.h"

#include "Platform/Controls/UILabel.h"

void RZUserProfileCounterCell::showPalette(const RZUserProfilePalette &palette)
{
    RZUserProfileFieldCell::showPalette(palette);
    textLabel()->setTextColor(palette.cellTitleColor);
}

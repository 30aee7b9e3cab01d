/*
 * Styles a bed option's label and marks the chosen option with a checkmark. The accessory type is
 * the only record of that mark, and the accessibility traits are derived from it, so what is seen
 * and what is read out can't differ.
 */
#include "UI/BedConfigurations/RoomBedConfigurationCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

RoomBedConfigurationCell::RoomBedConfigurationCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : RZTableViewCell(style, reuseIdentifier)
{
    textLabel()->setTextColor(resvanaBrightBlueColor());
    textLabel()->setFont(UIFont::systemFont(16));
    textLabel()->setMinimumScaleFactor(0.7);
}

void RoomBedConfigurationCell::setShowsCheckmark(bool shows)
{
    setAccessoryType(shows ? UITableViewCellAccessoryType::Checkmark : UITableViewCellAccessoryType::None);
}

unsigned RoomBedConfigurationCell::defaultAccessibilityTraits() const
{
    return accessoryType() == UITableViewCellAccessoryType::Checkmark ? TraitButton | TraitSelected : TraitButton;
}

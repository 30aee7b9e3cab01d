/*
 * Puts the titled list into a table cell and ties the list's height to the one it computes from
 * its rows.
 */
#include "UI/BedConfigurations/RoomBedConfigurationsCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/BedConfigurations/RoomBedConfigurationsView.h"

RoomBedConfigurationsCell::RoomBedConfigurationsCell(BedPreference preference)
    : bedConfigurationsView_(std::make_shared<RoomBedConfigurationsView>(std::move(preference), true))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*contentView(), bedConfigurationsView_);
    // The row may be a separator taller.
    activate({(bedConfigurationsView_->height() == desiredHeight()).withPriority(UILayoutPriorityDefaultHigh)});
}

double RoomBedConfigurationsCell::desiredHeight() const
{
    // An empty size will do, because the height doesn't depend on the width. Two rows give 45 + 2
    // * 44 + 20 = 153.
    return bedConfigurationsView_->sizeThatFits({}).height();
}

/*
 * Shows the description of a room's bed preference and opens a popover to change it. The popover's
 * presenter gets the same preference, and its callback makes the row read the description anew.
 */
#include "UI/BedConfigurations/RoomBedConfigurationSummaryCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "UI/BedConfigurations/RoomBedConfigurationsPopoverPresenter.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The presenter is built from the member, since the parameter has been moved from by then. This
// relies on preference_ being declared before popoverPresenter_.
RoomBedConfigurationSummaryCell::RoomBedConfigurationSummaryCell(BedPreference preference)
    : UITableViewCell(UITableViewCellStyle::Value1), preference_(std::move(preference)),
      popoverPresenter_(std::make_shared<RoomBedConfigurationsPopoverPresenter>(preference_))
{
    textLabel()->setText(translatedStringForTag("bed_selection"));
    textLabel()->setFont(resvanaHeader2());
    textLabel()->setTextColor(resvanaBrightBlueColor());
    styleNavyBody(*detailTextLabel());
    updateDetail();
}

void RoomBedConfigurationSummaryCell::presentBedConfigurationsPopover()
{
    // The anchor is a rectangle of one point at the row's centre: in a row of 320 by 44 it starts
    // at 160, 22.
    popoverPresenter_->presentPopoverFromRect({bounds().center(), QSizeF(1, 1)}, sharedPointerTo(*this),
                                              [this] { updateDetail(); });
}

void RoomBedConfigurationSummaryCell::updateDetail()
{
    detailTextLabel()->setText(preference_.localizedDescription());
    setNeedsLayout();
}

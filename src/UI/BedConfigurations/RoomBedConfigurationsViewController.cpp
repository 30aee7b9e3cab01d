/*
 * Wraps the untitled list in a view controller that takes its title from "bed_selection". The list
 * is created in the constructor, not in loadView(), because the preferred size is computed from
 * it.
 */
#include "UI/BedConfigurations/RoomBedConfigurationsViewController.h"

#include "UI/BedConfigurations/RoomBedConfigurationsView.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

RoomBedConfigurationsViewController::RoomBedConfigurationsViewController(BedPreference preference,
                                                                         std::function<void()> didPickBedConfiguration)
    : bedConfigurationsView_(std::make_shared<RoomBedConfigurationsView>(std::move(preference), false))
{
    showTranslation(*this, "bed_selection");
    // The width passed in comes back unchanged. Two rows give 320 by 20 + 88 + 20 = 128.
    setPreferredContentSize(bedConfigurationsView_->sizeThatFits({320, 0}));
    bedConfigurationsView_->onPickBedConfiguration(std::move(didPickBedConfiguration));
}

void RoomBedConfigurationsViewController::loadView()
{
    setView(bedConfigurationsView_);
}

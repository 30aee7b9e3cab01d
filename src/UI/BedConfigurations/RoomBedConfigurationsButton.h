#pragma once

#include "Core/Rooms/BedPreference.h"
#include "Platform/Controls/UIButton.h"

// An outlined button that shows a bed preference. Shown only in the catalogue.
class RoomBedConfigurationsButton : public UIButton
{
public:
    explicit RoomBedConfigurationsButton(BedPreference preference);

    // Call it after the preference has changed.
    void updateTitle();
    // The trailing half of the title, which names the beds.
    QRectF rectForPopoverPresentation();

    QSizeF sizeThatFits(const QSizeF &size) const override
    {
        return {UIButton::sizeThatFits(size).width(), fixedHeight};
    }

private:
    static constexpr double fixedHeight = 33;

    void stateChanged() override;

    const BedPreference preference_;
};

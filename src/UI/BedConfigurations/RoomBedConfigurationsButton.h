#pragma once

#include "Core/Rooms/BedPreference.h"
#include "Platform/Controls/UIButton.h"

// An outlined button that shows a bed preference.
class RoomBedConfigurationsButton : public UIButton
{
public:
    explicit RoomBedConfigurationsButton(BedPreference preference);

    // Call it after the preference has changed.
    void updateTitle();
    // The trailing half of the title, which names the beds.
    QRectF rectForPopoverPresentation();

    QSizeF intrinsicContentSize() const override { return {UIButton::intrinsicContentSize().width(), fixedHeight}; }
    QSizeF sizeThatFits(const QSizeF &) const override { return intrinsicContentSize(); }

private:
    static constexpr double fixedHeight = 33;

    void stateChanged() override;

    const BedPreference preference_;
};

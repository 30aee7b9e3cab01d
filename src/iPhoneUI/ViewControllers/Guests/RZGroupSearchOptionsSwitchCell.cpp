/*
 * Builds a titled row with a switch and passes changes of the switch to an optional callback.
 */
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsSwitchCell.h"

#include "Platform/Controls/UILabel.h"

RZGroupSearchOptionsSwitchCell::RZGroupSearchOptionsSwitchCell(const QString &title)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    textLabel()->setText(title);
    // The switch needs the title as its own label for screen readers.
    saveSwitch->setAccessibilityLabel(title);
    saveSwitch->on(ValueChanged, guarded(this, [this] {
                       if (switchCallback)
                           switchCallback(saveSwitch->isOn());
                   }));
    setAccessoryView(saveSwitch);
}

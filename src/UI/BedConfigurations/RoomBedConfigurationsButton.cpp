/*
 * Builds the title, text colour and border from the button's state and the preference's current
 * description. Construction and each state change go through updateTitle(), so the border and the
 * text keep the same colour.
 */
#include "UI/BedConfigurations/RoomBedConfigurationsButton.h"

#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RoomBedConfigurationsButton::RoomBedConfigurationsButton(BedPreference preference) : preference_(std::move(preference))
{
    setContentEdgeInsets({0, 10, 0, 10});
    setClipsToBounds(true);
    layer()->setBorderWidth(1);
    layer()->setCornerRadius(4);
    updateTitle();
}

void RoomBedConfigurationsButton::updateTitle()
{
    // Selected wins over highlighted when both are set.
    const QColor color = isSelected() ? Qt::white
        : isHighlighted()             ? resvanaBrightBlueColor01()
                                      : resvanaBrightBlueColor();
    const QString label = translatedStringForTag("bed_selection");
    AttributedString title(labelled(label, preference_.localizedDescription()),
                           {.font = resvanaBodySmallerLight(), .color = color});
    // Only the prefix is bold. The range starts at 0 and is as long as the label with its colon,
    // so it relies on labelled() beginning with that same text.
    title.addAttributes(0, withColon(label).size(), {.font = resvanaBoldSystemFourteen()});
    setAttributedTitle(title);
    layer()->setBorderColor(color);
}

void RoomBedConfigurationsButton::stateChanged()
{
    UIButton::stateChanged();
    updateTitle();
}

QRectF RoomBedConfigurationsButton::rectForPopoverPresentation()
{
    // The label's frame is read directly, so pending layout has to be done first. A title 101 wide
    // moves the left edge by 51 and leaves a rectangle 50 wide.
    layoutIfNeeded();
    const QRectF title = titleLabel()->frame();
    return title.adjusted(std::round(title.width() / 2), 0, 0, 0);
}

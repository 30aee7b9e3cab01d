/*
 * Builds a control with a round reload icon above a translated caption, centred in one column that
 * fills the control.
 */
#include "UI/MapSnapshots/MapReloadControl.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UILabel> makeReloadIcon()
{
    constexpr double diameter = 55;
    QColor color = resvanaBrightBlueColor01();
    color.setAlphaF(0.6f);
    const auto icon = styledLabel("ricon-acrefresh", resvanaFontWithSize(36), color);
    icon->setTextAlignment(TextAlignment::Center);
    icon->setBackgroundColor(resvanaGrayColor05());
    // Half the side turns the square into a circle: 27.5 for a side of 55.
    icon->layer()->setCornerRadius(diameter / 2);
    activate({icon->width() == diameter, icon->height() == diameter});
    return icon;
}

MapReloadControl::MapReloadControl()
{
    const auto label =
        styledLabel("ios_citypage_map_reload_map_cta"_tag, UIFont::systemFont(18), resvanaNavyBlueColor());
    const auto column = columnOf({makeReloadIcon(), label}, 18, UIStackViewAlignment::Center);
    // The column covers the whole control. With interaction off, touches on the icon or the
    // caption go to the control instead of stopping at its content.
    column->setUserInteractionEnabled(false);
    addFillingSubview(*this, column);
    setAccessibilityText(*this, "ios_citypage_map_reload_map_cta");
    setAccessibilityTraits(TraitButton);
}

/*
 * Shows one month as a tile to tap, with its short name, its temperature and a star if it is the
 * best. show() fills in the texts and keeps the month's background in color_, then calls
 * stateChanged(), which works out the colours from the selected and highlighted states. Keeping
 * color_ apart lets the tile return to it when it is no longer selected.
 */
#include "iPhoneUI/ViewControllers/Discovery/City/MonthTile.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static QColor colorForTemperature(double celsius)
{
    const std::pair<double, QColor> scale[] = {{4, resvanaBrightBlueColor04()},
                                               {12, resvanaNavyBlueColor05()},
                                               {19, resvanaGreenColor05()},
                                               {26, resvanaYellowColor04()},
                                               {100, resvanaOrangeColor04()}};
    // Each number is the limit below which its colour applies, so 11.9 is still in the second step
    // and 12 is in the third. The limits must rise, and the temperature must be below the last one
    // for the search to find a step.
    return std::ranges::find_if(scale, [&](const auto &step) { return celsius < step.first; })->second;
}

MonthTile::MonthTile()
    : name_(centeredLabel({}, resvanaBodySmallMedium(), resvanaGrayColor01())),
      temperature_(centeredLabel({}, resvanaSubtitleMedium(), resvanaGrayColor01())),
      star_(labelWithCustomFont(resvanaFontWithSize(10), IconGlyph::star, resvanaOrangeColor()))
{
    layer()->setCornerRadius(4);
    for (const auto &label : {name_, temperature_}) {
        label->setNumberOfLines(1);
        label->setMinimumScaleFactor(0.6);
    }
    const auto texts = columnOf({name_, temperature_}, 2);
    // The texts let touches through, so that a tap on them reaches the tile.
    texts->setUserInteractionEnabled(false);
    addConstrainedSubviews(*this, {texts, star_});
    activate({
        texts->leading() == leading() + 2,
        texts->trailing() == trailing() - 2,
        texts->centerY() == centerY(),
        star_->top() == top() + 3,
        star_->trailing() == trailing() - 3,
    });
}

void MonthTile::show(const RZJSONDestinationWhenToVisitDataPoint &month)
{
    name_->setText(month.month_abbr);
    temperature_->setText(month.temp ? temperatureString(RZSettings::shared()->useFahrenheit(), *month.temp)
                                     : QString());
    star_->setHidden(!month.is_best_month);
    // The colour is chosen in Celsius, whatever unit the label uses.
    color_ = month.temp ? colorForTemperature(*month.temp) : resvanaGrayColor05();
    QStringList spoken{month.month_name, temperature_->text()};
    if (month.is_best_month)
        spoken += translatedStringForTag("ios_city_page_best_month");
    // A month without a temperature leaves an empty entry, which would be joined as a stray
    // separator.
    spoken.removeAll(QString());
    setAccessibilityLabel(spoken.join(listSeparator()));
    stateChanged();
}

void MonthTile::stateChanged()
{
    setBackgroundColor(isSelected() ? resvanaNavyBlueColor() : color_);
    setAlpha(isHighlighted() ? 0.75 : 1);
    for (const auto &label : {name_, temperature_})
        label->setTextColor(isSelected() ? Qt::white : resvanaGrayColor01());
    star_->setTextColor(isSelected() ? resvanaYellowColor() : resvanaOrangeColor());
}

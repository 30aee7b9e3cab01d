#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/RZGuideLandingPageWeatherView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/UnitText.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideSymbols.h"

// "TUE 14", with a dimmer number.
static AttributedString dayText(QDate day)
{
    const QString text = inDisplayFormat(day, DisplayFormat::EEEd, DateStyle{"EEE dd"}).toUpper();
    const QString number = QString::number(day.day()), twoDigits = number.rightJustified(2, u'0');
    AttributedString styled(text, {.color = Qt::white});
    styled.addAttributesTo(text.contains(twoDigits) ? twoDigits : number, {.color = QColor(255, 255, 255, 128)});
    return styled;
}

RZGuideLandingPageWeatherView::RZGuideLandingPageWeatherView()
    : attributedDayLabel_(styledLabel(resvanaBody(), Qt::white)),
      weatherIcon_(labelWithCustomFont(cityGuideFontWithSize(32), {}, Qt::white)),
      temperatureLabel_(styledLabel(resvanaTitleLight(), Qt::white))
{
    attributedDayLabel_->setMinimumScaleFactor(0.5);
    for (const auto &label : {attributedDayLabel_, weatherIcon_, temperatureLabel_})
        label->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*this, columnOf({attributedDayLabel_, weatherIcon_, temperatureLabel_}, 4), {12, 4, 12, 4});
    activate({weatherIcon_->height() == 32});
}

void RZGuideLandingPageWeatherView::setDay(const std::optional<GuideWeatherDay> &day)
{
    attributedDayLabel_->setAttributedText(day ? dayText(day->day) : AttributedString());
    weatherIcon_->setText(day ? QString(iconTypeForWeather(day->icon)) : QString());
    temperatureLabel_->setText(day ? temperatureString(RZSettings::shared()->useFahrenheit(), day->averageCelsius)
                                   : QString());
}

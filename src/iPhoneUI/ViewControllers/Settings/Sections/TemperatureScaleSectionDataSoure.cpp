/*
 * Offers two temperature scales and checks the one in use. A tap only changes the setting; the
 * observer then rebuilds the section, so changes made elsewhere move the checkmark too.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/TemperatureScaleSectionDataSoure.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"

TemperatureScaleSectionDataSoure::TemperatureScaleSectionDataSoure(SettingsViewController &vc)
    : SettingsDataSource(vc), observer_(RZSettings::shared()->observe("useFahrenheit", [this] { refreshSection(); }))
{
}

QString TemperatureScaleSectionDataSoure::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("temperature_scale");
}

std::vector<SettingsRow> TemperatureScaleSectionDataSoure::makeRows()
{
    const auto row = [](TranslationTag title, bool isFahrenheit) {
        // With useFahrenheit() true, the row made with false is unchecked and the one made with
        // true is checked.
        return SettingsRow{
            .title = translatedStringForTag(title),
            .select =
                [=](SettingsViewController &) { RZSettings::shared()->setUseFahrenheit(isFahrenheit, "settings"); },
            .isChecked = RZSettings::shared()->useFahrenheit() == isFahrenheit};
    };
    return {row("celcius_scale_title"_tag, false), row("fahrenheit_scale_title"_tag, true)};
}

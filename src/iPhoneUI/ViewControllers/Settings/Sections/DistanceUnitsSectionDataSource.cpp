/*
 * Builds one row for each distance unit; tapping a row stores the unit, refreshes the section and
 * logs the event.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/DistanceUnitsSectionDataSource.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"

QString DistanceUnitsSectionDataSource::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("distance_unit");
}

std::vector<SettingsRow> DistanceUnitsSectionDataSource::makeRows()
{
    const auto row = [this](TranslationTag title, DistanceUnit unit, const QString &event) {
        // The action outlives this call, so it copies the unit and event. It holds a plain pointer
        // to the data source, which must outlive the row.
        return SettingsRow{.title = translatedStringForTag(title),
                           .select =
                               [=, this](SettingsViewController &) {
                                   RZSettings::shared()->setDistanceUnit(unit);
                                   // Comes after the unit is stored, so that rebuilt rows check
                                   // the new one.
                                   refreshSection();
                                   EventLog::skrell(event);
                               },
                           .isChecked = RZSettings::shared()->distanceUnit() == unit};
    };
    return {row("Kilometer_title"_tag, DistanceUnit::Kilometres, "units_set_to_kilometers"),
            row("Miles_title"_tag, DistanceUnit::Miles, "units_set_to_miles")};
}

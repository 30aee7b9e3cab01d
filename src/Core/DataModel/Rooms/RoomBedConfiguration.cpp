/*
 * Builds the texts for beds: a bed's size description in the user's units, and a list that joins
 * the counted beds of one configuration.
 */
#include "Core/DataModel/Rooms/RoomBedConfiguration.h"

#include "Core/Localization/EnumeratedText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"

QString RoomBedType::localizedDescription() const
{
    // Falls back to the metric description for users of miles when the imperial one is empty.
    return RZSettings::shared()->useMiles() && !descriptionImperial.isEmpty() ? descriptionImperial : description;
}

QString RoomBedConfiguration::localizedDescription() const
{
    QStringList beds;
    for (const RoomBedType &bed : roomBedTypes)
        beds += pluralizedStringForTag("count_of_beds", bed.count, bed.name);
    return enumeratedText(beds);
}

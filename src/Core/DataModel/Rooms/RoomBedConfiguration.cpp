#include "Core/DataModel/Rooms/RoomBedConfiguration.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"

QString RoomBedType::localizedDescription() const
{
    return RZSettings::shared()->useMiles() && !descriptionImperial.isEmpty() ? descriptionImperial : description;
}

QString RoomBedConfiguration::localizedDescription() const
{
    QStringList beds;
    for (const RoomBedType &bed : roomBedTypes)
        beds += QString::number(bed.count) + ' ' + bed.name;
    return beds.join(listSeparator());
}

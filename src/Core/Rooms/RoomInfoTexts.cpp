/*
 * Builds multi-part texts about one offer from its capacity, beds and payment flags. Parts that
 * don't apply are left out before joining, so no stray separators or blank lines remain.
 */
#include "Core/Rooms/RoomInfoTexts.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"

QString maxPersonsText(const RZRoomBlock &room)
{
    if (room.maxChildren <= 0)
        return {};
    QString text = translatedStringForTag("room_max_adults", QString::number(room.maxPersons)) + '\n'
        + translatedStringForTag("room_max_children", QString::number(room.maxChildren));
    // An age limit of zero or less counts as not given, and the text then ends after the number of
    // children.
    if (room.maxChildAge > 0)
        text = joinedTexts(text, translatedStringForTag("room_max_age_of_children", QString::number(room.maxChildAge)));
    return text;
}

static QString bedTypeLine(const RoomBedType &type)
{
    const QString beds = QString("%1 x %2").arg(type.count).arg(type.name);
    const QString size = type.localizedDescription();
    return size.isEmpty() ? beds : labelled(beds, size);
}

QString beddingOptionsText(const RZRoomBlock &room)
{
    QStringList options;
    for (const RoomBedConfiguration &configuration : room.bedConfigurations) {
        if (configuration.roomBedTypes.empty())
            continue;
        // The number comes from the options written so far, not from the position in the list: if
        // the second of three configurations is empty, the third becomes option 2.
        QStringList lines{translatedStringForTag("mobile_option_num", int(options.size()) + 1)};
        std::ranges::transform(configuration.roomBedTypes, std::back_inserter(lines), bedTypeLine);
        options.push_back(lines.join('\n'));
    }
    return options.join("\n\n");
}

QString paymentConditionsText(const RZRoomBlock &room)
{
    QStringList conditions;
    if (room.hasSpecialConditions)
        conditions.push_back(translatedStringForTag("special_conditions"));
    if (!room.isDepositRequired)
        conditions.push_back(translatedStringForTag("pay_later"));
    // With a required deposit and no special conditions the list is empty, and so is the text.
    return conditions.join(listSeparator());
}

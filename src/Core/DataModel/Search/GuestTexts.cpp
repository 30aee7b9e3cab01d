/*
 * Puts the guests of a search into words. Each count has its own plural text, and the full
 * description joins these texts, using the group rule of RZGuestInfo to decide how much to
 * mention.
 */
#include "Core/DataModel/Search/GuestTexts.h"

#include "Core/DataModel/Search/RZGuestInfo.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"

QString roomsCountLocalizedString(const RZGuestInfo &guests)
{
    return pluralizedStringForTag("ios_sr_group_plurals_rooms", guests.roomsCount());
}

QString adultsCountLocalizedString(const RZGuestInfo &guests)
{
    return pluralizedStringForTag("ios_sr_group_plurals_adults", guests.adultsCount());
}

QString childrenCountLocalizedString(const RZGuestInfo &guests)
{
    return pluralizedStringForTag("ios_sr_group_plurals_children", guests.childrenCount());
}

QString localizedDescriptionString(const RZGuestInfo &guests)
{
    // A search that isn't for a group has one room, at most two adults and no children, so the
    // adults say it all.
    if (!guests.isGroupSearch())
        return adultsCountLocalizedString(guests);
    QStringList parts{roomsCountLocalizedString(guests), adultsCountLocalizedString(guests)};
    if (guests.childrenCount() > 0)
        parts.append(childrenCountLocalizedString(guests));
    return parts.join(bidiEnclose(listSeparator()));
}

QString childAgeLocalizedString(int age)
{
    // Age 0 has a text of its own, because it isn't worded as a number of years.
    return age == 0 ? translatedStringForTag("ios_group_search_child_years_old_zero")
                    : pluralizedStringForTag("ios_group_search_child_years_old", age);
}

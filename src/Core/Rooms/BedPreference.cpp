/*
 * Maps between the bed configurations of an offer and a list of options for the user. Option 0
 * means no preference, so configuration i is option i + 1, and both selectedOption() and
 * selectOption() must keep this shift. Reads and writes go to the reservation: to one booked room
 * if there is a room index, otherwise to the offer as a whole.
 */
#include "Core/Rooms/BedPreference.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"

BedPreference::BedPreference(std::shared_ptr<Resvana> stay, std::shared_ptr<const RZRoomBlock> roomBlock,
                             std::optional<size_t> roomIndex)
    : stay_(std::move(stay)), roomBlock_(std::move(roomBlock)), roomIndex_(roomIndex)
{
}

bool BedPreference::userCanSelectBedConfiguration(const RZRoomBlock &room)
{
    return room.bedConfigurations.size() > 1;
}

QStringList BedPreference::options() const
{
    if (!userCanSelectBedConfiguration(*roomBlock_))
        return {};
    QStringList titles{translatedStringForTag("no_preference")};
    for (const RoomBedConfiguration &configuration : roomBlock_->bedConfigurations)
        titles.push_back(configuration.localizedDescription());
    return titles;
}

std::optional<size_t> BedPreference::storedConfigurationIndex() const
{
    if (!roomIndex_)
        return stay_->defaultBedConfigurationIndexForRoom(*roomBlock_);
    // The room may no longer be booked. It then has no preference, and selectOption() does
    // nothing.
    const BookedRoomInstance *room = stay_->bookedRoomInstanceForRoom(*roomBlock_, *roomIndex_);
    return room ? room->preferredBedConfigurationIndex : std::nullopt;
}

int BedPreference::selectedOption() const
{
    const std::optional<size_t> index = storedConfigurationIndex();
    // With two configurations, a stored index of 1 gives option 2, while a stale index of 2 gives
    // option 0.
    return index && *index < roomBlock_->bedConfigurations.size() ? int(*index) + 1 : 0;
}

void BedPreference::selectOption(int option) const
{
    // Option 0, like a negative one, clears the stored preference. Option 2 stores index 1.
    const auto index = option > 0 ? std::optional(size_t(option - 1)) : std::nullopt;
    if (!roomIndex_)
        stay_->setPreferredBedConfigurationIndexForAllInstancesOfRoom(index, *roomBlock_);
    else if (BookedRoomInstance *room = stay_->bookedRoomInstanceForRoom(*roomBlock_, *roomIndex_))
        room->preferredBedConfigurationIndex = index;
}

QString BedPreference::localizedDescription() const
{
    // The fallback covers an offer with nothing to choose, for which options() is empty.
    return options().value(selectedOption(), translatedStringForTag("no_preference"));
}

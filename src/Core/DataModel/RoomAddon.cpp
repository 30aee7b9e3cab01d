/*
 * Turns the server's description of an extra into a RoomAddon and works out its cost for a stay.
 * The price mode is parsed once on construction, and the total later depends on it.
 */
#include "Core/DataModel/RoomAddon.h"

#include "Core/DataModel/Answers/RZJSONRoomBlock.h"

static RoomAddon::PriceMode priceModeFromString(const QString &name)
{
    // The index becomes the enum value, so this order must match PriceMode. An unlisted name has
    // index -1, which is raised to Unknown.
    static const QStringList names{"", "PER_PERSON_PER_NIGHT", "PER_PERSON_PER_STAY", "PER_NIGHT", "PER_STAY"};
    return RoomAddon::PriceMode(std::max<qsizetype>(names.indexOf(name), RoomAddon::Unknown));
}

RoomAddon::RoomAddon(const RZJSONRoomBlockAddon &answer, const QString &detail)
    : ID(answer.addon_id), priceMode(priceModeFromString(answer.price_mode)), pricePerUnit(answer.price_per_unit),
      currency(answer.currency), label(answer.label), labelDetailed(detail), type(answer.type)
{
}

double RoomAddon::totalPrice(int numberOfGuests, int numberOfNights) const
{
    switch (priceMode) {
    // At 5 per unit, 2 guests and 3 nights make 30.
    case PerPersonPerNight: return pricePerUnit * numberOfGuests * numberOfNights;
    case PerPersonPerStay: return pricePerUnit * numberOfGuests;
    case PerNight: return pricePerUnit * numberOfNights;
    case PerStay: return pricePerUnit;
    case Unknown: break;
    }
    return 0;
}

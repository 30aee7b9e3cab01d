/*
 * Turns an add-on from the availability response into a priced extra. The price mode, parsed once
 * at construction, decides which of guests and nights multiply the unit price; the total, the
 * booked form and the displayed formula all depend on it. Amounts stay in the add-on's own
 * currency, and are converted to the user's only for display.
 */
#include "Core/DataModel/Rooms/RoomAddon.h"

#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlock.h"
#include "Core/DataModel/Rooms/CalculationPriceText.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/Strings/PropertyStrings.h"

static RoomAddon::PriceMode priceModeFromString(const QString &name)
{
    // A name's position is its enum value, so this list must keep the order of PriceMode:
    // "PER_NIGHT" at index 3 gives PerNight. For an unlisted name indexOf returns -1, which max
    // raises to Unknown, 0.
    static const QStringList names{"", "PER_PERSON_PER_NIGHT", "PER_PERSON_PER_STAY", "PER_NIGHT", "PER_STAY"};
    return RoomAddon::PriceMode(std::max<qsizetype>(names.indexOf(name), RoomAddon::Unknown));
}

RoomAddon::RoomAddon(const RZJSONRoomBlockAddon &response, const QString &detail)
    : ID(response.addon_id), priceMode(priceModeFromString(response.price_mode)), pricePerUnit(response.price_per_unit),
      currency(response.currency), label(response.label), labelDetailed(detail), type(response.type)
{
}

// At 10 per unit, 2 guests and 3 nights make 60 per person per night, 20 per person per stay, 30
// per night and 10 per stay. An unknown mode gives 0.
double RoomAddon::totalPriceWithNumberOfGuests(int guests, int nights) const
{
    switch (priceMode) {
    case PerPersonPerNight: return pricePerUnit * guests * nights;
    case PerPersonPerStay: return pricePerUnit * guests;
    case PerNight: return pricePerUnit * nights;
    case PerStay: return pricePerUnit;
    case Unknown: break;
    }
    return 0;
}

BookedRoomAddon RoomAddon::asBooked(int guests, int nights) const
{
    // In the other modes the guests don't multiply the price, so persons is 1 however many stay.
    const bool isPerPerson = priceMode == PerPersonPerNight || priceMode == PerPersonPerStay;
    return {.nrNights = nights,
            .name = label,
            .totalPrice = totalPriceWithNumberOfGuests(guests, nights),
            .persons = isPerPerson ? guests : 1,
            .pricePerUnit = pricePerUnit,
            .quantity = 1,
            .currencyCode = currency};
}

QString RoomAddon::priceStringWithNumberOfGuests(int guests, int nights) const
{
    // Comes before the mode is looked at, so a price of 0 reads as free even when the mode is
    // unknown.
    if (pricePerUnit == 0)
        return translatedStringForTag("ios_extra_bed_free");
    const auto priceText = [this](double price) {
        return calculationPriceText(CurrencyManager::instance()->displayCurrencyFor(currency),
                                    convertToUserCurrency(currency, price));
    };
    const QString unit = priceText(pricePerUnit), total = priceText(totalPriceWithNumberOfGuests(guests, nights));
    const QString guestsText = pluralizedStringForTag("ios_num_guests", guests);
    const QString nightsText = pluralizedStringForTag("ios_x_nights_w_plurals", nights);
    switch (priceMode) {
    case PerPersonPerNight:
        // For a single night the factor "1 night" would add nothing, so the shorter formula of
        // unit, guests and total serves both per-person modes.
        if (nights > 1)
            return translatedStringForTag("ios_bp_room_addon_formula_v1", unit, guestsText, nightsText, total);
        [[fallthrough]];
    case PerPersonPerStay: return localizedIosBpRoomAddonFormulaV2(unit, guestsText, total);
    case PerNight: return localizedIosBpRoomAddonFormulaV2(unit, nightsText, total);
    // Nothing is multiplied here, so the price stands alone without a formula.
    case PerStay: return formatPriceConverted(currency, pricePerUnit);
    case Unknown: break;
    }
    return {};
}

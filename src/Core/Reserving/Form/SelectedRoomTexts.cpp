/*
 * Builds the plain texts that sum up a reservation: the property and dates, the guest, and the
 * selected rooms with their choices and charges. Charges come from the server's price breakdown
 * when it has one for the room, and otherwise from the charges in the room's offer. Parts that are
 * empty are mostly left out by joinedNonEmpty(), so that no blank lines or stray separators
 * remain.
 */
#include "Core/Reserving/Form/SelectedRoomTexts.h"

#include "Core/DataModel/Prices/RZPriceFormatter.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Reservation/ResvanaTexts.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/StringUtilities.h"

#include <QRegularExpression>

static std::optional<QString> serverChargesText(const Resvana &stay, const RZRoomBlock &room)
{
    const RZBlockPrice price = orEmpty(stay.priceBreakdown()).blocks.value(room.blockId);
    // Nullopt tells the callers to fall back on the offer's charges. Any text from the server,
    // even an empty one, is used as it is.
    if (price.priceBreakdowns.empty())
        return std::nullopt;
    return RZPriceFormatter{.hotelCurrencyCode = room.currencyCode}.stringForPriceBreakdown(
        price.priceBreakdowns.front());
}

static std::vector<PriceExtraCharge> offeredCharges(const Resvana &stay, const RZRoomBlock &room)
{
    // Entry 0 is for one booked room, entry 1 for two, and so on: three rooms read entry 2. With
    // none booked, std::max keeps the index at 0, as -1 would become a huge size_t. A count beyond
    // the list gives no charges.
    const auto index = size_t(std::max(stay.bookedCountForRoom(room) - 1, 0));
    return index < room.incrementalPrice.size() ? room.incrementalPrice[index].extraCharges
                                                : std::vector<PriceExtraCharge>();
}

// "VAT (9%) included"
static QString chargeSummary(const PriceExtraCharge &charge)
{
    QStringList words{charge.name};
    // Other modes show only the name, since their base amount isn't a percentage.
    if (charge.priceMode == PriceExtraCharge::PriceMode::Percentage)
        words << '(' + percentText(charge.baseAmount, 2) + ')';
    words << translatedStringForTag(charge.isExcluded ? "POLICY_SUMMARY_EXCLUDED"_tag : "POLICY_SUMMARY_INCLUDED"_tag);
    return words.join(' ');
}

static QString offeredChargesSummary(const Resvana &stay, const RZRoomBlock &room)
{
    QStringList lines;
    for (const PriceExtraCharge &charge : offeredCharges(stay, room))
        lines << chargeSummary(charge);
    // Without charges there is no heading either.
    return lines.isEmpty() ? QString() : translatedStringForTag("extra_charges") + " :\n" + lines.join('\n');
}

QString chargesTextForRoom(const Resvana &stay, const RZRoomBlock &room)
{
    // Falls back to full descriptions, one per line, while roomsSummaryText() falls back to the
    // short summary with a heading.
    if (const auto text = serverChargesText(stay, room))
        return *text;
    QStringList lines;
    for (const PriceExtraCharge &charge : offeredCharges(stay, room))
        lines << charge.localizedDescription();
    return joinedNonEmpty(lines, "\n");
}

QString propertySummaryText(const Resvana &stay)
{
    // The nights and guests text is made for a label with markup, so its bold tags have to go from
    // this plain one.
    static const QRegularExpression boldTag("</?b>");
    const QString dates = labelled(translatedStringForTag("check_in"), weekdayDateText(stay.checkin())) + '\n'
        + labelled(translatedStringForTag("check_out"), weekdayDateText(stay.checkout()));
    return joinedNonEmpty({stay.hotel()->localizedName(), dates, nightsAndRoomsUpToGuestsMarkup(stay).remove(boldTag)},
                          "\n\n");
}

QString guestSummaryText(const Resvana &stay)
{
    const RZGuestDetails &guest = stay.guestDetails;
    const QString country = guest.country ? guest.country.name() : QString();
    // City and postcode are joined first, so that they share a line. If one is missing, the other
    // stands alone without the separator.
    return joinedNonEmpty({guest.fullName(), guest.street, joinedNonEmpty({guest.city, guest.zip}, listSeparator()),
                           country, guest.telephone},
                          "\n");
}

QString choicesTextForRoom(const Resvana &stay, const RZRoomBlock &room)
{
    QStringList choices;
    const std::vector<BookedRoomInstance> &booked = stay.bookedRoomInstancesForRoom(room);
    // Each booked copy of the room has its own beds and add-ons, so two copies of one room can add
    // different lines.
    for (size_t index = 0; index < booked.size(); ++index) {
        const auto &beds = booked[index].preferredBedConfigurationIndex;
        // The chosen index is checked against the room's current configurations, and a choice that
        // no longer fits adds no line.
        if (beds && *beds < room.bedConfigurations.size())
            choices << room.bedConfigurations[*beds].localizedDescription();
        for (const RoomAddon &addon : stay.activeAddonsForRoom(room, index))
            choices << addon.asBooked(booked[index].numberOfGuests, stay.numberOfNights()).priceText();
    }
    return choices.join('\n');
}

QString roomsSummaryText(const Resvana &stay)
{
    QStringList offers;
    for (const auto &room : stay.roomBlocks()) {
        const int count = stay.bookedCountForRoom(*room);
        // Two rooms read "2x " before the name, and a single room has no count.
        const QString prefix = count > 1 ? QStringLiteral("%1x ").arg(count) : QString();
        const QString price = labelled(prefix + room->name, bidiEnclose(priceWithoutAddonsString(stay, *room)));
        offers << joinedNonEmpty({price, choicesTextForRoom(stay, *room),
                                  serverChargesText(stay, *room).value_or(offeredChargesSummary(stay, *room))},
                                 "\n");
    }
    // The prices above leave out the add-ons, so a total is added only when add-ons cost
    // something.
    if (totalAddonsPrice(stay) > 0)
        offers << translatedStringForTag("total_price", bidiEnclose(totalPriceInUserCurrencyString(stay)));
    return offers.join("\n\n");
}

/*
 * Builds the calendar entry of a stay: title, address, first and last day, and long notes.
 * calendarEventForResvana fills a translated template with the text from eventBody, the address of
 * the reservation page and the customer service text. The room paragraph in eventBody comes from
 * roomInfoStringForResvana, which asks guestInfoString about each room that is still held. These
 * helpers end their lines with newlines themselves, and callers append directly to the result, so
 * a changed newline shifts the layout of what follows.
 */
#include "Core/Confirmation/Details/StayCalendarEvent.h"

#include "Core/Confirmation/Details/ConfirmationTexts.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Platform/Foundation/Device.h"

static QString captioned(TranslationTag caption, const QString &value)
{
    return labelled(translatedStringForTag(caption), value);
}

// Gives the date alone if there are no hours, so that no separator is left dangling.
static QString dayWithHours(QDate day, const QString &hours)
{
    return hours.isEmpty() ? weekdayDateText(day) : weekdayDateText(day) + listSeparator() + hours;
}

// The index is a position among all booked rooms of the block, cancelled ones included, and must
// be below their number.
static QString guestInfoString(const RZCompletedResvana &resvana, const RZRoomBlock &block, size_t index)
{
    const BookedRoomInstance &room = resvana.bookedRoomInstancesForRoom(block)[index];
    QString text = room.guestName.isEmpty() ? QString() : room.guestName + u'\n';
    if (room.smokingPreference != SmokingPreference::None) {
        const bool smokes = room.smokingPreference == SmokingPreference::Smoking;
        const TranslationTag preference = smokes ? "prefer_smoking_room"_tag : "prefer_non_smoking_room"_tag;
        text += captioned("smoking_message_title"_tag, translatedStringForTag(preference)) + u'\n';
    }
    const std::vector<RoomAddon> addons = resvana.activeAddonsForRoom(block, index);
    // Add-ons get a heading and a blank line before each, so a room without any returns here and
    // skips both.
    if (addons.empty())
        return text;
    text += u'\n' + withColon(translatedStringForTag("room_addons"));
    for (const RoomAddon &addon : addons) {
        text += "\n\n" + addon.labelDetailed + u'\n'
            + addon.priceStringWithNumberOfGuests(room.numberOfGuests, resvana.numberOfNights());
    }
    return text + "\n\n";
}

static QString roomInfoStringForResvana(const RZCompletedResvana &resvana)
{
    const CurrencyCode &currency = orEmpty(resvana.hotel).currencyCode;
    QString text;
    for (const auto &block : resvana.roomBlocks()) {
        const auto rooms = resvana.bookedRoomInstancesForRoom(*block);
        // Counts the rooms whose cancelled flag is false. A block with none left is omitted, along
        // with its price and add-ons.
        const auto held = std::ranges::count(rooms, false, &BookedRoomInstance::cancelled);
        if (held == 0)
            continue;
        // The count is shown from two rooms up: three rooms with one cancelled give "2x " and the
        // name, a single held room just the name.
        const QString room = held > 1 ? QString::number(held) + "x " + block->name : block->name;
        // The price may be unknown, in which case the line has the room's name alone.
        const auto price = totalPriceForRoom(resvana, *block);
        text += price ? labelled(room, formatPriceWithConversion(currency, *price)) : room;
        text += u'\n';
        // Runs over cancelled rooms too and skips them inside, because guestInfoString looks the
        // room up by its position in the full list.
        for (size_t index = 0; index < rooms.size(); ++index) {
            if (!rooms[index].cancelled)
                text += guestInfoString(resvana, *block, index);
        }
        // A downloaded reservation doesn't say which add-ons were offered, only which were reserved.
        if (block->possibleAddons.empty()) {
            for (const BookedRoomAddon &addon : block->bookedRoomAddons)
                text += addon.priceText() + u'\n';
        }
    }
    if (const double fees = chargedCancellationFees(resvana); fees > 0)
        text += captioned("cancellation_fee"_tag, formatPriceWithConversion(currency, fees)) + u'\n';
    const double total = totalPrice(resvana);
    text += u'\n' + translatedStringForTag("total_price", formatPriceWithConversion(currency, total));
    // Compares the two texts rather than the currencies: the remark about the payment currency
    // appears only if the converted total reads differently from the property's own.
    if (formatPriceConverted(currency, total) != formatPriceWithDigits(currency, 0, total))
        text += "\n\n(" + translatedStringForTag("currency_payment") + u')';
    return text;
}

static QString eventBody(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    const QString confirmed =
        inDisplayFormat(resvana.confirmation_date, DisplayFormat::EEEdMMMyjmm, dateStyleWeekdayDateTime);
    // Each entry becomes a paragraph. A single newline keeps related lines together, and the join
    // below puts blank lines between entries.
    QStringList paragraphs{
        captioned("resvana_number"_tag, resvana.resvana_id) + u'\n' + captioned("pincode"_tag, resvana.resvana_pincode),
        captioned("confirmed_on"_tag, confirmed),
        captioned("check_in"_tag, dayWithHours(resvana.checkin, checkInString(hotel))) + u'\n'
            + captioned("check_out"_tag, dayWithHours(resvana.checkout, checkOutString(hotel))),
        roomInfoStringForResvana(resvana),
    };
    // The number is kept left to right, since its groups of digits could otherwise swap places in
    // a right-to-left language.
    if (!hotel.phoneNumber.isEmpty())
        paragraphs << captioned("contact_property"_tag, keptLeftToRight(hotel.phoneNumber));
    return paragraphs.join("\n\n");
}

CalendarEvent calendarEventForResvana(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    const QUrl page = ServerURLFunctions::forBrowsers(
        ServerURLFunctions::myReservationPageURLWithSiteID(resvana.resvana_id, resvana.resvana_pincode));
    const TranslationTag notes = Device::isTablet() ? "ios_cal_event_notes_ipad"_tag : "cal_event_notes"_tag;
    return {
        .title = translatedStringForTag("cal_event_title", hotel.localizedName()),
        .location = hotel.localizedAddress() + listSeparator() + hotel.localizedCityName(),
        .notes = translatedStringForTag(notes, eventBody(resvana), page.toString(),
                                        translatedStringForTag("customer_service_full")),
        .firstDay = resvana.checkin,
        .lastDay = resvana.checkout,
    };
}

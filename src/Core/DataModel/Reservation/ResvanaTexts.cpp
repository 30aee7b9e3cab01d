/*
 * Builds the translated texts that describe a stay: its dates, nights, guests, rooms and address.
 * Guests are counted in two ways. Texts about prices use the number searched for, while the
 * nights, guests and rooms summaries use the capacity of the selected rooms from ResvanaPrices.
 */
#include "Core/DataModel/Reservation/ResvanaTexts.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/UnitsStrings.h"

QString checkinStr(const Resvana &stay)
{
    return weekdayDateText(stay.checkin());
}

QString checkoutStr(const Resvana &stay)
{
    return weekdayDateText(stay.checkout());
}

QString numberOfNightsStr(const Resvana &stay)
{
    return pluralizedStringForTag("ios_x_nights_w_plurals", stay.numberOfNights());
}

QString nightsAndDatesStr(const Resvana &stay)
{
    return localizedIosSrNumNights(stay.numberOfNights(), dayMonthText(stay.checkin()), dayMonthText(stay.checkout()));
}

QString pricesForNightsAndDatesStr(const Resvana &stay)
{
    return pluralizedStringForTag("ios_price_for_nights_plurals", stay.numberOfNights(), dayMonthText(stay.checkin()),
                                  dayMonthText(stay.checkout()));
}

// With the children, because the prices are for all.
static int guestsCount(const Resvana &stay)
{
    return stay.adultsCount() + stay.searchOptions()->guestInfo().childrenCount();
}

QString pricesForGuestsStr(const Resvana &stay)
{
    const int guests = guestsCount(stay);
    // The noun is translated first and then inserted into the sentence: 2 adults and 1 child make
    // 3, which takes the plural tag.
    const QString word = pluralizedStringForTag(guests == 1 ? "guest"_tag : "guests"_tag, guests);
    // The number comes last because some plural forms omit it.
    return pluralizedStringForTag("prices_for_guests_date", guests, word, dayMonthText(stay.checkin()),
                                  dayMonthText(stay.checkout()), guests);
}

QString pricesForNightsAndGuestsStr(const Resvana &stay)
{
    const int nights = stay.numberOfNights(), guests = guestsCount(stay);
    // Singular and plural have separate tags for nights and guests, which makes four texts. For 4
    // nights and 2 guests, the leading 4 selects the plural form, and the 2 and 4 after it fill
    // the text.
    if (nights == 1) {
        return guests == 1 ? translatedStringForTag("for_night_and_guest")
                           : pluralizedStringForTag("for_night_and_guests", guests);
    }
    return guests == 1 ? pluralizedStringForTag("for_nights_and_guest", nights)
                       : pluralizedStringForTag("for_nights_and_guests", nights, guests, nights);
}

static QString chosenNights(const Resvana &stay)
{
    return pluralizedStringForTag("ios_bp_price_bar_header_title_nights", stay.numberOfNights());
}

static QString chosenGuests(const Resvana &stay)
{
    // This is how many the rooms can hold, so a search for 3 guests with two double rooms selected
    // shows 4.
    return pluralizedStringForTag("ios_bp_price_bar_header_title_guests", maximumGuestCapacity(stay));
}

static QString chosenRooms(const Resvana &stay)
{
    return pluralizedStringForTag("ios_bp_price_bar_header_title_rooms", totalNumberOfRooms(stay));
}

QString nightsGuestsRoomsStr(const Resvana &stay)
{
    // The arguments are positional: guests come before rooms here, but after them in
    // nightsAndRoomsUpToGuestsMarkup().
    return translatedStringForTag("ios_bp_price_bar_header_title", chosenNights(stay), chosenGuests(stay),
                                  chosenRooms(stay));
}

QString nightsAndRoomsUpToGuestsMarkup(const Resvana &stay)
{
    // The count is fixed at 1 because the three parts are already pluralized, each by its own
    // number.
    return pluralizedStringForTag("ios_bp_price_bar_header_title_bold", 1, chosenNights(stay), chosenRooms(stay),
                                  chosenGuests(stay));
}

QString addressAndCityStr(const Resvana &stay)
{
    const Hotel &hotel = orEmpty(stay.hotel());
    return fullAddress(hotel) + listSeparator() + city(hotel)->countryCode().name();
}

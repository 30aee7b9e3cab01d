/*
 * Builds the price section of a property's page as a snapshot of the property, the current stay
 * and the freshness flags. Availability is settled first, because it decides whether price and
 * deals are filled in at all; the headline comes after them, since it reads both flags and price.
 * A skipped step leaves its fields at their defaults.
 */
#include "Core/PropertyPage/HotelPriceSummary.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaTexts.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/Results/LowestViewedPriceManager.h"
#include "Core/Support/ApplicationServices.h"

static QString groupStayText(const Resvana &stay)
{
    const RZGuestInfo &guests = stay.searchOptions()->guestInfo();
    QString group = pluralizedStringForTag("ios_hp_num_adults_plurals", guests.adultsCount());
    if (guests.childrenCount() > 0)
        group += ' ' + pluralizedStringForTag("ios_group_search_recommended_children", guests.childrenCount());
    // The arg() with several strings replaces all markers in one pass, so a percent sign in a
    // translated text isn't taken for a marker.
    return QString("%1, %2 (%3 - %4)")
        .arg(group, pluralizedStringForTag("ios_hp_num_nights_plurals", stay.numberOfNights()),
             dayMonthText(stay.checkin()), dayMonthText(stay.checkout()));
}

static TranslationTag headlineOf(const HotelPriceSummary &summary, const Resvana &stay)
{
    if (summary.isSoldOut)
        return "no_rooms_available"_tag;
    // Someone offline who still has rooms or a price to look at gets the usual headline.
    if (!summary.isAvailable && summary.price.isEmpty() && !ApplicationServices::shared().online())
        return "no_internet"_tag;
    return stay.isGroupSearch() ? "ios_group_search_hp_price"_tag : "rooms_available"_tag;
}

static void addPrice(HotelPriceSummary &summary, const Hotel &hotel, const Resvana &stay)
{
    const auto [price, room] = getMinPrice(hotel);
    // Without a search, a group's price is that of the recommended rooms.
    const double amount = price || !stay.isGroupSearch() ? orEmpty(price).amount : lowestPriceForHotel(hotel);
    // Without a positive amount the price stays empty, which headlineOf() checks, and no discount
    // is set.
    if (amount <= 0)
        return;
    summary.price = formatPriceConverted(hotel.currencyCode, amount);
    summary.isDiscountFromRackRate = room && !room->isDeal() && room->rackRatePresentAndLargerThanPrice();
    summary.salePercentage = shouldShowSaleTag(hotel) ? int(hotel.rackRatePercentage) : 0;
}

// Requires at least one room, as front() is used for a property without a deal of its own; of()
// checks that.
static void addDeals(HotelPriceSummary &summary, const Hotel &hotel)
{
    // Only search results know the property's own deal. Opened from elsewhere, it has that of its first offer.
    const DealsProtocol &deals = hotel.isDeal() ? hotel : static_cast<const DealsProtocol &>(*hotel.rooms().front());
    summary.deal = Deal::of(deals).dealType;
    summary.showsLumaroDeal = hotel.isLumaroDeal;
    summary.isFlashDeal = deals.isFlashDeal && hasFlashDealRoom(hotel);
}

HotelPriceSummary HotelPriceSummary::of(const Hotel &hotel, const PriceFreshness &freshness)
{
    const Resvana &stay = *Resvana::currentResvana();
    const bool hasRooms = !hotel.rooms().empty();
    // HotelPageData keeps `datesHaveChanged` set, so it is the arrival of availability that makes
    // prices current again. With changed dates, no availability yet, a running load and a
    // connection, `awaitsPrice` is true and neither price nor deals are set. Once rooms have
    // arrived, `isAvailable` is true and they can be filled in.
    const bool isOutdated = freshness.datesHaveChanged && !freshness.hasAvailability;
    const bool dealsAreReloading = freshness.datesHaveChanged && HotelResults::instance().isLoading();

    HotelPriceSummary summary;
    summary.isAvailable = freshness.hasAvailability && hasRooms;
    summary.isSoldOut = freshness.hasAvailability && !hasRooms;
    summary.awaitsPrice = isOutdated && freshness.isLoading && ApplicationServices::shared().online();
    if (!isOutdated && !summary.isSoldOut && !hotel.soldout)
        addPrice(summary, hotel, stay);
    if (hasRooms && !isOutdated && !dealsAreReloading)
        addDeals(summary, hotel);
    summary.hasFreeCancellation = std::ranges::any_of(hotel.rooms(), &RZRoomBlock::refundable);
    summary.headline = translatedStringForTag(headlineOf(summary, stay));
    summary.stay = stay.isGroupSearch() ? groupStayText(stay) : pricesForNightsAndDatesStr(stay);
    return summary;
}

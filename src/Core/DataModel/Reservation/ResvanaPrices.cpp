/*
 * Derives totals, price texts and shared conditions from a reservation, anew on each call and
 * without changing it. Amounts are summed over the selected offers, with the extras added per
 * booked room. totalPriceValue() prefers the server's sum and falls back to the sum of the offers
 * until one is loaded; the texts for the whole stay use it, except totalPriceStr(). Conditions
 * that ask whether all or none of the selected offers match can be true for an empty selection, so
 * callers must check for that themselves.
 */
#include "Core/DataModel/Reservation/ResvanaPrices.h"

#include "Core/DataModel/Prices/RZPriceFormatter.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Support/Identity/RequestIdentity.h"

#include <cmath>

using Room = std::shared_ptr<const RZRoomBlock>;

// Rounds away floating-point error in a sum.
static double exact(double sum)
{
    // Keeps four decimals: 0.1 + 0.2 gives 0.30000000000000004, which becomes 0.3.
    constexpr double parts = 10000;
    return std::round(sum * parts) / parts;
}

template <class Amount>
static auto sumOfRooms(const Resvana &stay, Amount amount)
{
    // The sum takes the type that the callback returns, double for prices and int for counts. The
    // call inside decltype is never evaluated, so the null Room() is not dereferenced.
    decltype(amount(Room())) sum = 0;
    for (const Room &room : stay.roomBlocks())
        sum += amount(room);
    return sum;
}

static double addonsPriceForRoom(const Resvana &stay, const RZRoomBlock &room)
{
    const std::vector<BookedRoomInstance> &booked = stay.bookedRoomInstancesForRoom(room);
    double sum = 0;
    for (size_t index = 0; index < booked.size(); ++index) {
        // Rooms of one offer can differ in guests and extras, so each is priced by itself. The
        // index must name the same room in both calls.
        for (const RoomAddon &addon : stay.activeAddonsForRoom(room, index))
            sum += addon.totalPriceWithNumberOfGuests(booked[index].numberOfGuests, stay.numberOfNights());
    }
    return sum;
}

double totalAddonsPrice(const Resvana &stay)
{
    return exact(sumOfRooms(stay, [&](const Room &room) { return addonsPriceForRoom(stay, *room); }));
}

double totalPrice(const Resvana &stay)
{
    return exact(sumOfRooms(stay, [&](const Room &room) { return totalPriceForRoom(stay, *room); })
                 + totalAddonsPrice(stay));
}

double totalNoLumaroPrice(const Resvana &stay)
{
    return exact(sumOfRooms(stay, [&](const Room &room) { return totalNoLumaroPriceForRoom(stay, *room); })
                 + totalAddonsPrice(stay));
}

double totalLumaroDiscount(const Resvana &stay)
{
    // Both totals contain the extras, which cancel out: rooms at 200 without the discount and 180
    // with it, plus extras of 30, give 230 - 210 = 20.
    return RequestIdentity::current().isSignedIn() ? exact(totalNoLumaroPrice(stay) - totalPrice(stay)) : 0;
}

double totalPriceForRoom(const Resvana &stay, const RZRoomBlock &room)
{
    return room.totalPriceForNumberOfRooms(stay.bookedCountForRoom(room));
}

double totalNoLumaroPriceForRoom(const Resvana &stay, const RZRoomBlock &room)
{
    const auto &prices = room.noLumaroIncrementalPrice;
    // Entry n - 1 holds the price for n rooms. With 3 booked and 1 cancelled, 2 are charged and
    // prices[1] is read. The minimum of 1 keeps the index valid when nothing is booked or all is
    // cancelled. If the list is too short, the ordinary price is used and this offer adds nothing
    // to the discount.
    const int charged = std::max(stay.bookedCountForRoom(room) - stay.cancelledCountForRoom(room), 1);
    return charged <= int(prices.size()) ? prices[size_t(charged) - 1].amount : totalPriceForRoom(stay, room);
}

// The amount with all included charges.
static std::optional<double> sumIncluded(const RZPriceBreakdown *breakdown)
{
    // The breakdown, its total, the sum and the sum's raw value can each be absent; all four cases
    // give no value, which callers take as a cue to use the offer's price.
    const auto &total = orEmpty(breakdown).total;
    return total && total->sumIncluded ? total->sumIncluded->rawValue : std::nullopt;
}

double totalPriceValue(const Resvana &stay)
{
    const auto sum = sumIncluded(stay.priceBreakdown());
    // The extras are added to the server's sum here, while totalPrice() already has them: a server
    // sum of 210 with extras of 30 gives 240.
    return sum ? exact(*sum + totalAddonsPrice(stay)) : totalPrice(stay);
}

static std::optional<double> sumIncludedForRoom(const Resvana &stay, const RZRoomBlock &room)
{
    // An offer that the breakdown doesn't list yields an empty price, and so no sum.
    const RZBlockPrice price = orEmpty(stay.priceBreakdown()).blocks.value(room.blockId);
    return price.priceBreakdowns.empty() ? std::nullopt : sumIncluded(&price.priceBreakdowns.front());
}

static RZPriceFormatter priceFormatter(const Resvana &stay)
{
    return {.userCurrencyCode = CurrencyManager::instance()->currency(),
            .hotelCurrencyCode = orEmpty(stay.hotel()).currencyCode};
}

static QString inUserCurrency(const Resvana &stay, double amount)
{
    RZPriceFormatter formatter = priceFormatter(stay);
    // Without a user currency, the property's currency is shown instead, so that the text still
    // has an amount.
    formatter.includeHotelCurrency = !formatter.userCurrencyCode;
    return formatter.stringForPrice(amount);
}

QString totalPriceStr(const Resvana &stay)
{
    // Uses totalPrice() rather than totalPriceValue(), so a loaded breakdown doesn't change this
    // text.
    return formatPriceWithDigits(orEmpty(stay.hotel()).currencyCode, 0, totalPrice(stay));
}

QString totalPriceInHotelCurrencyString(const Resvana &stay)
{
    RZPriceFormatter formatter = priceFormatter(stay);
    formatter.includeUserCurrency = false;
    return formatter.stringForPrice(totalPriceValue(stay));
}

QString totalPriceInUserCurrencyString(const Resvana &stay)
{
    return inUserCurrency(stay, totalPriceValue(stay));
}

QString totalPriceString(const Resvana &stay)
{
    return priceFormatter(stay).stringForPrice(totalPriceValue(stay));
}

QString totalPriceReversedString(const Resvana &stay)
{
    RZPriceFormatter formatter = priceFormatter(stay);
    formatter.reversed = true;
    return formatter.stringForPrice(totalPriceValue(stay));
}

static double priceWithoutAddons(const Resvana &stay, const RZRoomBlock &room)
{
    return sumIncludedForRoom(stay, room).value_or(totalPriceForRoom(stay, room));
}

QString priceWithoutAddonsString(const Resvana &stay, const RZRoomBlock &room)
{
    return inUserCurrency(stay, priceWithoutAddons(stay, room));
}

QString singleRoomPriceWithoutAddonsString(const Resvana &stay, const RZRoomBlock &room)
{
    // The offer's price covers all its booked rooms: 300 for 3 rooms gives 100 each. The minimum
    // of 1 avoids a division by zero when none is booked.
    return inUserCurrency(stay, priceWithoutAddons(stay, room) / std::max(stay.bookedCountForRoom(room), 1));
}

bool isHotelAndUserCurrencyEqual(const Resvana &stay)
{
    return !priceFormatter(stay).shouldDisplayPriceInUserCurrency();
}

bool isShowingTrueFullPrice(const Resvana &stay)
{
    // A charge of an unfamiliar type counts as an additional cost, because just these two types
    // are exempt.
    const auto costsMore = [](const RZCharge &charge) {
        return charge.inclusionType != "included" && charge.inclusionType != "nonmandatory";
    };
    const auto &recommendations = orEmpty(stay.hotel()).roomRecommendations();
    const auto &blocks = orEmpty(stay.priceBreakdown()).blocks;
    // Recommended extra beds with a price count too, whether or not the rooms were selected. Until
    // a breakdown is loaded there are no blocks to test, so the recommendations alone decide.
    return std::ranges::none_of(recommendations, [](const auto &room) { return room.totalExtraBedPrice() > 0; })
        && std::ranges::none_of(blocks, [&](const RZBlockPrice &price) {
               return !price.priceBreakdowns.empty()
                   && std::ranges::any_of(price.priceBreakdowns.front().charges, costsMore);
           });
}

int totalNumberOfRooms(const Resvana &stay)
{
    return sumOfRooms(stay, [&](const Room &room) { return stay.bookedCountForRoom(*room); });
}

static int extraBedsForRoom(const Resvana &stay, const RZRoomBlock &room)
{
    int beds = 0;
    // Counts single extra beds over all booked rooms of the offer; other types of extras add no
    // place to sleep.
    for (size_t index = 0; index < stay.bookedRoomInstancesForRoom(room).size(); ++index)
        beds += int(std::ranges::count(stay.activeAddonsForRoom(room, index), RoomAddon::extraBed, &RoomAddon::type));
    return beds;
}

int maximumGuestCapacity(const Resvana &stay)
{
    return sumOfRooms(stay, [&](const Room &room) {
        // Two rooms for 2 persons with one extra bed between them hold 2 * 2 + 1 = 5 guests.
        return stay.bookedCountForRoom(*room) * room->maxPersons + extraBedsForRoom(stay, *room);
    });
}

bool isPayLater(const Resvana &stay)
{
    return std::ranges::none_of(stay.roomBlocks(), [](const Room &room) { return room->isDepositRequired; });
}

bool hasAnyNonRefundableRooms(const Resvana &stay)
{
    return std::ranges::any_of(stay.roomBlocks(), [](const Room &room) { return !room->refundable; });
}

QDateTime commonRefundableUntil(const Resvana &stay)
{
    const RZRoomBlocks &rooms = stay.roomBlocks();
    const QDateTime until = rooms.empty() ? QDateTime() : rooms.front()->refundableUntil;
    // The first room's deadline is the reference for the others. For an empty selection the test
    // passes, but the deadline is already invalid, so the result is invalid as well.
    const bool isCommon = std::ranges::all_of(
        rooms, [&](const Room &room) { return room->refundable && room->refundableUntil == until; });
    return isCommon ? until : QDateTime();
}

bool isDeal(const Resvana &stay)
{
    return std::ranges::any_of(stay.roomBlocks(), [](const Room &room) { return room->isDeal(); });
}

DealType dealType(const Resvana &stay)
{
    DealType type = DealType::None;
    for (const Room &room : stay.roomBlocks()) {
        const DealType other = Deal::of(*room).dealType;
        // Flash outranks LastMinute whatever the order of the rooms, and LastMinute replaces only
        // None. Other types are passed over, so isDeal() can be true while this returns None.
        if (other == DealType::Flash || (other == DealType::LastMinute && type == DealType::None))
            type = other;
    }
    return type;
}

int dealDiscount(const Resvana &stay)
{
    int largest = 0;
    for (const Room &room : stay.roomBlocks())
        largest = std::max(largest, Deal::of(*room).discount);
    return largest;
}

bool hasLumaroDeal(const Resvana &stay)
{
    return std::ranges::any_of(stay.roomBlocks(), [](const Room &room) { return room->isLumaroDeal; });
}

bool allRoomsAreCheapest(const Resvana &stay)
{
    const RZRoomBlocks &offered = orEmpty(stay.hotel()).rooms();
    return std::ranges::all_of(stay.roomBlocks(), [&](const Room &room) {
        // Only a strictly lower price counts, so equal prices share the lowest place: of offers at
        // 80, 80 and 100, both at 80 pass.
        return std::ranges::none_of(offered, [&](const Room &other) { return other->basePrice() < room->basePrice(); });
    });
}

static bool isLastRoomChosen(const Resvana &stay, const RZRoomBlock &room)
{
    return !stay.isRoomAvaliable(room);
}

bool allRoomsAreLastAvailable(const Resvana &stay)
{
    // Every offer of the property must be selected, not just the selected ones exhausted: with two
    // of three offers chosen this is false, even if neither has a room left.
    return stay.roomBlocks().size() >= orEmpty(stay.hotel()).rooms().size()
        && std::ranges::all_of(stay.roomBlocks(), [&](const Room &room) { return isLastRoomChosen(stay, *room); });
}

std::shared_ptr<const RZRoomBlock> lastAvailableRoomBlock(const Resvana &stay)
{
    const RZRoomBlocks &rooms = stay.roomBlocks();
    const auto last = std::ranges::find_if(rooms, [&](const Room &room) { return isLastRoomChosen(stay, *room); });
    return last == rooms.end() ? nullptr : *last;
}

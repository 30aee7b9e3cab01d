/*
 * Works out which rooms a party should take and what they cost. RoomGuests::inRooms spreads the
 * children over the requested rooms, then a Recommender places one requested room after another
 * and adds up the result. Its count of taken rooms carries over between calls of place, so a later
 * request can't get a room that an earlier one used up, and combination belongs after the last
 * call. The search works with pointers into the caller's offers, but the finished RoomCombination
 * holds copies.
 */
#include "servers/Methods/Rooms/RoomCombination.h"

#include "servers/Methods/Rooms/OfferTerms.h"

#include <algorithm>
#include <limits>
#include <numeric>

std::vector<RoomGuests> RoomGuests::inRooms(const QList<int> &adults, QList<int> childAges)
{
    std::vector<RoomGuests> rooms;
    for (const int count : adults)
        rooms.push_back({.adults = count});
    // Sorted, because a client may send the ages in another order.
    std::ranges::sort(childAges, std::greater());
    // With adults {2, 1} and ages {1, 8}, the eight-year-old comes first and joins the single
    // adult. Both rooms then have two guests, and the baby goes to the first, because min_element
    // returns the first of equals.
    for (const int age : childAges) {
        // Children need at least one room to go to, since an empty list has no smallest element. A
        // second baby in a room counts as a child, and so needs a bed.
        RoomGuests &room = *std::ranges::min_element(rooms, {}, &RoomGuests::total);
        // A room has space for one cot.
        ++(age <= oldestBaby && room.babies == 0 ? room.babies : room.children);
    }
    return rooms;
}

namespace {

class Recommender
{
public:
    Recommender(const std::vector<WorldOffer> &offers, const WorldProperty &property, int nights)
        : offers_(offers), property_(property), nights_(nights)
    {
    }

    // Adds the cheapest rooms for the guests of a requested room. Returns false if too few are left.
    bool place(const RoomGuests &guests)
    {
        // The choice is empty if no rooms fit, and also if nobody needs a bed. Both make this
        // return false.
        auto [price, chosen] = cheapestRooms(guests.sleepers());
        // A room with an extra bed has to be cheaper; at the same price the rooms with enough beds
        // win.
        if (const auto [bedPrice, offer] = cheapestWithExtraBed(guests); offer && bedPrice < price)
            chosen = {offer};
        if (chosen.empty())
            return false;
        // The largest rooms are filled first. Two adults and three children in rooms for 3 and 2
        // become one adult with two children, then one adult with one child.
        std::ranges::stable_sort(chosen, std::greater(), [](const WorldOffer *offer) { return offer->room.persons; });

        RoomGuests waiting = guests;
        for (size_t index = 0; index < chosen.size(); ++index) {
            const WorldOffer &offer = *chosen[index];
            const bool isLast = index + 1 == chosen.size();
            // Every room gets an adult, if there are enough.
            const int adultsForOthers = int(chosen.size() - index) - 1;
            // The max holds back an adult for each later room but wants at least one here. The
            // outer min limits that to the adults still waiting and to the beds, so with fewer
            // adults than rooms the last rooms get none.
            const int adults =
                std::min(std::max(waiting.adults - adultsForOthers, 1), std::min(waiting.adults, offer.room.persons));
            // The last room takes all children that remain, even one more than it has beds for.
            // That is how the choice with an extra bed reaches add.
            const int children = isLast ? waiting.children : std::min(waiting.children, offer.room.persons - adults);
            add(offer, {adults, children, waiting.babies});
            waiting = {waiting.adults - adults, waiting.children - children, 0};
        }
        return true;
    }

    RoomCombination combination() const
    {
        RoomCombination combination{.rooms = rooms_};
        std::map<QString, int> counts; // by offer
        for (const RoomCombination::Room &room : rooms_) {
            const int count = ++counts[blockId(room.offer)];
            const double extras = room.extraBedsPrice + room.cotsPrice;
            // Charges the step from count - 1 to count rooms, so several rooms of one offer
            // together cost what priceOfRooms says for their number, even if that isn't a multiple
            // of the price of one.
            combination.price += room.offer.priceOfRooms(count) - room.offer.priceOfRooms(count - 1) + extras;
            combination.usualPrice += room.offer.usualPrice + extras;
        }
        return combination;
    }

private:
    using Offers = std::vector<const WorldOffer *>;
    struct Choice
    {
        // Infinity marks a number of guests that has no rooms yet. It stays infinite when a price
        // is added, so no choice is built on top of it.
        double price = std::numeric_limits<double>::infinity();
        Offers offers;
    };

    // Offers of the same room share its count, whatever their terms.
    int left(const WorldOffer &offer) const { return offer.left - taken_.value(offer.room.id); }

    // A couple gets two beds in a dormitory only if no room holds both.
    bool maySplit(const WorldOffer &offer, int sleepers) const
    {
        const auto holdsAll = [&](const WorldOffer &one) { return one.room.persons >= sleepers && left(one) > 0; };
        return sleepers > 2
            || (property_.kind == PropertyKind::Hostel && offer.room.persons == 1
                && std::ranges::none_of(offers_, holdsAll));
    }

    // Fills a table with the cheapest rooms for each number of guests, adding one room at a time.
    // For three guests, a double at 100 with two left gives 100 for two guests and 200 for three;
    // a single at 70 then brings three down to 100 + 70 = 170.
    Choice cheapestRooms(int sleepers) const
    {
        std::vector<Choice> bestFor(size_t(sleepers) + 1); // by the number of guests that have a bed
        bestFor[0].price = 0;
        QSet<qint64> seen;
        for (const WorldOffer &offer : offers_) {
            const int persons = offer.room.persons;
            if (seen.contains(offer.room.id) || (persons < sleepers && !maySplit(offer, sleepers)))
                continue;
            seen.insert(offer.room.id); // its other offers cost more
            // No more rooms than the guests could fill: five guests take at most (5 + 2 - 1) / 2 =
            // 3 doubles.
            const int most = std::min(left(offer), (sleepers + persons - 1) / persons);
            for (int count = 0; count < most; ++count) {
                // Downwards, so that the smaller numbers looked up here don't contain this room
                // yet. Upwards, a single pass could use it several times and exceed what is left.
                for (int guests = sleepers; guests > 0; --guests) {
                    const Choice &others = bestFor[size_t(std::max(guests - persons, 0))];
                    if (others.price + offer.price >= bestFor[size_t(guests)].price)
                        continue;
                    Choice better{others.price + offer.price, others.offers};
                    better.offers.push_back(&offer);
                    bestFor[size_t(guests)] = std::move(better);
                }
            }
        }
        return bestFor.back();
    }

    // One child can sleep in an extra bed.
    std::pair<double, const WorldOffer *> cheapestWithExtraBed(const RoomGuests &guests) const
    {
        std::pair<double, const WorldOffer *> cheapest{std::numeric_limits<double>::infinity(), nullptr};
        for (const WorldOffer &offer : offers_) {
            const auto bed = addonPrice(offer, OfferAddon::ExtraBed);
            // The room has to be exactly one bed short, because it gets one extra bed and no more.
            if (guests.children == 0 || !bed || left(offer) <= 0 || offer.room.persons + 1 != guests.sleepers())
                continue;
            if (offer.price + *bed < cheapest.first)
                cheapest = {offer.price + *bed, &offer};
        }
        return cheapest;
    }

    std::optional<double> addonPrice(const WorldOffer &offer, OfferAddon::Type type) const
    {
        // No value means that the property doesn't offer the addon, while 0 means that it is free,
        // as a cot is.
        const std::vector<OfferAddon> addons = addonsOf(offer, property_);
        const auto addon = std::ranges::find(addons, type, &OfferAddon::type);
        return addon == addons.end() ? std::nullopt : std::optional(addon->pricePerNight * nights_);
    }

    void add(const WorldOffer &offer, const RoomGuests &guests)
    {
        ++taken_[offer.room.id];
        const int beds = std::max(guests.sleepers() - offer.room.persons, 0);
        const std::optional<double> cot =
            guests.babies > 0 ? addonPrice(offer, OfferAddon::BabyCot) : std::optional<double>();
        rooms_.push_back({.offer = offer,
                          .guests = guests,
                          .extraBeds = beds,
                          .cots = cot.has_value(),
                          .extraBedsPrice = beds > 0 ? beds * addonPrice(offer, OfferAddon::ExtraBed).value_or(0) : 0,
                          .cotsPrice = cot.value_or(0)});
    }

    const std::vector<WorldOffer> &offers_;
    const WorldProperty &property_;
    const int nights_;
    QHash<qint64, int> taken_; // by room type
    std::vector<RoomCombination::Room> rooms_;
};

} // namespace

std::optional<RoomCombination> RoomCombination::cheapest(const std::vector<WorldOffer> &offers,
                                                         const WorldProperty &property, int nights,
                                                         const std::vector<RoomGuests> &requested)
{
    Recommender recommender(offers, property, nights);
    for (const RoomGuests &guests : requested) {
        if (!recommender.place(guests))
            return {};
    }
    return recommender.combination();
}

std::optional<RoomCombination> RoomCombination::cheapest(const std::vector<WorldOffer> &offers,
                                                         const WorldProperty &property, const WorldStay &stay)
{
    return cheapest(offers, property, stay.nights, RoomGuests::inRooms(stay.adultsByRoom(), stay.childAges));
}

int RoomCombination::roomsLeft() const
{
    // By room type, so that a type chosen twice counts once: two rooms of a type with 4 left and
    // one of a type with 3 left give 7, not 11.
    std::map<qint64, int> leftByType;
    for (const Room &room : rooms)
        leftByType[room.offer.room.id] = room.offer.left;
    return std::transform_reduce(leftByType.begin(), leftByType.end(), 0, std::plus(),
                                 [](const auto &type) { return type.second; });
}

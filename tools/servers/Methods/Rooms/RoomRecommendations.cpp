#include "servers/Methods/Rooms/RoomRecommendations.h"

#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <algorithm>

namespace {

struct Occupants
{
    int adults = 0, children = 0, babies = 0;
};

// The call doesn't say which room a child belongs to, so they are shared out in turn.
std::vector<Occupants> requestedRooms(const ServerCall &call)
{
    constexpr int oldestBaby = 1;
    std::vector<Occupants> rooms;
    for (const qint64 adults : call.integers("rec_guest_qty"))
        rooms.push_back({.adults = int(adults)});
    if (rooms.empty())
        rooms.push_back({.adults = int(call.integer("recommend_for"))});

    size_t next = 0;
    for (const qint64 age : call.integers("rec_children_age")) {
        Occupants &room = rooms[next++ % rooms.size()];
        ++(age <= oldestBaby ? room.babies : room.children);
    }
    return rooms;
}

class Recommender
{
public:
    Recommender(const std::vector<WorldOffer> &offers, const WorldProperty &property, int nights)
        : offers_(offers), property_(property), nights_(nights)
    {
    }

    // Adds as many rooms as the occupants need. Returns false if too few are left.
    bool place(Occupants waiting)
    {
        while (waiting.adults + waiting.children > 0) {
            const WorldOffer *offer = bestOffer(waiting);
            if (!offer)
                return false;
            const int adults = std::min(waiting.adults, offer->room.persons);
            const int children = std::min(waiting.children, capacity(*offer, waiting) - adults);
            add(*offer, {adults, children, waiting.babies});
            waiting = {waiting.adults - adults, waiting.children - children, 0};
        }
        return true;
    }

    const QVariantList &rooms() const { return rooms_; }

private:
    std::optional<double> addonPrice(const WorldOffer &offer, OfferAddon::Type type) const
    {
        for (const OfferAddon &addon : addonsOf(offer, property_)) {
            if (addon.type == type)
                return addon.pricePerNight * nights_;
        }
        return {};
    }

    // One child can sleep in an extra bed.
    int capacity(const WorldOffer &offer, const Occupants &occupants) const
    {
        return offer.room.persons + (occupants.children > 0 && addonPrice(offer, OfferAddon::ExtraBed));
    }

    // The cheapest room that is large enough, else the largest there is.
    const WorldOffer *bestOffer(const Occupants &occupants) const
    {
        const WorldOffer *largest = nullptr;
        for (const WorldOffer &offer : offers_) {
            if (taken_.value(offer.room.id) >= offer.left)
                continue;
            if (capacity(offer, occupants) >= occupants.adults + occupants.children)
                return &offer;
            if (!largest || offer.room.persons > largest->room.persons)
                largest = &offer;
        }
        return largest;
    }

    void add(const WorldOffer &offer, const Occupants &occupants)
    {
        ++taken_[offer.room.id];
        const int beds = std::max(occupants.adults + occupants.children - offer.room.persons, 0);
        const std::optional<double> cotPrice = addonPrice(offer, OfferAddon::BabyCot);
        const int cots = cotPrice && occupants.babies > 0;
        rooms_ += QVariantMap{{"block_id", blockId(offer)},
                              {"adults", occupants.adults},
                              {"children", occupants.children},
                              {"babies", occupants.babies},
                              {"number_of_extra_beds_for_children", beds},
                              {"extra_beds_for_children_price_in_hotel_currency",
                               beds * addonPrice(offer, OfferAddon::ExtraBed).value_or(0)},
                              {"number_of_extra_babycots", cots},
                              {"extra_babycots_price_in_hotel_currency", cots * cotPrice.value_or(0)}};
    }

    const std::vector<WorldOffer> &offers_;
    const WorldProperty &property_;
    const int nights_;
    QHash<qint64, int> taken_; // by room type
    QVariantList rooms_;
};

} // namespace

QVariantList roomRecommendations(const std::vector<WorldOffer> &offers, const WorldProperty &property, int nights,
                                 const ServerCall &call)
{
    Recommender recommender(offers, property, nights);
    for (const Occupants &occupants : requestedRooms(call)) {
        if (!recommender.place(occupants))
            return {};
    }
    return recommender.rooms();
}

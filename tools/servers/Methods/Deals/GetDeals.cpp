/*
 * Answers with the properties of one city that have a deal for the asked dates. The city, the
 * nights and the exchange rate are settled first, then the guest is set on the stay, and only then
 * are the properties priced, in order of popularity. Each one with a deal becomes a map, until the
 * limit is reached.
 */
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/Methods/Rooms/RoomInventory.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/Methods/StayArguments.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

static QVariant getDeals(const ServerCall &call, World &world)
{
    const AtlasPlace *city = world.atlas().find(PlaceKind::City, call.integer("ufi"));
    const QDate checkin = call.day("checkin");
    const int nights = nightsBetween(checkin, call.day("checkout"));
    // An unknown city or a stay of no nights ends here, so the code below can dereference the
    // city.
    if (!city || !nights)
        return serverFault(ServerFaultCode::MissingArgument, call, "checkin, checkout and ufi name no stay");
    const std::map<QString, double> &rates = world.atlas().exchangeRates();
    const QString currency = world.city(*city).currency();
    // A currency without a rate falls back to the city's own, which makes the rate below 1.
    const QString wanted = rates.contains(call.text("currency_code")) ? call.text("currency_code") : currency;
    // With a rate of 1.2 for the wanted currency and 0.8 for the city's, the factor is 1.5 and a
    // price of 100 is sent as 150. The products aren't rounded.
    const double rate = rates.at(wanted) / rates.at(currency);

    WorldStay stay{.arrival = checkin, .nights = nights};
    // Must come before the loop, because both the offers and the choice of rooms are worked out
    // from this stay.
    setGuest(stay, call, world);
    const RoomInventory inventory(world);
    const auto photoOf = [](const WorldProperty &property) {
        // Needs at least one photo for the property, as front() has no fallback.
        return QStringLiteral("/images/hotel/max600/%1.jpg").arg(WorldPhoto::of(property).front().id);
    };
    QVariantList deals;
    for (const WorldProperty *property : world.city(*city).byPopularity()) {
        const auto rooms = RoomCombination::cheapest(inventory.offers(*property, stay), *property, stay);
        if (!rooms || rooms->mainOffer().deal == WorldDeal::None)
            continue;
        const WorldOffer &offer = rooms->mainOffer();
        // Tested only once a further deal is found, so properties without one don't use up the
        // limit. A limit of 0 gives an empty list.
        if (deals.size() == call.integer("limit", 100))
            break;
        // The prices are those of the whole combination, while the room's id and name come from
        // its main offer. Properties without a deal were skipped above, so exactly one of
        // secret_deal and smart_deal is true.
        deals +=
            QVariantMap{{"hotel_id", property->id},
                        {"hotel_name", property->name()},
                        {"stars", int(property->shownStars())},
                        {"accommodation_type_id", property->accommodationType()},
                        {"deal_photo", photoOf(*property)},
                        {"hotel_url", QStringLiteral("/hotel/%1/%2.html").arg(city->countryCode).arg(property->id)},
                        {"review_score", property->shownScore()},
                        {"review_score_word", scoreWord(property->shownScore(), call.language())},
                        {"city", city->name},
                        {"city_trans", world.atlas().name(*city, call.language())},
                        {"price", rooms->price * rate},
                        {"rack_rate", rooms->usualPrice * rate},
                        {"room_id", QString::number(offer.room.id)},
                        {"room_name", phrase(QStringLiteral("room_%1").arg(offer.room.name), call.language())},
                        {"lumaro_deal", property->hasMemberDiscount()},
                        {"secret_deal", offer.deal != WorldDeal::Smart},
                        {"smart_deal", offer.deal == WorldDeal::Smart}};
    }
    return QVariantMap{{"result", deals},
                       {"city_image_url", QStringLiteral("/images/city/max600/%1.jpg").arg(city->id)}};
}
SERVER_METHOD("mobile.getDeals", getDeals);

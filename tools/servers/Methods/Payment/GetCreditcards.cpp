#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

static QVariant getCreditcards(const ServerCall &call, World &world)
{
    struct Card
    {
        int type; // in the application's table
        double accepted;
    };
    constexpr Card cards[] = {{2, 1}, {3, 1}, {1, 0.7}, {5, 0.4}, {7, 0.35}, {10, 0.4}, {11, 0.2}, {36, 0.25}};
    QVariantList accepted;
    for (const WorldProperty *property : requestedProperties(call, world)) {
        WorldRandom rng(WorldRandom::seed(property->seed, 11));
        const bool needsCode = property->seed % 4 == 0;
        for (const Card &card : cards) {
            constexpr int maestro = 10;
            if (rng.chance(card.accepted))
                accepted += QVariantMap{
                    {"hotel_id", property->id},         {"creditcard_id", card.type}, {"payable", true},
                    {"bookable", card.type != maestro}, {"is_direct_payment", false}, {"cvc_required", needsCode}};
        }
    }
    return accepted;
}
SERVER_METHOD("resvanas.getCreditcards", getCreditcards);

/*
 * Answers with one flat list that has an entry for each pair of a requested property and a card
 * type it takes. A property that takes only cash adds no entries.
 */
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getCreditcards(const ServerCall &call, World &world)
{
    QVariantList accepted;
    for (const WorldProperty *property : requestedProperties(call, world)) {
        for (const int type : payableCardTypes(*property)) {
            accepted += QVariantMap{{"hotel_id", property->id},
                                    {"creditcard_id", type},
                                    {"payable", true},
                                    {"bookable", isBookableCardType(type)},
                                    {"is_direct_payment", takesDirectPayment(*property) && isBookableCardType(type)},
                                    {"cvc_required", requiresCVC(*property, type)}};
        }
    }
    return accepted;
}
SERVER_METHOD("resvanas.getCreditcards", getCreditcards);

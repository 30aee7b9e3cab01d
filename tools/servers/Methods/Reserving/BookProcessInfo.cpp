/*
 * Answers a call about an order of rooms with its prices, taxes and times of payment. RoomOrder
 * reads the call first, and if it reports no fault, a Quote adds the lines to a PaymentPlan and
 * builds the response from both. The same breakdown serves the whole order and each block, so
 * their taxes and totals follow the same rules. The order, the call and the atlas are kept as
 * references and must outlive the Quote.
 */
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Payment/PaymentPlan.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reserving/RoomOrder.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

class Quote
{
public:
    Quote(const RoomOrder &order, const ServerCall &call, const WorldAtlas &atlas)
        : order_(order), property_(*order.property), call_(call), atlas_(atlas)
    {
        // The plan must be complete before response(), which compares its parts with its total.
        for (const RoomOrder::Line &line : order.lines)
            plan_.add(line.price(), paymentTimeOf(line.offer, property_, order.stay));
    }

    QVariantMap response() const
    {
        QVariantMap blocks;
        for (const RoomOrder::Line &line : order_.lines)
            blocks.insert(blockId(line.offer), blockPrice(line));
        QVariantMap whole = breakdown(order_.lines);
        whole.insert("blocks", blocks);

        const bool isDirect =
            (takesDirectPayment(property_) || usesTransfer(property_)) && call_.flag("use_direct_payment");
        // These flags are for orders that are paid in one go. With 200 of 300 due at the property
        // and 100 when reserving, all of them are false.
        QVariantMap response{{"price_and_breakdown", whole},
                             {"show_pay_at_stay_full_price", plan_.atProperty == plan_.total()},
                             {"show_pay_today_full_price", plan_.whenReserving == plan_.total()},
                             {"show_pay_today_zero", plan_.atProperty == plan_.total()}};
        if (isDirect)
            response.insert("direct_payment", directPayment());
        return response;
    }

private:
    QString pretty(double amount) const { return phraseForPrice(amount, property_.city->currency(), call_.language()); }

    // Gives each amount twice, as text and as a number: "value" comes with "value_raw".
    QVariantMap amount(const QString &key, double value) const { return {{key, pretty(value)}, {key + "_raw", value}}; }

    QVariantMap charge(const char *name, const char *inclusion, const QString &description, double value) const
    {
        QVariantMap charge = amount("value", value);
        charge.insert({{"charge_group", "tax"},
                       {"name", phrase(name, call_.language())},
                       {"inclusion_type", inclusion},
                       {"value_desc", description}});
        return charge;
    }

    // Without add-ons, which the client adds.
    QVariantMap breakdown(const std::vector<RoomOrder::Line> &lines) const
    {
        double price = 0, tax = 0;
        for (const RoomOrder::Line &line : lines) {
            price += line.price();
            // The city tax is worked out for one room and multiplied here, whereas the line's
            // price is added as it is.
            tax += cityTaxOfStay(property_, order_.stay.nights) * line.count;
        }
        // The city tax comes on top of the price, so it raises the later two sums. VAT is part of
        // the price already and is listed without being added.
        QVariantMap total = amount("sum_included", price);
        total.insert(amount("sum_incexcluded", price + tax));
        total.insert(amount("sum_total", price + tax));
        if (call_.has("bb_rewards_partner_id"))
            total.insert("bb_rewards_points", bonusPoints(price, property_, atlas_));
        // Takes the VAT out of a price that includes it: at a rate of 10 percent, 110 would
        // contain 110 * 10 / 110 = 10.
        const QVariantList charges{
            charge("vat", "included", phraseForPercent(vat, call_.language()), price * vat / (100 + vat)),
            charge("city_tax", "excluded", "", tax)};
        return {{"total", total}, {"charges", charges}};
    }

    QVariantMap blockPrice(const RoomOrder::Line &line) const
    {
        // The entry at index 0 is for one room, the next for two, up to the number that is left.
        // With none left, the list is empty.
        QVariantList prices;
        for (int rooms = 1; rooms <= line.offer.left; ++rooms)
            prices += line.offer.priceOfRooms(rooms);
        return {{"incremental_prices", prices}, {"price_and_breakdown_per_stay", QVariantList{breakdown({line})}}};
    }

    QVariantMap directPayment() const
    {
        QVariantList methods;
        // A card type must be payable at the property and bookable as well.
        for (const int type : payableCardTypes(property_)) {
            if (isBookableCardType(type))
                methods += QVariantMap{{"creditcard_id", type}, {"cvc_required", requiresCVC(property_, type)}};
        }
        // The schedule is sent in either case. This flag tells whether to show it: if something is
        // paid in parts, or if the call says that the app supports schedules.
        return {{"is_only_rmp", true},
                {"show_schedule", plan_.inParts > 0 || call_.flag("app_supports_nr_payment_schedule")},
                {"payment_methods", methods},
                {"schedule",
                 scheduleResponse(plan_.parts(order_.refundableUntil(), order_.stay.arrival), order_.stay.arrival,
                                  property_.city->currency(), call_.language())}};
    }

    const RoomOrder &order_;
    const WorldProperty &property_;
    const ServerCall &call_;
    const WorldAtlas &atlas_;
    PaymentPlan plan_;
};

} // namespace

// Quotes the current prices, whatever prices the call names.
static QVariant bookProcessInfo(const ServerCall &call, World &world)
{
    // The fault must be checked first, because a Quote dereferences the order's property.
    const RoomOrder order(call, world);
    return order.fault.isValid() ? order.fault : Quote(order, call, world.atlas()).response();
}
SERVER_METHOD("mobile.bookProcessInfo", bookProcessInfo);

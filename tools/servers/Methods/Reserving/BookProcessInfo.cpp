#include "servers/Methods/Payment/Cards.h"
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
    }

    QVariantMap response() const
    {
        QVariantMap blocks;
        for (const RoomOrder::Line &line : order_.lines)
            blocks.insert(blockId(line.offer), blockPrice(line));
        QVariantMap whole = breakdown(order_.lines);
        whole.insert("blocks", blocks);

        const bool isDirect = takesDirectPayment(property_) && call_.flag("use_direct_payment");
        QVariantMap response{{"price_and_breakdown", whole},
                             {"show_pay_at_stay_full_price", !isDirect && order_.isRefundable()},
                             {"show_pay_today_full_price", !order_.isRefundable()},
                             {"show_pay_today_zero", !isDirect && order_.isRefundable()}};
        if (isDirect)
            response.insert("direct_payment", directPayment());
        return response;
    }

private:
    QString pretty(double amount) const { return phraseForPrice(amount, property_.city->currency(), call_.language()); }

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
            tax += cityTaxOfStay(property_, order_.stay.nights) * line.count;
        }
        QVariantMap total = amount("sum_included", price);
        total.insert(amount("sum_incexcluded", price + tax));
        total.insert(amount("sum_total", price + tax));
        if (call_.has("bb_rewards_partner_id"))
            total.insert("bb_rewards_points", bonusPoints(price, property_, atlas_));
        const QVariantList charges{charge("vat", "included", QString::number(vat) + u'%', price * vat / (100 + vat)),
                                   charge("city_tax", "excluded", "", tax)};
        return {{"total", total}, {"charges", charges}};
    }

    QVariantMap blockPrice(const RoomOrder::Line &line) const
    {
        QVariantList prices;
        for (int rooms = 1; rooms <= line.offer.left; ++rooms)
            prices += line.offer.priceOfRooms(rooms);
        return {{"incremental_prices", prices}, {"price_and_breakdown_per_stay", QVariantList{breakdown({line})}}};
    }

    QVariantMap instalment(int sequence, double due, const char *unit, double value, const QVariantMap &when) const
    {
        QVariantMap entry{{"sequence", sequence},
                          {"amount", due},
                          {"amount_pretty", pretty(due)},
                          {"value_units", unit},
                          {"value", value}};
        entry.insert(when);
        return entry;
    }

    // Refundable rooms: a deposit now, a fixed sum when free cancellation ends, and the rest on arrival.
    QVariantList schedule() const
    {
        const double price = order_.price();
        const QVariantMap now{{"due_at_resvana", true}};
        if (!order_.isRefundable())
            return {instalment(1, price, "percentage", 100, now)};
        const auto on = [this](QDate day) {
            return QVariantMap{{"due_epoch", QDateTime(day, QTime(12, 0), Qt::UTC).toSecsSinceEpoch()},
                               {"terms_interval_seconds", day.daysTo(order_.stay.arrival) * 24 * 60 * 60},
                               {"due_at_checkin", day == order_.stay.arrival}};
        };
        const double deposit = std::round(price * 0.3), fixedSum = std::round(price * 0.2);
        return {instalment(1, deposit, "percentage", 30, now),
                instalment(2, fixedSum, "absolute", fixedSum, on(*order_.lines.front().offer.refundableUntil)),
                instalment(3, price - deposit - fixedSum, "percentage", 50, on(order_.stay.arrival))};
    }

    QVariantMap directPayment() const
    {
        QVariantList methods;
        for (const int type : payableCardTypes(property_)) {
            if (isBookableCardType(type))
                methods += QVariantMap{{"creditcard_id", type}, {"cvc_required", requiresCVC(property_, type)}};
        }
        return {{"is_only_rmp", true},
                {"show_schedule", order_.isRefundable() || call_.flag("app_supports_nr_payment_schedule")},
                {"payment_methods", methods},
                {"schedule", schedule()}};
    }

    const RoomOrder &order_;
    const WorldProperty &property_;
    const ServerCall &call_;
    const WorldAtlas &atlas_;
};

} // namespace

// Quotes the current prices, whatever prices the call names.
static QVariant bookProcessInfo(const ServerCall &call, World &world)
{
    const RoomOrder order(call, world);
    return order.fault.isValid() ? order.fault : Quote(order, call, world.atlas()).response();
}
SERVER_METHOD("mobile.bookProcessInfo", bookProcessInfo);

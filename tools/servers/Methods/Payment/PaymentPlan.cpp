#include "servers/Methods/Payment/PaymentPlan.h"

#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/World/WorldOffer.h"

#include <QTimeZone>

PaymentTime paymentTimeOf(const WorldOffer &offer, const WorldProperty &property, const WorldStay &stay)
{
    if (offer.refundableUntil)
        return takesDirectPayment(property) ? PaymentTime::InParts : PaymentTime::AtProperty;
    // Where no card is needed, none can be charged.
    return property.isHome() || needsNoCard(property, stay, 1) ? PaymentTime::AtProperty : PaymentTime::WhenReserving;
}

const char *prepaymentPhrase(PaymentTime time)
{
    switch (time) {
    case PaymentTime::AtProperty: return "prepay_none";
    case PaymentTime::WhenReserving: return "prepay_full";
    case PaymentTime::InParts: return "prepay_parts";
    }
    return nullptr;
}

void PaymentPlan::add(double price, PaymentTime time)
{
    switch (time) {
    case PaymentTime::AtProperty: atProperty += price; break;
    case PaymentTime::WhenReserving: whenReserving += price; break;
    case PaymentTime::InParts: inParts += price; break;
    }
}

double PaymentPlan::paidWhenReserving() const
{
    return whenReserving + std::round(inParts * 0.3);
}

std::vector<PaymentPlan::Part> PaymentPlan::parts(QDate refundableUntil, QDate arrival) const
{
    const double second = std::round(inParts * 0.2);
    std::vector<Part> parts{
        {paidWhenReserving(), {}}, {second, refundableUntil}, {total() - paidWhenReserving() - second, arrival}};
    std::erase_if(parts, [](const Part &part) { return part.amount < 0.005; });
    return parts;
}

QVariantList scheduleResponse(const PaymentPlan &plan, QDate refundableUntil, QDate arrival, const QString &currency,
                              const QString &language)
{
    QVariantList schedule;
    double paid = 0, paidShare = 0;
    for (const PaymentPlan::Part &part : plan.parts(refundableUntil, arrival)) {
        // Rounded so that all shares add up to 100. The application's summary leaves out a part without a share.
        paid += part.amount;
        const double share = std::round(100 * paid / plan.total()) - paidShare;
        paidShare += share;
        QVariantMap entry{{"sequence", schedule.size() + 1},
                          {"amount", part.amount},
                          {"amount_pretty", phraseForPrice(part.amount, currency, language)},
                          {"value_units", "percentage"},
                          {"value", share}};
        if (part.due.isValid()) {
            const QDateTime due(part.due, QTime(12, 0), Qt::UTC);
            const qint64 days = part.due.daysTo(arrival);
            entry.insert({{"due_epoch", due.toSecsSinceEpoch()},
                          {"due_utc", due.toString(u"yyyy-MM-dd HH:mm:ss")},
                          {"terms_interval_seconds", days * 24 * 60 * 60},
                          {"terms_interval_days", days},
                          {"due_at_checkin", part.due == arrival}});
        } else {
            entry.insert("due_at_resvana", true);
        }
        schedule += entry;
    }
    return schedule;
}

/*
 * Decides when a room is paid, describes that in words, and splits the price into dated parts. The
 * time follows from the property's kind and from whether the offer is refundable, unless no card
 * is needed. Callers add each price to a plan with its time, let parts() split the sums, and pass
 * the result to scheduleResponse(). The texts and the plan use the same PaymentTime, so that
 * conditions and amounts agree.
 */
#include "servers/Methods/Payment/PaymentPlan.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/World/WorldOffer.h"

#include <QTimeZone>

static PaymentTime usualPaymentTime(const WorldProperty &property, bool isRefundable)
{
    // Only refundable rooms are paid in parts, and only fixed ones in full when reserving.
    if (isRefundable)
        return takesDirectPayment(property) || takesDeposit(property) ? PaymentTime::InParts : PaymentTime::AtProperty;
    return property.isHome() ? PaymentTime::AtProperty : PaymentTime::WhenReserving;
}

// Shared by paymentTimeOf() and prepaymentRules(). With different values, the summary would
// announce another last-minute rule than the rooms follow.
static constexpr int daysAheadWithoutCard = 1;

PaymentTime paymentTimeOf(const WorldOffer &offer, const WorldProperty &property, const WorldStay &stay)
{
    // Where no card is needed, none can be charged.
    return needsNoCard(property, stay, daysAheadWithoutCard)
        ? PaymentTime::AtProperty
        : usualPaymentTime(property, offer.refundableUntil.has_value());
}

QString prepaymentText(PaymentTime time, const WorldProperty &property, const QString &language)
{
    switch (time) {
    case PaymentTime::AtProperty:
        return takesOnlyCash(property)
            ? joinedSentences({phrase("prepay_none", language), phrase("cash_only", language)}, language)
            : phrase("prepay_none", language);
    case PaymentTime::WhenReserving: return phrase("prepay_full", language);
    case PaymentTime::InParts: return phrase("prepay_parts", language);
    }
    return {};
}

QString prepaymentRules(const WorldProperty &property, const QString &language)
{
    const PaymentTime refundable = usualPaymentTime(property, true), fixed = usualPaymentTime(property, false);
    // The two can only be equal as AtProperty, so one text then covers all rooms.
    if (refundable == fixed)
        return prepaymentText(fixed, property, language);
    const QString rule =
        phrase(refundable == PaymentTime::InParts ? "prepay_by_room_parts" : "prepay_by_room", language);
    // A sample stay that arrives tomorrow, to find out whether the property does without a card at
    // short notice.
    const WorldStay lastMinute{.arrival = Calendar::today().addDays(daysAheadWithoutCard)};
    return needsNoCard(property, lastMinute, daysAheadWithoutCard)
        ? joinedSentences({rule, phrase("prepay_last_minute", language)}, language)
        : rule;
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
    // Only the 30% deposit is rounded to a whole amount: 55 in parts gives 16.5, so 17 is due at
    // once.
    return whenReserving + std::round(inParts * 0.3);
}

std::vector<PaymentPlan::Part> PaymentPlan::parts(QDate refundableUntil, QDate arrival,
                                                  std::optional<double> paidEarlier) const
{
    // An earlier payment replaces the deposit, but can't exceed the new total, or the rest would
    // become negative.
    double first = std::min(paidEarlier.value_or(paidWhenReserving()), total());
    // By the second date, half of the amount in parts is due, apart from rounding. For 200, that
    // is 60 and then 40. If 80 was paid earlier, 20 remains for the second part; if 120 was,
    // nothing does, and the last part shrinks to 80.
    double second = std::max(paidWhenReserving() + std::round(inParts * 0.2) - first, 0.0);
    if (!refundableUntil.isValid()) // nothing is due later than at once
        first += std::exchange(second, 0);
    std::vector<Part> parts{{first, {}}, {second, refundableUntil}, {total() - first - second, arrival}};
    // Drops empty parts and remainders of floating-point arithmetic below half a cent. A plan
    // without a price has no parts at all.
    std::erase_if(parts, [](const Part &part) { return part.amount < 0.005; });
    return parts;
}

QVariantList scheduleResponse(const std::vector<PaymentPlan::Part> &parts, QDate arrival, const QString &currency,
                              const QString &language)
{
    double total = 0;
    for (const PaymentPlan::Part &part : parts)
        total += part.amount;
    QVariantList schedule;
    double paid = 0, paidShare = 0;
    for (const PaymentPlan::Part &part : parts) {
        // Rounded so that all shares add up to 100. The application's summary leaves out a part without a share.
        paid += part.amount;
        // The running total is rounded, not the single share: three equal parts reach 33, 67 and
        // 100, and so get 33, 34 and 33.
        const double share = std::round(100 * paid / total) - paidShare;
        paidShare += share;
        QVariantMap entry{{"sequence", schedule.size() + 1},
                          {"amount", part.amount},
                          {"amount_pretty", phraseForPrice(part.amount, currency, language)},
                          {"value_units", "percentage"},
                          {"value", share}};
        // An invalid date means due on reserving. Other parts are due at noon UTC; one that is due
        // three days before arrival has an interval of 259200 seconds, and one on arrival has 0.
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

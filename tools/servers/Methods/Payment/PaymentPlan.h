#pragma once

#include <QVariantMap>

#include <optional>
#include <vector>

struct WorldOffer;
struct WorldProperty;
struct WorldStay;

// When a room is paid. Its conditions, the form and the confirmation all follow from it.
enum class PaymentTime { AtProperty, WhenReserving, InParts };

PaymentTime paymentTimeOf(const WorldOffer &offer, const WorldProperty &property, const WorldStay &stay);
// The room's condition.
QString prepaymentText(PaymentTime time, const WorldProperty &property, const QString &language);
// The conditions of all rooms of a property in short.
QString prepaymentRules(const WorldProperty &property, const QString &language);

struct PaymentPlan
{
    struct Part
    {
        double amount = 0;
        QDate due; // invalid when it is due on reserving
    };

    void add(double price, PaymentTime time);
    double total() const { return whenReserving + inParts + atProperty; }
    double paidWhenReserving() const;
    // A deposit, another part when free cancellation ends, and the rest on arrival. What was paid before the plan
    // changed stays paid, and is counted towards the parts that are due first.
    std::vector<Part> parts(QDate refundableUntil, QDate arrival, std::optional<double> paidEarlier = {}) const;

    double whenReserving = 0, inParts = 0, atProperty = 0;
};

// The entries that a quote and a reservation have in common.
QVariantList scheduleResponse(const std::vector<PaymentPlan::Part> &parts, QDate arrival, const QString &currency,
                              const QString &language);

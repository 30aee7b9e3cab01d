#pragma once

#include "servers/Methods/Payment/PaymentPlan.h"

struct StoredRecord;

// What we collect for the property of a reservation. Extras are paid on arrival.
struct CollectedPayment
{
    explicit CollectedPayment(const StoredRecord &reservation);

    bool isPaid(const PaymentPlan::Part &part) const;
    double total() const;
    double paid() const;

    std::vector<PaymentPlan::Part> parts; // none if everything is paid at the property
};

PaymentTime paymentTimeOf(const StoredRecord &reservation, const QVariantMap &room);

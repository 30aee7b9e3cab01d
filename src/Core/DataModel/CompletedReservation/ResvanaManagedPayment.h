#pragma once

#include "Core/Support/CurrencyCode.h"

#include <QDateTime>

#include <optional>
#include <vector>

// One instalment of a managed payment.
struct ResvanaManagedPaymentSchedule
{
    explicit ResvanaManagedPaymentSchedule(const QVariantMap &entry);

    std::optional<qint64> sequence;
    std::optional<double> amount;
    QString amountPretty;
    std::optional<double> value; // its share of the whole
    QString valueUnits;
    std::optional<qint64> termsIntervalDays, termsIntervalHours, termsIntervalWeeks;
    bool dueAtResvana = false, dueAtCheckin = false;
    bool isPaid = false;
    QDateTime dueDate;

    friend bool operator==(const ResvanaManagedPaymentSchedule &, const ResvanaManagedPaymentSchedule &) = default;
};

// The payment that we collect for a reservation on behalf of the property.
struct ResvanaManagedPayment
{
    explicit ResvanaManagedPayment(const QVariantMap &info);

    CurrencyCode currency;
    std::optional<double> paymentAmount, paymentAmountPaid, paymentPercentPaid;
    QString paymentAmountPretty, paymentAmountPaidPretty; // formatted by the server
    QString paymentMethod, paymentReference;
    bool isFullyPaid = false;
    bool hasSchedule = false;
    std::vector<ResvanaManagedPaymentSchedule> paymentSchedule;

    friend bool operator==(const ResvanaManagedPayment &, const ResvanaManagedPayment &) = default;
};

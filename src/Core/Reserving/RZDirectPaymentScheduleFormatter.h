#pragma once

#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"
#include "Core/Support/CurrencyCode.h"

// The texts of a payment schedule's instalments. Main thread only.
class RZDirectPaymentScheduleFormatter
{
public:
    explicit RZDirectPaymentScheduleFormatter(CurrencyCode hotelCurrencyCode);

    // "First payment (30%)". Only a percentage is shown as a share.
    static QString sequenceStringForSchedule(const RZDirectPaymentSchedule &entry);
    // "Due today".
    static QString dueStringForSchedule(const RZDirectPaymentSchedule &entry);
    static QString youWillPayOnSomeDateStringForSchedule(const RZDirectPaymentSchedule &entry);
    // "30% due today". Empty unless the share is a percentage.
    static QString summaryForSchedule(const RZDirectPaymentSchedule &entry);
    // In the display currency.
    QString priceStringForSchedule(const RZDirectPaymentSchedule &entry) const;

private:
    CurrencyCode hotelCurrencyCode_;
};

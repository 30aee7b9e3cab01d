#pragma once

#include "Core/DataModel/Prices/RZCharge.h"

#include <vector>

struct RZDirectPaymentSchedule
{
    enum class DueType { AtResvana, OnDate, AtCheckIn };

    DueType dueType = DueType::AtResvana;
    RZPriceValue priceValue;

    friend bool operator==(const RZDirectPaymentSchedule &, const RZDirectPaymentSchedule &) = default;
};

// How a stay is paid through us, and when.
struct RZDirectPaymentDetails
{
    bool shouldDisplaySchedule = false;
    std::vector<RZDirectPaymentSchedule> paymentSchedules; // in their order in time

    bool hasPaymentSchedule() const { return !paymentSchedules.empty(); }
    // Says also that nothing is due now, or nothing during the stay.
    void insertZeroDirectPaymentDetails();

    friend bool operator==(const RZDirectPaymentDetails &, const RZDirectPaymentDetails &) = default;
};

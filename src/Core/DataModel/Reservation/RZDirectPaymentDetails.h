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
    std::vector<RZDirectPaymentSchedule> paymentSchedules; // in chronological order

    bool hasPaymentSchedule() const { return !paymentSchedules.empty(); }
    // Adds zero-amount entries for "due now" and "due during the stay" if they are missing.
    void insertZeroDirectPaymentDetails();

    friend bool operator==(const RZDirectPaymentDetails &, const RZDirectPaymentDetails &) = default;
};

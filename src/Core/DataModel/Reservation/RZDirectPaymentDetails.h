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

// A card type that the payment accepts.
struct RZDirectPaymentMethod
{
    int creditCardId = 0;
    bool requiresCVC = false;

    friend bool operator==(const RZDirectPaymentMethod &, const RZDirectPaymentMethod &) = default;
};

// How a stay is paid through us, and when.
struct RZDirectPaymentDetails
{
    bool shouldDisplaySchedule = false;
    std::vector<RZDirectPaymentSchedule> paymentSchedules; // in chronological order
    std::vector<RZDirectPaymentMethod> paymentMethods = {};

    bool hasPaymentSchedule() const { return !paymentSchedules.empty(); }
    // Adds zero-amount entries for "due now" and "due during the stay" if they are missing.
    void insertZeroDirectPaymentDetails();

    friend bool operator==(const RZDirectPaymentDetails &, const RZDirectPaymentDetails &) = default;
};

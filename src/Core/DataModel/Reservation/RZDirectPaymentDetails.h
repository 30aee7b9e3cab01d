#pragma once

#include "Core/DataModel/Prices/RZCharge.h"

#include <QDateTime>
#include <QVariantMap>

#include <vector>

// An instalment's share of the total.
struct RZDirectPaymentValue
{
    enum class Unit { Unknown, Percentage, Absolute };

    Unit unit = Unit::Absolute;
    std::optional<double> value = {};

    friend bool operator==(const RZDirectPaymentValue &, const RZDirectPaymentValue &) = default;
};

// One instalment, in the property's currency.
struct RZDirectPaymentSchedule
{
    enum class DueType { AtResvana, OnDate, AtCheckIn };

    static RZDirectPaymentSchedule withDictionary(const QVariantMap &entry);

    bool isZeroPrice() const { return priceValue.rawValue.value_or(0) == 0; }
    bool hasPositiveValue() const { return value.value > 0.0; }
    // From 0 to 100; nullopt unless the share is a positive percentage.
    std::optional<int> percentageDue() const;
    int dueBeforeCheckInDays() const { return int(dueBeforeCheckInSeconds / (24 * 60 * 60)); }

    DueType dueType = DueType::AtResvana;
    RZPriceValue priceValue;
    int sequence = 0;       // from 1; 0 for an inserted zero entry
    QDateTime dueDate = {}; // invalid if the server names none
    double dueBeforeCheckInSeconds = 0;
    RZDirectPaymentValue value = {};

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
    // Returns nullopt for an empty object.
    static std::optional<RZDirectPaymentDetails> withDictionary(const QVariantMap &details);

    bool hasPaymentSchedule() const { return !paymentSchedules.empty(); }
    bool isFullyPaidAtResvana() const;
    // Adds zero-amount entries for "due now" and "due during the stay" if they are missing.
    void insertZeroDirectPaymentDetails();

    bool shouldDisplaySchedule = false;
    std::vector<RZDirectPaymentSchedule> paymentSchedules; // in chronological order
    std::vector<RZDirectPaymentMethod> paymentMethods = {};
    bool isManagedPaymentOnly = false;

    friend bool operator==(const RZDirectPaymentDetails &, const RZDirectPaymentDetails &) = default;
};

// Whether the experiment that makes schedules easier to read is on.
bool isPaymentScheduleClear();

#pragma once

#include <QString>

// What a row of the reservation forms asks for or shows.
enum class ResvanaDetailType {
    Info,
    Notice,
    Link,
    CVC,
    Text,
    Name,
    Number,
    Email,
    StayerEmail,
    Phone,
    ExpiryDate,
    SmokingPreference,
    Country,
    StoredCard,
    CardType,
    RoomConditions,
    SecureZone,
    Addon,
    FreeCancellation,
    CardNumber,
    SaveCard,
    TravelPurpose,
    ExtraBedMessage,
    BedSelection,
    Code,
    PaymentSchedule,
    PaymentScheduleItem,
    PaymentScheduleTitle,
    PaymentDetailsItem,
    PaymentScheduleNotice,
    BusinessCard,
    PriceBar,
    BusinessReassurance,
    VeltranoPolicy,
    RequestInvoice,
    RequestPreTripEmail,
    LumaroFreebies,
    Overview,
    TravelGuideTickbox,
    Checkin,
};

// A field of the reservation forms. A subclass owns the control that holds its value.
// TODO(reservation form): add validation, remembered values, and the phone's and the tablet's subclass.
class ResvanaDetailBase
{
public:
    struct Definition
    {
        QString fieldName; // the label's translation tag, or the text of a text row
        ResvanaDetailType type;
        bool isOptional = false;
        bool useUserDefaults = false; // the value is remembered for the next reservation
    };

    explicit ResvanaDetailBase(Definition definition) : definition_(std::move(definition)) {}
    virtual ~ResvanaDetailBase() = default;

    const QString &fieldName() const { return definition_.fieldName; }
    ResvanaDetailType type() const { return definition_.type; }
    bool isOptional() const { return definition_.isOptional; }
    bool useUserDefaults() const { return definition_.useUserDefaults; }

    virtual QString text() const = 0;
    virtual void setText(const QString &text) = 0;
    // For the types that have a switch.
    virtual void setOn(bool isOn) = 0;

private:
    const Definition definition_;
};

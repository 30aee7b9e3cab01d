#pragma once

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

// False for texts, links and switches, which are never required.
bool isEditableType(ResvanaDetailType type);
// The value is chosen from a list or a wheel.
bool isPickerType(ResvanaDetailType type);
bool isSwitchType(ResvanaDetailType type);
// The value is typed.
bool isKeyboardType(ResvanaDetailType type);

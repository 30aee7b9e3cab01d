#pragma once

#include "Core/DataModel/Policies/HotelPolicy.h"
#include "Core/DataModel/Prices/PriceExtraCharge.h"

#include <QUrl>

enum class SmokingPreference;

struct RZRoomTranslatedPolicy
{
    QString type, title, desc;

    friend bool operator==(const RZRoomTranslatedPolicy &, const RZRoomTranslatedPolicy &) = default;
};

// Servers write an all-zero date for a room that isn't cancelled. Null then.
QString cancellationDate(const QVariant &value);

// The server's record of one reserved room.
struct RZRoomReservation
{
    explicit RZRoomReservation(const QVariantMap &entry);

    QString remoteId;
    QString roomId, blockId;
    QString name, roomDescription;
    QUrl roomPhoto;
    QString roomFacilityIds;
    QString checkIn, checkOut;
    QString cancelDate; // empty unless the room is cancelled; see cancellationDate()

    QString guestName;
    int numberOfGuests = 0;
    QString smokingPreference;

    double price = 0;
    CurrencyCode currencyCode;
    std::vector<PriceExtraCharge> extraCharges;
    bool isLumaroDeal = false;

    QString policyGroupInstanceId;
    QString cancellationPolicy;
    std::vector<HotelPolicy> policies;                        // only filled under an experiment
    QMap<QString, RZRoomTranslatedPolicy> policyTranslations; // by type

    // Updated from the change information.
    bool canChangeSmokingPreference = false, canCancel = false, isCancelled = false;
    int maxNumberOfGuests = 0;
    double cancellationFee = 0;
    QString cancellationCurrency;

    void markCancelled(const QDateTime &moment);
    SmokingPreference smoking() const;
    const HotelPolicy *hotelPolicyForHotelPolicyType(HotelPolicyType type) const;
    QMap<QString, QString> policyTranslationsTitleToTextDictionary() const;

    // Ignores the change information and the fields that depend on experiments.
    friend bool operator==(const RZRoomReservation &a, const RZRoomReservation &b);
};

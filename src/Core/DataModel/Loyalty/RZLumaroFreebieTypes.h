#pragma once

#include "Core/DataModel/Loyalty/RZHotelLumaroFreebies.h"
#include "Core/Localization/TranslationTag.h"

#include <vector>

class Hotel;

// What a property gives to members.
enum class LumaroBenefit {
    Discount,
    WiFi,
    EarlyCheckin,
    LateCheckout,
    AirportShuttle,
    WelcomeDrink,
    BikeRental,
    Parking
};

struct RZLumaroFreebieType
{
    QString typeName; // the server's
    TranslationTag localizationTag;
    QChar iconChar;
    LumaroBenefit benefit;
};

// The supported freebies. An experiment adds two; the set is fixed until the next launch. Thread-safe.
struct RZLumaroFreebieTypes
{
    // Null for an unknown name.
    static const RZLumaroFreebieType *freebieTypeForTypeName(const QString &name);
    static bool isValid(const QString &name) { return freebieTypeForTypeName(name); }
};

// Keeps every name, and reports the unknown ones.
RZHotelLumaroFreebies lumaroFreebiesFromArray(const QStringList &names);

// The discount first, then the freebies in the server's order.
std::vector<LumaroBenefit> benefitTypes(const Hotel &hotel);

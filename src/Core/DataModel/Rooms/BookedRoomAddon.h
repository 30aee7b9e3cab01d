#pragma once

#include "Core/Support/CurrencyCode.h"

// An extra as it was reserved with a room.
struct BookedRoomAddon
{
    int nrNights = 0;
    QString name;
    double totalPrice = 0;
    QString desc;
    int persons = 0;
    QString priceMode;
    double pricePerUnit = 0;
    int quantity = 0;
    CurrencyCode currencyCode;

    // "Extra bed: €40"
    QString priceText() const;

    static BookedRoomAddon withDictionary(const QVariantMap &saved);

    friend bool operator==(const BookedRoomAddon &, const BookedRoomAddon &) = default;
};

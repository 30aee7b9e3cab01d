#pragma once

#include "Core/Support/CurrencyCode.h"
#include "Platform/Views/UIView.h"

#include <QDateTime>

class Hotel;

// One view for each kind of message. Those with a name or a currency are null without it.
struct ResvanaProcessReinforcementMessageViewFactory
{
    using View = std::shared_ptr<UIView>;

    static View payLaterView();
    static View lumaroDiscountView(double savedAmount, const CurrencyCode &currency);
    static View lastRoomAvailableView(const QString &hotelName);
    static View lastRoomAvailableView(const QString &roomName, const QString &hotelName);
    // The deadline may be invalid.
    static View freeCancellationView(const QDateTime &deadline, const Hotel &hotel);
    static View cheapestRoomView(const QString &hotelName);
};

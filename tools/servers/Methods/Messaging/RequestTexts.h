#pragma once

#include <QVariantMap>

// "13:00 – 14:00"
QString textOfHour(int hour, const QString &language);
// What the guest asks for, from the request's "type" and "parameters": "Check-out time: 13:00 – 14:00".
QString textOfRequest(const QVariantMap &request, const QString &language);
// The property's question whether the guest accepts the price.
QString textOfCharge(const QVariantMap &request, double price, const QString &currency, const QString &language);

#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// A structured request to the property; `requestData` is JSON.
class RZKSendRequestRequestConfig : public RZKRequestConfig2
{
public:
    RZKSendRequestRequestConfig(quint64 bn, const QString &requestData);
    QString receiver() const override { return "mobile.sendRequest"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString requestData;
    QString pincode;
    QStringList roomReservations;
};

#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Reports what happened to a push notification. Not used yet.
class RZKPushReceptionRequestConfig : public RZKRequestConfig2
{
public:
    RZKPushReceptionRequestConfig(quint64 id, const QString &updateStatus) : id(id), updateStatus(updateStatus) {}
    QString receiver() const override { return "mobile.pushReception"; }
    const Fields &fields() const override;

    quint64 id = unset;
    QString updateStatus;
};

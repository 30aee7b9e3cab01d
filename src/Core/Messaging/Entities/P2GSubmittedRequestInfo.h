#pragma once

#include "Core/Messaging/Entities/SubmittedRequestStatus.h"

#include <QDateTime>
#include <QSet>
#include <QUuid>
#include <QVariantMap>

// A request that the property has received, or an offer that it made.
struct P2GSubmittedRequestInfo
{
    // Returns nullopt if a required value is missing, or the type or status is unknown.
    static std::optional<P2GSubmittedRequestInfo> fromDictionary(const QVariantMap &record);

    QUuid uuid; // null for a request that wasn't made in the application
    qint64 identifier = 0;
    QString type;
    QDateTime creationDate;
    QDateTime lastModificationDate;
    SubmittedRequestStatus status = SubmittedRequestStatus::StoppedByGuest;
    QVariantMap parameters;
    QVariantMap fee;
    QSet<QString> roomReservationIdentifiers;
    QString localizedApproveQuestion;
    QString localizedLongStatusDescription;
    QString localizedShortStatusDescription;

    // Ignores the fee, whose form the server doesn't define.
    friend bool operator==(const P2GSubmittedRequestInfo &a, const P2GSubmittedRequestInfo &b);
};

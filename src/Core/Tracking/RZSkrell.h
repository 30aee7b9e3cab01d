#pragma once

#include <QDateTime>
#include <QVariantMap>

enum class SkrellType { Event, Error, Kpi, CloudEvent };

// One event of the event log. Its data are sent as strings unless wrapped in RZSkrellRawObject.
struct RZSkrell
{
    QString message;
    QVariantMap userInfo;
    SkrellType type = SkrellType::Event;
    QDateTime dateCreated = {}; // defaults to now
};

// Data uploaded without conversion to a string.
struct RZSkrellRawObject
{
    QVariant value;

    operator QVariant() const { return QVariant::fromValue(*this); }
};

Q_DECLARE_METATYPE(RZSkrellRawObject)

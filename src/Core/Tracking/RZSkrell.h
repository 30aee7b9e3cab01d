#pragma once

#include <QDateTime>
#include <QVariantMap>

enum class SkrellType { Event, Error, Kpi, CloudEvent };

// One event of the event log. Its data travel as texts, except for what is wrapped as a raw object.
struct RZSkrell
{
    QString message;
    QVariantMap userInfo;
    SkrellType type = SkrellType::Event;
    QDateTime dateCreated = {}; // now, when left out
};

// Data that the upload carries as they are, a list as a list.
struct RZSkrellRawObject
{
    QVariant value;

    operator QVariant() const { return QVariant::fromValue(*this); }
};

Q_DECLARE_METATYPE(RZSkrellRawObject)

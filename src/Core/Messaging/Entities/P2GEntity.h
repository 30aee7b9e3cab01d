#pragma once

#include "Platform/Foundation/Error.h"

#include <QDateTime>
#include <QUrl>
#include <QUuid>

#include <functional>
#include <optional>

inline const QString GuestSenderType = QStringLiteral("Guest");
inline const QString HotelSenderType = QStringLiteral("Hotel");
inline const QString PlainMessageType = QStringLiteral("Plain");
inline const QString GuestRequestMessageType = QStringLiteral("GuestRequest_1");

// An entry in the timeline of a message thread.
struct P2GEntity
{
    virtual ~P2GEntity() = default;

    QDateTime timestamp;
};

// What messages from the server and unsent messages have in common, so that screens show them alike.
struct P2GMessage : virtual P2GEntity
{
    QString text;
    QString translated; // once the guest has asked for it
    QString language;   // detected in the text
    QString type;
    QString senderType;
    QString senderName;
    QUrl senderImageURL;
    QUrl fallbackURL; // shows a message of an unknown type; open only web pages
    std::optional<qint64> submittedRequestIdentifier;
};

// Written on this device and not yet confirmed by the server.
struct P2GLocalEntity : virtual P2GEntity
{
    using SendCompletion = std::function<void(const Error &error)>;

    QUuid uuid = QUuid::createUuid(); // the server ignores a second one with the same UUID
    bool sendFailed = false;
    Error sendError;
    std::function<void(const SendCompletion &)> sendCallback; // sends the entity
};

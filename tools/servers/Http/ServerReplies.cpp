/*
 * Builds complete HTTP replies from JSON values, HTML pages, images and refusal texts, and
 * rewrites a finished reply when a fault is to be simulated. applyFault() reuses the same
 * builders, so a replaced reply gets a matching content type and loses its old headers.
 */
#include "servers/Http/ServerReplies.h"

#include <QBuffer>
#include <QImage>
#include <QJsonDocument>

ServerReply jsonReply(const QVariant &value, int status)
{
    return {status,
            "application/json; charset=utf-8",
            QJsonDocument::fromVariant(value).toJson(QJsonDocument::Compact),
            {}};
}

ServerReply htmlReply(const QString &page)
{
    return {200, "text/html; charset=utf-8", page.toUtf8(), {}};
}

ServerReply pngReply(const QImage &image)
{
    QBuffer png;
    image.save(&png, "PNG");
    return {200, "image/png", png.data(), {}};
}

ServerReply refusalReply(int status, const QByteArray &text)
{
    return {status, "text/plain; charset=utf-8", text, {}};
}

// Replaces every value with one of an incompatible type.
static QVariant wronglyTyped(const QVariant &value)
{
    // Maps keep their keys and only the values change: {"id": 5, "name": "x"} becomes {"id":
    // {"value": 5}, "name": ["x"]}.
    if (value.typeId() == QMetaType::QVariantMap) {
        QVariantMap map = value.toMap();
        for (QVariant &each : map)
            each = wronglyTyped(each);
        return map;
    }
    if (value.typeId() == QMetaType::QVariantList)
        return QStringLiteral("many");
    if (value.typeId() == QMetaType::QString)
        return QVariantList{value};
    // Numbers, booleans and nulls end up here.
    return QVariantMap{{"value", value}};
}

void applyFault(ServerReply &reply, const ServerFaults::Switch &fault)
{
    switch (fault.fault) {
    case ServerFault::Status: reply = refusalReply(fault.amount, "The servers were told to refuse this call."); break;
    case ServerFault::HTML:
        reply = htmlReply("<html><body><h1>Welcome to this network</h1><p>Please sign in.</p></body></html>");
        break;
    case ServerFault::WrongTypes: {
        const QVariant wrong = wronglyTyped(QJsonDocument::fromJson(reply.body).toVariant());
        // A top-level list has become a string by now and is wrapped, so that the body is still a
        // JSON object: [1, 2] gives {"value": "many"}. The status becomes 200.
        reply = jsonReply(wrong.typeId() == QMetaType::QVariantMap ? wrong : QVariantMap{{"value", wrong}});
        break;
    }
    case ServerFault::Fault:
        reply = jsonReply(QVariantMap{{"code", fault.amount}, {"message", "The servers were told to fail this call."}});
        break;
    case ServerFault::Body: reply.body = fault.body; break;
    case ServerFault::NoLength: reply.statesLength = false; break;
    // The remaining faults leave the reply as it is.
    default: break;
    }
}

#pragma once

#include <QHash>
#include <QList>
#include <QString>
#include <QUrlQuery>

struct ServerRequest
{
    bool isPost = false;
    QString path;
    QUrlQuery query;
    QHash<QByteArray, QByteArray> headers; // lower-case names
    QByteArray body;
};

struct ServerReply
{
    int status = 200;
    QByteArray contentType = "application/json";
    QByteArray body;
    QList<std::pair<QByteArray, QByteArray>> headers;
    bool statesLength = true; // without it, the connection closes at the end
};

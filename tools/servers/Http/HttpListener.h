#pragma once

#include "servers/Http/ServerMessages.h"

#include <QAbstractHttpServer>
#include <QHostAddress>
#include <QPointer>
#include <QSslServer>
#include <QTcpSocket>

#include <functional>

// One address that clients reach, with a certificate or without. It answers requests in its own time and can do to
// a connection what no well-behaved server does.
class HttpListener : public QAbstractHttpServer
{
public:
    // Answers by calling an operation of the exchange, at once or later.
    class Exchange
    {
    public:
        Exchange(QTcpSocket *socket, bool acceptsGzip) : socket_(socket), takesGzip_(acceptsGzip) {}
        void reply(const ServerReply &reply) const { send(reply, false); }
        // Promises the whole body, sends half of it and hangs up.
        void replyInPart(const ServerReply &reply) const { send(reply, true); }
        void closeConnection() const;

    private:
        void send(const ServerReply &reply, bool isCutShort) const;

        QPointer<QTcpSocket> socket_;
        bool takesGzip_;
    };
    using Handler = std::function<void(const ServerRequest &, const Exchange &)>;

    HttpListener(const QHostAddress &address, Handler handler);
    // The certificate is asked for at each connection.
    HttpListener(const QHostAddress &address, std::function<QSslConfiguration()> certificate, Handler handler);

    // Empty when the address can't be had.
    QString address() const;
    // So that clients have to connect anew.
    void dropConnections();

protected:
    bool handleRequest(const QHttpServerRequest &request, QTcpSocket *socket) override;
    void missingHandler(const QHttpServerRequest &, QTcpSocket *) override {}

private:
    class SecureServer;

    Handler handler_;
    QTcpServer *server_;
    QString scheme_;
};

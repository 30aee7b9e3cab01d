#pragma once

#include "servers/Http/ServerMessages.h"

#include <QAbstractHttpServer>
#include <QHostAddress>
#include <QPointer>
#include <QSslServer>
#include <QTcpSocket>

#include <functional>

// Listens on one address, with or without TLS. Responds asynchronously and can simulate connection faults.
class HttpListener : public QAbstractHttpServer
{
public:
    // One request. Respond by calling one of its methods, immediately or later.
    class Exchange
    {
    public:
        Exchange(QTcpSocket *socket, bool acceptsGzip) : socket_(socket), takesGzip_(acceptsGzip) {}
        void reply(const ServerReply &reply) const { send(reply, false); }
        // Declares the full content length, sends half of the body and closes the connection.
        void replyInPart(const ServerReply &reply) const { send(reply, true); }
        // Spreads the body over this time.
        void replySlowly(const ServerReply &reply, double seconds) const;
        void closeConnection() const;

    private:
        void send(const ServerReply &reply, bool isCutShort) const;
        // Writes the headers. Returns the body, which may be compressed.
        QByteArray begin(const ServerReply &reply) const;

        QPointer<QTcpSocket> socket_;
        bool takesGzip_;
    };
    using Handler = std::function<void(const ServerRequest &, const Exchange &)>;

    // The certificate callback runs for each connection; without one, there is no TLS. Takes any free port if the
    // preferred one is 0 or in use.
    HttpListener(const QHostAddress &address, quint16 preferredPort, std::function<QSslConfiguration()> certificate,
                 Handler handler);

    // Empty if listening failed.
    QString address() const;
    // Forces clients to reconnect.
    void dropConnections();

protected:
#if QT_VERSION < QT_VERSION_CHECK(6, 5, 0)
    bool handleRequest(const QHttpServerRequest &request, QTcpSocket *socket) override;
    void missingHandler(const QHttpServerRequest &, QTcpSocket *) override {}
#else
    bool handleRequest(const QHttpServerRequest &request, QHttpServerResponder &) override;
    void missingHandler(const QHttpServerRequest &, QHttpServerResponder &) override {}
#endif

private:
    void handle(const QHttpServerRequest &request, QTcpSocket *socket);

    class SecureServer;

    Handler handler_;
    QString scheme_;
    QTcpServer *server_;
};

/*
 * Accepts HTTP or HTTPS connections on one address and turns each request into a ServerRequest,
 * which the handler answers through an Exchange. The handler may copy the Exchange and answer
 * later: it holds a guarded pointer to the socket and does nothing once the socket is gone.
 * Replies are written to the socket as raw bytes, so this code forms the status line, the length
 * and the compression itself. A reply that states no length ends when the connection closes.
 */
#include "servers/Http/HttpListener.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Gzip.h"

#include <QHttpServerRequest>
#if QT_VERSION >= QT_VERSION_CHECK(6, 10, 0)
#include <QHttpServerConfiguration>
#endif

// Asks for the configuration at each connection, so a different certificate takes effect without
// listening again.
class HttpListener::SecureServer : public QSslServer
{
public:
    explicit SecureServer(std::function<QSslConfiguration()> certificate) : certificate_(std::move(certificate)) {}

protected:
    void incomingConnection(qintptr socket) override
    {
        // Must come first, because the base class gives the current configuration to the socket it
        // creates.
        setSslConfiguration(certificate_());
        QSslServer::incomingConnection(socket);
    }

private:
    std::function<QSslConfiguration()> certificate_;
};

// Members are initialised in the order of their declaration. scheme_ has to stay before server_,
// which moves the certificate callback away and leaves nothing to test.
HttpListener::HttpListener(const QHostAddress &address, quint16 preferredPort,
                           std::function<QSslConfiguration()> certificate, Handler handler)
    : handler_(std::move(handler)), scheme_(certificate ? "https" : "http"),
      server_(certificate ? new SecureServer(std::move(certificate)) : new QTcpServer)
{
    if (!server_->listen(address, preferredPort))
        server_->listen(address);
#if QT_VERSION >= QT_VERSION_CHECK(6, 10, 0)
    // Qt would close a connection 15 seconds after a request, even while the response is delayed.
    QHttpServerConfiguration configuration;
    configuration.setKeepAliveTimeout(std::chrono::hours(1));
    setConfiguration(configuration);
#endif
    // Makes the server a child of this object. Its sockets are children of the server, so
    // findChildren() reaches them from here.
    bind(server_);
}

QString HttpListener::address() const
{
    if (!server_->isListening())
        return {};
    return QStringLiteral("%1://%2:%3").arg(scheme_, server_->serverAddress().toString()).arg(server_->serverPort());
}

// Data that was already written is still sent before a socket closes, unlike with
// Exchange::closeConnection().
void HttpListener::dropConnections()
{
    for (QTcpSocket *socket : findChildren<QTcpSocket *>())
        socket->disconnectFromHost();
}

#if QT_VERSION < QT_VERSION_CHECK(6, 5, 0)
bool HttpListener::handleRequest(const QHttpServerRequest &request, QTcpSocket *socket)
{
    handle(request, socket);
    return true;
}
#else
// Writes to the socket itself, because a responder can't cut a response short.
bool HttpListener::handleRequest(const QHttpServerRequest &request, QHttpServerResponder &)
{
    // Qt passes no socket here, so it is found by the client's port. If the client has already
    // gone, the Exchange gets null and its replies do nothing.
    const auto sockets = findChildren<QTcpSocket *>();
    const auto socket = std::ranges::find(sockets, request.remotePort(), &QTcpSocket::peerPort);
    handle(request, socket == sockets.end() ? nullptr : *socket);
    // Tells Qt that the request is taken, even if the reply follows later.
    return true;
}
#endif

// A request for /list?a=1;b=2 gives the path /list and the arguments a=1 and b=2. A semicolon sent
// as %3B stays in its value, because the query is still encoded when separators are replaced.
void HttpListener::handle(const QHttpServerRequest &request, QTcpSocket *socket)
{
    ServerRequest received;
    received.isPost = request.method() == QHttpServerRequest::Method::Post;
    received.path = request.url().path();
    // The web site separates arguments with semicolons.
    received.query = QUrlQuery(request.url().query(QUrl::FullyEncoded).replace(u';', u'&'));
    received.body = request.body();
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    const auto headers = request.headers();
#else
    const auto headers = request.headers().toListOfPairs();
#endif
    // HTTP header names ignore case; in lower case they are found however the client wrote them.
    for (const auto &[name, value] : headers)
        received.headers.insert(name.toLower(), value);
    const bool acceptsGzip = received.headers.value("accept-encoding").contains("gzip");
    handler_(received, Exchange(socket, acceptsGzip));
}

void HttpListener::Exchange::closeConnection() const
{
    // Closes at once and discards unsent data, so the client sees a broken connection instead of
    // an answer.
    if (socket_)
        socket_->abort();
}

// Needs a socket; the callers check that first.
QByteArray HttpListener::Exchange::begin(const ServerReply &reply) const
{
    constexpr qsizetype compressionThreshold = 400;
    const auto isOfType = [&](const char *type) { return reply.contentType.startsWith(type); };
    // The size must exceed the threshold: 400 bytes go out as they are, 401 may be compressed.
    const bool isCompressed = takesGzip_ && reply.body.size() > compressionThreshold && !isOfType("image/")
        && !isOfType("application/zip") && !isOfType("application/vnd.");
    const QByteArray body = isCompressed ? gzipped(reply.body) : reply.body;

    // The length is that of the bytes sent, after compression. Without it, the client knows the
    // end of the body only by the closing connection.
    QByteArray head = "HTTP/1.1 " + QByteArray::number(reply.status) + (reply.status < 400 ? " OK" : " Refused")
        + "\r\nContent-Type: " + reply.contentType + "\r\n"
        + (reply.statesLength ? "Content-Length: " + QByteArray::number(body.size()) : "Connection: close") + "\r\n";
    if (isCompressed)
        head += "Content-Encoding: gzip\r\n";
    for (const auto &[name, value] : reply.headers)
        head += name + ": " + value + "\r\n";
    socket_->write(head + "\r\n");
    return body;
}

void HttpListener::Exchange::replySlowly(const ServerReply &reply, double seconds) const
{
    if (!socket_)
        return;
    constexpr int pieces = 20;
    const QByteArray body = begin(reply);
    for (int piece = 0; piece < pieces; ++piece) {
        // Multiplying before dividing loses no bytes: 50 bytes in 20 pieces are cut at 0, 2, 5, 7
        // and so on up to 50.
        const qsizetype from = body.size() * piece / pieces, to = body.size() * (piece + 1) / pieces;
        const bool closes = piece == pieces - 1 && !reply.statesLength;
        // Over 10 seconds the pieces are due at 0, 0.5 and so on up to 9.5. Each callback owns its
        // part of the body and checks the socket again, because the client may leave in between.
        Clock::after(seconds * piece / pieces, [socket = socket_, part = body.sliced(from, to - from), closes] {
            if (socket)
                socket->write(part);
            if (socket && closes)
                socket->disconnectFromHost();
        }).release();
    }
}

void HttpListener::Exchange::send(const ServerReply &reply, bool isCutShort) const
{
    if (!socket_)
        return;
    const QByteArray body = begin(reply);
    // Of a body of 1000 bytes, a cut reply sends 500, although begin() has already written the
    // headers for the whole.
    socket_->write(isCutShort ? body.first(body.size() / 2) : body);
    // Newer versions of Qt delete a connection that is closing when the handler returns, with its unsent data.
    if (isCutShort || !reply.statesLength)
        QMetaObject::invokeMethod(socket_.data(), &QTcpSocket::disconnectFromHost, Qt::QueuedConnection);
}

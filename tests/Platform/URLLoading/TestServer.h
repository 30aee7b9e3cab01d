/*
 * Gives the URL loading tests a local HTTP or HTTPS server and helpers that run one request to its
 * end. A TestServer collects bytes per connection, cuts them into requests, records each one in
 * requests and passes it to the test's handler, which writes raw response bytes. It has no thread
 * of its own: it runs in the event loop of the thread that created it, so requests are served
 * while a test waits in waitFor(). For HTTPS it takes a certificate from TestCertificates, whose
 * authority the test has to add as trusted.
 */
#pragma once

#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/URLLoading/URLSession.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QSslKey>
#include <QSslServer>
#include <QSslSocket>
#include <QTemporaryDir>

#include <cstdlib>

struct Received
{
    QByteArray method;
    QByteArray path;
    HTTPHeaders headers;
    QByteArray body;
};

// Simulates a network state for its lifetime.
struct SimulatedNetwork
{
    explicit SimulatedNetwork(const NetworkState &state) { NetworkMonitor::simulate(state); }
    // Passes {} and not the state before, so an instance inside another would not bring back the
    // outer state.
    ~SimulatedNetwork() { NetworkMonitor::simulate({}); }
};

using Outcome = URLSessionTask::Outcome;

inline Outcome load(const URLRequest &request,
                    const URLSessionConfiguration &configuration = URLSessionConfiguration::ephemeral())
{
    std::optional<Outcome> outcome;
    const auto note = [&](const Outcome &came) { outcome = came; };
    // The session is a temporary that ends with this statement; the task goes on without it.
    URLSession(configuration).dataTask(request)->resume(DispatchQueue::main(), note);
    EXPECT_TRUE(waitFor([&] { return outcome.has_value(); }));
    // Without an answer in time the test has failed already, and gets an empty outcome to go on
    // with.
    return outcome.value_or(Outcome{});
}

inline qint64 bytesIn(const QString &folder)
{
    qint64 bytes = 0;
    for (const QFileInfo &file : QDir(folder).entryInfoList(QDir::Files))
        bytes += file.size();
    return bytes;
}

// Each line in headers has to bring its own line end, since the one added after them is the blank
// line before the body.
inline QByteArray answer(int status, const QByteArray &headers, const QByteArray &body = {})
{
    return "HTTP/1.1 " + QByteArray::number(status) + " X\r\nContent-Length: " + QByteArray::number(body.size())
        + "\r\n" + headers + "\r\n" + body;
}

// Certificates from a test authority, generated once for all tests.
class TestCertificates
{
public:
    static const TestCertificates &shared()
    {
        static const TestCertificates certificates;
        return certificates;
    }

    QString authority() const { return file("authority.pem"); }

    // By name: "localhost", "expired", "elsewhere".
    QSslConfiguration server(const QString &name) const
    {
        QSslConfiguration configuration;
        configuration.setLocalCertificateChain(QSslCertificate::fromPath(file(name + ".pem")));
        QFile key(file("key.pem"));
        EXPECT_TRUE(key.open(QFile::ReadOnly));
        configuration.setPrivateKey(QSslKey(&key, QSsl::Ec));
        return configuration;
    }

private:
    TestCertificates()
    {
        run("openssl ecparam -name prime256v1 -genkey -noout -out key.pem");
        run("openssl req -x509 -new -key key.pem -subj '/CN=Test authority' -days 30 -out authority.pem");
        // One request serves for the three certificates below, which differ in host name and
        // lifetime.
        run("openssl req -new -key key.pem -subj '/CN=Test server' -out request.pem");
        make("localhost", "localhost", 30);
        // Zero days end at the moment of signing, so it has expired by the time it is used.
        make("expired", "localhost", 0);
        make("elsewhere", "elsewhere.test", 30);
    }

    void make(const QString &name, const QString &host, int days)
    {
        // The host goes into the subjectAltName extension, as the subject is the same for each
        // certificate.
        run(QString("echo subjectAltName=DNS:%2 > names && openssl x509 -req -in request.pem -CA authority.pem "
                    "-CAkey key.pem -CAcreateserial -extfile names -days %3 -out %1.pem")
                .arg(name, host)
                .arg(days));
    }

    void run(const QString &command)
    {
        // QProcess ends the program under the thread sanitizer.
        const QString shell = QString("cd %1 && { (%2) 2>errors || ! cat errors; }").arg(folder_.path(), command);
        // On failure the shell prints the collected messages, and the ! turns the success of cat
        // into a failing status.
        EXPECT_EQ(std::system(qPrintable(shell)), 0) << qPrintable(command);
    }

    QString file(const QString &name) const { return folder_.filePath(name); }

    QTemporaryDir folder_;
};

// Passes each request to a handler that writes the raw response.
class TestServer
{
public:
    using Handler = std::function<void(const Received &, QTcpSocket &)>;

    explicit TestServer(Handler handler, const QString &certificate = {}) : handler_(std::move(handler))
    {
        if (!certificate.isEmpty()) {
            auto server = std::make_unique<QSslServer>();
            server->setSslConfiguration(TestCertificates::shared().server(certificate));
            server_ = std::move(server);
        }
        QObject::connect(server_.get(), &QTcpServer::pendingConnectionAvailable, server_.get(), [this] {
            while (QTcpSocket *connection = server_->nextPendingConnection()) {
                ++connections;
                // Belongs to the connection's slot and keeps an incomplete request until more
                // bytes come.
                auto received = std::make_shared<QByteArray>();
                QObject::connect(connection, &QTcpSocket::readyRead, connection, [this, connection, received] {
                    *received += connection->readAll();
                    serve(*received, *connection);
                });
            }
        });
        EXPECT_TRUE(server_->listen(QHostAddress::LocalHost));
        isSecure_ = !certificate.isEmpty();
    }

    QUrl url(const QString &path = "/") const
    {
        const QString scheme = isSecure_ ? "https" : "http";
        return QUrl(QString("%1://localhost:%2%3").arg(scheme).arg(server_->serverPort()).arg(path));
    }

    std::vector<Received> requests;
    int connections = 0;

private:
    void serve(QByteArray &received, QTcpSocket &connection)
    {
        // One read may bring several requests or a part of one; a part stays in received for the
        // next call.
        for (;;) {
            const qsizetype end = received.indexOf("\r\n\r\n");
            if (end < 0)
                return;
            QList<QByteArray> lines = received.left(end).split('\n');
            const QList<QByteArray> first = lines.takeFirst().split(' ');
            Received request{first.value(0), first.value(1), {}, {}};
            for (const QByteArray &line : lines)
                request.headers.add(line.left(line.indexOf(':')), line.mid(line.indexOf(':') + 1));
            // Without this header the length is 0, so the request ends with the blank line.
            const qsizetype length = request.headers.value(u"Content-Length").toLongLong();
            if (received.size() < end + 4 + length)
                return;
            request.body = received.mid(end + 4, length);
            received.remove(0, end + 4 + length);
            // Recorded before the handler runs, so a handler may close the connection and the
            // request still counts.
            requests.push_back(request);
            handler_(request, connection);
        }
    }

    Handler handler_;
    std::unique_ptr<QTcpServer> server_ = std::make_unique<QTcpServer>();
    bool isSecure_ = false;
};

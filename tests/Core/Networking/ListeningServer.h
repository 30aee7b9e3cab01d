/*
 * Points the configured service addresses at a local server and lets tests choose its answer. A
 * test sets status, headers or said, makes a call, and then reads the last request through the
 * accessors.
 */
#pragma once

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Platform/Foundation/Gzip.h"
#include "Platform/URLLoading/TestServer.h"
#include "Platform/URLLoading/TrustedAuthorities.h"

#include <QJsonDocument>
#include <QUrlQuery>

// Replaces all services with one server that returns a configured response and records the requests.
class ListeningServer : public testing::Test
{
protected:
    ListeningServer()
    {
        // The static runs this once per process, however many tests use the fixture.
        static const bool isTrusted = TrustedAuthorities::add(TestCertificates::shared().authority());
        EXPECT_TRUE(isTrusted);
        // The server member is already running here, since members are initialised before the
        // constructor's body.
        RZServerConfigurationManager::instance().setProduction({{"xmlUrl", server.url("/json")},
                                                                {"xmlSecureUrl", server.url("/secure/json")},
                                                                {"xyUrl", server.url("/")},
                                                                {"clientIdentifier", "traveller"},
                                                                {"clientSecret", "secret"},
                                                                {"apiUserKey", "key"},
                                                                {"apiSecret", "api-secret"}});
    }

    // Needs at least one recorded request, as back() on an empty list is undefined.
    const Received &request() const { return server.requests.back(); }
    QUrlQuery query() const { return QUrlQuery(QUrl(request().path).query()); }
    QString argument(const char *name) const { return query().queryItemValue(name, QUrl::FullyDecoded); }
    QVariantMap body() const
    {
        const bool isCompressed = request().headers.value(u"Content-Type").contains("gzip");
        // A body that cannot be unpacked becomes empty, and so an empty map.
        const QByteArray json = isCompressed ? gunzipped(request().body).value_or(QByteArray()) : request().body;
        return QJsonDocument::fromJson(json).toVariant().toMap();
    }

    int status = 200;
    QByteArray headers;
    QByteArray said = "{}";
    // Reads the three members above at each request, so they may change between calls. Being
    // declared after them, the server is destroyed first.
    TestServer server{
        [this](const Received &, QTcpSocket &connection) { connection.write(answer(status, headers, said)); },
        "localhost"};
};

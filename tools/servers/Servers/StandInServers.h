#pragma once

#include "servers/Http/HttpListener.h"
#include "servers/Http/LocalAuthority.h"
#include "servers/Http/ServerFaults.h"
#include "servers/Photos/PhotoStudio.h"
#include "servers/Servers/PushService.h"
#include "servers/World/World.h"

struct StandInOptions
{
    quint64 seed = 1;
    QString certificates;     // a folder; defaults to a per-user one
    QString clientIdentifier; // generated if empty
    QString clientSecret;
    QString database = {}; // a file; the world is in memory without one
};

// All the servers that the application uses, on free local ports.
class StandInServers
{
public:
    explicit StandInServers(const StandInOptions &options = {});

    // The default location of the certificates and of the world's database.
    static QString userFolder();

    // Empty on success.
    QString error() const { return error_; }
    // Each service's base URL, keyed as in the application's server configuration, plus the root certificate, the
    // client credentials and the control URL.
    QVariantMap description() const;

    World &world() { return world_; }
    ServerFaults &faults() { return faults_; }
    // Runs a command that was registered with SERVER_CONTROL.
    QVariant runControl(const QString &name, const QVariantMap &arguments);
    // Certificates are checked only when a connection opens.
    void dropConnections();

private:
    using Exchange = HttpListener::Exchange;

    void receive(const ServerRequest &request, const Exchange &exchange);
    void response(const ServerRequest &request, std::function<void(ServerReply)> finish);
    ServerReply callMethod(const QString &method, const ServerRequest &request);
    ServerReply geocode(const QString &question, const ServerRequest &request);
    ServerReply executeCommands(const ServerRequest &request);
    void showPicture(const QStringList &path, const std::function<void(ServerReply)> &finish);
    ServerReply control(const ServerRequest &request);
    static bool isKnownClient(const ServerRequest &request, const QString &user, const QString &password);
    void renewToken(const ServerRequest &request, ServerReply &reply);

    StandInOptions options_;
    World world_;
    ServerFaults faults_;
    PhotoStudio studio_;
    LocalAuthority authority_;
    QSslConfiguration certificate_;
    QHash<QByteArray, int> tokenUses_;
    std::unique_ptr<HttpListener> json_;
    std::unique_ptr<HttpListener> secureJSON_;
    std::unique_ptr<HttpListener> web_;
    std::unique_ptr<HttpListener> pages_;   // plain HTTP, for browsers, which don't know the certificate
    std::unique_ptr<HttpListener> control_; // plain HTTP, for manual use
    std::unique_ptr<PushService> pushes_;
    QString error_;
};

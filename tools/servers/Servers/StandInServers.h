#pragma once

#include "servers/Http/HttpListener.h"
#include "servers/Http/LocalAuthority.h"
#include "servers/Http/ServerFaults.h"
#include "servers/Photos/PhotoStudio.h"
#include "servers/World/World.h"

struct StandInOptions
{
    quint64 seed = 1;
    QString certificates;     // a folder; where nothing is given, one of this user's
    QString clientIdentifier; // made up where nothing is given
    QString clientSecret;
};

// All that the application reaches over the network, on free ports of this machine.
class StandInServers
{
public:
    explicit StandInServers(const StandInOptions &options = {});

    // Empty when they run.
    QString error() const { return error_; }
    // The base address of each service by its name in the application's server configuration, what clients have to
    // trust and to present, and where faults are set.
    QVariantMap description() const;

    World &world() { return world_; }
    ServerFaults &faults() { return faults_; }
    // A certificate is only looked at when a connection begins.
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
    std::unique_ptr<HttpListener> control_; // without a certificate, for people at the keyboard
    QString error_;
};

#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <QJsonDocument>

// TODO(streets): follow the streets.
static ServerReply serveMaps(const ServerRequest &, const ServerCall &call, World &)
{
    const QStringList from = call.list("from"), to = call.list("to");
    const QVariantList start{from.value(0).toDouble(), from.value(1).toDouble()};
    const QVariantList end{to.value(0).toDouble(), to.value(1).toDouble()};
    const double metres =
        1300 * kilometresBetween(start[0].toDouble(), start[1].toDouble(), end[0].toDouble(), end[1].toDouble());
    QVariantList routes;
    if (metres < 30'000)
        routes += QVariantMap{{"metres", metres}, {"seconds", metres / 1.35}, {"points", QVariantList{start, end}}};
    return {.body = QJsonDocument::fromVariant(QVariantMap{{"routes", routes}}).toJson(), .headers = {}};
}
SERVER_PATH("maps", serveMaps);

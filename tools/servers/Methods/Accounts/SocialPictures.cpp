#include "servers/Http/ServerReplies.h"
#include "servers/Methods/ServerMethods.h"

#include <QPainter>

// Stands in for the social network's "/v2.0/<user>/picture": a silhouette on a colour of the user's own.
static ServerReply serveSocialPicture(const ServerRequest &request, const ServerCall &call, World &)
{
    const int side = int(std::clamp<qint64>(call.integer("width", 64), 1, 1024));
    QImage image(side, side, QImage::Format_RGB32);
    image.fill(QColor::fromHsv(qChecksum(request.path.toUtf8()) % 360, 110, 190));
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(side, side);
    painter.setPen(Qt::NoPen);
    painter.setBrush(Qt::white);
    painter.drawEllipse(QPointF(0.5, 0.38), 0.18, 0.18);
    painter.drawEllipse(QPointF(0.5, 0.98), 0.36, 0.36);
    painter.end();
    return pngReply(image);
}
SERVER_PATH("v2", serveSocialPicture);

/*
 * Draws a reviewer's portrait from the number in its address. The number seeds the generator that
 * picks the colours and the length of the hair, so an address always shows the same face.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/WorldRandom.h"

#include <QImage>
#include <QPainter>

static QImage portrait(quint64 seed)
{
    constexpr QRgb skins[] = {0xf6d3b8, 0xe2b08a, 0xb97f56, 0x7d5136};
    constexpr QRgb hairs[] = {0x2b2118, 0x6a4426, 0xc79a4b, 0xb8b8b8};
    WorldRandom rng(seed);
    QImage image(96, 96, QImage::Format_RGB32);
    image.fill(QColor::fromHsv(rng.below(360), 50, 235));
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    // Painted from back to front: the hair, the shoulders, which reach below the image's edge, and
    // the face, which leaves a rim of hair.
    painter.setBrush(QColor(rng.of(hairs)));
    painter.drawRoundedRect(QRectF(26, 14, 44, rng.between(34, 60)), 22, 22);
    painter.setBrush(QColor::fromHsv(rng.below(360), 140, 170));
    painter.drawEllipse(QPointF(48, 100), 36, 32);
    painter.setBrush(QColor(rng.of(skins)));
    painter.drawEllipse(QPointF(48, 45), 18, 21);
    return image;
}

// "/reviewers/<number>.png"
static ServerReply serveReviewerAvatar(const ServerRequest &request, const ServerCall &, World &)
{
    // "/reviewers/17.png" gives the seed 17. A name that is no number gives 0.
    return pngReply(portrait(request.path.section(u'/', -1).section(u'.', 0, 0).toULongLong()));
}
SERVER_PATH("reviewers", serveReviewerAvatar);

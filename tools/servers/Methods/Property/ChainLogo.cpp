/*
 * Gives some properties a chain logo and draws that logo when its address is requested. The
 * address carries the chain's number, which is all the drawing needs, so nothing is stored between
 * the two steps.
 */
#include "servers/Methods/Property/ChainLogo.h"

#include "servers/Http/ServerReplies.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/WorldProperty.h"

#include <QPainter>

static constexpr int numberOfChains = 6;

QString chainLogoURL(const WorldProperty &property, const ServerCall &call)
{
    // Only classified, preferred properties with an even seed have a chain.
    if (!property.isClassified() || !property.isPreferred() || property.seed % 2 != 0)
        return {};
    // Halving first uses the even seeds evenly: seed 26 gives 13, and 13 % 6 is chain 1.
    return call.webURL(QStringLiteral("/chains/%1.png").arg(property.seed / 2 % numberOfChains));
}

// A rosette whose colour and number of petals differ by chain.
static ServerReply serveChainLogo(const ServerRequest &request, const ServerCall &, World &)
{
    // "/chains/3.png" gives 3. Text that is no number gives 0, and the remainder keeps larger
    // numbers in range.
    const int chain = int(request.path.section(u'/', -1).section(u'.', 0, 0).toUInt() % numberOfChains);
    const int petals = 4 + chain;
    QImage logo(160, 160, QImage::Format_RGB32);
    logo.fill(Qt::white);
    QPainter painter(&logo);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor::fromHsv(360 * chain / numberOfChains, 190, 150, 170));
    painter.translate(80, 80);
    for (int petal = 0; petal < petals; ++petal) {
        // The ellipse reaches from the centre upwards, and the rotations add up to a full circle.
        painter.drawEllipse(QPointF(0, -32), 15, 32);
        painter.rotate(360.0 / petals);
    }
    painter.end();
    return pngReply(logo);
}
SERVER_PATH("chains", serveChainLogo);

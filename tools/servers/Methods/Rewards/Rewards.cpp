/*
 * Answers the call for a reservation's rewards with a list that holds one built-in partner, and
 * serves the two pictures that this entry links to. The pictures are painted in code for each
 * request, so no image files are needed. A control call can store another list in the world's
 * state, which the method then returns instead.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <QPainter>
#include <QPainterPath>

namespace {

struct RewardsOverride
{
    // Without a value the built-in partner is listed. An empty list is a value too, and gives no
    // rewards at all.
    std::optional<QVariantList> rewards;
};

// Three sails.
QImage paintPartnerLogo()
{
    QImage image(240, 108, QImage::Format_ARGB32_Premultiplied);
    // The pixels of a new QImage are uninitialised, so what the sails leave uncovered must be
    // cleared first.
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    for (int i = 0; i < 3; ++i) {
        // The sails begin at x 30, 88 and 146, with their tops at y 48, 26 and 4.
        const double left = 30 + 58 * i, top = 48 - 22 * i;
        QPainterPath sail({left, 104});
        sail.quadTo({left + 36, 80}, {left + 50, top});
        sail.quadTo({left + 70, 70}, {left + 62, 104});
        painter.fillPath(sail, i == 2 ? QColor(0xfe, 0xbb, 0x02) : QColor(Qt::white));
    }
    return image;
}

QImage paintPartnerBanner()
{
    QImage image(1125, 450, QImage::Format_RGB32);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    QLinearGradient sky(0, 0, 0, image.height());
    sky.setStops({{0, QColor(0x0b, 0x2a, 0x5b)}, {1, QColor(0x1f, 0x7a, 0xb8)}});
    painter.fillRect(image.rect(), sky);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(255, 255, 255, 22));
    // The centres lie at y 470, 435 and 400 in turn, so the lower edge at 450 cuts every ellipse.
    for (int i = 0; i < 9; ++i)
        painter.drawEllipse(QPointF(140 * i, 470 - 35 * (i % 3)), 150, 90);
    return image;
}

} // namespace

static QVariant getBBReservationRewards(const ServerCall &call, World &world)
{
    const QVariantMap partner{{"priority", 1},
                              {"partner_id", bonusPartnerID},
                              {"name", bonusPartnerName},
                              {"banner_position", 2},
                              {"logo_image_url", call.webURL("/rewards/logo.png")},
                              {"banner_image_url", call.webURL("/rewards/banner.png")}};
    return QVariantMap{{"available_rewards", world.state<RewardsOverride>().rewards.value_or(QVariantList{partner})}};
}
SERVER_METHOD("resvanas.getBBReservationRewards", getBBReservationRewards);

// Replaces the list with "rewards"; without that argument, restores it.
static QVariant setRewards(const ServerCall &call, World &world)
{
    const QVariant rewards = call.value("rewards");
    // An argument that isn't a list converts to an empty one, which still replaces the built-in
    // partner.
    world.state<RewardsOverride>().rewards = rewards.isValid() ? std::optional(rewards.toList()) : std::nullopt;
    return QVariantMap();
}
SERVER_CONTROL("setRewards", setRewards);

static ServerReply servePartnerImage(const ServerRequest &request, const ServerCall &, World &)
{
    // Any path that doesn't end in logo.png gets the banner.
    return pngReply(request.path.endsWith("logo.png") ? paintPartnerLogo() : paintPartnerBanner());
}
SERVER_PATH("rewards", servePartnerImage);

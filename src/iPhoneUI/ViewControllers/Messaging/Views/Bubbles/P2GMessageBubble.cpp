/*
 * Picks the colour and side of a message bubble from its sender type, and draws the bubble as a
 * small image that stretches to any size. A request for an image first settles the colour and
 * side, then looks in a shared map, and renders only if there is no image yet. The outline is
 * described once, for the left side, and the painter mirrors it for the right.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Bubbles/P2GMessageBubble.h"

#include "Core/Messaging/Entities/P2GEntity.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QPainter>
#include <QPainterPath>

#include <map>

static constexpr double bubbleRadius = P2GMessageBubble::radius, radiusInRun = 4;

QColor P2GMessageBubble::bubbleColorForSenderType(const QString &senderType, bool highlighted)
{
    if (senderType == GuestSenderType)
        return highlighted ? resvanaBrightBlueColor02() : resvanaBrightBlueColor();
    if (senderType == HotelSenderType)
        return highlighted ? resvanaGrayColor04() : resvanaGrayColor05();
    // Sender types other than the guest and the hotel share the yellow pair.
    return highlighted ? resvanaYellowColor04() : resvanaYellowColor05();
}

bool P2GMessageBubble::isOnRight(const QString &senderType, bool isRightToLeft)
{
    // The comparison acts as an exclusive or: for a guest it gives true != false, so right, in a
    // left-to-right layout, and true != true, so left, in a right-to-left one.
    return (senderType == GuestSenderType) != isRightToLeft;
}

// For a bubble on the left side.
static QPainterPath bubbleOutline(const QRectF &frame, P2GMessageRowPosition position)
{
    using enum P2GMessageRowPosition;
    // Top gets radius 12 above and 4 below, Middle 4 at both, Bottom 4 above and 12 below; Single
    // keeps 12 at both.
    const double topLeft = position == Middle || position == Bottom ? radiusInRun : bubbleRadius;
    const double bottomLeft = position == Top || position == Middle ? radiusInRun : bubbleRadius;
    const auto corner = [](const QPointF &topLeft, double radius) {
        return QRectF(topLeft, QSizeF(2 * radius, 2 * radius));
    };
    QPainterPath path;
    // The path runs clockwise from the left edge. arcTo joins each arc to the end of the last one
    // with a straight line, so the sides need no calls of their own.
    path.arcMoveTo(corner(frame.topLeft(), topLeft), 180);
    path.arcTo(corner(frame.topLeft(), topLeft), 180, -90);
    path.arcTo(corner({frame.right() - 2 * bubbleRadius, frame.top()}, bubbleRadius), 90, -90);
    path.arcTo(corner(frame.bottomRight() - QPointF(2 * bubbleRadius, 2 * bubbleRadius), bubbleRadius), 0, -90);
    path.arcTo(corner({frame.left(), frame.bottom() - 2 * bottomLeft}, bottomLeft), 270, -90);
    path.closeSubpath();
    return path;
}

static UIImage renderBubble(const QColor &color, P2GMessageRowPosition position, bool isOnRight)
{
    // Two corners of 12 and one point between them make 25. That middle point is the part that
    // stretches.
    constexpr double side = 2 * bubbleRadius + 1;
    const UIImage image = UIImage::drawn({side, side}, [&](QPainter &painter) {
        painter.fillRect(QRectF(0, 0, side, side), Qt::white);
        if (isOnRight) {
            // Together these map x to 25 - x, which moves the small corners to the right edge.
            painter.translate(side, 0);
            painter.scale(-1, 1);
        }
        painter.fillPath(bubbleOutline({0, 0, side, side}, position), color);
    });
    return image.resizable({bubbleRadius, bubbleRadius, bubbleRadius, bubbleRadius}, UIImageResizingMode::Stretch);
}

UIImage P2GMessageBubble::imageForSenderType(const QString &senderType, P2GMessageRowPosition position,
                                             bool highlighted, bool isRightToLeft)
{
    using Look = std::tuple<QRgb, P2GMessageRowPosition, bool, double>;
    const QColor color = bubbleColorForSenderType(senderType, highlighted);
    const bool isRight = isOnRight(senderType, isRightToLeft);
    auto &images = singleton([] { return std::map<Look, UIImage>(); });
    // A new key inserts a null image, which the next lines fill in place through the reference.
    // The scale is part of the key because an image drawn for one screen scale doesn't suit
    // another.
    UIImage &image = images[{color.rgb(), position, isRight, UIScreen::main().scale()}];
    if (image.isNull())
        image = renderBubble(color, position, isRight);
    return image;
}

/*
 * Puts a popover's bubble on the side of its anchor where most of the content can be seen, and
 * draws the arrow and shadow to match. place() settles the frame, direction_ and arrowPosition_
 * and asks for a layout; layoutSubviews() then derives the content's frame and the outline from
 * them. The arrow is a layer of its own beneath the content, filled with the colour that the
 * content shows next to it.
 */
#include "Platform/Views/Presentation/PopoverBubble.h"

#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"

#include <QPainter>

static constexpr double arrowHeight = 13;
static constexpr double arrowWidth = 37;
static constexpr double corner = 13;

QRectF popoverArea(const QRectF &container)
{
    return inset(container,
                 {.top = UIApplication::shared().statusBarFrame().height() + 2, .left = 10, .bottom = 10, .right = 10});
}

PopoverBubble::PopoverBubble() : arrow_(std::make_shared<CAShapeLayer>()), inside_(std::make_shared<UIView>())
{
    inside_->layer()->setCornerRadius(corner);
    // Only the inner view clips to the rounded corners; the arrow and the shadow belong to the
    // outer layer and would be cut off if that clipped.
    inside_->setClipsToBounds(true);
    inside_->setBackgroundColor(Qt::white);
    addSubview(inside_);
    layer()->insertSublayer(arrow_, 0);
    layer()->setShadowOpacity(0.2);
    layer()->setShadowRadius(20);
    layer()->setShadowOffset({0, 4});
}

void PopoverBubble::setContentView(const std::shared_ptr<UIView> &view)
{
    view->setFrame(inside_->bounds());
    view->setAutoresizingMask(FlexibleSize);
    inside_->addSubview(view);
    // The next page may have another colour at the arrow.
    if (auto *content = dynamic_cast<UIViewController *>(view->nextResponder()))
        pageChanges_ = content->observe("transitionCoordinator", [this] { setNeedsLayout(); });
}

// The area available to the bubble for the given arrow direction.
static QRectF availableArea(unsigned direction, const QRectF &anchor, const QRectF &room)
{
    // Cuts the room off at the anchor's edge. An unknown direction leaves the room whole.
    QRectF space = room;
    if (direction == UIPopoverArrowDirectionUp)
        space.setTop(std::max(room.top(), anchor.bottom()));
    else if (direction == UIPopoverArrowDirectionDown)
        space.setBottom(std::min(room.bottom(), anchor.top()));
    else if (direction == UIPopoverArrowDirectionLeft)
        space.setLeft(std::max(room.left(), anchor.right()));
    else if (direction == UIPopoverArrowDirectionRight)
        space.setRight(std::min(room.right(), anchor.left()));
    // An empty result gives the side no visible area in place(), so it isn't chosen.
    return space.width() > 0 && space.height() > 0 ? space : QRectF();
}

static bool isVertical(unsigned direction)
{
    return direction == UIPopoverArrowDirectionUp || direction == UIPopoverArrowDirectionDown;
}

void PopoverBubble::place(const QRectF &anchor, const QSizeF &contentSize, unsigned permittedDirections,
                          const QRectF &room)
{
    const auto sizeWithArrow = [&](unsigned direction) {
        if (direction == UIPopoverArrowDirectionUnknown)
            return contentSize;
        return isVertical(direction) ? contentSize + QSizeF(0, arrowHeight) : contentSize + QSizeF(arrowHeight, 0);
    };
    const auto seenArea = [&](unsigned direction) { // without the arrow, which would favour the sides of a high popover
        const QSizeF arrow = sizeWithArrow(direction) - contentSize;
        // Content of 300 x 400 in a space of 320 x 213 loses 13 to the arrow and shows 300 x 200,
        // so the side scores 60000.
        const QSizeF seen = contentSize.boundedTo(availableArea(direction, anchor, room).size() - arrow);
        return seen.width() * seen.height();
    };
    direction_ = UIPopoverArrowDirectionUnknown;
    double largest = 0;
    // A rectangle without width and height counts as no anchor, even if it has a position.
    if (!anchor.isNull()) {
        for (const auto direction : {UIPopoverArrowDirectionUp, UIPopoverArrowDirectionDown,
                                     UIPopoverArrowDirectionLeft, UIPopoverArrowDirectionRight}) {
            // A later side has to be clearly better. Where the content fits on several sides they
            // all score its full area, and the first in this order wins.
            if ((permittedDirections & direction) && seenArea(direction) > largest + 0.5) {
                largest = seenArea(direction);
                direction_ = direction;
            }
        }
    }
    const QRectF space = availableArea(direction_, anchor, room);
    // Content that is too large shrinks to the space, which also keeps the limits of the clamps
    // below in order.
    QRectF frame(QPointF(), sizeWithArrow(direction_).boundedTo(space.size()));
    frame.moveCenter(direction_ == UIPopoverArrowDirectionUnknown ? room.center() : anchor.center());
    if (direction_ == UIPopoverArrowDirectionUp)
        frame.moveTop(space.top());
    else if (direction_ == UIPopoverArrowDirectionDown)
        frame.moveBottom(space.bottom());
    else if (direction_ == UIPopoverArrowDirectionLeft)
        frame.moveLeft(space.left());
    else if (direction_ == UIPopoverArrowDirectionRight)
        frame.moveRight(space.right());
    frame.moveLeft(std::round(std::clamp(frame.left(), space.left(), space.right() - frame.width())));
    frame.moveTop(std::round(std::clamp(frame.top(), space.top(), space.bottom() - frame.height())));
    const double length = isVertical(direction_) ? frame.width() : frame.height();
    // Measured from the clamped frame, so the arrow keeps pointing at the anchor when the bubble
    // was pushed along the edge.
    const double wanted =
        isVertical(direction_) ? anchor.center().x() - frame.left() : anchor.center().y() - frame.top();
    // Keeps the arrow clear of the rounded corners: 13 + 18.5 = 31.5 from either end. On an edge
    // of 300, a wanted position of 10 becomes 31.5 and 290 becomes 268.5, while an edge shorter
    // than 63 gets the arrow in its middle.
    const double margin = corner + arrowWidth / 2;
    arrowPosition_ = length < 2 * margin ? length / 2 : std::clamp(wanted, margin, length - margin);
    setFrame(frame);
    setNeedsLayout();
}

QRectF PopoverBubble::contentFrame() const
{
    // Takes off the strip that place() added for the arrow, on the side where the arrow stands.
    return inset(bounds(),
                 {.top = direction_ == UIPopoverArrowDirectionUp ? arrowHeight : 0,
                  .left = direction_ == UIPopoverArrowDirectionLeft ? arrowHeight : 0,
                  .bottom = direction_ == UIPopoverArrowDirectionDown ? arrowHeight : 0,
                  .right = direction_ == UIPopoverArrowDirectionRight ? arrowHeight : 0});
}

// Points up, with its tip at the origin and rounded corners.
static QPainterPath arrow()
{
    constexpr double half = arrowWidth / 2;
    QPainterPath path(QPointF(-half, arrowHeight));
    path.cubicTo(-half * 0.6, arrowHeight, -half * 0.45, arrowHeight * 0.7, -half * 0.25, arrowHeight * 0.25);
    // The control point lies as far above the origin as the ends lie below it, 3.25 each, so the
    // middle of the curve touches 0 exactly.
    path.quadTo(0, -arrowHeight * 0.25, half * 0.25, arrowHeight * 0.25);
    path.cubicTo(half * 0.45, arrowHeight * 0.7, half * 0.6, arrowHeight, half, arrowHeight);
    // Reaches 1 into the body, so that no gap shows between arrow and content.
    path.lineTo(half, arrowHeight + 1);
    path.lineTo(-half, arrowHeight + 1);
    path.closeSubpath();
    return path;
}

static QColor colorAt(const UIView &view, const QPointF &point)
{
    QImage pixel(1, 1, QImage::Format_RGB32);
    // Where the content paints nothing, the arrow stays white like the inner view.
    pixel.fill(Qt::white);
    QPainter painter(&pixel);
    // Undoes the layer's placement in its superlayer, then shifts the wanted point onto the single
    // pixel.
    painter.setTransform(view.layer()->toSuperlayer().inverted() * QTransform::fromTranslate(-point.x(), -point.y()));
    view.layer()->paint(painter, view.layer()->toSuperlayer().mapRect(QRectF(point, QSizeF(1, 1))));
    return pixel.pixelColor(0, 0);
}

static QPointF arrowTip(unsigned direction, double position, const QSizeF &size)
{
    switch (direction) {
    case UIPopoverArrowDirectionUp: return {position, 0};
    case UIPopoverArrowDirectionDown: return {position, size.height()};
    case UIPopoverArrowDirectionLeft: return {0, position};
    default: return {size.width(), position};
    }
}

void PopoverBubble::layoutSubviews()
{
    const QRectF content = contentFrame();
    inside_->setFrame(content);
    // The content must have its final layout before colorAt() paints it below.
    inside_->layoutIfNeeded();
    QPainterPath path;
    path.addRoundedRect(content, corner, corner);
    arrow_->setHidden(direction_ == UIPopoverArrowDirectionUnknown);
    if (!arrow_->isHidden()) {
        // Degrees clockwise from pointing up. A turn of -90 takes the base from below the tip to
        // its right, so the arrow points left.
        const double turn = direction_ == UIPopoverArrowDirectionUp ? 0
            : direction_ == UIPopoverArrowDirectionDown             ? 180
            : direction_ == UIPopoverArrowDirectionLeft             ? -90
                                                                    : 90;
        const QPointF tip = arrowTip(direction_, arrowPosition_, bounds().size());
        // The last call applies first: the arrow turns about its tip at the origin and then moves
        // into place.
        const QPainterPath outline = QTransform().translate(tip.x(), tip.y()).rotate(turn).map(arrow());
        // The content's point nearest the tip, 1 inside its edge. With the arrow up at x = 150,
        // the content starts at y = 13 and the colour is taken at (150, 14).
        const QPointF edge(std::clamp(tip.x(), content.left() + 1, content.right() - 1),
                           std::clamp(tip.y(), content.top() + 1, content.bottom() - 1));
        arrow_->setFrame(bounds());
        arrow_->setPath(outline);
        arrow_->setFillColor(colorAt(*inside_, inside_->convertPointFrom(edge, this)));
        // Joins the arrow to the body, so that the shadow follows both as one shape.
        path |= outline;
    }
    layer()->setShadowPath(path);
}

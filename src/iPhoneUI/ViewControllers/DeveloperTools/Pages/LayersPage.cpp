/*
 * Demonstrates what layers can do, in three cards: static appearance, a spring animation of a
 * view, and a path that draws itself. The first card needs no interaction. In the other two, a
 * button's closure keeps bare pointers to a view or layer that was placed on the sheet and starts
 * the animation on it.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"

static std::shared_ptr<UIView> tile(const QColor &color)
{
    auto tile = std::make_shared<UIView>();
    tile->setBackgroundColor(color);
    tile->layer()->setCornerRadius(12);
    return tile;
}

static std::shared_ptr<UIView> sunset()
{
    auto gradient = std::make_shared<CAGradientLayer>();
    gradient->setColors({resvanaNavyBlueColor(), QColor(233, 107, 107), resvanaYellowColor()});
    gradient->setCornerRadius(12);
    // The gradient is the view's own layer, so it follows the view's size and the frame can start
    // empty. That is also why the corners are rounded on the gradient.
    return std::make_shared<UIView>(QRectF(), gradient);
}

static void addAppearances(CatalogueSheet &sheet)
{
    const auto raised = tile(Qt::white);
    raised->layer()->setShadowOpacity(0.3);
    raised->layer()->setShadowRadius(8);
    raised->layer()->setShadowOffset({0, 4});
    const auto framed = tile(Qt::white);
    framed->layer()->setBorderWidth(2);
    framed->layer()->setBorderColor(resvanaBrightBlueColor());
    const auto faint = tile(resvanaNavyBlueColor());
    faint->setAlpha(0.4);

    sheet.card("Appearance");
    sheet.note("A shadow, a border, a gradient, and reduced opacity.");
    sheet.addRow({raised, framed, sunset(), faint}, 72);
}

static void addMovement(CatalogueSheet &sheet)
{
    const auto track = tile(resvanaGrayColor05());
    // The margin of 12 fits the track's height: 12 + 40 + 12 = 64. The ball's centre thus lies at
    // 32, 32.
    const auto ball = std::make_shared<UIView>(QRectF(12, 12, 40, 40));
    ball->setBackgroundColor(resvanaYellowColor());
    ball->layer()->setCornerRadius(20);
    track->addSubview(ball);

    sheet.card("Animation");
    sheet.add(track, 64);
    sheet.addButton("Spring across", [track = track.get(), ball = ball.get()] {
        const bool isLeft = ball->center().x() < track->bounds().width() / 2;
        // Keeps the same margin at both ends. In a track 300 wide, a ball at 32 is left of 150 and
        // goes to 268, so its edge stops at 288; the next press brings it back to 32. The width is
        // read at each press, so a new layout is respected.
        const double x = isLeft ? track->bounds().width() - 32 : 32;
        UIView::animate({.duration = 0.9, .springDamping = 0.5}, [&] { ball->setCenter({x, 32}); });
    });
}

static void addDrawing(CatalogueSheet &sheet)
{
    const auto route = std::make_shared<CAShapeLayer>();
    QPainterPath path({16, 72});
    // The curves meet at 160, 50. The control points on either side lie almost on one line through
    // it, so no corner shows.
    path.cubicTo(70, -20, 110, 140, 160, 50);
    path.cubicTo(190, 0, 240, 20, 280, 60);
    route->setPath(path);
    // A shape layer fills with black by default, which would close the open curve into a blot.
    route->setFillColor(Qt::transparent);
    route->setStrokeColor(resvanaBrightBlueColor());
    route->setLineWidth(5);
    route->setLineCap(Qt::RoundCap);
    const auto map = std::make_shared<UIView>(QRectF(), route);

    sheet.card("Shapes");
    sheet.add(map, 96);
    sheet.addButton("Draw the line", [route = route.get()] {
        // Reveals the path from its start to its end. Once the animation is over, the layer's own
        // strokeEnd of 1 applies again, so the line stays. Pressing again replaces the animation
        // under the same key.
        CABasicAnimation growing("strokeEnd", 0.0, 1.0);
        growing.duration = 1.2;
        route->addAnimation(growing, "way");
    });
}

void showLayers(CatalogueSheet &sheet)
{
    addAppearances(sheet);
    addMovement(sheet);
    addDrawing(sheet);
}

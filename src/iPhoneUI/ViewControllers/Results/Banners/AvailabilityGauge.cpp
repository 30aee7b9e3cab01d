/*
 * Draws the gauge in a fixed square of 100 from shape layers, with the number and its caption as
 * labels at the bottom. The constructor sets up the outline, the ticks and an empty fill;
 * showReserved() then gives the fill its arc and animates it. The paths share one coordinate
 * system, as the layers all cover the same square.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/AvailabilityGauge.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double side = 100;
static constexpr QPointF middle{side / 2, side / 2 + 5};
static constexpr double radius = 30;
// In degrees, above the horizontal at both ends.
static constexpr double archStart = 180 - 9, archLength = 180 - 2 * 9;

// Runs clockwise from the left end, hence the negative sweep: a share of 0.5 goes from 171 degrees
// by 81 to 90, the top. Without arcMoveTo(), arcTo() would first draw a line from the origin.
static QPainterPath arch(double share)
{
    const QRectF circle(middle.x() - radius, middle.y() - radius, 2 * radius, 2 * radius);
    QPainterPath path;
    path.arcMoveTo(circle, archStart);
    path.arcTo(circle, archStart, -archLength * share);
    return path;
}

static std::shared_ptr<CAShapeLayer> shape(const QPainterPath &path, const QColor &fill, const QColor &stroke,
                                           double lineWidth)
{
    auto layer = std::make_shared<CAShapeLayer>();
    layer->setFrame({0, 0, side, side});
    layer->setPath(path);
    layer->setFillColor(fill);
    layer->setStrokeColor(stroke);
    layer->setLineWidth(lineWidth);
    return layer;
}

AvailabilityGauge::AvailabilityGauge()
    : fill_(shape({}, Qt::transparent, resvanaOrangeColor(), 14)), number_(std::make_shared<UILabel>()),
      reserved_(std::make_shared<UILabel>())
{
    // The outline is stroked 1 wide along the edge of a band of 15, so it covers 7 to 8 from the
    // middle of the arc. The fill is 14 wide and reaches 7, where the outline begins.
    constexpr double bandWidth = 15;
    QPainterPathStroker outline;
    outline.setWidth(bandWidth);
    outline.setCapStyle(Qt::FlatCap);
    layer()->addSublayer(fill_);
    layer()->addSublayer(shape(outline.createStroke(arch(1)).simplified(), Qt::transparent, resvanaYellowColor(), 1));
    addTicks();

    number_->setTextColor(resvanaNavyBlueColor());
    reserved_->setFont(resvanaBoldSmall());
    reserved_->setTextColor(resvanaNavyBlueColor03());
    for (const auto &label : {number_, reserved_}) {
        label->setTextAlignment(TextAlignment::Center);
        label->setMinimumScaleFactor(0.5);
    }
    addConstrainedSubviews(*this, {number_, reserved_});
    activate({
        width() == side,
        height() == side,
        reserved_->leading() == leading(),
        reserved_->trailing() == trailing(),
        reserved_->bottom() == bottom(),
        number_->centerX() == centerX(),
        number_->bottom() == reserved_->top(),
    });
}

void AvailabilityGauge::addTicks()
{
    constexpr int ticks = 16;
    constexpr double distance = 44;
    for (int tick = 0; tick < ticks; ++tick) {
        // Steps are 162 / 16 = 10.125 degrees, so tick 8 sits at the top. The sine is negated
        // because y grows downwards.
        const double angle = qDegreesToRadians(archStart - tick * archLength / ticks);
        const double dot = tick % 4 == 0 ? 2 : 1;
        QPainterPath path;
        path.addEllipse(middle + QPointF(std::cos(angle), -std::sin(angle)) * distance, dot, dot);
        layer()->addSublayer(shape(path, resvanaYellowColor(), Qt::transparent, 0));
    }
}

void AvailabilityGauge::showReserved(int share)
{
    AttributedString text(QString::number(share), {.font = resvanaExtraLargeBold()});
    text.append(AttributedString("%", {.font = resvanaBoldSmallerLight()}));
    number_->setAttributedText(text);
    showTranslation(*reserved_, "reserved");
    // share_ starts at -1, so a first share of 0 counts as a change. Repeating a share renews the
    // texts without replaying the animation.
    if (std::exchange(share_, share) == share)
        return;
    fill_->setPath(arch(share / 100.0));
    // Animates over the new arc from its left end, not from the previous share.
    CABasicAnimation filling("strokeEnd", 0.0, 1.0);
    filling.duration = 1;
    fill_->addAnimation(filling, "animateStrokeEnd");
}

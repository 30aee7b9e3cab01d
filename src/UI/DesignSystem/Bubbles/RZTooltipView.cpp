/*
 * Draws a bubble above a thumb and keeps it within the screen. resizeToText derives the width from
 * the text, and place then positions the box and rebuilds the outline, moving the pointer against
 * the box's shift so that it still meets the thumb. Showing and removing are scale animations
 * governed by a phase, which makes a removal during the growth wait for its end. The centre view
 * must be set before showing, because place does nothing without it.
 */
#include "UI/DesignSystem/Bubbles/RZTooltipView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double horizontalPadding = 20, verticalPadding = 28; // on both sides together
static constexpr double pointerLength = 8;
static constexpr double growingTime = 0.2;

double RZTooltipView::preferredHeight()
{
    return scaledFontSizeForSize(30);
}

// The padded starting width is kept as the minimum, so short text doesn't narrow the box.
RZTooltipView::RZTooltipView(const QRectF &frame)
    : UIView(frame.adjusted(0, 0, horizontalPadding, verticalPadding)), originalWidth_(bounds().width()),
      box_(std::make_shared<CAShapeLayer>()), textLabel_(std::make_shared<UILabel>())
{
    setUserInteractionEnabled(false);
    box_->setFillColor(Qt::white);
    box_->setStrokeColor(resvanaGrayColor03());
    box_->setLineWidth(0.5);
    box_->setShadowColor(resvanaGrayColor03());
    box_->setShadowOffset({0, 4});
    box_->setShadowOpacity(0.35);
    box_->setShadowRadius(4);
    layer()->addSublayer(box_);

    textLabel_->setNumberOfLines(0);
    textLabel_->setTextAlignment(TextAlignment::Center);
    textLabel_->setTextColor(resvanaGrayColor01());
    addSubview(textLabel_);
    resizeToText();
}

void RZTooltipView::setTextValue(const QString &text)
{
    AttributedString value(text, {.font = resvanaHeading1Light()});
    // Without a line break indexOf gives -1, which becomes a length of 0, and the whole text keeps
    // the larger font.
    value.addAttributes(0, std::max<qsizetype>(0, text.indexOf('\n')), {.font = resvanaBodySmallLight()});
    // Spares the measuring and layout when a drag leaves the text as it was.
    if (value == textLabel_->attributedText())
        return;
    textLabel_->setAttributedText(value);
    resizeToText();
}

void RZTooltipView::resizeToText()
{
    // The 18 points are 5 above the text, 5 below it and 8 for the pointer. A width of 1000 leaves
    // the text practically free to take what it needs.
    const double height = bounds().height(), text = textLabel_->sizeThatFits({1000, height - 18}).width();
    setBounds({0, 0, std::max(originalWidth_, text + 10), height});
    textLabel_->setFrame({5, 5, bounds().width() - 10, height - 18});
    setNeedsLayout();
}

QPainterPath RZTooltipView::outline() const
{
    // Inset by half the line width.
    const QRectF box = bounds().adjusted(0.25, 0.25, -0.25, -pointerLength - 0.25);
    // A box moved 6 to the right needs its pointer 6 to the left of its middle. In a mirrored
    // superview the view itself is flipped, so the sign turns round.
    const double foot = bounds().center().x() - (isMirrored_ ? -shift_ : shift_);
    QPainterPath path;
    path.addRoundedRect(box, 9.75, 9.75);
    QPainterPath pointer;
    const double top = box.bottom();
    pointer.addPolygon(QPolygonF{{foot - 8, top}, {foot, top + pointerLength}, {foot + 8, top}});
    pointer.closeSubpath();
    // United into one outline, so that no line is stroked between box and pointer.
    return path.united(pointer);
}

void RZTooltipView::place()
{
    if (!centerView_)
        return;
    // Between the edge of the screen and that of the slider.
    constexpr double sliderMargin = 24;
    // A thumb at 20 with a box 100 wide gives left = 20 - 50 + 24 = -6, so the shift is 16 and the
    // box begins 10 from the edge. At the other end, left = 230 on a screen 320 wide gives right =
    // 335 and a shift of -15, so the box ends at 315.
    const double left = centerView_->center().x() - bounds().width() / 2 + sliderMargin;
    const double right = left + bounds().width() + 5, screen = UIScreen::main().bounds().width();
    shift_ = left < 5 ? 10 - left : right > screen ? screen - right : 0;
    // With the anchor point that showTooltipInView sets, the centre is the middle of the bottom
    // edge, so the box stands on the thumb's top.
    setCenter({centerView_->center().x() + shift_, centerView_->frame().top()});
    box_->setFrame(bounds());
    box_->setPath(outline());
    box_->setShadowPath(box_->path());
}

void RZTooltipView::repositionTooltipAnimated(bool animated)
{
    if (animated)
        UIView::animate(0.05, [this] { place(); });
    else
        place();
}

QTransform RZTooltipView::scaled(double scale) const
{
    return QTransform::fromScale(isMirrored_ ? -scale : scale, scale);
}

void RZTooltipView::showTooltipInView(UIView &view)
{
    view.addSubview(sharedPointerTo(*this));
    // Compares two points in window coordinates: if x + 1 lands further left, the superview is
    // mirrored.
    isMirrored_ = view.convertPointTo({1, 0}, nullptr).x() < view.convertPointTo({0, 0}, nullptr).x();
    // Scales from the tip of the pointer.
    layer()->setAnchorPoint({0.5, 1});
    // Comes after the mirror flag and the anchor point, since the outline depends on one and the
    // position on the other.
    place();
    phase_ = Phase::Growing;
    setTransform(scaled(0.01));
    UIView::animate(
        growingTime, [this] { setTransform(scaled(1)); }, guarded(this, [this](bool) {
            // The phase becomes Shown before removeTooltip is called, which would otherwise return
            // without doing anything.
            const bool wasRemoved = std::exchange(phase_, Phase::Shown) == Phase::RemovedWhileGrowing;
            if (wasRemoved)
                removeTooltip();
        }));
}

void RZTooltipView::removeTooltip()
{
    if (phase_ == Phase::Growing)
        phase_ = Phase::RemovedWhileGrowing;
    // A repeated call ends here, so the shrinking and its completion aren't started twice.
    if (phase_ != Phase::Shown)
        return;
    phase_ = Phase::Hidden;
    UIView::animate(
        growingTime, [this] { setTransform(scaled(0.01)); }, guarded(this, [this](bool) {
            // The tooltip was shown again while it shrank, so this completion must not report a
            // removal.
            if (phase_ != Phase::Hidden)
                return;
            setTransform(scaled(1));
            if (removalCompletion_)
                removalCompletion_();
        }));
}

/*
 * Stacks a tick, an avatar and a ring in the same bounds. The URL decides which of the tick and
 * the avatar is visible, and the score decides how much of the ring is drawn. Sizes depend on the
 * bounds and on whether the ring is hidden, so layoutSubviews() works them out and then redraws
 * the ring.
 */
#include "UI/Images/RZProfileFaceWithMatchView.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

RZProfileFaceWithMatchView::RZProfileFaceWithMatchView()
    : checkmarkLabel_(labelWithCustomFont(resvanaFontWithSize(13), "ricon-check-alt", resvanaNavyBlueColor())),
      imageView_(std::make_shared<URLImageView>()), scoreLayer_(std::make_shared<CAShapeLayer>())
{
    checkmarkLabel_->setTextAlignment(TextAlignment::Center);
    imageView_->setFill(true);
    imageView_->setClipsToBounds(true);
    imageView_->setHidden(true);
    // Without a transparent fill the arc's shape would cover the avatar below it.
    scoreLayer_->setFillColor(Qt::transparent);
    scoreLayer_->setStrokeColor(resvanaNavyBlueColor());
    scoreLayer_->setLineCap(Qt::RoundCap);
    addSubview(checkmarkLabel_);
    addSubview(imageView_);
    layer()->addSublayer(scoreLayer_);
}

void RZProfileFaceWithMatchView::setAvatarURL(const QString &url)
{
    imageView_->setHidden(url.isEmpty());
    checkmarkLabel_->setHidden(!url.isEmpty());
    imageView_->setPhoto(url.isEmpty() ? nullptr : std::make_shared<URLImage>(url));
    // setPhoto() only assigns the photo, so the load has to be started separately.
    if (!url.isEmpty())
        imageView_->loadImage();
}

void RZProfileFaceWithMatchView::setHideMatchIndicator(bool hide)
{
    if (std::exchange(hideMatchIndicator_, hide) == hide)
        return;
    scoreLayer_->setHidden(hide);
    checkmarkLabel_->setTextColor(hide ? resvanaGrayColor01() : resvanaNavyBlueColor());
    checkmarkLabel_->layer()->setBorderColor(resvanaGrayColor02());
    // One device pixel: half a point on a screen with scale 2.
    checkmarkLabel_->layer()->setBorderWidth(hide ? 1 / UIScreen::main().scale() : 0);
    // The margin and the tick's corner radius depend on the flag.
    setNeedsLayout();
}

void RZProfileFaceWithMatchView::setMatchedScore(int score, bool animated)
{
    // The path is rebuilt only for a new score, but the animation below also runs for an unchanged
    // one.
    if (std::exchange(matchedScore_, score) != score)
        showRing();
    if (!animated)
        return;
    // Moving the end of the stroke from 0 to 1 draws the existing path from its start, whatever
    // share of the circle it covers.
    CABasicAnimation drawing("strokeEnd", 0.0, 1.0);
    drawing.duration = 0.5;
    scoreLayer_->addAnimation(drawing, "drawCircleAnimation");
}

void RZProfileFaceWithMatchView::layoutSubviews()
{
    // The margin leaves room for the ring. In a view 64 points wide the avatar's radius is 32 - 2
    // = 30 and the ring's line is 64 / 32 = 2 wide.
    const double margin = hideMatchIndicator_ ? 0 : 2;
    const double diameter = std::min(bounds().width(), bounds().height()), radius = diameter / 2;
    const bool isLarge = trackVariant("sr_show_preference_matches_first_personalized_cell_iphone") != 0;
    checkmarkLabel_->setFrame(bounds());
    // In a view 34 points wide the smaller variant gives (17 - 2) * 13 / 15 = 13, the size set in
    // the constructor.
    checkmarkLabel_->setFont(resvanaFontWithSize((radius - margin) * (isLarge ? 1 : 13.0 / 15)));
    checkmarkLabel_->layer()->setCornerRadius(hideMatchIndicator_ ? radius : 0);
    imageView_->setFrame(inset(bounds(), margin, margin));
    imageView_->setCornerRadius(radius - margin);
    scoreLayer_->setFrame(bounds());
    scoreLayer_->setLineWidth(diameter / 32);
    showRing();
}

void RZProfileFaceWithMatchView::showRing()
{
    // A stroke lies half outside its path. In a view 32 points wide the line is 1 wide, and its
    // outer half just fits into this 0.5.
    const double radius = std::min(bounds().width(), bounds().height()) / 2 - 0.5;
    const QPointF center = bounds().center();
    const QRectF circle(center.x() - radius, center.y() - radius, 2 * radius, 2 * radius);
    constexpr double top = 90, round = 360;
    QPainterPath path;
    // A score of zero leaves the path empty, so no ring is drawn.
    if (matchedScore_ > 0) {
        // Qt counts angles counterclockwise from three o'clock, so 90 is the top and a negative
        // sweep runs clockwise. A score of 75 sweeps -270 degrees and ends at nine o'clock. Moving
        // to the start first avoids a line from the origin to the arc.
        path.arcMoveTo(circle, top);
        path.arcTo(circle, top, -round * matchedScore_ / 100);
    }
    scoreLayer_->setPath(path);
}

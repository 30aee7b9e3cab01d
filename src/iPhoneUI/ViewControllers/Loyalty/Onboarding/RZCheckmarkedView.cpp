/*
 * Draws a round photo by giving an image view a corner radius of half the width, and puts the
 * badge on the rim at the lower right.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZCheckmarkedView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/UIScreen.h"

RZCheckmarkedView::RZCheckmarkedView(const UIImage &photo, std::shared_ptr<UIView> checkMarkView,
                                     const QPointF &checkmarkViewOffset)
    : backgroundImageView_(std::make_shared<UIImageView>(photo)), checkMarkView_(std::move(checkMarkView)),
      checkmarkViewOffset_(checkmarkViewOffset)
{
    backgroundImageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    backgroundImageView_->setClipsToBounds(true);
    backgroundImageView_->layer()->setBorderColor(Qt::white);
    // This is 7 physical pixels on any screen, for example 3.5 points at scale 2.
    backgroundImageView_->layer()->setBorderWidth(7 / UIScreen::main().scale());
    addSubview(backgroundImageView_);
    addSubview(checkMarkView_);
}

void RZCheckmarkedView::layoutSubviews()
{
    // Only the width counts, so the photo is a circle only while the bounds are square.
    const double radius = bounds().width() / 2;
    backgroundImageView_->setFrame(bounds());
    backgroundImageView_->layer()->setCornerRadius(radius);
    // 45 degrees below the horizontal.
    const double onRim = radius * (1 + M_SQRT1_2);
    // With a width of 80, the radius is 40 and onRim is 68.3, so an offset of (3, 5) puts the
    // badge's centre at (71.3, 73.3).
    checkMarkView_->setBounds({{}, checkMarkView_->intrinsicContentSize()});
    checkMarkView_->setCenter(QPointF(onRim, onRim) + checkmarkViewOffset_);
}

/*
 * Stacks a photo and two gradients in a clipped view with a navy background. Both gradients share
 * one strength, which starts at the usual value and can be changed through setShadeAlpha().
 */
#include "iPhoneUI/ViewControllers/Destination/Screen/ShadedPhotoView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Images/URLImageView.h"

ShadedPhotoView::ShadedPhotoView()
    : photo_(std::make_shared<URLImageView>()), topGradient_(std::make_shared<RZGradientView>()),
      bottomGradient_(std::make_shared<RZGradientView>())
{
    // A photo that fills the view may be larger than it, and would otherwise spill over the edges.
    setClipsToBounds(true);
    setBackgroundColor(resvanaNavyBlueColor02());
    photo_->setFill(true);
    photo_->setCornerRadius(0);
    photo_->setHidesActivityIndicator(true);
    // Added before the gradients, so that they lie above it.
    addFillingSubview(*this, photo_);
    addConstrainedSubviews(*this, {topGradient_, bottomGradient_});
    topGradient_->setDirection(RZGradientDirection::BottomToTop);
    for (const auto &gradient : {topGradient_, bottomGradient_}) {
        // Touches pass through the shade to what lies beneath.
        gradient->setUserInteractionEnabled(false);
        activate({gradient->leading() == leading(), gradient->trailing() == trailing()});
    }
    // In a view 300 high the top shade takes 105 and the bottom one 180, which leaves 15 unshaded
    // between them.
    activate({topGradient_->top() == top(), topGradient_->height() == height() * 0.35,
              bottomGradient_->bottom() == bottom(), bottomGradient_->height() == height() * 0.6});
    setShadeAlpha(usualShadeAlpha);
}

void ShadedPhotoView::setShadeAlpha(double alpha)
{
    topGradient_->setAlpha(alpha);
    bottomGradient_->setAlpha(alpha);
}

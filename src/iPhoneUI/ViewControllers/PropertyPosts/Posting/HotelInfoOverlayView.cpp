/*
 * Writes a property's name and its stars or type in light colours over a dark shade, so that they
 * stay readable on a photo. The constructor chooses between a plain background and a gradient
 * layer. The gradient gets its direction and size later, in layoutSubviews, which does nothing for
 * the plain one.
 */
#include "iPhoneUI/ViewControllers/PropertyPosts/Posting/HotelInfoOverlayView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/PropertyPostViews.h"

HotelInfoOverlayView::HotelInfoOverlayView(const Hotel &hotel, bool gradientBackground)
{
    constexpr double margin = 10;
    // An alpha of 179 out of 255 covers about 70 percent.
    const QColor shade(0, 0, 0, 179);
    const auto name = styledLabel(hotel.localizedName(), resvanaHeader2(), Qt::white, 2);
    addFillingSubview(
        *this,
        columnOf({name, makeStarsOrType(hotel, QColor(255, 255, 255, 128))}, margin / 2, UIStackViewAlignment::Leading),
        {margin, margin, margin, margin});
    if (!gradientBackground) {
        setBackgroundColor(shade);
        return;
    }
    gradientLayer_ = std::make_shared<CAGradientLayer>();
    gradientLayer_->setColors({shade, shade, QColor(Qt::transparent)});
    // The shade is even over the first 35 percent of the layer and then fades out towards the end.
    gradientLayer_->setLocations({0, 0.35, 1});
    // Index 0 puts the gradient behind the labels.
    layer()->insertSublayer(gradientLayer_, 0);
}

void HotelInfoOverlayView::layoutSubviews()
{
    constexpr double clearWidth = 120;
    if (!gradientLayer_)
        return;
    const bool isMirrored = isRightToLeft();
    gradientLayer_->setStartPoint({isMirrored ? 1.0 : 0.0, 0.5});
    gradientLayer_->setEndPoint({isMirrored ? 0.0 : 1.0, 0.5});
    // The layer doesn't follow the view's size or text direction by itself, so both are applied on
    // each layout. It stops 120 before the trailing end: in a view 320 wide it covers 200, of
    // which the first 70 are evenly dark. From right to left, the clear 120 are on the left.
    gradientLayer_->setFrame(bounds().adjusted(isMirrored ? clearWidth : 0, 0, isMirrored ? 0 : -clearWidth, 0));
}

/*
 * Lays out a row with a picture, a name above a description, and a badge, and switches it between
 * two looks. The setters for the name, description and picture only fill their views. Visibility
 * and colours are decided in setLumaro alone.
 */
#include "iPadUI/Profile/RZUserProfileHeaderView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"

RZUserProfileHeaderView::RZUserProfileHeaderView()
    : userName_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor())),
      lumaroDescription_(styledLabel(resvanaBodySmallerLight(), resvanaNavyBlueColor(), 3)),
      profileImageView_(std::make_shared<UIImageView>(UIImage::named("MenuMyResvana"))),
      lumaroImageView_(std::make_shared<UIImageView>(
          RZDotLumaroIcon(RZDotLumaroIcon::usualHeight, RZDotLumaroIcon::Style::White).image()))
{
    userName_->setAccessibilityTraits(TraitHeader);
    for (const auto &picture : {profileImageView_, lumaroImageView_}) {
        // Both pictures stay out of accessibility, which leaves the labels to speak for the
        // header.
        picture->setIsAccessibilityElement(false);
        keepNaturalWidth(*picture);
    }
    addFillingSubview(*this,
                      rowOf({profileImageView_, columnOf({userName_, lumaroDescription_}, 5), lumaroImageView_}, 8,
                            UIStackViewAlignment::Center),
                      {10, 20, 10, 20});
    // A lower limit, not a fixed height, so taller content can still stretch the header.
    activate({height() >= 56});
    // Needed although lumaro_ is already false: it hides the description and the badge and sets
    // the first background, which nothing above has done.
    setLumaro(false);
}

void RZUserProfileHeaderView::setUserName(const QString &name)
{
    userName_->setText(name);
}

// The text can be set while the label is hidden; it appears with setLumaro(true).
void RZUserProfileHeaderView::setLumaroDescription(const QString &text)
{
    lumaroDescription_->setText(text);
}

void RZUserProfileHeaderView::setProfileImage(const UIImage &image)
{
    profileImageView_->setImage(image);
}

void RZUserProfileHeaderView::setLumaro(bool lumaro)
{
    lumaro_ = lumaro;
    lumaroDescription_->setHidden(!lumaro);
    lumaroImageView_->setHidden(!lumaro);
    setBackgroundColor(lumaro ? resvanaYellowColor() : resvanaBrightBlueColor());
    userName_->setTextColor(lumaro ? resvanaNavyBlueColor() : QColor(Qt::white));
}

/*
 * Draws a card with a photo, a column of texts and a close button, and fills it for one hotel at a
 * time. A pressable background lies under the content and takes the taps for the whole card; the
 * close button lies on top with its own callback. setHotel() can be called again for another
 * hotel, since it sets the text and visibility of each part that varies. It ends by joining the
 * visible texts into the label VoiceOver reads.
 */
#include "iPhoneUI/ViewControllers/Wishlists/Map/RZMapWishlistCalloutView.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/RightToLeftText.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/PressableControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

RZMapWishlistCalloutView::RZMapWishlistCalloutView(std::function<void()> tapped, std::function<void()> dismissed)
    : hotelImageView_(std::make_shared<URLImageView>()), starRatingView_(std::make_shared<RZRatingIconView>()),
      hotelTitleLabel_(styledLabel(resvanaHeader2(), resvanaNavyBlueColor(), 2)),
      reviewRatingLabel_(styledLabel(resvanaBoldSmallerLight(), resvanaNavyBlueColor())),
      calloutApartmentLabel_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor())),
      backgroundButton_(std::make_shared<PressableControl>())
{
    // The photo fills the height between the margins: 110 - 2 * 12 = 86 points.
    constexpr double margin = 12, photoSize = defaultHeight - 2 * margin;
    // The view has no background of its own, so the shadow follows the rounded shape of the button
    // inside it.
    layer()->setShadowColor(Qt::black);
    layer()->setShadowOffset({0, 3});
    layer()->setShadowOpacity(0.6);
    layer()->setShadowRadius(3);
    backgroundButton_->setBackgroundColor(Qt::white);
    backgroundButton_->layer()->setCornerRadius(4);
    backgroundButton_->onTap(std::move(tapped));
    hotelImageView_->setFill(true);
    hotelImageView_->setClipsToBounds(true);
    hotelImageView_->setCornerRadius(4);
    hotelImageView_->setBackgroundColor(resvanaGrayColor04());

    const auto texts = columnOf({hotelTitleLabel_, starRatingView_, calloutApartmentLabel_, reviewRatingLabel_}, 4,
                                UIStackViewAlignment::Leading);
    const auto content = rowOf({hotelImageView_, texts}, margin, UIStackViewAlignment::Center);
    // The content lies above the background button. Without this it would catch the touches meant
    // for the button.
    content->setUserInteractionEnabled(false);
    const auto close = closeButton(resvanaFontWithSize(18), resvanaGrayColor());
    close->onTap(std::move(dismissed));
    // The order sets what lies on top: background, content, close button. Added earlier, the close
    // button would be covered and its taps would open the hotel.
    addFillingSubview(*this, backgroundButton_);
    // The last inset of 44 is the width of the close button, which keeps the texts from running
    // under it.
    addFillingSubview(*this, content, {margin, margin, margin, 44});
    addConstrainedSubviews(*this, {close});
    activate({
        hotelImageView_->width() == photoSize,
        hotelImageView_->height() == photoSize,
        close->top() == top(),
        close->trailing() == trailing(),
        close->width() == 44,
        close->height() == 44,
    });
    // The card is read as one button.
    content->setAccessibilityElementsHidden(true);
}

void RZMapWishlistCalloutView::setHotel(const Hotel &hotel)
{
    hotelImageView_->setPhoto(std::make_shared<URLImage>(thumbnailURL(hotel)));
    hotelImageView_->loadImage();
    hotelTitleLabel_->setText(hotel.localizedName());

    // The fraction is cut off, so a class below 1, such as 0.5, counts as no stars.
    const bool hasStars = int(hotel.hotel_class.valueAsFloat()) != 0;
    starRatingView_->setRating(hotel.hotel_class.valueAsFloat(), hotel.hotel_class.isEstimated());
    starRatingView_->setPreferred(hotel.preferred);
    // This view also carries the preferred mark, so a preferred hotel without stars keeps it. The
    // property type is the fallback: it appears only for a hotel that has no stars and isn't
    // preferred.
    starRatingView_->setHidden(!hasStars && !hotel.preferred);
    calloutApartmentLabel_->setText(hotel.type ? hotel.type->string() : QString());
    calloutApartmentLabel_->setHidden(hasStars || hotel.preferred);
    reviewRatingLabel_->setText(ratedScoreOrJudgementString(hotel));
    reviewRatingLabel_->setHidden(!hasEnoughReviews(hotel));

    // Has to come after the visibility is set, because hidden parts are left out of the spoken
    // label.
    QStringList texts{hotel.localizedName()};
    if (!starRatingView_->isHidden())
        texts += starRatingView_->accessibilityLabel();
    for (const auto &label : {calloutApartmentLabel_, reviewRatingLabel_}) {
        if (!label->isHidden())
            texts += label->text();
    }
    // A visible type label can still have an empty text when the hotel has no type; the join skips
    // it.
    backgroundButton_->setAccessibilityLabel(joinedNonEmpty(texts, listSeparator()));
}

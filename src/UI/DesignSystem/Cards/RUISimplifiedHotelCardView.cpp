/*
 * Lays out a property as a row of photo, texts and chevron, with a separator along the bottom. The
 * constructor creates the labels and arrange() places them once, as the style is fixed from then
 * on. configureWithHotel() only fills in the photo and texts, so it can be called again for
 * another property. The comment is left to the owner, through labelComment().
 */
#include "UI/DesignSystem/Cards/RUISimplifiedHotelCardView.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/Images/URLImageView.h"

using Style = RUISimplifiedHotelCardViewStyle;

// Name and address are limited to two lines; the comment has no limit.
RUISimplifiedHotelCardView::RUISimplifiedHotelCardView(Style style)
    : photo_(std::make_shared<URLImageView>()), name_(styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 2)),
      address_(styledLabel(resvanaBody(), resvanaGrayColor(), 2)),
      comment_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      score_(styledLabel(resvanaBodySmallMedium(), Qt::white))
{
    photo_->setBackgroundColor(resvanaNavyBlueColor());
    photo_->setFill(true);
    photo_->setCornerRadius(2);
    // A stack view leaves out hidden views, so the other styles lose no height to the comment.
    comment_->setHidden(style != Style::Commented);
    arrange(style);
}

// Called once, from the constructor. A second call would add another row and separator.
void RUISimplifiedHotelCardView::arrange(Style style)
{
    constexpr double margin = 10, photoSize = 76;
    const auto texts = columnOf({name_, address_, comment_}, 3);
    const auto chevron = labelWithCustomFont(resvanaFontWithSize(13), forwardChevron(), resvanaGrayColor03());
    chevron->setHidden(style != Style::Wishlist);
    // Keeps the chevron at its natural width, so the texts take up the spare room.
    chevron->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    // With the photo of 76 and margins of 10, the card is at least 96 high.
    addFillingSubview(*this, rowOf({photo_, texts, chevron}, margin, UIStackViewAlignment::Center),
                      {margin, margin, margin, margin});

    const auto separator = std::make_shared<RZSeparatorView>();
    separator->setLineColor(resvanaGrayColor04());
    separator->setHidden(style == Style::Plain);
    // Lies over the bottom margin, outside the row, and so runs across the full width.
    addConstrainedSubviews(*this, {separator});
    activate({
        photo_->width() == photoSize,
        photo_->height() == photoSize,
        separator->leading() == leading(),
        separator->trailing() == trailing(),
        separator->bottom() == bottom(),
    });
    // The other styles never add score_ to a view, though configureWithHotel() still sets its
    // text.
    if (style != Style::Wishlist)
        return;

    // A strip along the bottom of the photo, with matching rounded corners.
    const auto scoreBase = std::make_shared<UIView>();
    QColor blue = resvanaBrightBlueColor();
    // Lets a little of the photo show through the strip.
    blue.setAlphaF(0.85f);
    scoreBase->setBackgroundColor(blue);
    score_->setTextAlignment(TextAlignment::Center);
    // A long judgement shrinks to as little as half size to fit the width of the photo.
    score_->setMinimumScaleFactor(0.5);
    addConstrainedSubviews(*photo_, {scoreBase});
    addFillingSubview(*scoreBase, score_, {2, 3, 2, 3});
    activate({
        scoreBase->leading() == photo_->leading(),
        scoreBase->trailing() == photo_->trailing(),
        scoreBase->bottom() == photo_->bottom(),
    });
}

void RUISimplifiedHotelCardView::configureWithHotel(const Hotel &hotel)
{
    photo_->setPhoto(std::make_shared<URLImage>(mainPicture90URL(hotel).URL));
    photo_->loadImage();
    name_->setAttributedText(attributedHotelNameStringWithTextColor(hotel, resvanaGrayColor01(), resvanaSubtitle()));
    address_->setText(fullAddress(hotel));
    // A score of 0 counts as unrated and gets a fixed text.
    const bool isRated = hotel.reviewScore > 0;
    score_->setText(isRated ? ratedScoreOrJudgementString(hotel) : translatedStringForTag("score_unrated"));
}

/*
 * Draws a square picture with a caption below it, over a background of the same size that is seen
 * while there is no picture. The style decides between a thumbnail that can be pressed and shows
 * an add icon, and one of fixed size that ignores touches. makePhotoThumbnailViews creates the set
 * for a stay, in an order that RZRPhotoThumbnailController depends on.
 */
#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZRPhotoThumbnailView::RZRPhotoThumbnailView(const QString &caption, Style style, double margin)
    : caption_(caption), style_(style), imageView_(std::make_shared<UIImageView>())
{
    constexpr double cornerRadius = 4, displayOnlySide = 60;
    const bool isEditable = style == Style::Editable;
    const auto backgroundView = labelWithCustomFont(
        resvanaFontWithSize(30), isEditable ? QString(IconGlyph::addPicture) : " ", resvanaGrayColor03());
    backgroundView->setBackgroundColor(isEditable ? resvanaGrayColor05() : resvanaGrayColor04());
    backgroundView->setTextAlignment(TextAlignment::Center);
    // Fills the square without distortion; what sticks out on the longer side is cut off by the
    // clipping below.
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    const auto captionLabel = centeredLabel(caption, resvanaBodySmall(), resvanaNavyBlueColor());
    captionLabel->setNumberOfLines(caption.contains(u' ') ? 2 : 1); // a long word would be broken in two
    captionLabel->setMinimumScaleFactor(0.6);
    for (const std::shared_ptr<UIView> &view :
         std::initializer_list<std::shared_ptr<UIView>>{backgroundView, imageView_}) {
        view->layer()->setCornerRadius(cornerRadius);
        // The rounded corners cut the picture only when clipping is on.
        view->setClipsToBounds(true);
        // With almost no resistance, a large picture or glyph can't push the thumbnail beyond the
        // size set by the constraints.
        view->setContentCompressionResistancePriority(1, UILayoutConstraintAxis::Horizontal);
        view->setContentCompressionResistancePriority(1, UILayoutConstraintAxis::Vertical);
    }

    addConstrainedSubviews(*this, {backgroundView, imageView_, captionLabel});
    // The picture's size follows from the width: a view 100 wide with a margin of 5 gets a square
    // of 90, and the caption starts at 5 + 90 + 8 = 103. The caption may end above the lower
    // margin, so thumbnails of equal height can have captions of one or two lines.
    activate({
        imageView_->top() == top() + margin,
        imageView_->leading() == leading() + margin,
        imageView_->trailing() == trailing() - margin,
        imageView_->height() == imageView_->width(),
        backgroundView->top() == imageView_->top(),
        backgroundView->bottom() == imageView_->bottom(),
        backgroundView->leading() == imageView_->leading(),
        backgroundView->trailing() == imageView_->trailing(),
        captionLabel->top() == imageView_->bottom() + 8,
        captionLabel->leading() == imageView_->leading(),
        captionLabel->trailing() == imageView_->trailing(),
        captionLabel->bottom() <= bottom() - margin,
    });
    if (!isEditable) {
        // Fixes the width, and through the square the height too. An editable thumbnail has no
        // width of its own and takes the one its container gives it.
        activate({imageView_->width() == displayOnlySide});
        setUserInteractionEnabled(false);
    }
}

const UIImage &RZRPhotoThumbnailView::image() const
{
    return imageView_->image();
}

// The selected state follows the picture, so it tells whether the thumbnail is filled. A null
// image clears both and lets the background show again.
void RZRPhotoThumbnailView::setImage(const UIImage &image)
{
    imageView_->setImage(image);
    setSelected(!image.isNull());
}

// A display-only thumbnail can't be pressed, so it is announced as an image and not with the
// traits of a control.
unsigned RZRPhotoThumbnailView::defaultAccessibilityTraits() const
{
    return style_ == Style::Editable ? PressableControl::defaultAccessibilityTraits() : unsigned(TraitImage);
}

// The order must match photoTags in RZRPhotoThumbnailController, which pairs thumbnails and tags
// by index: 0 is the room and 3 the outside. Changing it here alone would store photos under the
// wrong tag.
RZRPhotoThumbnailViews makePhotoThumbnailViews(RZRPhotoThumbnailView::Style style, double margin)
{
    const auto make = [&](const QString &caption) {
        return std::make_shared<RZRPhotoThumbnailView>(caption, style, margin);
    };
    return {make(translatedStringForTag("photo_upload_type_room")),
            make(translatedStringForTag("photo_upload_type_bathroom")),
            make(translatedStringForTag("photo_upload_type_lobby")),
            make(translatedStringForTag("photo_upload_type_outside"))};
}

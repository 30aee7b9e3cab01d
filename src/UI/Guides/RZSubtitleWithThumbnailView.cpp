/*
 * Lays out a thumbnail beside a column of two labels. The thumbnail is configured once and stays
 * hidden until a picture arrives.
 */
#include "UI/Guides/RZSubtitleWithThumbnailView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZSubtitleWithThumbnailView::RZSubtitleWithThumbnailView(const QString &title, const QString &subtitle)
    : thumbnailView_(std::make_shared<UIImageView>())
{
    constexpr double size = 40;
    thumbnailView_->setBackgroundColor(Qt::white);
    // Half of 40 is 20, which turns the square into a circle. Clipping is needed as well, or the
    // picture's corners would show outside it.
    thumbnailView_->layer()->setCornerRadius(size / 2);
    thumbnailView_->setClipsToBounds(true);
    thumbnailView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    thumbnailView_->setHidden(true);
    // The fixed size keeps the picture's own dimensions from stretching the row.
    activate({thumbnailView_->width() == size, thumbnailView_->height() == size});

    const auto titleLabel = styledLabel(title, resvanaBodyLight(), resvanaGrayColor());
    const auto subtitleLabel = styledLabel(subtitle, resvanaBodyLight(), resvanaGrayColor01(), 0);
    addFillingSubview(*this,
                      rowOf({thumbnailView_, columnOf({titleLabel, subtitleLabel})}, 16, UIStackViewAlignment::Center));
}

void RZSubtitleWithThumbnailView::setImageWithRounding(const UIImage &image)
{
    // A picture that was set earlier stays visible.
    if (image.isNull())
        return;
    thumbnailView_->setImage(image);
    thumbnailView_->setHidden(false);
}

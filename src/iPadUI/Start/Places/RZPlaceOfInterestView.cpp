/*
 * Lays out a destination's card: a white area with the photo and two lines of text, and a badge
 * that sticks out above it. The constructor sets up all views and constraints once; afterwards the
 * owner changes just texts and image, and setSticky() shows or hides the badge.
 */
#include "iPadUI/Start/Places/RZPlaceOfInterestView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// When space is short the supplement keeps its width and the text gives way, shrinking to 80% of
// its font size at the least.
static std::shared_ptr<UIView> lineOf(const std::shared_ptr<UILabel> &text, const std::shared_ptr<UILabel> &supplement)
{
    text->setMinimumScaleFactor(0.8);
    keepNaturalWidth(*supplement);
    return rowOf({text, supplement}, 10);
}

RZPlaceOfInterestView::RZPlaceOfInterestView()
    : UIView(QRectF({}, defaultSize)), imageView_(std::make_shared<UIImageView>()),
      titleLabel_(styledLabel(resvanaHeading1Light(), resvanaBrightBlueColor())),
      subtitleLabel_(styledLabel(resvanaBodyLight(), resvanaNavyBlueColor03())),
      titleSupplementLabel_(styledLabel(resvanaHeading1Light(), resvanaNavyBlueColor03())),
      subtitleSupplementLabel_(styledLabel(resvanaBodyLight(), resvanaNavyBlueColor03())),
      stickyTitleLabel_(styledLabel(systemFontOfScaledSize(30, UIFontWeight::Medium), Qt::white)),
      stickySubtitleLabel_(styledLabel(resvanaBodyLight(), Qt::white)), stickyView_(std::make_shared<UIView>())
{
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    // An aspect-filling photo is larger than its view in one direction and would otherwise spill
    // over the texts.
    imageView_->setClipsToBounds(true);
    imageView_->setBackgroundColor(resvanaGrayColor04());
    const auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    // The 8 points left free at the top are for the badge.
    addFillingSubview(*this, card, {8, 0, 0, 0});

    const auto texts =
        columnOf({lineOf(titleLabel_, titleSupplementLabel_), lineOf(subtitleLabel_, subtitleSupplementLabel_)});
    addConstrainedSubviews(*card, {imageView_, texts});
    // At the default height of 194 the card is 194 - 8 = 186 high, so the photo gets 186 - 60 =
    // 126, and the texts are centred 30 above the bottom edge.
    constexpr double textHeight = 60, margin = 10;
    activate({
        imageView_->top() == card->top(),
        imageView_->leading() == card->leading(),
        imageView_->trailing() == card->trailing(),
        imageView_->bottom() == card->bottom() - textHeight,
        texts->leading() == card->leading() + margin,
        texts->trailing() == card->trailing() - margin,
        texts->centerY() == card->bottom() - textHeight / 2,
    });
    for (const auto &label : {stickyTitleLabel_, stickySubtitleLabel_}) {
        label->setTextAlignment(TextAlignment::Center);
        label->setMinimumScaleFactor(0.65);
    }
    stickyView_->setBackgroundColor(resvanaBrightBlueColor());
    stickyView_->layer()->setCornerRadius(6);
    stickyView_->setHidden(true);
    addFillingSubview(*stickyView_, columnOf({stickyTitleLabel_, stickySubtitleLabel_}), {6, 4, 6, 4});
    // Added after the card so that it lies on top, and to this view instead of the card so that it
    // can start higher: of its 64 points, 8 are above the card and 56 over the photo.
    addConstrainedSubviews(*this, {stickyView_});
    activate({
        stickyView_->top() == top(),
        stickyView_->trailing() == trailing() - margin,
        stickyView_->width() == 52,
        stickyView_->height() == 64,
    });
}

void RZPlaceOfInterestView::setSticky(const QString &title, const QString &subtitle)
{
    stickyTitleLabel_->setText(title);
    stickySubtitleLabel_->setText(subtitle);
    // One text is enough to keep the badge visible.
    stickyView_->setHidden(title.isEmpty() && subtitle.isEmpty());
}

/*
 * Draws the response as a bubble with a tail, its text cut to a few lines until the user expands
 * it. The expanded state lives in isExpanded_ and is applied by setResponseExpanded, both for the
 * owner and for a tap. Whether the button is needed depends on the width, so bodyFitsCollapsed
 * answers it anew in each layout.
 */
#include "UI/Reviews/Cards/RZRReviewViewCellContentResponseBodyView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/RZTriangleView.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

// Used for the label and for the measurement in bodyFitsCollapsed, which must agree on when text
// is cut.
static constexpr int collapsedResponseLines = 2;

RZRReviewViewCellContentResponseBodyView::RZRReviewViewCellContentResponseBodyView()
    : triangleView_(std::make_shared<RZTriangleView>(resvanaBrightBlueColor04())),
      fromLabel_(styledLabel(resvanaBodyLight(), resvanaNavyBlueColor())),
      dateLabel_(styledLabel(resvanaBodyLight(), resvanaNavyBlueColor())),
      fromTitleLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      bodyLabel_(styledLabel(resvanaSubtitleLight(), resvanaNavyBlueColor()))
{
    container_->setBackgroundColor(resvanaBrightBlueColor04());
    showTranslation(*fromLabel_, "ios_reviews_property_replies_from");
    collapseButton_->setTintColor(resvanaBrightBlueColor01());
    collapseButton_->titleLabel()->setFont(resvanaSubtitle());
    collapseButton_->onTap([this] { toggleExpanded(); });
    // The bubble comes before the labels so that it is drawn behind them, although arrange places
    // it last.
    addSubviews({triangleView_, container_, fromLabel_, dateLabel_, fromTitleLabel_, bodyLabel_, collapseButton_});
    setResponseExpanded(false);
}

void RZRReviewViewCellContentResponseBodyView::setResponse(const QString &propertyName, const QString &body,
                                                           const QDateTime &date)
{
    fromTitleLabel_->setText(propertyName);
    bodyLabel_->setText(body);
    dateLabel_->setText(dayMonthYearText(date));
    setNeedsLayout();
}

void RZRReviewViewCellContentResponseBodyView::setResponseExpanded(bool expanded)
{
    isExpanded_ = expanded;
    bodyLabel_->setNumberOfLines(expanded ? 0 : collapsedResponseLines);
    collapseButton_->setTitle(expanded ? translatedStringForTag("ios_reviews_property_replies_read_less")
                                       : translatedStringForTag("ios_reviews_property_replies_read_more"));
    setNeedsLayout();
}

void RZRReviewViewCellContentResponseBodyView::toggleExpanded()
{
    // The state changes before the handler runs, so isResponseExpanded() already gives the new
    // value there.
    setResponseExpanded(!isExpanded_);
    // The new title starts invisible and fades in.
    collapseButton_->setAlpha(0);
    UIView::animate(0.3, [this] { collapseButton_->setAlpha(1); });
    if (didChangeExpandedState)
        didChangeExpandedState(isExpanded_);
}

// Compares the full height with the collapsed one, where 0 lines means no limit. With lines of 20,
// a text of five lines needs 100 but gets 40, so it doesn't fit. The answer ignores isExpanded_,
// which keeps the button available for collapsing again.
bool RZRReviewViewCellContentResponseBodyView::bodyFitsCollapsed(double width) const
{
    const QRectF room(0, 0, width - 2 * ReviewSpacing::medium, UILayoutFittingExpandedSize.height());
    return bodyLabel_->textRectForBounds(room, 0).height()
        <= bodyLabel_->textRectForBounds(room, collapsedResponseLines).height();
}

void RZRReviewViewCellContentResponseBodyView::layoutSubviews()
{
    // arrange is const and cannot hide the button, so this is done here with the same test that
    // arrange uses to reserve its space.
    collapseButton_->setHidden(bodyFitsCollapsed(bounds().width()));
    FrameLayoutView::layoutSubviews();
}

QSizeF RZRReviewViewCellContentResponseBodyView::arrange(const FrameLayout &layout) const
{
    constexpr double margin = ReviewSpacing::medium, topPadding = 20, bottomPadding = 14;
    const QRectF tail(21, 0, 24, 12);
    layout.place(*triangleView_, tail);

    const QSizeF date = FrameLayout::fittingSize(*dateLabel_);
    layout.place(*dateLabel_, {{layout.width() - margin - date.width(), tail.bottom() + topPadding}, date});
    // The date shares this row, so its width is kept free on the right.
    double y = layout.stack(*fromLabel_, tail.bottom(), topPadding, margin, margin + date.width());
    y = layout.stack(*fromTitleLabel_, y, 0, margin, margin);
    y = layout.stack(*bodyLabel_, y, ReviewSpacing::small, margin, margin);
    // Without the button no space is left for it. The test is repeated for the width of this
    // layout rather than read from the button's hidden flag.
    if (!bodyFitsCollapsed(layout.width())) {
        const QRectF button({margin, y + 2}, FrameLayout::fittingSize(*collapseButton_));
        layout.place(*collapseButton_, button);
        y = button.bottom();
    }
    y += bottomPadding;
    // The bubble's height is known only after everything in it has been stacked.
    layout.place(*container_, {0, tail.bottom(), layout.width(), y - tail.bottom()});
    return {layout.width(), y};
}

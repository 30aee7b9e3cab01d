/*
 * Shows a centred title inside fixed margins. Measuring and layout use the same margins, so the
 * height reported for a width is the height that the title needs there.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZBusinessSummaryHeaderView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr QMarginsF headerMargins{20, 15, 20, 5};

RZBusinessSummaryHeaderView::RZBusinessSummaryHeaderView(const QString &title)
    : headerTitle_(styledLabel(resvanaTitleLight(), resvanaNavyBlueColor(), 0))
{
    headerTitle_->setText(title);
    headerTitle_->setTextAlignment(TextAlignment::Center);
    headerTitle_->setAccessibilityTraits(TraitHeader);
    addSubview(headerTitle_);
}

QSizeF RZBusinessSummaryHeaderView::sizeThatFits(const QSizeF &size) const
{
    // At a width of 320 the title may use 280. If it is 24 high there, the header is 15 + 24 + 5 =
    // 44 high.
    const QSizeF text = headerTitle_->sizeThatFits(QSizeF(size.width(), TextBox::unlimited).shrunkBy(headerMargins));
    // Rounded up, so that a fraction of a point can't cut off the last line.
    return {size.width(), std::ceil(text.grownBy(headerMargins).height())};
}

void RZBusinessSummaryHeaderView::layoutSubviews()
{
    headerTitle_->setFrame(bounds() - headerMargins);
}

/*
 * Prepares the title at once, but shows it and the subclass's chart only when the breakdown has
 * loaded without failing. The waiter's callback and the subclass's constructor both lead to
 * loadBreakdown(), which returns early until then.
 */
#include "UI/Reviews/Scores/ReviewScoreView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"

ReviewScoreView::ReviewScoreView(std::shared_ptr<const ReviewScoreBreakdown> breakdown, const QString &title)
    : FrameLayoutView(QRectF(0, 0, 100, 150)), breakdown_(std::move(breakdown)),
      titleLabel_(styledLabel(UIFont::boldSystemFont(16), resvanaNavyBlueColor())),
      waiter_(*this, *breakdown_, [this] { loadBreakdown(); })
{
    titleLabel_->setText(title);
    titleLabel_->setMinimumScaleFactor(0.7);
    titleLabel_->setAccessibilityTraits(TraitHeader);
}

void ReviewScoreView::setInsets(const UIEdgeInsets &insets)
{
    insets_ = insets;
    setNeedsLayout();
}

void ReviewScoreView::loadBreakdown()
{
    if (!breakdown_->isLoaded() || breakdown_->loadFailed())
        return;
    setBackgroundColor(Qt::white);
    addSubview(titleLabel_);
    // Pure virtual in this class, so loadBreakdown() must not run before the subclass's
    // constructor body.
    addChart();
    setNeedsLayout();
}

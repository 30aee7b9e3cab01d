/*
 * Shows a badge and the reviewer's numbers side by side, with a thin line between them. Each
 * setter hides its own part when there is nothing to show and then calls updateVisibility, which
 * derives the line and the whole row from these two flags.
 */
#include "UI/Reviews/Cards/RZRReviewViewCellContentReviewerInfoView.h"

#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

// The handler is captured by reference, so it can be assigned after construction and is looked up
// on each tap. It must live as long as the view can be tapped.
static void callOnTap(UIView &view, const std::function<void()> &handler)
{
    view.addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([&handler] {
        if (handler)
            handler();
    }));
}

RZRReviewViewCellContentReviewerInfoView::RZRReviewViewCellContentReviewerInfoView()
{
    separatorView_->setBackgroundColor(resvanaGrayColor());
    addSubviews({badgedTitleView_, separatorView_, statsView_});
    callOnTap(*badgedTitleView_, cityExpertTapped);
    callOnTap(*statsView_, statsTapped);
    // Starts with both parts empty, which hides the row.
    setCityExpertTitle({});
    setStats(0, 0);
}

void RZRReviewViewCellContentReviewerInfoView::setCityExpertTitle(const QString &title)
{
    badgedTitleView_->setText(title);
    badgedTitleView_->setHidden(title.isEmpty());
    updateVisibility();
}

void RZRReviewViewCellContentReviewerInfoView::setStats(qint64 reviews, qint64 helpfulVotes)
{
    statsView_->setNumbers(reviews, helpfulVotes);
    statsView_->setHidden(reviews <= 0 && helpfulVotes <= 0);
    updateVisibility();
}

// Must run after a part's hidden flag has changed. The line needs both parts, the row at least
// one.
void RZRReviewViewCellContentReviewerInfoView::updateVisibility()
{
    separatorView_->setHidden(badgedTitleView_->isHidden() || statsView_->isHidden());
    setHidden(badgedTitleView_->isHidden() && statsView_->isHidden());
    setNeedsLayout();
}

QSizeF RZRReviewViewCellContentReviewerInfoView::arrange(const FrameLayout &layout) const
{
    const QSizeF stats = FrameLayout::fittingSize(*statsView_);
    const double height = stats.height();
    double x = 0;
    if (!badgedTitleView_->isHidden()) {
        // A long city name is truncated, not the numbers.
        const double available = layout.width() - stats.width() - 2 * ReviewSpacing::small;
        // In a row of 300 with numbers of 100 and a spacing of 8, the badge gets at most 184.
        const double width = FrameLayout::fittingSize(*badgedTitleView_, available).width();
        layout.place(*badgedTitleView_, {0, 0, width, height});
        layout.place(*separatorView_, {width + ReviewSpacing::small, 3, 0.5, height - 6});
        x = width + 2 * ReviewSpacing::small;
    }
    // Without a badge, x is still 0 and the numbers start the row.
    layout.place(*statsView_, {{x, 0}, stats});
    return {layout.width(), height};
}

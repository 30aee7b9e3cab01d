/*
 * Draws how the reviews are spread over the scores 1 to 10, as rows or as columns. addChart makes
 * ten bars and stores each one's share of the largest percentage, and arrange turns the shares
 * into lengths in the chosen direction. The bars start at a length of 1 and grow once, in the
 * first layout that has them. Until then hasGrown_ holds them short.
 */
#include "UI/Reviews/Scores/ReviewScoreDistributionView.h"

#include "Core/Localization/PercentText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <cmath>

namespace {

constexpr double chartGap = 5, barInset = 2;

// From red for 1 through yellow to green for 10.
QColor colorOfScore(int score)
{
    constexpr QRgb colors[] = {0xff9999, 0xffa999, 0xffbf99, 0xffd999, 0xffef99,
                               0xffff99, 0xefff99, 0xd9ff99, 0xbfff99, 0xa9ff99};
    // The score must be from 1 to 10, as it is the index plus one.
    return colorWithHexColor(colors[score - 1]);
}

} // namespace

ReviewScoreDistributionView::ReviewScoreDistributionView(std::shared_ptr<const ReviewScoreBreakdown> breakdown)
    : ReviewScoreView(std::move(breakdown), translatedStringForTag("score_distribution"))
{
    loadBreakdown();
}

void ReviewScoreDistributionView::setUseVerticalBars(bool vertical)
{
    useVerticalBars_ = vertical;
    // The same bars serve both directions, so a new layout is enough.
    setNeedsLayout();
}

void ReviewScoreDistributionView::addChart()
{
    const QMap<int, float> &percentages = breakdown().scoreDistribution();
    // Iterating a QMap gives its values, so this is the largest percentage and not the highest
    // score.
    const float largest = *std::ranges::max_element(percentages);
    // From 10 down, so the best score is the top row or the leftmost column. A score missing from
    // the map still gets a bar, with 0 percent.
    for (int score = 10; score >= 1; --score) {
        const float percentage = percentages.value(score);
        // Shares are relative to the largest percentage, so that its bar takes the full length.
        // With 40 as the largest, 10 percent gives 0.25. If all are 0, the shares are 0 and
        // nothing is divided by zero.
        const Bar bar{largest > 0 ? percentage / largest : 0,
                      styledLabel(resvanaBodySmallerLight(), resvanaNavyBlueColor()),
                      styledLabel(resvanaBoldSmall(), resvanaNavyBlueColor()), std::make_shared<UIView>()};
        bar.score->setText(QString::number(score));
        bar.score->setTextAlignment(TextAlignment::Center);
        bar.percentage->setText(percentText(percentage));
        bar.percentage->setTextAlignment(TextAlignment::Center);
        bar.percentage->setMinimumScaleFactor(0.6);
        bar.fill->setBackgroundColor(colorOfScore(score));
        addSubviews({bar.score, bar.fill, bar.percentage});
        bars_.push_back(bar);
    }
}

void ReviewScoreDistributionView::layoutSubviews()
{
    ReviewScoreView::layoutSubviews();
    // The layout above has placed the bars at their starting length. Setting the flag here makes
    // the animated second pass use the full one. While there are no bars the flag stays unset, so
    // the growth waits for the scores.
    if (!bars_.empty() && !std::exchange(hasGrown_, true))
        UIView::animate(1, [this] { ReviewScoreView::layoutSubviews(); });
}

QSizeF ReviewScoreDistributionView::arrange(const FrameLayout &layout) const
{
    // The height comes from the current bounds and not from the content, so the owner decides it
    // and the bars fill what is left below the title.
    const QSizeF size(layout.width(), bounds().height());
    const QRectF content = inset(QRectF({}, size), insets());
    const double titleBottom = layout.stack(titleLabel(), content.top(), chartGap, insets().left, insets().right);
    const QRectF chart(QPointF(content.left(), titleBottom + chartGap), content.bottomRight());
    if (useVerticalBars_)
        arrangeColumns(layout, chart);
    else
        arrangeRows(layout, chart);
    return size;
}

double ReviewScoreDistributionView::lengthOf(const Bar &bar, double longest) const
{
    // Rounded up to whole points and never below 1, so that even an empty score shows a thin bar.
    // A share of 0.25 of 201 is 50.25 and becomes 51.
    return hasGrown_ ? std::max(1.0, std::ceil(bar.share * longest)) : 1;
}

void ReviewScoreDistributionView::arrangeRows(const FrameLayout &layout, const QRectF &chart) const
{
    constexpr double labelWidth = 30;
    const double slot = chart.height() / 10, start = chart.left() + labelWidth;
    double y = chart.top();
    for (const Bar &bar : bars_) {
        // Leaves a label's width on both sides, for the score before the bar and the percentage
        // after it. In a chart 260 wide the longest bar gets 200, and a share of 0.25 gets 50.
        const double length = lengthOf(bar, chart.width() - 2 * labelWidth);
        layout.place(*bar.score, {chart.left(), y, labelWidth - chartGap, slot});
        layout.place(*bar.fill, {start, y + barInset, length, slot - 2 * barInset});
        layout.place(*bar.percentage, {start + length + barInset, y, labelWidth, slot});
        y += slot;
    }
}

void ReviewScoreDistributionView::arrangeColumns(const FrameLayout &layout, const QRectF &chart) const
{
    const double labelHeight = std::round(resvanaBodySmallerLight().lineHeight());
    // The columns stand on this line, with their scores below it.
    const double slot = chart.width() / 10, base = chart.bottom() - labelHeight - chartGap;
    double x = chart.left();
    for (const Bar &bar : bars_) {
        // Makes room for a label and a gap both above and below. In a chart 200 high with labels
        // of 12, the base is at 183 and the longest bar is 166. It ends at 17, and its percentage
        // fits exactly between 0 and 12.
        const double length = lengthOf(bar, chart.height() - 2 * (labelHeight + chartGap));
        layout.place(*bar.score, {x, base + chartGap, slot, labelHeight});
        // Coordinates grow downwards, so a column starts its length above the base.
        layout.place(*bar.fill, {x + barInset, base - length, slot - 2 * barInset, length});
        layout.place(*bar.percentage, {x, base - length - chartGap - labelHeight, slot, labelHeight});
        x += slot;
    }
}

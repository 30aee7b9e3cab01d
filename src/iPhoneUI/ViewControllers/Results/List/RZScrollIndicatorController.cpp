/*
 * Floats a pill with the row position next to a table and fades it out one second after the last
 * update that showed it. An update asks the data source for the text, puts the label into the
 * table's superview, moves it in step with the scroll offset and restarts the timer. The table and
 * the data source are held weakly, so either may go first; the destructor takes the label out of
 * the superview.
 */
#include "iPhoneUI/ViewControllers/Results/List/RZScrollIndicatorController.h"

#include "Core/Localization/NumberText.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <ranges>

static constexpr double fadeDuration = 0.25;

namespace {

// As large as its text.
class PositionLabel : public RZInsetLabel
{
public:
    void setText(const QString &text) override
    {
        RZInsetLabel::setText(text);
        fit();
    }

protected:
    void textSizeDidChange() override
    {
        RZInsetLabel::textSizeDidChange();
        fit();
    }

private:
    void fit()
    {
        // Changes only the bounds, so the label keeps its centre. A radius of half the height
        // makes the ends round.
        setBounds({QPointF(), intrinsicContentSize()});
        layer()->setCornerRadius(bounds().height() / 2);
    }
};

} // namespace

RZScrollIndicatorController::RZScrollIndicatorController(UITableView &table)
    : table_(&table), label_(std::make_shared<PositionLabel>())
{
    label_->setFont(resvanaBodySmallMedium());
    label_->setTextColor(Qt::white);
    label_->setTextInsets({4, 9, 4, 9});
    label_->setBackgroundColor(colorWithHexColor(0x3e4853, 0.9f));
    label_->setClipsToBounds(true);
    label_->setAlpha(0);
    label_->setUserInteractionEnabled(false);
    // Screen readers announce the row position themselves.
    label_->setIsAccessibilityElement(false);
}

RZScrollIndicatorController::~RZScrollIndicatorController()
{
    label_->removeFromSuperview();
}

QString RZScrollIndicatorController::position(UITableView &table) const
{
    const int all = dataSource_ ? dataSource_->denominatorForScrollIndicator() : 0;
    if (all <= 0)
        return {};
    const std::vector<IndexPath> rows = table.indexPathsForVisibleRows();
    // Goes from the lowest visible row upwards. If the visible rows have the numbers 5, 6 and 0
    // out of 148, the text is "6/148".
    for (const IndexPath &row : rows | std::views::reverse) {
        if (const int seen = dataSource_->numeratorForScrollIndicator(row); seen > 0)
            return numberText(seen) + '/' + numberText(all);
    }
    return {};
}

void RZScrollIndicatorController::update(bool shows)
{
    UITableView *const table = table_.get();
    if (!table || !table->superview())
        return;
    const QString text = position(*table);
    // When not asked to show, a label whose text is still right is left to its timer, while one
    // with an outdated text fades out at once instead of being corrected.
    if (text.isEmpty() || (!shows && text != label_->text()))
        return hide();
    if (!shows)
        return;
    if (text != label_->text())
        label_->setText(text);
    place(*table);
    label_->setAlpha(1);
    constexpr double stay = 1;
    // Replaces the pending timer, so the second counts from the latest update that showed the
    // label.
    leaving_ = Clock::after(stay, [this] { hide(); });
}

// Beside the table's scroll indicator, below any pinned bar.
void RZScrollIndicatorController::place(const UITableView &table)
{
    constexpr double margin = 10, topInset = 54;
    if (!label_->superview())
        table.superview()->addSubview(label_);
    const QSizeF size = label_->bounds().size();
    const QRectF available = table.frame().adjusted(margin, topInset, -margin, -margin);
    // The lower limit of 1 avoids a division by zero when the content is no taller than the table,
    // and the clamp keeps the label in its area during overscroll. With content 2000 high, bounds
    // 500 and an offset of 750, way is 1500 and done 0.5, so the label sits halfway down.
    const double way = std::max(1.0, table.contentSize().height() - table.bounds().height());
    const double done = std::clamp(table.contentOffset().y() / way, 0.0, 1.0);
    label_->setCenter(
        {table.isRightToLeft() ? available.left() + size.width() / 2 : available.right() - size.width() / 2,
         available.top() + size.height() / 2 + done * (available.height() - size.height())});
}

void RZScrollIndicatorController::hide()
{
    leaving_.end();
    if (label_->alpha() > 0)
        UIView::animate(fadeDuration, [&] { label_->setAlpha(0); });
}

/*
 * Shows the reviews that a pager has loaded so far as table rows and asks for more when its last
 * row comes into view. Row numbers index the pager's list directly, and the row after the last
 * review stands for loading. The cells object builds and measures the review rows, while this
 * class keeps the measured sizes and decides when they no longer hold. The pager is held by
 * reference and must outlive the table.
 */
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewsTable.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Cells/RZActivityIndicatorTableViewCell.h"
#include "UI/Reviews/Headers/RZRReviewViewNoScoreHeaderView.h"

static constexpr double loadingRowHeight = 55;

ReviewsTable::ReviewsTable(const ReviewPager &pager, const ReviewListFeatures &features,
                           std::unique_ptr<ReviewCells> cells)
    : pager_(pager), features_(features), cells_(std::move(cells)),
      loadingCell_(std::make_shared<RZActivityIndicatorTableViewCell>())
{
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
    tableView_->setAllowsSelection(false);
    tableView_->setBackgroundColor(Qt::white);
    tableView_->setSeparatorInset({});
    tableView_->setTableFooterView(std::make_shared<UIView>());
    if (features.redesignEnabled)
        tableView_->setSeparatorColor(resvanaGrayColor03());

    cells_->heightChanged = [this](const ReviewCells::Review &review) {
        // The old size has to go first, because the empty update makes the table ask for the row
        // heights again without reloading the cells.
        measuredSizes_.erase(review);
        tableView_->beginUpdates();
        tableView_->endUpdates();
    };
}

void ReviewsTable::showNoScoreHeader(const QString &propertyName)
{
    using Header = RZRReviewViewNoScoreHeaderView;
    const auto close = guarded(this, [this] {
        // Without the header the reviews move from section 1 to section 0, so the whole table has
        // to be reloaded.
        noScoreHeaderView_ = nullptr;
        tableView_->reloadData();
    });
    const Header::Style style = features_.redesignEnabled ? Header::Style::Cards : Header::Style::Classic;
    noScoreHeaderView_ = std::make_shared<Header>(style, propertyName, close);
    tableView_->reloadData();
}

void ReviewsTable::showNewPage()
{
    tableView_->reloadData();
    tableView_->flashScrollIndicators();
}

void ReviewsTable::showFromTop()
{
    cells_->reset();
    measuredSizes_.clear();
    tableView_->reloadData();
    // With a top inset of 64 the offset becomes -64, which puts the first row just below the
    // inset.
    tableView_->setContentOffset({0, -tableView_->contentInset().top});
}

void ReviewsTable::stopSpinner()
{
    loadingCell_->activityIndicatorView()->stopAnimating();
}

bool ReviewsTable::canScrollToTop(int row) const
{
    // With a height of 500 and rows of 200, three rows leave 500, 300, 100, then -100, so the row
    // can reach the top. Two rows leave 100, so it can't. The loading row ends the loop and isn't
    // counted.
    double missing = tableView_->bounds().height();
    for (; missing > 0 && reviewAt(row); ++row)
        missing -= heightOfRow(row);
    return missing <= 0;
}

void ReviewsTable::scrollToReview(int row)
{
    tableView_->scrollToRowAtIndexPath({reviewsSection(), row}, UITableViewScrollPosition::Top, false);
}

ReviewCells::Review ReviewsTable::reviewAt(int row) const
{
    // The row must not be negative, as just the upper end is checked.
    return row < std::ssize(pager_.reviews()) ? pager_.reviews()[size_t(row)] : nullptr;
}

// Rows

int ReviewsTable::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    if (section != reviewsSection())
        return 0;
    // With 20 reviews and more to come there are 21 rows, and row 20 is the loading row.
    return int(pager_.reviews().size()) + (pager_.finishedLoading() ? 0 : 1);
}

std::shared_ptr<UITableViewCell> ReviewsTable::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    if (const auto review = reviewAt(path.row))
        return cells_->cellForReview(table, review);
    loadingCell_->activityIndicatorView()->startAnimating();
    // Must be set before the table shows a loading row, since calling an empty function throws.
    needsNextPage();
    return loadingCell_;
}

void ReviewsTable::tableViewWillDisplayCell(UITableView &, UITableViewCell &cell, const IndexPath &path)
{
    if (!orEmpty(reviewAt(path.row)).hotelierResponse.isEmpty())
        trackStage(2, "ugc_review_management_response_iphone");
    if (Device::isTablet())
        cell.setBackgroundColor(path.row % 2 == 1 ? resvanaNavyBlueColor05() : QColor(Qt::white));
}

// Heights

double ReviewsTable::heightOfRow(int row) const
{
    const auto review = reviewAt(row);
    if (!review)
        return loadingRowHeight;
    const double width = tableView_->bounds().width();
    const UIContentSizeCategory textSize = preferredContentSizeCategory();
    // A new text size changes the height of the rows, so the sizes measured with the old one are
    // dropped.
    if (std::exchange(measuredTextSize_, textSize) != textSize)
        measuredSizes_.clear();
    // A new entry starts with a width of -1, which no real width equals, so it is measured below.
    QSizeF &size = measuredSizes_[review];
    if (!features_.rowHeightsCached || size.width() != width)
        size = {width, cells_->heightForReview(review, width)};
    return size.height();
}

double ReviewsTable::tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    return heightOfRow(path.row);
}

double ReviewsTable::tableViewEstimatedHeightForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto review = reviewAt(path.row);
    if (!review)
        return loadingRowHeight;
    // The width isn't compared here, because an older height is still good enough for an estimate.
    if (const auto measured = measuredSizes_.find(review); measured != measuredSizes_.end())
        return measured->second.height();
    return features_.redesignEnabled ? 280 : 130;
}

double ReviewsTable::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    const auto header = tableViewViewForHeaderInSection(table, section);
    return header ? header->sizeThatFits(table.bounds().size()).height() : 0;
}

std::shared_ptr<UIView> ReviewsTable::tableViewViewForHeaderInSection(UITableView &, int section)
{
    return section == 0 ? noScoreHeaderView_ : nullptr;
}

#pragma once

#include "Core/Reviews/List/ReviewListFeatures.h"
#include "Core/Reviews/List/ReviewPager.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewCells.h"

#include <map>

class RZActivityIndicatorTableViewCell;

// The table of a pager's reviews. It ends with a loading row until the last page has arrived.
class ReviewsTable : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    ReviewsTable(const ReviewPager &pager, const ReviewListFeatures &features, std::unique_ptr<ReviewCells> cells);

    const std::shared_ptr<UITableView> &tableView() const { return tableView_; }
    // Shown in a section of its own above the reviews, until the user closes it.
    void showNoScoreHeader(const QString &propertyName);
    bool showsNoScoreHeader() const { return noScoreHeaderView_ != nullptr; }
    void showNewPage();
    // For a list that has been replaced.
    void showFromTop();
    void stopSpinner();
    // Whether enough rows follow to bring the row to the top.
    bool canScrollToTop(int row) const;
    void scrollToReview(int row);

    // Called when the loading row appears.
    std::function<void()> needsNextPage;

    int numberOfSectionsInTableView(UITableView &) override { return reviewsSection() + 1; }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewEstimatedHeightForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &cell, const IndexPath &path) override;

private:
    int reviewsSection() const { return noScoreHeaderView_ ? 1 : 0; }
    // Null for the loading row.
    ReviewCells::Review reviewAt(int row) const;
    double heightOfRow(int row) const;

    const ReviewPager &pager_;
    const ReviewListFeatures features_;
    const std::unique_ptr<ReviewCells> cells_;
    const std::shared_ptr<UITableView> tableView_ = std::make_shared<UITableView>();
    const std::shared_ptr<RZActivityIndicatorTableViewCell> loadingCell_;
    std::shared_ptr<UIView> noScoreHeaderView_;
    // Rows are measured when they first appear, so a page costs the same however long the list is.
    mutable std::map<ReviewCells::Review, QSizeF> measuredSizes_;
    mutable UIContentSizeCategory measuredTextSize_ = preferredContentSizeCategory();
};

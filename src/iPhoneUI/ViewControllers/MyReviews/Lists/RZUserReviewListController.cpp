/*
 * Feeds a table with reviews and fills in hotel thumbnails as they arrive. A new cell asks the
 * manager for its picture and, if there is none yet, starts a fetch; when that ends, the visible
 * rows read their pictures from the manager again. Rows and reviews share their index, so the list
 * and the table have to change together.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Lists/RZUserReviewListController.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZUserReviewTableViewCell.h"

static const QString userReviewCellIdentifier = QStringLiteral("RZUserReviewTableViewCellIdentifier");

RZUserReviewListController::RZUserReviewListController(std::shared_ptr<UITableView> tableView,
                                                       std::shared_ptr<RZRUserReviewManager> manager,
                                                       UserReviewDetails details)
    : tableView_(std::move(tableView)), userReviewManager_(std::move(manager)), details_(details)
{
    tableView_->setBackgroundColor(resvanaGrayColor04());
    tableView_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    tableView_->registerClassForCellReuseIdentifier<RZUserReviewTableViewCell>(userReviewCellIdentifier);
    // Heights follow from the cells' constraints; the estimate of 100 stands in for rows that
    // haven't been measured.
    tableView_->setRowHeight(UITableViewAutomaticDimension);
    tableView_->setEstimatedRowHeight(100);
    tableView_->setContentInset({4, 0, 4, 0});
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
}

void RZUserReviewListController::setUserReviews(std::vector<RZRUserReview> reviews)
{
    userReviews_ = std::move(reviews);
    // The new list must be in place first, as the table asks for its row count and cells anew.
    tableView_->reloadData();
}

std::shared_ptr<UITableViewCell> RZUserReviewListController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                            const IndexPath &path)
{
    const RZRUserReview &review = userReviews_[size_t(path.row)];
    // Checked each time a cell is made, so a picture that is still missing when its row returns is
    // requested again.
    if (userReviewManager_->hotelThumbnailForReview(review).isNull()) {
        // The arguments are ignored, since showLoadedThumbnails reads the pictures from the
        // manager. Both steps are guarded because this object may be gone by the time they run.
        userReviewManager_->fetchHotelThumbnailForReview(review, guarded(this, [this](const UIImage &, const Error &) {
                                                             // A fetch can complete while the table is still making its
                                                             // cells.
                                                             DispatchQueue::main().async(
                                                                 guarded(this, [this] { showLoadedThumbnails(); }));
                                                         }));
    }
    auto cell = table.dequeueReusableCellWithIdentifier<RZUserReviewTableViewCell>(userReviewCellIdentifier);
    cell->userReviewContentView().setUserReview(review, details_);
    // Also set when there is no picture yet, as a reused cell could otherwise keep that of another
    // review.
    cell->userReviewContentView().setThumbnail(userReviewManager_->hotelThumbnailForReview(review));
    return cell;
}

// Goes over the visible rows instead of the one that started the fetch, because scrolling or a new
// list may have moved things since. Rows out of sight get their picture when their cell is made.
void RZUserReviewListController::showLoadedThumbnails()
{
    for (const IndexPath &path : tableView_->indexPathsForVisibleRows()) {
        // Null for a row without a cell of this type, which is skipped.
        if (const auto cell =
                std::dynamic_pointer_cast<RZUserReviewTableViewCell>(tableView_->cellForRowAtIndexPath(path)))
            cell->userReviewContentView().setThumbnail(
                userReviewManager_->hotelThumbnailForReview(userReviews_[size_t(path.row)]));
    }
}

void RZUserReviewListController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // An empty std::function would throw when called.
    if (didSelectUserReview)
        didSelectUserReview(userReviews_[size_t(path.row)]);
}

/*
 * Runs the table of reservations. It feeds the data source, gives a row's page a place in the
 * controller tree while the row is displayed, and asks the store for more at the end of the list.
 * scrollViewDidScroll starts the download, and updateDownloadingMoreResvanasView shows its state
 * in the table's footer. Both depend on isScrolledToBottom, which counts the footer only while it
 * is shown.
 */
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListViewController.h"

#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Trips/Trips.h"
#include "Platform/Scrolling/Tables/TableColors.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/Navigation/SideMenuItem.h"
#include "UI/Trips/Page/ResvanasListResvanaViewController.h"
#include "UI/Trips/ResvanasListLoadingMoreResvanasView.h"
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListResvanaTableViewCell.h"

static const std::shared_ptr<ResvanasListResvanaViewController> &pageIn(const UITableViewCell &cell)
{
    // The cast holds because the data source registers and dequeues this one class of cell.
    return static_cast<const ResvanasListResvanaTableViewCell &>(cell).resvanaController();
}

ResvanasListViewController::ResvanasListViewController(ResvanaListScope scope)
    : scope_(scope), loadingMoreView_(std::make_shared<ResvanasListLoadingMoreResvanasView>())
{
    const auto item = std::make_shared<SideMenuItem>(QString(), iconImage("ricon-suitcase", 24));
    item->setTitle(menuTitle);
    setSideMenuItem(*this, item);
}

void ResvanasListViewController::viewDidLoad()
{
    ResvanaListBaseViewController::viewDidLoad();
    table().setBackgroundColor(groupTableViewBackgroundColor);
    table().setDelaysContentTouches(false);
    // Stands in for the height of rows that haven't been measured yet.
    table().setEstimatedRowHeight(480);
    table().setTableFooterView(loadingMoreView_);
    // Comes before the data source is set, since the table can't dequeue a class that it doesn't
    // know.
    ResvanasListDataSource::registerReusableViewsWithTableView(table());
    table().setDataSource(&dataSource_);
    table().setDelegate(this);
}

void ResvanasListViewController::updateResvanas()
{
    const bool showsAll = scope_ == ResvanaListScope::All;
    dataSource_.setResvanas(showsAll ? AggregateResvanaCloud::instance()->resvanas() : previousTrips());
    // Has to follow setResvanas, because the reload reads the new sections.
    table().reloadData();
}

void ResvanasListViewController::updateDownloadingMoreResvanasView()
{
    const bool isDownloading = AggregateResvanaCloud::instance()->isDownloadingMoreResvanas();
    // Asked before the inset changes, because the inset moves the end that this compares with.
    const bool wasAtBottom = isScrolledToBottom();
    const double height = loadingMoreView_->frame().height();
    loadingMoreView_->setLoading(isDownloading);

    // The hidden footer takes no space.
    UIEdgeInsets inset = table().contentInset();
    // With a footer 60 high the inset is -60 while idle, so scrolling stops above the footer, and
    // 0 during a download.
    inset.bottom = isDownloading ? 0 : -height;
    table().setContentInset(inset);
    // In one step, because each frame of a scroll animation would ask for the next page again. A list that the user
    // scrolls up isn't taken back to its end.
    if (isDownloading && wasAtBottom && !isMovingUp_)
        UIView::animate(
            0.3, [&] { table().setContentOffset(table().clamped(table().contentOffset() + QPointF(0, height))); });
}

bool ResvanasListViewController::isScrolledToBottom() const
{
    // For content of 2000 with an idle footer of 60, the end is at 1940. Rounding absorbs
    // fractions of a point. A list shorter than the screen also counts as at its bottom, so it can
    // load more too.
    const double end = table().contentSize().height() + table().contentInset().bottom;
    return std::round(table().bounds().bottom()) >= std::round(end);
}

std::shared_ptr<UIView> ResvanasListViewController::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    return dataSource_.headerViewForSection(table, section);
}

void ResvanasListViewController::tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &)
{
    const auto &page = pageIn(cell);
    // The page is a child only while its row is displayed. tableViewDidEndDisplayingCell undoes
    // these steps, so keep the two methods in balance.
    tableViewController_->addChildViewController(page);
    page->didMoveToParentViewController(tableViewController_.get());
    // An empty pair of updates makes the table measure its rows again without reloading the cells.
    page->setPreferredContentSizeChangedHandler(guarded(&table, [&table] {
        table.beginUpdates();
        table.endUpdates();
    }));
    // While the list itself is off screen, its pages aren't told that they have appeared.
    if (isVisible())
        page->setAppearance(true, false);
}

void ResvanasListViewController::tableViewDidEndDisplayingCell(UITableView &, UITableViewCell &cell, const IndexPath &)
{
    const auto &page = pageIn(cell);
    // Cleared first, so a page that has left the screen can't make the table measure its rows
    // again.
    page->setPreferredContentSizeChangedHandler({});
    page->setAppearance(false, false);
    page->willMoveToParentViewController(nullptr);
    page->removeFromParentViewController();
}

void ResvanasListViewController::scrollViewDidScroll(UIScrollView &scroll)
{
    const double offset = scroll.contentOffset().y();
    // std::exchange stores the new offset and returns the old one. Going from 300 to 280 is moving
    // up; an unchanged offset isn't.
    isMovingUp_ = offset < std::exchange(lastOffset_, offset);
    // Runs for each scroll event at the end, so one visit to the bottom can ask the store many
    // times.
    if (isScrolledToBottom())
        AggregateResvanaCloud::instance()->downloadMoreResvanas();
}

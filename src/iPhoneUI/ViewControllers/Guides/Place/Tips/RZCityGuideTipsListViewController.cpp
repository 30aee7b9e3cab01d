/*
 * Lists the tips of a place and loads further pages as the user reaches the end. Displaying the
 * last row schedules loadTips(), whose result is appended by tipsDidLoad() to both tips_ and the
 * table. loading_ admits one request at a time, and the footer shows its state. Since only the
 * display of a last row starts a request, a list that begins empty stays empty.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZCityGuideTipsListViewController.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZCityGuideTipsLoadingView.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationTipTableViewCell.h"

RZCityGuideTipsListViewController::RZCityGuideTipsListViewController(qint64 ufi, const RZLocationRecord &place,
                                                                     const std::vector<RZPOITip> &tips)
    : tips_(tips), tipsManager_(ufi, place)
{
    showTranslation(*this, "ios_attractions_tips_other_travellers");
}

void RZCityGuideTipsListViewController::viewDidLoad()
{
    // Must be registered before the table asks for its first cell, which is dequeued by this
    // identifier.
    tableView()->registerCellReuseIdentifier(RZGuideLocationTipTableViewCell::identifier,
                                             [] { return std::make_shared<RZGuideLocationTipTableViewCell>(); });
    setLoading(false);
}

std::shared_ptr<UITableViewCell>
RZCityGuideTipsListViewController::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZGuideLocationTipTableViewCell>(
        RZGuideLocationTipTableViewCell::identifier);
    cell->reviewCellContentView().setTip(tips_[size_t(path.row)]);
    return cell;
}

void RZCityGuideTipsListViewController::tableViewWillDisplayCell(UITableView &, UITableViewCell &,
                                                                 const IndexPath &path)
{
    // Not at once, because the table is being laid out.
    if (path.row + 1 == std::ssize(tips_))
        DispatchQueue::main().async(guarded(this, [this] { loadTips(); }));
}

void RZCityGuideTipsListViewController::loadTips()
{
    constexpr int pageSize = 50;
    // The last row can be displayed again during a request. A second request would have the same
    // offset and add the same tips twice.
    if (loading_)
        return;
    setLoading(true);
    // The number of tips held is the offset of the next page: starting with 4, the first request
    // begins at 4, and after 50 more the next begins at 54.
    tipsManager_.loadTips(int(tips_.size()), pageSize,
                          [this](const std::vector<RZPOITip> &tips, const Error &) { tipsDidLoad(tips); });
}

void RZCityGuideTipsListViewController::tipsDidLoad(const std::vector<RZPOITip> &tips)
{
    std::vector<IndexPath> rows;
    for (const RZPOITip &tip : tips) {
        // The size before the append is the row of the new tip: with 4 tips held, two new ones get
        // rows 4 and 5.
        rows.push_back({0, int(tips_.size())});
        tips_.push_back(tip);
    }
    // Follows the loop because the table takes its row count from tips_, which must already
    // include the inserted rows. An empty page leaves the table alone.
    if (!rows.empty())
        tableView()->insertRowsAtIndexPaths(rows, UITableViewRowAnimation::None);
    // Allows the next request, so displaying the last row again asks for more.
    setLoading(false);
}

void RZCityGuideTipsListViewController::setLoading(bool loading)
{
    loading_ = loading;
    // An empty footer hides the lines below the last row.
    tableView()->setTableFooterView(loading ? std::make_shared<RZCityGuideTipsLoadingView>()
                                            : std::make_shared<UIView>());
}

/*
 * Lists the travel purposes in a table and reports the one the user taps. The rows come from
 * rowValues, which translates between row numbers and purposes in both directions. A purpose given
 * before the view appears is remembered and selected in viewWillAppear. A tap calls the callback
 * and then closes the modal, if there is one around this controller.
 */
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeSelectionViewController.h"

#include "Platform/Layers/CAShapeLayer.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeExplanationCell.h"

#include <QPainterPath>

// The position in this array is the row number: 0 is Business, 1 is Leisure. NotGiven has no row.
static constexpr std::array rowValues{TravelPurpose::Business, TravelPurpose::Leisure};
static constexpr const char *cellIdentifier = "RZTravelPurposeExplanationCell";

RZTravelPurposeSelectionViewController::RZTravelPurposeSelectionViewController(TravelPurpose purpose)
    : UITableViewController(UITableViewStyle::Grouped), travelPurpose_(purpose)
{
    showTranslation(*this, "ios_bb_travel_purpose");
    // The selection shows the current purpose, so the table must not clear it on appearing.
    setClearsSelectionOnViewWillAppear(false);
}

void RZTravelPurposeSelectionViewController::viewDidLoad()
{
    // Almost zero instead of zero, because a grouped UIKit table takes zero as a request for its
    // default height.
    constexpr double none = 0.001;
    UITableView &table = *tableView();
    table.setBounces(false);
    table.setSeparatorColor(Qt::white);
    table.setBackgroundColor(Qt::transparent);
    table.setEstimatedRowHeight(100);
    table.setSectionHeaderHeight(none);
    table.setSectionFooterHeight(none);
    table.registerClassForCellReuseIdentifier<RZTravelPurposeExplanationCell>(cellIdentifier);
}

// Gives the table a temporary height with ample room, lays out the rows at the given width and
// takes the height they really need. It is rounded up, so 213.4 becomes 214 and the last row isn't
// cut off.
void RZTravelPurposeSelectionViewController::fitWidth(double width)
{
    constexpr double room = 1000;
    tableView()->setFrame({0, 0, width, room});
    tableView()->layoutIfNeeded();
    setPreferredContentSize({width, std::ceil(tableView()->contentSize().height())});
}

void RZTravelPurposeSelectionViewController::viewWillAppear(bool animated)
{
    UITableViewController::viewWillAppear(animated);
    setTravelPurpose(travelPurpose_);
}

// The last row ends at the bottom of the rounded modal.
void RZTravelPurposeSelectionViewController::viewDidLayoutSubviews()
{
    constexpr double radius = 5;
    const auto last = tableView()->cellForRowAtIndexPath({0, int(rowValues.size()) - 1});
    // A table returns no cell for a row that isn't on screen, and then there is nothing to round.
    if (!last)
        return;
    QPainterPath shape;
    // The rectangle begins 5 points above the cell, so its upper round corners lie outside and
    // only the lower two show. For a cell of 100 points it reaches from -5 to 100.
    shape.addRoundedRect(last->bounds().adjusted(0, -radius, 0, 0), radius, radius);
    const auto mask = std::make_shared<CAShapeLayer>();
    mask->setFrame(last->bounds());
    mask->setPath(shape);
    // Made anew after each layout, since the mask has to match the cell's current size.
    last->layer()->setMask(mask);
}

// Reads the selection from the table, not the remembered purpose.
TravelPurpose RZTravelPurposeSelectionViewController::travelPurpose()
{
    const IndexPath selected = tableView()->indexPathForSelectedRow();
    return selected ? rowValues[size_t(selected.row)] : TravelPurpose::NotGiven;
}

void RZTravelPurposeSelectionViewController::setTravelPurpose(TravelPurpose purpose)
{
    // Remembered even if no row matches, for the next viewWillAppear.
    travelPurpose_ = purpose;
    // NotGiven isn't found, so no row is selected for it.
    const auto row = std::ranges::find(rowValues, purpose);
    if (row != rowValues.end())
        tableView()->selectRowAtIndexPath({0, int(row - rowValues.begin())}, false, UITableViewScrollPosition::None);
}

int RZTravelPurposeSelectionViewController::tableViewNumberOfRowsInSection(UITableView &, int)
{
    return int(rowValues.size());
}

std::shared_ptr<UITableViewCell>
RZTravelPurposeSelectionViewController::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZTravelPurposeExplanationCell>(cellIdentifier);
    // The cell may have shown another purpose before, so it is filled on each request.
    cell->setTravelPurpose(rowValues[size_t(path.row)]);
    return cell;
}

void RZTravelPurposeSelectionViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // The callback runs before the modal closes, and it is optional.
    if (travelPurposeChanged_)
        travelPurposeChanged_(rowValues[size_t(path.row)]);
    if (RZModalPresentationViewController::isViewControllerContainedInModalPresentation(*this))
        RZModalPresentationViewController::dismissViewController(*this, false);
}

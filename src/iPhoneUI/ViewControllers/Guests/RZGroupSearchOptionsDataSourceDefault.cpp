/*
 * Presents a search's guests as a table: a section with three counters and, while there are
 * children, a section with a row for each child. A counter changes the shared RZGuestInfo, and its
 * observers then update the table. The sections and rows are always read from that object, so each
 * update sent to the table must match what it holds by then. setGroupSearchOptions has to come
 * first, since every count is read from the options.
 */
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsDataSourceDefault.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/Localization/Strings/SearchStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Guests/RZChildTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guests/RZGuestsCountTableViewCell.h"

static const QString countIdentifier = QStringLiteral("CountCell");
static const QString childIdentifier = QStringLiteral("ChildCell");

// Children are added and removed one at a time at the end, so a step of -2 removes the last two
// and leaves the other ages alone. A step of 0 does nothing.
static void changeChildren(RZGuestInfo &guests, int step)
{
    for (; step > 0; --step)
        guests.addChild();
    for (; step < 0; ++step)
        guests.removeLastChild();
}

// One entry for each counter, indexed by its row. The key names the property to observe, and count
// and change read and alter that same property. If the order changes, childrenRow and the rows
// observed in setGroupSearchOptions must change with it.
static const struct
{
    TranslationTag type;
    std::string_view key;
    int least;
    int (RZGuestInfo::*count)() const;
    void (*change)(RZGuestInfo &guests, int step);
} countRows[] = {
    {"ios_group_search_num_rooms_lc"_tag, "roomsCount", 1, &RZGuestInfo::roomsCount,
     [](RZGuestInfo &guests, int step) { guests.setRoomsCount(guests.roomsCount() + step); }},
    {"ios_group_search_num_adults_lc"_tag, "adultsCount", 1, &RZGuestInfo::adultsCount,
     [](RZGuestInfo &guests, int step) { guests.setAdultsCount(guests.adultsCount() + step); }},
    {"ios_group_search_num_children_lc"_tag, "childrenCount", 0, &RZGuestInfo::childrenCount, changeChildren},
};
static constexpr int childrenRow = 2;

void RZGroupSearchOptionsDataSourceDefault::setGroupSearchOptions(const std::shared_ptr<RZGuestInfo> &options)
{
    // The old observers go first; otherwise the former options could still send updates to a table
    // that shows the new ones.
    changes_.clear();
    groupSearchOptions_ = options;
    for (const int row : {0, 1})
        changes_ += options->observe(countRows[row].key, [this, row] { countChanged(row); });
    // The children need two callbacks: the second notes the count before a change, and the first
    // compares it with the count afterwards.
    changes_ += options->observe(
        countRows[childrenRow].key, [this] { childrenChanged(); },
        [this] { childrenBefore_ = groupSearchOptions_->childrenCount(); });
    notifyDidReloadData();
}

void RZGroupSearchOptionsDataSourceDefault::countChanged(int row)
{
    // Update the cell in place, so that its counter keeps the accessibility focus.
    UITableView *table = tableView();
    // Without a table or a visible cell there is nothing to update; countCell reads the current
    // count when the row is next shown.
    const auto cell = table ? table->cellForRowAtIndexPath({Counts, row}) : nullptr;
    if (cell)
        showCount(dynamic_cast<RZGuestsCountTableViewCell &>(*cell), row);
}

void RZGroupSearchOptionsDataSourceDefault::childrenChanged()
{
    const int before = childrenBefore_, now = groupSearchOptions_->childrenCount();
    if (before == now)
        return; // only an age changed
    notifyBatchUpdate([&] {
        // From 1 child to 3 this lists rows 1 and 2, and from 3 to 1 the same two. From or to 0
        // the list is not used: numberOfSections then changes between 1 and 2, so the whole
        // section is inserted or removed.
        std::vector<IndexPath> rows;
        for (int row = std::min(before, now); row < std::max(before, now); ++row)
            rows.push_back({Ages, row});
        if (before == 0)
            notifySectionsInserted({Ages});
        else if (now == 0)
            notifySectionsRemoved({Ages});
        else if (before < now)
            notifyItemsInsertedAtIndexPaths(rows);
        else
            notifyItemsRemovedAtIndexPaths(rows);
    });
    // The batch covers only the ages, so the children's own counter is updated here.
    countChanged(childrenRow);
}

void RZGroupSearchOptionsDataSourceDefault::registerReusableViewsWithTableView(UITableView &table)
{
    RZGroupSearchOptionsDataSource::registerReusableViewsWithTableView(table);
    table.registerClassForCellReuseIdentifier<RZGuestsCountTableViewCell>(countIdentifier);
    table.registerClassForCellReuseIdentifier<RZChildTableViewCell>(childIdentifier);
}

int RZGroupSearchOptionsDataSourceDefault::numberOfSections()
{
    return groupSearchOptions_->childrenCount() > 0 ? 2 : 1;
}

int RZGroupSearchOptionsDataSourceDefault::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return section == Counts ? int(std::size(countRows)) : groupSearchOptions_->childrenCount();
}

QString RZGroupSearchOptionsDataSourceDefault::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    return section == Ages ? translatedStringForTag("ios_group_search_child_at_checkout") : QString();
}

std::shared_ptr<UITableViewCell>
RZGroupSearchOptionsDataSourceDefault::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return path.section == Counts ? countCell(table, path.row) : childCell(table, path.row);
}

std::shared_ptr<UITableViewCell> RZGroupSearchOptionsDataSourceDefault::countCell(UITableView &table, int row)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZGuestsCountTableViewCell>(countIdentifier);
    // Set each time, because a reused cell may still hold the callback of another row. The
    // callback changes only the options; the new number reaches the cell through the observers.
    cell->setCounterCallback(
        guarded(this, [this, row](int step) { countRows[row].change(*groupSearchOptions_, step); }));
    showCount(*cell, row);
    return cell;
}

void RZGroupSearchOptionsDataSourceDefault::showCount(RZGuestsCountTableViewCell &cell, int row) const
{
    const auto &shown = countRows[row];
    const int count = (*groupSearchOptions_.*shown.count)();
    cell.setType(pluralizedStringForTag(shown.type, count));
    // The lower limit goes to the cell along with the count, as the change functions in countRows
    // do not check it.
    cell.setCount(count, shown.least);
}

std::shared_ptr<UITableViewCell> RZGroupSearchOptionsDataSourceDefault::childCell(UITableView &table, int child) const
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZChildTableViewCell>(childIdentifier);
    // Children are numbered from 1 on screen and from 0 in the options: row 0 is shown as child 1
    // and reads the age at index 0.
    cell->titleLabel()->setText(localizedIosGroupSearchChildCount(child + 1));
    cell->ageLabel()->setText(childAgeLocalizedString(groupSearchOptions_->childAgeAtIndex(size_t(child))));
    return cell;
}

void RZGroupSearchOptionsDataSourceDefault::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    if (path.section != Ages || !dataSourceDelegate_)
        return;
    dataSourceDelegate_->dataSourceSelectChildAgeAtIndex(*this, path.row,
                                                         guarded(this, [this, path](int age, bool isConfirmed) {
                                                             // The row is deselected even when the choice was
                                                             // cancelled; only a confirmed age is stored.
                                                             if (UITableView *table = tableView())
                                                                 table->deselectRowAtIndexPath(path, true);
                                                             if (!isConfirmed)
                                                                 return;
                                                             groupSearchOptions_->setChildAge(age, size_t(path.row));
                                                             // childrenChanged returns early when only an age
                                                             // changed, so the row has to be refreshed here to
                                                             // show the new one.
                                                             notifyItemsRefreshedAtIndexPaths({path});
                                                         }));
}

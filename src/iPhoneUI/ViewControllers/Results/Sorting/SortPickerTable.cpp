/*
 * Lists the options of SortPickerSetup as table rows and is its own data source and delegate. A
 * tap on another row stores that type, which reloads the table through the selection hook, and
 * then informs the sort delegate. A tap on the current row changes nothing and is reported
 * separately. Only taps reach the sort delegate; calling setSelectedSort from code doesn't.
 */
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerTable.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static const QString cellIdentifier = QStringLiteral("sort");

SortPickerTable::SortPickerTable(const QRectF &frame) : UITableView(frame)
{
    // Has to happen before the first cell is dequeued under this identifier.
    registerClassForCellReuseIdentifier<UITableViewCell>(cellIdentifier);
    setDataSource(this);
    setDelegate(this);
    setTintColor(resvanaBrightBlueColor());
}

QSizeF SortPickerTable::tableSize()
{
    layoutIfNeeded(); // until then, the heights are estimates
    // Only the height is measured; the width is whatever the table has now, so set the width
    // before asking.
    return {bounds().width(), rectForSection(0).height()};
}

int SortPickerTable::tableViewNumberOfRowsInSection(UITableView &, int)
{
    return int(sortOptions().size());
}

std::shared_ptr<UITableViewCell> SortPickerTable::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto cell = dequeueReusableCellWithIdentifier(cellIdentifier);
    // selectedRow() is -1 for a selection that isn't listed, so no row is then marked.
    const bool isChosen = path.row == selectedRow();
    cell->textLabel()->setText(sortTypeName(sortOptions()[size_t(path.row)]));
    // Both cases are set each time because a reused cell still has the look of its former row.
    cell->textLabel()->setFont(isChosen ? resvanaSubtitleMedium() : resvanaSubtitle());
    cell->textLabel()->setTextColor(isChosen ? resvanaBrightBlueColor01() : resvanaGrayColor01());
    cell->textLabel()->setNumberOfLines(0);
    cell->setAccessoryType(isChosen ? UITableViewCellAccessoryType::Checkmark : UITableViewCellAccessoryType::None);
    cell->setAccessibilityTraits(isChosen ? TraitButton | TraitSelected : TraitButton);
    return cell;
}

void SortPickerTable::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    deselectRowAtIndexPath(path, true);
    const HotelSortType type = sortOptions()[size_t(path.row)];
    if (type == selectedSort()) {
        if (sortDelegate_)
            sortDelegate_->sortPickerTableDidKeepSort(*this);
        return;
    }
    // Stored before the delegate is called, so the table already returns the new type from
    // selectedSort() during the callback.
    setSelectedSort(type);
    if (sortDelegate_)
        sortDelegate_->sortPickerTableDidChangeSort(*this, type);
}

/*
 * Shows a fixed list of options in a table and reports the row that was tapped. The items are
 * copied or moved in at construction and never change, so the tick stays where it was even after a
 * tap. To show a new choice, the owner creates another list.
 */
#include "UI/Reviews/Form/RZROptionListViewController.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr const char *cellIdentifier = "RZROptionListViewControllerCellIdentifier";

namespace {

class RZROptionListItemViewCell : public UITableViewCell
{
public:
    // Ignores the requested style: the tick needs the detail label that Value1 puts at the
    // trailing edge.
    RZROptionListItemViewCell(UITableViewCellStyle, const QString &reuseIdentifier)
        : UITableViewCell(UITableViewCellStyle::Value1, reuseIdentifier)
    {
        const auto selectedBackground = std::make_shared<UIView>();
        selectedBackground->setBackgroundColor(resvanaGrayColor05());
        setSelectedBackgroundView(selectedBackground);
        setSeparatorInset({});
        textLabel()->setTextColor(resvanaGrayColor01());
        detailTextLabel()->setFont(resvanaFontWithSize(14));
        detailTextLabel()->setTextColor(resvanaBrightBlueColor());
        // The tick is conveyed by the selected trait, so its glyph isn't read out.
        detailTextLabel()->setIsAccessibilityElement(false);
    }

    // Sets both the selected and the unselected state in full, because a reused cell may still
    // carry the tick and traits of another row.
    void setItem(const RZROptionListItem &item)
    {
        textLabel()->setText(item.title);
        detailTextLabel()->setText(item.isSelected ? QString(IconGlyph::tick) : QString());
        setAccessibilityLabel(item.title);
        setAccessibilityTraits(item.isSelected ? TraitButton | TraitSelected : TraitButton);
    }
};

} // namespace

RZROptionListViewController::RZROptionListViewController(const QString &title, std::vector<RZROptionListItem> items)
    : items_(std::move(items))
{
    setTitle(title);
}

void RZROptionListViewController::viewDidLoad()
{
    tableView()->setSeparatorColor(resvanaGrayColor04());
    tableView()->setTableFooterView(std::make_shared<UIView>()); // no separators below the last option
    // Must happen before the table asks for its first cell, which is dequeued by this identifier.
    tableView()->registerClassForCellReuseIdentifier<RZROptionListItemViewCell>(cellIdentifier);
}

std::shared_ptr<UITableViewCell> RZROptionListViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                             const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZROptionListItemViewCell>(cellIdentifier);
    // The row is within range because the row count is the size of items_.
    cell->setItem(items_[size_t(path.row)]);
    return cell;
}

void RZROptionListViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // Comes last, so the owner may close the list from the callback. It must be set before the
    // first tap. The index is the position in the items given at construction.
    didSelectItem(size_t(path.row));
}

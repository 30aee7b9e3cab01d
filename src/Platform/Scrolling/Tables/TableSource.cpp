/*
 * Answers the table's questions about row counts, heights and views from its data source and
 * delegate, with standard values where they give none. Heights are asked for when the layout is
 * built and may be marked as estimates; UITableView measures those slots when they come near the
 * viewport. Nothing is cached here, so a repeated query reaches the delegate again.
 */
#include "Platform/Scrolling/Tables/TableSource.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"

using Kind = TableColumn::Kind;

static constexpr double standardRowHeight = 44;
static constexpr double groupGap = 17.5; // above and below the rows of a group
static const QColor titleBackground(247, 247, 247), groupTitleColor(109, 109, 114);

std::vector<int> TableSource::rowsInSections() const
{
    UITableViewDataSource *const dataSource = table_.dataSource();
    // Without a data source the list is empty, so the loop below doesn't touch the null pointer.
    std::vector<int> rows(dataSource ? size_t(dataSource->numberOfSectionsInTableView(table_)) : 0);
    for (size_t section = 0; section < rows.size(); ++section)
        rows[section] = dataSource->tableViewNumberOfRowsInSection(table_, int(section));
    return rows;
}

TableColumn::Height TableSource::height(const Slot &slot) const
{
    UITableViewDelegate &delegate = table_.delegateOrDefault();
    double height = 0;
    switch (slot.kind) {
    case Kind::Row:
        // An estimate ends the query, so the delegate isn't asked for the exact height until the
        // row is measured. Zero means no estimate, and a negative one stands for the standard 44.
        if (const double estimate = delegate.tableViewEstimatedHeightForRowAtIndexPath(table_, slot.path);
            estimate != 0)
            return {estimate > 0 ? estimate : standardRowHeight, true};
        height = delegate.tableViewHeightForRowAtIndexPath(table_, slot.path);
        // A negative height leaves the row to be measured from its cell; zero is a real height.
        return height < 0 ? TableColumn::Height{standardRowHeight, true} : TableColumn::Height{height};
    case Kind::Header: height = delegate.tableViewHeightForHeaderInSection(table_, slot.path.section); break;
    case Kind::Footer: height = delegate.tableViewHeightForFooterInSection(table_, slot.path.section); break;
    }
    // A negative height gets a placeholder until measuredHeight() finds out whether there is a
    // view. The first header can then get the larger gap.
    return height < 0 ? TableColumn::Height{gap(false), true} : TableColumn::Height{height};
}

double TableSource::gap(bool isFirst) const
{
    // In a grouped table the first gap is 2 * 17.5 = 35 and the others are 17.5.
    return table_.style() == UITableViewStyle::Plain ? 0 : isFirst ? 2 * groupGap : groupGap;
}

std::shared_ptr<UITableViewCell> TableSource::cell(const IndexPath &path) const
{
    UITableViewDataSource *const dataSource = table_.dataSource();
    if (auto cell = dataSource ? dataSource->tableViewCellForRowAtIndexPath(table_, path) : nullptr)
        return cell;
    qWarning("The data source has no cell for row %d of section %d.", path.row, path.section);
    // An empty cell spares the callers a null check: makeCell() and prepareCells() dereference a
    // row's view directly.
    return std::make_shared<UITableViewCell>();
}

std::shared_ptr<UIView> TableSource::headerOrFooter(const Slot &slot) const
{
    const bool isHeader = slot.kind == Kind::Header;
    const int section = slot.path.section;
    UITableViewDelegate &delegate = table_.delegateOrDefault();
    // The delegate's view takes precedence; the title is asked for when there is none.
    if (auto view = isHeader ? delegate.tableViewViewForHeaderInSection(table_, section)
                             : delegate.tableViewViewForFooterInSection(table_, section))
        return view;
    UITableViewDataSource *const dataSource = table_.dataSource();
    const QString title = !dataSource ? QString()
        : isHeader                    ? dataSource->tableViewTitleForHeaderInSection(table_, section)
                                      : dataSource->tableViewTitleForFooterInSection(table_, section);
    return title.isEmpty() ? nullptr : titleView(title, isHeader);
}

std::shared_ptr<UIView> TableSource::titleView(const QString &title, bool isHeader) const
{
    const auto view = std::make_shared<UITableViewHeaderFooterView>();
    UILabel &label = *view->textLabel();
    label.setNumberOfLines(0);
    if (table_.style() == UITableViewStyle::Grouped) {
        label.setText(isHeader ? title.toUpper() : title);
        label.setFont(UIFont::systemFont(13));
        label.setTextColor(groupTitleColor);
        // The large margin faces away from the rows: above a header's text, below a footer's.
        view->contentView()->setLayoutMargins(isHeader ? UIEdgeInsets{groupGap, 15, 6, 15}
                                                       : UIEdgeInsets{6, 15, groupGap, 15});
    } else {
        label.setText(title);
        view->setBackgroundColor(titleBackground);
    }
    return view;
}

void TableSource::notifyDisplay(const Slot &slot, UIView &view, bool begins) const
{
    UITableViewDelegate &delegate = table_.delegateOrDefault();
    const int section = slot.path.section;
    switch (slot.kind) {
    case Kind::Row: {
        // Row slots hold what cell() returned, which makes this cast valid.
        auto &cell = static_cast<UITableViewCell &>(view);
        begins ? delegate.tableViewWillDisplayCell(table_, cell, slot.path)
               : delegate.tableViewDidEndDisplayingCell(table_, cell, slot.path);
        break;
    }
    case Kind::Header:
        begins ? delegate.tableViewWillDisplayHeaderView(table_, view, section)
               : delegate.tableViewDidEndDisplayingHeaderView(table_, view, section);
        break;
    case Kind::Footer:
        begins ? delegate.tableViewWillDisplayFooterView(table_, view, section)
               : delegate.tableViewDidEndDisplayingFooterView(table_, view, section);
        break;
    }
}

/*
 * Supplies the answers a table gets where its delegate overrides nothing. The row, header and
 * footer heights are read from the table's own properties at each call, so a changed property
 * counts from the next query on, and the delete button's title comes from the application's system
 * texts.
 */
#include "Platform/Scrolling/Tables/UITableViewDelegate.h"

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIApplication.h"

double UITableViewDelegate::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &)
{
    return table.rowHeight();
}

double UITableViewDelegate::tableViewEstimatedHeightForRowAtIndexPath(UITableView &table, const IndexPath &)
{
    return table.estimatedRowHeight();
}

double UITableViewDelegate::tableViewHeightForHeaderInSection(UITableView &table, int)
{
    return table.sectionHeaderHeight();
}

double UITableViewDelegate::tableViewHeightForFooterInSection(UITableView &table, int)
{
    return table.sectionFooterHeight();
}

QString UITableViewDelegate::tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &,
                                                                                        const IndexPath &)
{
    return UIApplication::shared().systemText("Delete");
}

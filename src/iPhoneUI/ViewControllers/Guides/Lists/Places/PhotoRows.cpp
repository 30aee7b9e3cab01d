/*
 * Sets up a table for large photo rows and hands out their cells. showPhotoRows must run on a
 * table before dequeuePhotoRow does, because it registers the cell under the identifier they
 * share.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/PhotoRows.h"

static const QString photoCellIdentifier = QStringLiteral("RZGuideListTableViewCell");

void showPhotoRows(UITableView &table)
{
    table.setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    table.setBackgroundColor(Qt::black);
    table.setRowHeight(RZGuideListTableViewCell::rowHeight);
    table.registerCellReuseIdentifier(photoCellIdentifier,
                                      [] { return std::make_shared<RZGuideListTableViewCell>(photoCellIdentifier); });
}

std::shared_ptr<RZGuideListTableViewCell> dequeuePhotoRow(UITableView &table)
{
    return table.dequeueReusableCellWithIdentifier<RZGuideListTableViewCell>(photoCellIdentifier);
}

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

std::shared_ptr<UITableViewCell> photoRow(UITableView &table, const RZGuideLocation &place,
                                          const AttributedString &details)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZGuideListTableViewCell>(photoCellIdentifier);
    cell->show(place, details);
    return cell;
}

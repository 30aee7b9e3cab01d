/*
 * Builds table rows around one ready-made cell. textRow() and linkRow() create a FormTextCell and
 * hand it to rowWithCell() or rowWithAction(), which wrap it in closures for the cell, its height
 * and, for a link, the tap.
 */
#include "iPadUI/Reserving/Editable/FormRows.h"

#include "iPadUI/Reserving/Editable/FormTextCell.h"

std::shared_ptr<RZDataSourceField> rowWithCell(std::shared_ptr<UITableViewCell> cell, double height)
{
    cell->setAccessibilityTraits(TraitStaticText);
    return std::make_shared<RZDataSourceField>([cell](auto &...) { return cell; }, nullptr,
                                               [height](auto &...) { return height; });
}

std::shared_ptr<RZDataSourceField> rowWithAction(std::shared_ptr<UITableViewCell> cell, RowAction action)
{
    // The closures share ownership of the cell, so it lives as long as they do and the action gets
    // the very cell that the row shows.
    return std::make_shared<RZDataSourceField>([cell](auto &...) { return cell; }, nullptr,
                                               [](auto &...) { return UITableViewAutomaticDimension; },
                                               [cell, action](auto &...) { action(cell); });
}

std::shared_ptr<RZDataSourceField> textRow(const QString &text)
{
    return rowWithCell(std::make_shared<FormTextCell>(text));
}

std::shared_ptr<RZDataSourceField> linkRow(const QString &title, RowAction action)
{
    const auto cell = std::make_shared<FormTextCell>(title);
    cell->setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    // FormTextCell turns the selection style off, so a row that reacts to taps has to turn it on
    // again.
    cell->setSelectionStyle(UITableViewCellSelectionStyle::Default);
    return rowWithAction(cell, std::move(action));
}

#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Scrolling/Tables/UITableViewDelegate.h"
#include "UI/DataSources/RZDataSourceField.h"

// The form is short, so each row keeps its cell, and with it what the user has entered.
std::shared_ptr<RZDataSourceField> rowWithCell(std::shared_ptr<UITableViewCell> cell,
                                               double height = UITableViewAutomaticDimension);
// A self-sizing row. The action gets the cell as an anchor for a popover.
using RowAction = std::function<void(const std::shared_ptr<UITableViewCell> &)>;
std::shared_ptr<RZDataSourceField> rowWithAction(std::shared_ptr<UITableViewCell> cell, RowAction action);

std::shared_ptr<RZDataSourceField> textRow(const QString &text);
// Has a disclosure indicator.
std::shared_ptr<RZDataSourceField> linkRow(const QString &title, RowAction action);

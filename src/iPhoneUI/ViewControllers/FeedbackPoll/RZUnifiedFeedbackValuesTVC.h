/*
 * Declares a table whose row count, cells and tap results all come from one constant list, so a
 * row index is also an index into that list.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewController.h"

#include <QStringList>

// The kinds of feedback to choose from.
class RZUnifiedFeedbackValuesTVC : public UITableViewController
{
public:
    using ValueChanged = std::function<void(const QString &value)>;

    RZUnifiedFeedbackValuesTVC(const QStringList &values, const QString &preselectedValue,
                               ValueChanged selectedValueChangedHandler);

private:
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(values_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

    // Held by value, so the caller's list can change or go away while the screen is open.
    const QStringList values_;
    const QString preselectedValue_;
    const ValueChanged selectedValueChangedHandler_;
};

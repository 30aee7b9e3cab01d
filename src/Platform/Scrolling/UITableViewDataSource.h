#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Scrolling/UITableViewCell.h"

// Says what stands in a table.
class UITableViewDataSource
{
public:
    virtual ~UITableViewDataSource() = default;

    virtual int numberOfSectionsInTableView(UITableView &) { return 1; }
    virtual int tableViewNumberOfRowsInSection(UITableView &, int section) = 0;
    virtual std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) = 0;
    // Shown where the delegate has no view.
    virtual QString tableViewTitleForHeaderInSection(UITableView &, int /*section*/) { return {}; }
    virtual QString tableViewTitleForFooterInSection(UITableView &, int /*section*/) { return {}; }

    // Only rows that say so can be swiped, deleted and inserted.
    virtual bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &) { return false; }
    virtual void tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle, const IndexPath &) {}
    virtual bool tableViewCanMoveRowAtIndexPath(UITableView &, const IndexPath &) { return false; }
    virtual void tableViewMoveRowAtIndexPath(UITableView &, const IndexPath & /*from*/, const IndexPath & /*to*/) {}

    // Letters along the side, each of which leads to a section.
    virtual QStringList sectionIndexTitlesForTableView(UITableView &) { return {}; }
    virtual int tableViewSectionForSectionIndexTitle(UITableView &, const QString &, int index) { return index; }
};

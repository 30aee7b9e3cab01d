#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Provides a table's sections and cells.
class UITableViewDataSource
{
public:
    virtual ~UITableViewDataSource() = default;

    virtual int numberOfSectionsInTableView(UITableView &) { return 1; }
    virtual int tableViewNumberOfRowsInSection(UITableView &, int section) = 0;
    virtual std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) = 0;
    // Used if the delegate provides no view.
    virtual QString tableViewTitleForHeaderInSection(UITableView &, int /*section*/) { return {}; }
    virtual QString tableViewTitleForFooterInSection(UITableView &, int /*section*/) { return {}; }

    // Only editable rows can be swiped, deleted and inserted.
    virtual bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &) { return false; }
    virtual void tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle, const IndexPath &) {}
    virtual bool tableViewCanMoveRowAtIndexPath(UITableView &, const IndexPath &) { return false; }
    virtual void tableViewMoveRowAtIndexPath(UITableView &, const IndexPath & /*from*/, const IndexPath & /*to*/) {}

    // The titles for the section index.
    virtual QStringList sectionIndexTitlesForTableView(UITableView &) { return {}; }
    virtual int tableViewSectionForSectionIndexTitle(UITableView &, const QString &, int index) { return index; }
};

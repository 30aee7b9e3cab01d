#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Scrolling/UITableViewCell.h"
#include "Platform/Scrolling/UITableViewRowAction.h"

// In place of a height: as high as the content needs.
constexpr double UITableViewAutomaticDimension = -1;

// Decides how the rows of a table look and what happens with them. What it doesn't say, the table's own values do.
class UITableViewDelegate : public UIScrollViewDelegate
{
public:
    virtual double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path);
    // Where it isn't 0, the real height is asked for only when the row comes into sight.
    virtual double tableViewEstimatedHeightForRowAtIndexPath(UITableView &table, const IndexPath &path);
    virtual double tableViewHeightForHeaderInSection(UITableView &table, int section);
    virtual double tableViewHeightForFooterInSection(UITableView &table, int section);
    virtual std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int /*section*/) { return nullptr; }
    virtual std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int /*section*/) { return nullptr; }

    virtual void tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &) {}
    virtual void tableViewDidEndDisplayingCell(UITableView &, UITableViewCell &, const IndexPath &) {}
    virtual void tableViewWillDisplayHeaderView(UITableView &, UIView &, int /*section*/) {}
    virtual void tableViewWillDisplayFooterView(UITableView &, UIView &, int /*section*/) {}
    virtual void tableViewDidEndDisplayingHeaderView(UITableView &, UIView &, int /*section*/) {}
    virtual void tableViewDidEndDisplayingFooterView(UITableView &, UIView &, int /*section*/) {}

    virtual bool tableViewShouldHighlightRowAtIndexPath(UITableView &, const IndexPath &) { return true; }
    virtual void tableViewDidHighlightRowAtIndexPath(UITableView &, const IndexPath &) {}
    virtual void tableViewDidUnhighlightRowAtIndexPath(UITableView &, const IndexPath &) {}
    // The row to select in its place; no path selects none.
    virtual IndexPath tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &path) { return path; }
    virtual void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &) {}
    virtual IndexPath tableViewWillDeselectRowAtIndexPath(UITableView &, const IndexPath &path) { return path; }
    virtual void tableViewDidDeselectRowAtIndexPath(UITableView &, const IndexPath &) {}
    virtual void tableViewAccessoryButtonTappedForRowWithIndexPath(UITableView &, const IndexPath &) {}

    virtual UITableViewCellEditingStyle tableViewEditingStyleForRowAtIndexPath(UITableView &, const IndexPath &)
    {
        return UITableViewCellEditingStyle::Delete;
    }
    virtual QString tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &, const IndexPath &);
    // In place of the button that deletes; the first one stands at the end of the row.
    virtual std::vector<UITableViewRowAction> tableViewEditActionsForRowAtIndexPath(UITableView &, const IndexPath &)
    {
        return {};
    }
    virtual void tableViewWillBeginEditingRowAtIndexPath(UITableView &, const IndexPath &) {}
    virtual void tableViewDidEndEditingRowAtIndexPath(UITableView &, const IndexPath &) {}
    // Where a row that is being moved may go.
    virtual IndexPath tableViewTargetIndexPathForMoveFromRowAtIndexPath(UITableView &, const IndexPath & /*from*/,
                                                                        const IndexPath &proposed)
    {
        return proposed;
    }
};

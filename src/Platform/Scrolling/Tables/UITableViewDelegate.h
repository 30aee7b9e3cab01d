#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Scrolling/Tables/UITableViewRowAction.h"
#include "Platform/Scrolling/UIScrollView.h"

// A height value that means self-sizing.
constexpr double UITableViewAutomaticDimension = -1;

// Customises a table's rows and handles their events. The defaults are the table's properties.
class UITableViewDelegate : public UIScrollViewDelegate
{
public:
    virtual double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path);
    // If non-zero, the real height is queried only when the row becomes visible.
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
    // Returns the row to select instead; an empty path prevents the selection.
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
    // Replaces the default delete button. The first action is at the trailing edge.
    virtual std::vector<UITableViewRowAction> tableViewEditActionsForRowAtIndexPath(UITableView &, const IndexPath &)
    {
        return {};
    }
    virtual void tableViewWillBeginEditingRowAtIndexPath(UITableView &, const IndexPath &) {}
    // The path is null if the row has been deleted.
    virtual void tableViewDidEndEditingRowAtIndexPath(UITableView &, const IndexPath &) {}
    // Adjusts the destination of a dragged row.
    virtual IndexPath tableViewTargetIndexPathForMoveFromRowAtIndexPath(UITableView &, const IndexPath & /*from*/,
                                                                        const IndexPath &proposed)
    {
        return proposed;
    }
};

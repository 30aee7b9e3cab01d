/*
 * Describes the step from a table's old layout to its new one. UITableView::applyUpdates() creates
 * the transition as a local, hands it the views that leave and then runs it.
 */
#pragma once

#include "Platform/Scrolling/ListChange.h"
#include "Platform/Scrolling/Tables/TableColumn.h"
#include "Platform/Scrolling/Tables/UITableViewRowAnimation.h"

#include <QRectF>

#include <map>
#include <memory>

class ListMapping;
class UITableView;
class UIView;

struct TableChange
{
    ListChange change;
    UITableViewRowAnimation animation;
};

// Animates a table update: moves, insertions and deletions.
class TableTransition
{
public:
    struct Pose
    {
        QRectF frame;
        double alpha = 1;
    };

    // Construct before the table changes.
    TableTransition(UITableView &table, const std::vector<TableChange> &changes, const ListMapping &mapping);

    const TableColumn &before() const { return before_; }
    // The final pose of a deleted view.
    Pose exit(size_t slotBefore, const UIView &view) const;
    void addLeaving(const std::shared_ptr<UIView> &view, const Pose &end) { leaving_.push_back({view, end}); }
    // Call after the table has been updated.
    void run();

private:
    struct Moving
    {
        std::shared_ptr<UIView> view;
        Pose end;
    };

    // The side selects which of a change's two paths is compared: before for deletions, after for
    // insertions.
    UITableViewRowAnimation animationOf(const IndexPath &path, IndexPath ListChange::*side) const;
    Pose unseen(const QRectF &frame, UITableViewRowAnimation animation) const;
    Pose entrance(size_t slot, const UIView &view) const;

    UITableView &table_;
    // Held by reference, so the changes and the mapping must outlive this object.
    const std::vector<TableChange> &changes_;
    const ListMapping &mapping_;
    // A copy, because the table replaces its own layout during the update.
    const TableColumn before_;
    const QRectF seenBefore_;
    // Keyed by view, as a view's slot number can change in the update.
    std::map<const UIView *, Pose> starts_;
    std::vector<Moving> leaving_;
};

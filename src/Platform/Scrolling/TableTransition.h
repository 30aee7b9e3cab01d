#pragma once

#include "Platform/Scrolling/ListChange.h"
#include "Platform/Scrolling/TableColumn.h"
#include "Platform/Scrolling/UITableViewRowAnimation.h"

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

// The way from what a table showed before a change to what it shows now: what stays moves, what is new comes in, what
// has gone leaves.
class TableTransition
{
public:
    struct Pose
    {
        QRectF frame;
        double alpha = 1;
    };

    // Made before the table has changed.
    TableTransition(UITableView &table, const std::vector<TableChange> &changes, const ListMapping &mapping);

    const TableColumn &before() const { return before_; }
    // Where something goes that has no place any more.
    Pose exit(size_t slotBefore, const UIView &view) const;
    void addLeaving(const std::shared_ptr<UIView> &view, const Pose &end) { leaving_.push_back({view, end}); }
    // To be called when the table shows its new state.
    void run();

private:
    struct Moving
    {
        std::shared_ptr<UIView> view;
        Pose end;
    };

    UITableViewRowAnimation animationOf(const IndexPath &path, IndexPath ListChange::*side) const;
    Pose unseen(const QRectF &frame, UITableViewRowAnimation animation) const;
    Pose entrance(size_t slot, const UIView &view) const;

    UITableView &table_;
    const std::vector<TableChange> &changes_;
    const ListMapping &mapping_;
    const TableColumn before_;
    const QRectF seenBefore_;
    std::map<const UIView *, Pose> starts_;
    std::vector<Moving> leaving_;
};

#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Foundation/Subscription.h"

#include <QPointF>

#include <memory>

class UITableView;
class UITableViewCell;

// Carries a row to another place. The others make room; the data source hears of it when the row is let go.
class TableReordering
{
public:
    explicit TableReordering(UITableView &table) : table_(table) {}

    // Where the finger is, in the window.
    void begin(const std::shared_ptr<UITableViewCell> &cell, const QPointF &finger);
    void follow(const QPointF &finger);
    void end();
    // The table has other rows now: nothing moves.
    void cancel();

    const std::shared_ptr<UITableViewCell> &cell() const { return cell_; }
    // How far the row's absence and its new place push a slot.
    double push(size_t slot) const;
    // Beyond the edges, rows may be pushed into sight.
    double reach() const;

private:
    void carry();
    void scrollAtEdge();
    size_t target() const;

    UITableView &table_;
    std::shared_ptr<UITableViewCell> cell_;
    IndexPath from_, to_;
    QPointF finger_;
    double grip_ = 0; // from the middle of the row
    Subscription frame_;
};

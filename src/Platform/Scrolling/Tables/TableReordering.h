#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Foundation/Subscription.h"

#include <QPointF>

#include <memory>

class UITableView;
class UITableViewCell;

// Drag-to-reorder for table rows. Other rows shift out of the way; the data source is notified on drop.
class TableReordering
{
public:
    explicit TableReordering(UITableView &table) : table_(table) {}

    // The touch location is in window coordinates.
    void begin(const std::shared_ptr<UITableViewCell> &cell, const QPointF &finger);
    void follow(const QPointF &finger);
    void end();
    // Cancels the drag because the table's rows have changed.
    void cancel();

    const std::shared_ptr<UITableViewCell> &cell() const { return cell_; }
    // The offset of a slot caused by the dragged row.
    double push(size_t slot) const;
    // How far outside the viewport a row can be and still be shifted into view.
    double reach() const;

private:
    void carry();
    void scrollAtEdge();
    size_t target() const;

    UITableView &table_;
    std::shared_ptr<UITableViewCell> cell_;
    IndexPath from_, to_;
    QPointF finger_;
    double grip_ = 0; // offset from the row's centre to the touch
    Subscription frame_;
};

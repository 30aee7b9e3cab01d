#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Views/UIViewController.h"

class RZCompletedResvana;

// A part of the destination screen: a few rows that form one section of its table. The screen has it as a child.
class RZDestinationOSWidgetController : public UIViewController
{
public:
    using Cells = std::vector<std::shared_ptr<UITableViewCell>>;

    explicit RZDestinationOSWidgetController(std::shared_ptr<RZCompletedResvana> resvana);

    const Cells &cells() const { return cells_; }
    // Called when the rows, or the heights of some, have changed.
    void setRowsChangedHandler(std::function<void()> handler) { rowsChanged_ = std::move(handler); }

    // The widget's name in events about what the user has seen; empty if there are none about this widget.
    virtual QString entryPoint() const { return {}; }
    // Called when the reservation's destination extras have been loaded.
    virtual void extrasDidLoad() {}
    virtual void didSelectActionAtIndexPath(const IndexPath &) {}

protected:
    const std::shared_ptr<RZCompletedResvana> &resvana() const { return resvana_; }
    void setCells(Cells cells);
    void rowsDidChange() const;
    // Records a tap.
    void trackTap(const QString &entryPoint) const;

private:
    const std::shared_ptr<RZCompletedResvana> resvana_;
    Cells cells_;
    std::function<void()> rowsChanged_;
};

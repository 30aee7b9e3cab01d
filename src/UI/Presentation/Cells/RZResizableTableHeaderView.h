#pragma once

#include "Platform/Views/UIView.h"

class UITableView;

// A table header or footer sized by its content's constraints.
class RZResizableTableHeaderView : public UIView
{
public:
    explicit RZResizableTableHeaderView(const QRectF &frame = {});

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    // An invisible view that stays at the table's frame regardless of scrolling. Content constrained to it stretches
    // when the table is pulled down.
    const std::shared_ptr<UIView> &pinnedView();

    // The table that has this view as its header or footer.
    UITableView *parentTableView() const;

    void layoutSubviews() override;

protected:
    void didMoveToWindow() override;

private:
    void followTable();
    void placePinnedView(const UITableView &table);

    std::shared_ptr<UIView> contentView_, pinnedView_;
    Subscription scrolling_;
};

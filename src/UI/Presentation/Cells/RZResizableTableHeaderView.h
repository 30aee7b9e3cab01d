#pragma once

#include "Platform/Views/UIView.h"

class UITableView;

// The header or footer of a table, as high as the constraints of its content make it.
class RZResizableTableHeaderView : public UIView
{
public:
    explicit RZResizableTableHeaderView(const QRectF &frame = {});

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    // Stands where the table does, however far that is scrolled. Nobody sees it; content that is tied to it stretches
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

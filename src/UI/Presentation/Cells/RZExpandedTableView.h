#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

// A table as tall as its content, for embedding in a scroll view.
class RZExpandedTableView : public UITableView
{
public:
    explicit RZExpandedTableView(const QRectF &frame = {}, UITableViewStyle style = UITableViewStyle::Plain);

    bool isScrollEnabled() const override { return false; }
    void setScrollEnabled(bool) override {}
    void setContentSize(const QSizeF &size) override;
    // Scrolls the enclosing scroll view.
    void scrollRectToVisible(const QRectF &rect, bool animated) override;

    // These also animate the table's height.
    void endUpdates() override;
    void insertRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    void deleteRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    void reloadRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    // Sections are inserted and deleted without animation, which would overlap the views below the table.
    void insertSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;
    void deleteSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;
    // Doesn't animate the height for a fade, in which the same rows only change their appearance.
    void reloadSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;

private:
    void moveToNewHeight();

    std::shared_ptr<NSLayoutConstraint> heightConstraint_;
};

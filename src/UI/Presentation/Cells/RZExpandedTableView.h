#pragma once

#include "Platform/Scrolling/UITableView.h"

// A table as high as its content, for screens that scroll as a whole.
class RZExpandedTableView : public UITableView
{
public:
    explicit RZExpandedTableView(const QRectF &frame = {}, UITableViewStyle style = UITableViewStyle::Plain);

    bool isScrollEnabled() const override { return false; }
    void setScrollEnabled(bool) override {}
    void setContentSize(const QSizeF &size) override;
    // Scrolls what the table stands in.
    void scrollRectToVisible(const QRectF &rect, bool animated) override;

    // The height moves along with these.
    void endUpdates() override;
    void insertRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    void deleteRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    void reloadRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    // Whole sections come and go at once, or they would cross what stands below the table.
    void insertSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;
    void deleteSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;
    // Not with a fade: it is the same rows that look different.
    void reloadSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;

private:
    void moveToNewHeight();

    std::shared_ptr<NSLayoutConstraint> heightConstraint_;
};

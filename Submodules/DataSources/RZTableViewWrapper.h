/*
 * Translates section numbers on their way to a larger table, so that code written for a whole
 * table can work on a slice of it. Inline calls that take a section or an index path run it
 * through outer(), which adds first_, before they reach table_. Inline calls without one pass
 * straight on and so concern the entire other table, not just the slice. Since table_ starts out
 * null, wrap() has to come before nearly everything else.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

// Presents a range of another table's sections as a table starting at section 0. It is never displayed and forwards all
// calls. Points and rectangles are in the other table's content coordinates; convert them through a cell.
class RZTableViewWrapper : public UITableView
{
public:
    void wrap(UITableView &table, int firstSection, int numberOfSections);

    // Like most of the inline calls, this one dereferences table_ unchecked and needs a wrapped
    // table.
    double rowHeight() const override { return table_->rowHeight(); }
    double estimatedRowHeight() const override { return table_->estimatedRowHeight(); }
    double sectionHeaderHeight() const override { return table_->sectionHeaderHeight(); }
    double sectionFooterHeight() const override { return table_->sectionFooterHeight(); }
    // This and isRightToLeft() can be asked before wrap(): without a table they answer null and
    // false.
    UIWindow *window() const override { return table_ ? table_->window() : nullptr; }
    bool isRightToLeft() const override { return table_ && table_->isRightToLeft(); }

    void registerCellReuseIdentifier(const QString &identifier,
                                     std::function<std::shared_ptr<UITableViewCell>()> make) override;
    void registerHeaderFooterViewReuseIdentifier(
        const QString &identifier, std::function<std::shared_ptr<UITableViewHeaderFooterView>()> make) override;

    // Zero until a table is wrapped, so a loop over the sections makes no call that would need
    // table_.
    int numberOfSections() override { return count_; }
    int numberOfRowsInSection(int section) override { return table_->numberOfRowsInSection(outer(section)); }
    // Only the argument is translated, not the result, so the rectangle of section 0 need not
    // start at the top.
    QRectF rectForSection(int section) override { return table_->rectForSection(outer(section)); }
    QRectF rectForHeaderInSection(int section) override { return table_->rectForHeaderInSection(outer(section)); }
    QRectF rectForFooterInSection(int section) override { return table_->rectForFooterInSection(outer(section)); }
    QRectF rectForRowAtIndexPath(const IndexPath &path) override { return table_->rectForRowAtIndexPath(outer(path)); }
    IndexPath indexPathForRowAtPoint(const QPointF &point) override;
    IndexPath indexPathForCell(const UITableViewCell &cell) const override;
    std::vector<IndexPath> indexPathsForRowsInRect(const QRectF &rect) override;

    std::shared_ptr<UITableViewCell> cellForRowAtIndexPath(const IndexPath &path) override;
    std::vector<std::shared_ptr<UITableViewCell>> visibleCells() override;
    std::vector<IndexPath> indexPathsForVisibleRows() override;
    std::shared_ptr<UIView> headerViewForSection(int section) override;
    std::shared_ptr<UIView> footerViewForSection(int section) override;
    void scrollToRowAtIndexPath(const IndexPath &path, UITableViewScrollPosition position, bool animated) override;

    std::vector<IndexPath> indexPathsForSelectedRows() const override;
    void selectRowAtIndexPath(const IndexPath &path, bool animated, UITableViewScrollPosition position) override;
    void deselectRowAtIndexPath(const IndexPath &path, bool animated) override;

    // Reloads the sections outside the wrapped range too.
    void reloadData() override { table_->reloadData(); }
    // The batch belongs to the other table, so a missing endUpdates() here leaves that table's
    // batch open.
    void beginUpdates() override { table_->beginUpdates(); }
    void endUpdates() override { table_->endUpdates(); }
    void insertRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    void deleteRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    void reloadRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation) override;
    void moveRowAtIndexPath(const IndexPath &from, const IndexPath &to) override;
    void insertSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;
    void deleteSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;
    void reloadSections(const std::vector<int> &sections, UITableViewRowAnimation animation) override;
    // With first_ = 2, moving 0 to 1 moves section 2 of the other table to 3.
    void moveSection(int from, int to) override { table_->moveSection(outer(from), outer(to)); }

    bool isEditing() const override { return table_->isEditing(); }
    void setEditing(bool editing, bool animated = false) override { table_->setEditing(editing, animated); }

protected:
    std::shared_ptr<UITableViewCell> dequeueCell(const QString &identifier) override;
    std::shared_ptr<UITableViewHeaderFooterView> dequeueHeaderOrFooter(const QString &identifier) override;
    void showContent() override {}

private:
    // There is no range check: with first_ = 3 and count_ = 2, section 1 becomes 4, while section
    // 2 becomes 5, which is already past the wrapped range.
    int outer(int section) const { return first_ + section; }
    // Rows count from the start of their section and stay as they are: with first_ = 3, {1, 4}
    // becomes {4, 4}.
    IndexPath outer(const IndexPath &path) const { return {first_ + path.section, path.row}; }
    std::vector<int> outer(std::vector<int> sections) const;
    std::vector<IndexPath> outer(std::vector<IndexPath> paths) const;
    IndexPath own(const IndexPath &path) const;
    std::vector<IndexPath> own(const std::vector<IndexPath> &paths) const;

    // Not owned; the wrapped table has to outlive its use through this object.
    UITableView *table_ = nullptr;
    int first_ = 0, count_ = 0;
};

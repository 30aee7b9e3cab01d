/*
 * Bundles the callbacks that create, fill, size and react for one kind of row. Registration and
 * cell creation are fixed at construction, while the others are optional and can be replaced at
 * any time, taking effect at the next call. The factory stores no items: each request passes in
 * the item and its row, so one factory can serve many rows and tables.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

// The row passed to a callback. The cell is null in the height callback.
struct OCLazyTableViewCellContext
{
    // A reference, so a context must not be kept beyond the table's lifetime.
    UITableView &table;
    IndexPath sourceIndexPath;
    std::shared_ptr<UITableViewCell> cell;

    // Uses the path stored when the context was made. If rows are inserted or removed before the
    // call, the same path may name a different row.
    void deselectCellAnimated(bool animated) const { table.deselectRowAtIndexPath(sourceIndexPath, animated); }
};

// Creates the cells for a section's items and handles their events.
class OCLazyTableViewCellFactory
{
public:
    using Register = std::function<void(UITableView &)>;
    using MakeCell =
        std::function<std::shared_ptr<UITableViewCell>(const QVariant &item, UITableView &, const IndexPath &)>;
    using Action = std::function<void(const QVariant &item, const OCLazyTableViewCellContext &)>;
    using Height = std::function<double(const QVariant &item, const OCLazyTableViewCellContext &)>;

    // registerWithTable may be empty and is then skipped, but makeCell has to be callable.
    OCLazyTableViewCellFactory(Register registerWithTable, MakeCell makeCell);

    void setConfigureBlock(Action configure) { configure_ = std::move(configure); }
    void setEstimatedHeightBlock(Height height) { estimatedHeight_ = std::move(height); }
    // Shares its slot with setEstimatedHeightBlock, so whichever is called last wins.
    void setEstimatedHeight(double height) { estimatedHeight_ = same(height); }
    // If unset, rows are self-sizing.
    void setHeightBlock(Height height) { height_ = std::move(height); }
    // Replaces a height block as well. setHeight(60) stores a function that returns 60 for every
    // row, and the rows stop being self-sizing.
    void setHeight(double height) { height_ = same(height); }
    void setWillDisplayBlock(Action willDisplay) { willDisplay_ = std::move(willDisplay); }
    void setDidSelectBlock(Action didSelect) { didSelect_ = std::move(didSelect); }

    void registerWithTableView(UITableView &table) const;
    std::shared_ptr<UITableViewCell> cell(const QVariant &item, UITableView &table, const IndexPath &path) const;
    double estimatedHeight(const QVariant &item, UITableView &table, const IndexPath &path) const;
    double height(const QVariant &item, UITableView &table, const IndexPath &path) const;
    void willDisplay(const QVariant &item, const OCLazyTableViewCellContext &context) const;
    void didSelect(const QVariant &item, const OCLazyTableViewCellContext &context) const;

private:
    static Height same(double height)
    {
        // Accepts and ignores arguments of any type, which lets a plain number fit the Height
        // signature.
        return [height](const auto &...) { return height; };
    }

    const Register register_;
    const MakeCell makeCell_;
    // An empty action is skipped, so an unset event does nothing.
    Action configure_, willDisplay_, didSelect_;
    Height estimatedHeight_, height_;
};

std::shared_ptr<OCLazyTableViewCellFactory>
OCLazyTableViewCellFactoryMake(OCLazyTableViewCellFactory::Register registerWithTable,
                               OCLazyTableViewCellFactory::MakeCell makeCell);
std::shared_ptr<OCLazyTableViewCellFactory> OCLazyTableViewCellFactoryWithStyle(UITableViewCellStyle style,
                                                                                const QString &reuseIdentifier);
// The cell class is a template argument, so a type not derived from UITableViewCell is rejected at
// compile time. The table has to be registered before this factory's cells are dequeued, as both
// steps use the same identifier.
template <std::derived_from<UITableViewCell> Cell>
std::shared_ptr<OCLazyTableViewCellFactory> OCLazyTableViewCellFactoryWithClass(const QString &reuseIdentifier)
{
    return OCLazyTableViewCellFactoryMake(
        [reuseIdentifier](UITableView &table) { table.registerClassForCellReuseIdentifier<Cell>(reuseIdentifier); },
        [reuseIdentifier](const QVariant &, UITableView &table, const IndexPath &) {
            return table.dequeueReusableCellWithIdentifier(reuseIdentifier);
        });
}

/*
 * Connects a table to a flat list of items by grouping them into sections. setItems() stores the
 * groups, registers their factories and reloads the table, which then asks for rows, headers and
 * footers. Each answer comes from looking up the item in sections_ and asking a factory of its
 * section. Scroll events go on to a separate listener. The table and the listener are held weakly,
 * so either may disappear before the bridge.
 */
#include "UI/DataSources/OCLazyDataSourceBridge.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "UI/DataSources/OCLazyTableViewCellFactory.h"
#include "UI/DataSources/OCLazyTableViewHeaderFooterFactory.h"

#include <set>

OCLazyDataSourceBridge::OCLazyDataSourceBridge(UITableView &table) : table_(&table)
{
    table.setDataSource(this);
    table.setDelegate(this);
}

std::shared_ptr<OCLazyDataSourceBridge> OCLazyDataSourceBridgeForTableView(UITableView &table)
{
    return std::make_shared<OCLazyDataSourceBridge>(table);
}

void OCLazyDataSourceBridge::setItems(const std::vector<OCLazyDataSourceItems> &sources)
{
    std::vector<Section> sections;
    for (const OCLazyDataSourceItems &source : sources) {
        for (const OCLazyDataSourceItem &item : source) {
            // A new table section starts when an item's section object differs from that of the
            // item before it, even across two sources. Items of sections A, A, B, A give three
            // table sections with 2, 1 and 1 rows. Items of the same section that follow each
            // other are joined, and no table section is empty.
            if (sections.empty() || sections.back().back().section != item.section)
                sections.emplace_back();
            sections.back().push_back(item);
        }
    }
    // The items are replaced even if the table is gone. Only the registration and the reload are
    // left out then.
    sections_ = std::move(sections);
    const std::shared_ptr<UITableView> table = table_.lock();
    if (!table)
        return;

    // Factories are registered before the reload, which makes the table ask them for cells. A
    // section object that backs several table sections, like A above, is handled once.
    std::set<const OCLazyDataSourceSection *> known;
    for (const Section &section : sections_) {
        const OCLazyDataSourceSection &source = *section.front().section;
        if (!known.insert(&source).second)
            continue;
        source.cellFactory().registerWithTableView(*table);
        for (const auto *factory : {source.headerViewFactory(), source.footerViewFactory()}) {
            if (factory)
                factory->registerWithTableView(*table);
        }
    }
    // Reloading can move the scroll position, which the listener shouldn't take for scrolling by
    // the user. While it is detached, scroll events go to the empty delegate in listener().
    const Weak<UIScrollViewDelegate> listener = std::exchange(scrollViewDelegate_, {});
    table->reloadData();
    // Lays the rows out now, while the listener is still detached, and not in a later pass.
    table->layoutIfNeeded();
    scrollViewDelegate_ = listener;
}

// A path outside the items gives one shared empty item. With two sections, {2, 0} and {-1, 0} both
// lead to it, and so does a row past the end of its section.
const OCLazyDataSourceItem &OCLazyDataSourceBridge::itemForIndexPath(const IndexPath &path) const
{
    static const OCLazyDataSourceItem none;
    if (path.section < 0 || path.section >= int(sections_.size()))
        return none;
    const Section &section = sections_[size_t(path.section)];
    return path.row >= 0 && path.row < int(section.size()) ? section[size_t(path.row)] : none;
}

const OCLazyDataSourceSection *OCLazyDataSourceBridge::source(int section) const
{
    // The first row can answer for the whole section, because all rows of a table section have the
    // same section object.
    return itemForIndexPath({section, 0}).section.get();
}

const OCLazyTableViewCellFactory &OCLazyDataSourceBridge::factory(const IndexPath &path) const
{
    // The path must lie within the current items, since only a real item has a section to ask.
    return itemForIndexPath(path).section->cellFactory();
}

// Rows

int OCLazyDataSourceBridge::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    // At least 1, because setItems() opens a section only to put an item in it.
    return int(sections_[size_t(section)].size());
}

std::shared_ptr<UITableViewCell> OCLazyDataSourceBridge::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                        const IndexPath &path)
{
    return factory(path).cell(itemForIndexPath(path).sourceItem, table, path);
}

double OCLazyDataSourceBridge::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return factory(path).height(itemForIndexPath(path).sourceItem, table, path);
}

double OCLazyDataSourceBridge::tableViewEstimatedHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return factory(path).estimatedHeight(itemForIndexPath(path).sourceItem, table, path);
}

void OCLazyDataSourceBridge::tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &path)
{
    factory(path).willDisplay(itemForIndexPath(path).sourceItem, {table, path, sharedPointerTo(cell)});
}

void OCLazyDataSourceBridge::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // A copy, because the tap handler may reload the table.
    const OCLazyDataSourceItem item = itemForIndexPath(path);
    // The copied item also shares ownership of its section, so the section outlives a handler that
    // calls setItems() and replaces the list.
    item.section->cellFactory().didSelect(item.sourceItem, {table, path, table.cellForRowAtIndexPath(path)});
}

// Headers and footers

double OCLazyDataSourceBridge::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    // A section without a header factory gets no height here and no view in
    // tableViewViewForHeaderInSection(). Both have to decide by the same factory, or a gap or a
    // view without height would appear.
    const OCLazyTableViewHeaderFooterFactory *factory = source(section)->headerViewFactory();
    return factory ? factory->height(table) : 0;
}

double OCLazyDataSourceBridge::tableViewHeightForFooterInSection(UITableView &table, int section)
{
    const OCLazyTableViewHeaderFooterFactory *factory = source(section)->footerViewFactory();
    return factory ? factory->height(table) : 0;
}

std::shared_ptr<UIView> OCLazyDataSourceBridge::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    // The factory gets only the table and no item, so what the header shows has to come from the
    // factory itself.
    const OCLazyTableViewHeaderFooterFactory *factory = source(section)->headerViewFactory();
    return factory ? factory->view(table) : nullptr;
}

std::shared_ptr<UIView> OCLazyDataSourceBridge::tableViewViewForFooterInSection(UITableView &table, int section)
{
    const OCLazyTableViewHeaderFooterFactory *factory = source(section)->footerViewFactory();
    return factory ? factory->view(table) : nullptr;
}

// Scrolling

UIScrollViewDelegate &OCLazyDataSourceBridge::listener() const
{
    // Stands in when there is no listener, when it has been destroyed and while setItems() has
    // detached it. The callbacks below can therefore forward without a check, and get the base
    // class's behaviour.
    static UIScrollViewDelegate noDelegate;
    return scrollViewDelegate_ ? *scrollViewDelegate_.get() : noDelegate;
}

void OCLazyDataSourceBridge::scrollViewDidScroll(UIScrollView &view)
{
    listener().scrollViewDidScroll(view);
}

void OCLazyDataSourceBridge::scrollViewWillBeginDragging(UIScrollView &view)
{
    listener().scrollViewWillBeginDragging(view);
}

void OCLazyDataSourceBridge::scrollViewWillEndDragging(UIScrollView &view, const QPointF &velocity, QPointF &target)
{
    // The target is passed on by reference, so the listener can change where the scrolling comes
    // to rest.
    listener().scrollViewWillEndDragging(view, velocity, target);
}

void OCLazyDataSourceBridge::scrollViewDidEndDragging(UIScrollView &view, bool willDecelerate)
{
    listener().scrollViewDidEndDragging(view, willDecelerate);
}

void OCLazyDataSourceBridge::scrollViewWillBeginDecelerating(UIScrollView &view)
{
    listener().scrollViewWillBeginDecelerating(view);
}

void OCLazyDataSourceBridge::scrollViewDidEndDecelerating(UIScrollView &view)
{
    listener().scrollViewDidEndDecelerating(view);
}

void OCLazyDataSourceBridge::scrollViewDidEndScrollingAnimation(UIScrollView &view)
{
    listener().scrollViewDidEndScrollingAnimation(view);
}

bool OCLazyDataSourceBridge::scrollViewShouldScrollToTop(UIScrollView &view)
{
    // Without a listener the answer is the default of UIScrollViewDelegate.
    return listener().scrollViewShouldScrollToTop(view);
}

void OCLazyDataSourceBridge::scrollViewDidScrollToTop(UIScrollView &view)
{
    listener().scrollViewDidScrollToTop(view);
}

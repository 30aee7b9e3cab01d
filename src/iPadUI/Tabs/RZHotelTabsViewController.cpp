/*
 * Keeps a strip's item views in step with the shared data source by position, so that item i shows
 * hotel i. Selecting or closing an item changes the data source first; its reports then update the
 * strips that follow it, and after that the controller tells its own delegate. Changed texts take
 * a separate path through reloadData, which leaves the number of tabs alone.
 */
#include "iPadUI/Tabs/RZHotelTabsViewController.h"

#include "Core/Stores/Results/HotelResults.h"

// height_ is built from tabsView_, so tabsView_ has to stay declared before it in the class.
RZHotelTabsViewController::RZHotelTabsViewController(Weak<RZHotelTabsViewControllerDelegate> delegate,
                                                     bool highlightsSelection)
    : delegate_(std::move(delegate)), highlightsSelection_(highlightsSelection),
      tabsView_(std::make_shared<RZHotelTabsView>()), height_(tabsView_->height() == 0)
{
    textChanges_.on({HotelResultsDidChangeRelevantNotification, HotelResultsDidFinishParsingNotification},
                    [this] { reloadData(); });
    dataSource().addDelegate(this);
    rePopulateTabs();
}

void RZHotelTabsViewController::loadView()
{
    setView(tabsView_);
    activate({height_});
}

void RZHotelTabsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    reloadData();
}

// Only now is the strip's width known.
void RZHotelTabsViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    updateSelection();
}

void RZHotelTabsViewController::rePopulateTabs()
{
    tabsView_->clearTabs();
    // addItem takes the hotel at the current number of items, so with 3 hotels the passes fill the
    // indexes 0, 1 and 2.
    while (tabsView_->items().size() < dataSource().count())
        addItem(false);
    updateSelection();
    updateHeight(false);
}

void RZHotelTabsViewController::addItem(bool animated)
{
    const auto item = std::make_shared<RZHotelTabsItemView>(this);
    item->showHotel(*dataSource().hotelAt(tabsView_->items().size()));
    tabsView_->addTab(item, animated);
}

void RZHotelTabsViewController::reloadData()
{
    // When the application ends, the tabs can be gone before their strip.
    const size_t count = std::min(tabsView_->items().size(), dataSource().count());
    for (size_t index = 0; index < count; ++index)
        tabsView_->items()[index]->showHotel(*dataSource().hotelAt(index));
}

void RZHotelTabsViewController::updateSelection()
{
    const auto selection = dataSource().selection();
    // An empty selection is unequal to each index, so no item gets marked then.
    for (size_t index = 0; index < tabsView_->items().size(); ++index)
        tabsView_->items()[index]->setSelected(highlightsSelection_ && index == selection);
    if (selection)
        tabsView_->scrollToTab(*selection);
}

void RZHotelTabsViewController::updateHeight(bool animated)
{
    height_->setConstant(dataSource().isEmpty() ? 0 : RZHotelTabsView::defaultHeight);
    if (animated && tabsView_->superview())
        UIView::animate({.duration = 0.25}, [this] { tabsView_->superview()->layoutIfNeeded(); });
}

// Compares addresses, not contents. An item that isn't in the strip gives the number of items,
// which is no valid index.
size_t RZHotelTabsViewController::indexOf(const RZHotelTabsItemView &item) const
{
    const auto &items = tabsView_->items();
    return size_t(std::ranges::find(items, &item, &RZHotelTabsView::Item::get) - items.begin());
}

// Leaves the selection alone, because addHotel sets it right after this report and so triggers
// updateSelection.
void RZHotelTabsViewController::tabAdded()
{
    addItem(true);
    updateHeight(true);
}

void RZHotelTabsViewController::tabRemoved(size_t index)
{
    tabsView_->removeTab(index);
    updateSelection();
    updateHeight(true);
}

void RZHotelTabsViewController::tabSelected(RZHotelTabsItemView &item)
{
    const size_t index = indexOf(item);
    dataSource().setSelection(index);
    if (delegate_)
        delegate_->hotelTabsViewControllerSelectedHotel(dataSource().hotelAt(index));
}

void RZHotelTabsViewController::tabClosed(RZHotelTabsItemView &item)
{
    const size_t index = indexOf(item);
    // Read before the removal, which moves the selection. With tab 1 selected, closing tab 0 makes
    // the selection 0, and a later comparison would take the closed tab for the selected one.
    const bool wasSelected = dataSource().selection() == index;
    dataSource().removeHotelAt(index);
    if (delegate_)
        delegate_->hotelTabsViewControllerRemovedHotel(wasSelected);
}

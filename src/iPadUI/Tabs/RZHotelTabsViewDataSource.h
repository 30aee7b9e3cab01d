#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Foundation/Weak.h"

#include <QtGlobal>

#include <functional>
#include <vector>

class Hotel;

class RZHotelTabsViewDataSourceDelegate
{
public:
    virtual ~RZHotelTabsViewDataSourceDelegate() = default;
    // The new tab is the last one.
    virtual void tabAdded() = 0;
    virtual void tabRemoved(size_t index) = 0;
    virtual void allTabsRemoved() = 0;
    virtual void tabReplaced(size_t index) = 0;
    virtual void tabSelectionDidChange() = 0;
};

// The properties that are open in tabs, in the order in which they were opened. All strips show the same tabs. They
// aren't saved, and close when the user changes.
class RZHotelTabsViewDataSource
{
public:
    RZHotelTabsViewDataSource();
    static RZHotelTabsViewDataSource &shared();

    // A strip follows all changes from its creation on, because it can be covered while tabs open and close.
    void addDelegate(const Weak<RZHotelTabsViewDataSourceDelegate> &delegate);

    size_t count() const { return hotels_.size(); }
    bool isEmpty() const { return hotels_.empty(); }
    // The object from the results if they have the property and are for the current search and account, otherwise the
    // one that was opened.
    std::shared_ptr<Hotel> hotelAt(size_t index) const;
    // Set unless there are no tabs.
    std::optional<size_t> selection() const { return selection_; }
    void setSelection(size_t index);

    // Selects the property's tab, after adding it if there is none.
    void addHotel(const std::shared_ptr<Hotel> &hotel);
    // If the tab is the selected one, the last tab is selected instead.
    void removeHotelAt(size_t index);
    // The property may then have two tabs.
    void replaceSelectedHotel(const std::shared_ptr<Hotel> &hotel);

private:
    void report(const std::function<void(RZHotelTabsViewDataSourceDelegate &)> &event) const;

    std::vector<std::shared_ptr<Hotel>> hotels_;
    std::optional<size_t> selection_;
    std::vector<Weak<RZHotelTabsViewDataSourceDelegate>> delegates_;
    const Subscription languageChanges_, userChange_;
};

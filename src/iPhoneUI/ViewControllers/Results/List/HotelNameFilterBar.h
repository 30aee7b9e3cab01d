/*
 * A search bar that is its own delegate and writes what is typed straight into the shared name
 * filter. Its owner can observe whether it is being edited.
 */
#pragma once

#include "Core/Stores/Results/Filters/HotelFilterName.h"
#include "Platform/TextInput/UISearchBar.h"

// Filters the results by name as the user types.
class HotelNameFilterBar : public UISearchBar, public UISearchBarDelegate
{
public:
    HotelNameFilterBar();

    void showTexts();
    // True while the user is typing. Observable.
    bool isSearchBarActive() const { return searchBarActive_; }

    const Fields &fields() const override;

private:
    void filterHotelsByName(const QString &name);

    bool searchBarShouldBeginEditing(UISearchBar &) override;
    void searchBarTextDidBeginEditing(UISearchBar &) override;
    void searchBarTextDidEndEditing(UISearchBar &) override;
    void searchBarTextDidChange(UISearchBar &, const QString &text) override;
    void searchBarSearchButtonClicked(UISearchBar &) override { resignFirstResponder(); }
    void searchBarCancelButtonClicked(UISearchBar &) override;

    HotelFilterName &filter_;
    // The filter's name when editing began, which cancelling restores.
    QString hotelNameFilterTermBeforeEditing_;
    bool searchBarActive_ = false;
    // Set when an inactive bar is cleared, and used up by the next request to begin editing.
    bool clearButtonWasUsedWithInactiveBar_ = false;
    Subscription filterChanges_;
};

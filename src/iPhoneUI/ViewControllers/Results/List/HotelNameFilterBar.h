#pragma once

#include "Core/Stores/Results/HotelFilterName.h"
#include "Platform/TextInput/UISearchBar.h"

// Narrows the results by a part of the name, with each letter.
class HotelNameFilterBar : public UISearchBar, public UISearchBarDelegate
{
public:
    HotelNameFilterBar();

    void showTexts();
    // While the traveller types. Can be observed.
    bool isSearchBarActive() const { return searchBarActive_; }

private:
    void filterHotelsByName(const QString &name);

    bool searchBarShouldBeginEditing(UISearchBar &) override;
    void searchBarTextDidBeginEditing(UISearchBar &) override;
    void searchBarTextDidEndEditing(UISearchBar &) override;
    void searchBarTextDidChange(UISearchBar &, const QString &text) override;
    void searchBarSearchButtonClicked(UISearchBar &) override { resignFirstResponder(); }
    void searchBarCancelButtonClicked(UISearchBar &) override;

    HotelFilterName &filter_;
    QString hotelNameFilterTermBeforeEditing_;
    bool searchBarActive_ = false;
    bool clearButtonWasUsedWithInactiveBar_ = false;
    Subscription filterChanges_;
};

/*
 * Keeps the search field and the name filter of the shared results in step, in both directions.
 * Typed text goes through filterHotelsByName into the filter and to tracking, while changes made
 * to the filter elsewhere come back through an observer. The bar also remembers the name from
 * before editing, so that cancelling can restore it, and publishes whether it is being edited.
 */
#include "iPhoneUI/ViewControllers/Results/List/HotelNameFilterBar.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Fields.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListTracking.h"

// The filter belongs to the shared results; the bar only keeps a reference to it.
HotelNameFilterBar::HotelNameFilterBar() : filter_(HotelResults::instance().filters().name)
{
    setSearchBarStyle(UISearchBarStyle::Minimal);
    setBackgroundColor(resvanaGrayColor04());
    // It is inside the list but isn't a list item.
    setAccessibilityTraits(TraitToolbar);
    setDelegate(this);
    searchField()->setAutocorrectionType(UITextAutocorrectionType::No);
    setText(filter_.namePattern());
    showTexts();
    // The filter can also be cleared elsewhere.
    filterChanges_ = filter_.observe("isFiltering", [this] {
        // Writing only when the texts differ leaves the field alone if the change came from typing
        // in it.
        if (text() != filter_.namePattern())
            setText(filter_.namePattern());
    });
}

void HotelNameFilterBar::showTexts()
{
    setPlaceholder(translatedStringForTag("filter_hotels_by_name_placeholder"));
    showTranslation(*cancelButton(), "cancel");
}

void HotelNameFilterBar::filterHotelsByName(const QString &name)
{
    filter_.setNamePattern(name);
    trackNameFilter(name);
}

// The clear button also triggers this callback.
bool HotelNameFilterBar::searchBarShouldBeginEditing(UISearchBar &)
{
    // Refuses one request to edit after the clear button was used on an inactive bar, so clearing
    // does not open the keyboard. The exchange resets the flag, and the next tap starts editing as
    // usual.
    return !std::exchange(clearButtonWasUsedWithInactiveBar_, false);
}

void HotelNameFilterBar::searchBarTextDidBeginEditing(UISearchBar &)
{
    // Has to be saved before the first keystroke, because each change of the text overwrites the
    // filter.
    hotelNameFilterTermBeforeEditing_ = filter_.namePattern();
    setShowsCancelButton(true, true);
    trackNameFilterEditing(true, text());
    // Observers are told under this name, which has to match the one listed in fields().
    change("searchBarActive", searchBarActive_, true);
}

void HotelNameFilterBar::searchBarTextDidEndEditing(UISearchBar &)
{
    setShowsCancelButton(false, true);
    trackNameFilterEditing(false, text());
    change("searchBarActive", searchBarActive_, false);
}

void HotelNameFilterBar::searchBarTextDidChange(UISearchBar &, const QString &text)
{
    // Emptying the field while it is not being edited can only come from the clear button.
    // Deleting the last letter during editing leaves the flag false.
    clearButtonWasUsedWithInactiveBar_ = text.isEmpty() && !searchBarActive_;
    filterHotelsByName(text);
}

void HotelNameFilterBar::searchBarCancelButtonClicked(UISearchBar &)
{
    // With "Sol" set before editing and "Sol Mar" typed since, both the field and the filter go
    // back to "Sol".
    setText(hotelNameFilterTermBeforeEditing_);
    filterHotelsByName(hotelNameFilterTermBeforeEditing_);
    resignFirstResponder();
}

const Fields &HotelNameFilterBar::fields() const
{
    static const Fields table = UISearchBar::fields().with({observable("searchBarActive")});
    return table;
}

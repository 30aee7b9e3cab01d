/*
 * Builds the catalogue page that shows the smaller parts of a search form with sample texts. Each
 * part is created, filled through its label accessors and handed to the sheet under the card
 * opened before it. No delegate is set on the search box, so its buttons do nothing here.
 */
#include "iPhoneUI/ViewControllers/Search/Catalogue/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Labels/BigDateView.h"
#include "iPhoneUI/ViewControllers/Search/Parts/NumberOfNightsView.h"
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleViewCompact.h"
#include "iPhoneUI/ViewControllers/Search/Parts/SearchboxView.h"

// The month is the same for both dates, so a sample stay has to begin and end within it.
static void fill(BigDateView &date, const char *title, const char *weekDay, const char *day)
{
    date.titleLabel()->setText(title);
    date.dayLabel()->setText(day);
    date.monthLabel()->setText("December 2026");
    date.weekDayLabel()->setText(weekDay);
}

// The sample is consistent: Friday 18 to Monday 21 makes the 3 nights shown on the first card.
static std::shared_ptr<SearchboxView> searchBox()
{
    const auto box = std::make_shared<SearchboxView>();
    box->lblDestination()->setText("Destination or property name");
    fill(*box->checkin(), "Check-in", "Friday", "18");
    fill(*box->checkout(), "Check-out", "Monday", "21");
    box->lblNumberOfGuests()->setText("4 guests");
    box->lblGuestsPerRoom()->setText("2 guests a room");
    box->btnSearch()->setTitle("Search");
    return box;
}

// Takes the base type, so the normal and the compact title get the same texts and can be compared.
static void showTitles(const RZSearchTitleView &title)
{
    title.searchTitleLabelSearch()->setText("Search for places to stay");
    title.searchTitleLabelHotels()->setText("By destination or property name");
}

void showSearchParts(CatalogueSheet &sheet)
{
    sheet.card("Titles of a search form");
    const auto title = std::make_shared<RZSearchTitleView>();
    const auto compactTitle = std::make_shared<RZSearchTitleViewCompact>();
    showTitles(*title);
    showTitles(*compactTitle);
    sheet.add(title);
    sheet.add(compactTitle);
    const auto nights = std::make_shared<NumberOfNightsView>();
    nights->numberOfNightsLabel()->setText("3 nights");
    sheet.add(nights);

    sheet.card("A search in one box");
    sheet.add(searchBox());
}

/*
 * Fills a catalogue page with the guest and search-form components, using fixed sample texts. Only
 * the guest summaries react to the user: a tap on edit opens the picker, and the picker's answer
 * comes back to the same object, which updates itself and closes the picker. The remaining views
 * are given their labels once and left alone.
 */
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Labels/BigDateView.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueSheet.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"
#include "iPhoneUI/ViewControllers/Search/Parts/NumberOfNightsView.h"
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleViewCompact.h"
#include "iPhoneUI/ViewControllers/Search/Parts/SearchboxView.h"

#include "Platform/Controls/UILabel.h"

namespace {

// Opens the guest picker and shows the result.
class GuestSummary : public RZGroupSearchDetailsView,
                     public RZGroupSearchDetailsViewDelegate,
                     public RZGroupSearchOptionsViewControllerDelegate
{
public:
    // Keeps a plain reference to the sheet, so the summary must not outlive it.
    GuestSummary(UIViewController &sheet, bool compact) : sheet_(sheet)
    {
        // The view acts as its own delegate, which brings its edit event back to the override
        // below.
        setDelegate(this);
        setCompactMode(compact);
    }

private:
    void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &) override
    {
        // Starts the picker from the guests now shown. The date is fixed, so the page does not
        // vary with the day it is opened.
        presentGroupSearchOptions(sheet_, groupSearchOptions(), QDate(2026, 12, 30), Weak<GuestSummary>(this));
    }
    void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &) override
    {
        sheet_.dismissViewController(true);
    }
    void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override
    {
        // Stored before the dismissal, so the summary is already up to date when the picker goes.
        // Cancelling skips this step and keeps the earlier guests.
        setGroupSearchOptions(guests);
        sheet_.dismissViewController(true);
    }

    UIViewController &sheet_;
};

} // namespace

// The month is fixed for both dates, so callers vary only the day: the 18th to the 21st gives the
// three nights named further down.
static void fill(BigDateView &date, const char *title, const char *weekDay, const char *day)
{
    date.titleLabel()->setText(title);
    date.dayLabel()->setText(day);
    date.monthLabel()->setText("December 2026");
    date.weekDayLabel()->setText(weekDay);
}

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

// Takes the ordinary title type so that the compact one can be passed as well. The const reference
// does not prevent the changes, because the labels are reached through pointers.
static void say(const RZSearchTitleView &title)
{
    title.searchTitleLabelSearch()->setText("Search for places to stay");
    title.searchTitleLabelHotels()->setText("By destination or property name");
}

// Not static, unlike the helpers above, because the page table names it from another source file.
// It runs for each newly opened sheet, so the samples start afresh.
void showGuests(CatalogueSheet &sheet)
{
    sheet.card("Rooms and guests");
    sheet.add(std::make_shared<GuestSummary>(sheet, false), 80);
    sheet.add(std::make_shared<GuestSummary>(sheet, true), 48);

    sheet.card("Titles of a search form");
    const auto title = std::make_shared<RZSearchTitleView>();
    const auto compactTitle = std::make_shared<RZSearchTitleViewCompact>();
    say(*title);
    say(*compactTitle);
    sheet.add(title);
    sheet.add(compactTitle);
    const auto nights = std::make_shared<NumberOfNightsView>();
    nights->numberOfNightsLabel()->setText("3 nights");
    sheet.add(nights);

    sheet.card("A search in one box");
    sheet.add(searchBox());
}

/*
 * Builds a catalogue page with working samples of the guest views. GuestSummary is a summary that
 * acts as its own delegate: a tap presents the guest picker over the sheet, and the picker's
 * answer comes back to the same object. A choice updates the summary, a cancel leaves it as it
 * was, and the sheet dismisses the picker in both cases.
 */
#include "iPhoneUI/ViewControllers/Guests/Catalogue/Pages.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsGroupNameCell.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsSwitchCell.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"

namespace {

// Opens the guest picker and shows the result.
class GuestSummary : public RZGroupSearchDetailsView,
                     public RZGroupSearchDetailsViewDelegate,
                     public RZGroupSearchOptionsViewControllerDelegate
{
public:
    GuestSummary(UIViewController &sheet, bool compact) : sheet_(sheet)
    {
        setDelegate(this);
        setCompactMode(compact);
    }

private:
    void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &) override
    {
        // The picker starts from the guests shown now, so repeated edits build on each other. The
        // date is fixed, so the sample does not depend on the day it is opened.
        presentGroupSearchOptions(sheet_, groupSearchOptions(), QDate(2026, 12, 30), Weak<GuestSummary>(this));
    }
    void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &) override
    {
        sheet_.dismissViewController(true);
    }
    void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override
    {
        setGroupSearchOptions(guests);
        sheet_.dismissViewController(true);
    }

    // Not owned. The sheet must outlive this view, which showGuests adds to that same sheet.
    UIViewController &sheet_;
};

} // namespace

void showGuests(CatalogueSheet &sheet)
{
    sheet.card("Rooms and guests");
    sheet.add(std::make_shared<GuestSummary>(sheet, false), 80);
    sheet.add(std::make_shared<GuestSummary>(sheet, true), 48);

    const auto name = std::make_shared<RZGroupSearchOptionsGroupNameCell>();
    name->textField->setPlaceholder("Group name");
    const auto save = std::make_shared<RZGroupSearchOptionsSwitchCell>("Save");
    save->saveSwitch->setOn(true);
    // The switch shares the text field itself and does not need the name cell: off disables
    // typing, on allows it again.
    save->switchCallback = [field = name->textField](bool isOn) { field->setEnabled(isOn); };
    sheet.card("Saving a group");
    sheet.add(std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{save, name}));
}

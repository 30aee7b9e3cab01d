/*
 * Declares the popover's life: the owner creates it for a field, presents it at a view and hears
 * through a callback how it was left. By then the field has its final value.
 */
#pragma once

#include "Core/Reserving/Fields/ResvanaDetailBase.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "UI/ReservationForm/Pickers/PickerHolderView.h"
#include "UI/ReservationForm/Tablet/CountriesTableViewController.h"

// The popover in which a tablet field's value is chosen. A wheel's value is taken however the popover closes.
class DetailPopover : public Object, public UIPopoverControllerDelegate, public CountriesTableViewControllerDelegate
{
public:
    using Exit = PickerHolderView::Exit;

    static bool editsType(ResvanaDetailType type);
    // The field must be of a type that editsType() accepts. Create the popover in a shared
    // pointer, as closing it takes another one.
    DetailPopover(std::shared_ptr<ResvanaDetailBase> detail, std::function<void(Exit)> didClose);

    UIPopoverController &controller() const { return *controller_; }
    void presentAtView(const std::shared_ptr<UIView> &view);
    void dismiss() { close(Exit::Dismiss); }

private:
    std::shared_ptr<UIViewController> makeCountryList();
    std::shared_ptr<UIViewController> makePickerScreen();
    bool leaveCountryList(CountriesTableViewController &list, const QKeyEvent &event);
    void close(Exit exit);
    void finish(Exit exit);
    void popoverControllerDidDismissPopover(UIPopoverController &) override { finish(Exit::Dismiss); }
    void countriesTableVCSelectedCountry(CountriesTableViewController &, const CountryCode &country) override;

    const std::shared_ptr<ResvanaDetailBase> detail_;
    // Called last when the popover finishes, and may release it.
    const std::function<void(Exit)> didClose_;
    std::shared_ptr<UIPickerView> picker_; // null for the list of countries
    // Holds the content, which refers back to this object without owning it.
    std::shared_ptr<IPadPopoverViewController> controller_;
};

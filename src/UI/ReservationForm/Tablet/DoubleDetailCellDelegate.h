#pragma once

#include "Core/Reserving/Fields/ResvanaDetailIPad.h"

class DoubleDetailCell;
class UIPopoverController;

// Decides what happens between the fields of a tablet form.
class DoubleDetailCellDelegate
{
public:
    using Detail = std::shared_ptr<ResvanaDetailIPad>;

    virtual ~DoubleDetailCellDelegate() = default;

    virtual bool shouldEditResvanaDetail(const Detail &, DoubleDetailCell &) { return true; }
    // Before and after a text field takes the keyboard.
    virtual void willEditResvanaDetail(const Detail &, DoubleDetailCell &) {}
    virtual void didEditResvanaDetail(const Detail &, DoubleDetailCell &) {}
    // The Done key was pressed, or a value was chosen in a popover.
    virtual void willEndEditingResvanaDetail(const Detail &, DoubleDetailCell &) {}
    // A text field has given up the keyboard.
    virtual void didEndEditingResvanaDetail(const Detail &, DoubleDetailCell &) {}
    // Return asks for the next field, which may be one with a popover.
    virtual void shouldEditResvanaDetailAfter(const Detail &, DoubleDetailCell &) {}
    // Tab or Shift+Tab has left the field.
    virtual void didLeaveResvanaDetail(const Detail &, DoubleDetailCell &, bool /*goesBack*/) {}
    virtual void errorValidatingResvanaDetail(const Detail &, DoubleDetailCell &) {}

    virtual void doubleDetailCellWillPresentPopover(DoubleDetailCell &, UIPopoverController &) {}
    virtual void doubleDetailCellDidDismissPopover(DoubleDetailCell &, UIPopoverController &) {}
    virtual bool doubleDetailCellShouldValidateInputForDetail(DoubleDetailCell &, const Detail &) { return true; }
};

/*
 * Lets an owner refuse or follow a drop-down's dismissal and follow its presentation; by default
 * dismissals are allowed and events ignored, so implementers override only what they need.
 */
#pragma once

class RZDropDownController;

class RZDropDownControllerDelegate
{
public:
    virtual ~RZDropDownControllerDelegate() = default;

    // `programmatically` is false when the user triggered the dismissal.
    virtual bool shouldDismissDropDown(RZDropDownController &, bool /*programmatically*/) { return true; }
    virtual void willPresentDropDown(RZDropDownController &) {}
    virtual void didPresentDropDown(RZDropDownController &) {}
    virtual void willDismissDropDown(RZDropDownController &) {}
    virtual void didDismissDropDown(RZDropDownController &) {}
};

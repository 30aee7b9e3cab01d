#pragma once

class RZDropDownController;

class RZDropDownControllerDelegate
{
public:
    virtual ~RZDropDownControllerDelegate() = default;

    // `programmatically` is false when the traveller wants it.
    virtual bool shouldDismissDropDown(RZDropDownController &, bool /*programmatically*/) { return true; }
    virtual void willPresentDropDown(RZDropDownController &) {}
    virtual void didPresentDropDown(RZDropDownController &) {}
    virtual void willDismissDropDown(RZDropDownController &) {}
    virtual void didDismissDropDown(RZDropDownController &) {}
};

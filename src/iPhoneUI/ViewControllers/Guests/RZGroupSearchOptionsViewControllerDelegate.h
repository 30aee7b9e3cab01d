#pragma once

class RZGroupSearchOptionsViewController;
class RZGuestInfo;

// The delegate is responsible for dismissing the guest picker.
class RZGroupSearchOptionsViewControllerDelegate
{
public:
    virtual ~RZGroupSearchOptionsViewControllerDelegate() = default;
    virtual void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &) = 0;
    virtual void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &,
                                                                  const RZGuestInfo &guests) = 0;
    // Called on every change, before it is applied.
    virtual void groupSearchOptionsViewControllerDidUpdateOptions(RZGroupSearchOptionsViewController &,
                                                                  const RZGuestInfo & /*guests*/)
    {
    }
};

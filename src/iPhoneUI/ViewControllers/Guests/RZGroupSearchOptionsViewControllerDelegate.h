#pragma once

class RZGroupSearchOptionsViewController;
class RZGuestInfo;

// Whoever opens the choice of guests takes it away again, too.
class RZGroupSearchOptionsViewControllerDelegate
{
public:
    virtual ~RZGroupSearchOptionsViewControllerDelegate() = default;
    virtual void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &) = 0;
    virtual void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &,
                                                                  const RZGuestInfo &guests) = 0;
    // At every change, before anything is applied.
    virtual void groupSearchOptionsViewControllerDidUpdateOptions(RZGroupSearchOptionsViewController &,
                                                                  const RZGuestInfo & /*guests*/)
    {
    }
};

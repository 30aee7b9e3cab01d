#pragma once

#include "UI/Sharing/RZShareMessage.h"

class UIView;
class UIViewController;

// The share sheet: copy, mail or save. It needs no owner once it is shown.
class RZShareMessagePresenter
{
public:
    RZShareMessagePresenter(RZShareMessage message, UIViewController &presentingViewController)
        : message_(std::move(message)), presenting_(presentingViewController)
    {
    }

    void showShareMessage() const { showShareMessageFromView(nullptr); }
    // On tablets the sheet is a popover that points at the view, or is centred without one.
    void showShareMessageFromView(UIView *view) const;

private:
    const RZShareMessage message_;
    UIViewController &presenting_;
};

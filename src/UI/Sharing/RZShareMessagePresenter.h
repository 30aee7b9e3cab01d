#pragma once

#include "UI/Sharing/RZShareMessage.h"

class UIView;
class UIViewController;

// The share sheet: copy, mail or save. It needs no owner once it is shown.
class RZShareMessagePresenter
{
public:
    // The confirmation rises above the bar at the bottom of the screen, if there is one.
    RZShareMessagePresenter(RZShareMessage message, UIViewController &presentingViewController,
                            UIView *bottomBar = nullptr)
        : message_(std::move(message)), presenting_(presentingViewController), bottomBar_(bottomBar)
    {
    }

    void showShareMessage() const { showShareMessageFromView(nullptr); }
    // On tablets the sheet is a popover that points at the view, or is centred without one.
    void showShareMessageFromView(UIView *view) const;

private:
    const RZShareMessage message_;
    UIViewController &presenting_;
    UIView *const bottomBar_;
};

#pragma once

#include "Platform/Views/UIView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"

// Buttons to rate the application, share it and send feedback. Sizes itself.
class ResvanaConfirmationRateShareView : public UIView
{
public:
    explicit ResvanaConfirmationRateShareView(const Weak<ResvanaConfirmationActionDelegate> &delegate);
};

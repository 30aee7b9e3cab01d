#pragma once

#include "Platform/Controls/UIToolbar.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Foundation/Weak.h"

// Above the keyboard. Moves between the texts of the form, or hides the keyboard.
class RZRReviewComposeToolbar : public UIToolbar
{
public:
    // In reading order. The toolbar outlives them while it leaves with the keyboard.
    explicit RZRReviewComposeToolbar(const std::vector<Weak<UIView>> &fields);

private:
    UIView *fieldAt(int distance) const;
    void updateButtons();

    const std::vector<Weak<UIView>> fields_;
    std::shared_ptr<UIBarButtonItem> previous_, next_;
    Subscriptions editing_;
};

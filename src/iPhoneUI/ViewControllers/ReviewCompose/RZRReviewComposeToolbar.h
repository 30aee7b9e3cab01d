#pragma once

#include "Platform/Controls/UIToolbar.h"

// Above the keyboard. Moves between the texts of the form, or hides the keyboard.
class RZRReviewComposeToolbar : public UIToolbar
{
public:
    // In reading order. The toolbar must not outlive them.
    explicit RZRReviewComposeToolbar(std::vector<UIView *> fields);

private:
    UIView *fieldAt(int distance) const;
    void updateButtons();

    const std::vector<UIView *> fields_;
    std::shared_ptr<UIBarButtonItem> previous_, next_;
    std::vector<Subscription> editing_;
};

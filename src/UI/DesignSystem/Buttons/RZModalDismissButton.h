#pragma once

#include "Platform/Controls/UIBarButtonItem.h"

// The close (X) button of a modal screen. It only reports the tap; the owner dismisses the screen.
class RZModalDismissButton : public UIBarButtonItem
{
public:
    explicit RZModalDismissButton(std::function<void()> completionBlock = {});

    void setCompletionBlock(std::function<void()> block) { completionBlock_ = std::move(block); }

private:
    void buttonTapped() const;

    std::function<void()> completionBlock_;
};

#pragma once

#include "Platform/TextInput/Keyboard/UIInputViewController.h"
#include "Platform/TextInput/UITextView.h"

// The message being written. A view controller can take the place of the keyboard.
class P2GTextView : public UITextView
{
public:
    std::shared_ptr<UIViewController> inputViewController() const override { return inputViewController_; }
    // Null brings the keyboard back.
    void setInputViewController(std::shared_ptr<UIInputViewController> controller);

    void cut() override;
    void copy() override;
    void paste() override;
    void selectAll() override;

private:
    std::shared_ptr<UIInputViewController> inputViewController_;
};

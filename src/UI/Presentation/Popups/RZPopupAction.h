#pragma once

#include "Platform/Controls/UIButton.h"

// A button below a popup's content.
class RZPopupAction : public Object
{
public:
    // With `dismissOnSelect` the handler runs after the popup is dismissed.
    RZPopupAction(const QString &title, std::function<void()> handler, bool dismissOnSelect)
        : title_(title), handler_(std::move(handler)), dismissOnSelect_(dismissOnSelect)
    {
    }

    const QString &title() const { return title_; }
    const std::function<void()> &handler() const { return handler_; }
    bool dismissOnSelect() const { return dismissOnSelect_; }

    // The action's button while the popup is shown.
    UIButton *associatedButton() const { return associatedButton_.get(); }
    void setAssociatedButton(Weak<UIButton> button) { associatedButton_ = std::move(button); }

private:
    const QString title_;
    const std::function<void()> handler_;
    const bool dismissOnSelect_;
    Weak<UIButton> associatedButton_;
};

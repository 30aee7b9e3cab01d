#pragma once

#include "Platform/Controls/UIButton.h"

enum class RZCustomAlertActionStyle { Main, Secondary };

// A button of a custom alert.
class RZCustomAlertAction : public Object
{
public:
    using Handler = std::function<void(RZCustomAlertAction &)>;

    // The handler runs after the alert is dismissed.
    explicit RZCustomAlertAction(const QString &title, RZCustomAlertActionStyle style = RZCustomAlertActionStyle::Main,
                                 Handler handler = {})
        : title_(title), style_(style), handler_(std::move(handler))
    {
    }

    const QString &title() const { return title_; }
    RZCustomAlertActionStyle style() const { return style_; }
    const Handler &handler() const { return handler_; }
    bool isEnabled() const { return enabled_; }
    void setEnabled(bool enabled)
    {
        enabled_ = enabled;
        if (actionButton_)
            actionButton_->setEnabled(enabled);
    }

    // The action's button while the alert is shown.
    void setActionButton(Weak<UIButton> button) { actionButton_ = std::move(button); }

private:
    const QString title_;
    const RZCustomAlertActionStyle style_;
    const Handler handler_;
    Weak<UIButton> actionButton_;
    bool enabled_ = true;
};

/*
 * Pairs the title, style and enabled state of one choice with the callback behind it.
 */
#pragma once

#include "Platform/Foundation/Object.h"

enum class UIAlertActionStyle { Default, Cancel, Destructive };

// One action of an alert or action sheet.
class UIAlertAction : public Object
{
public:
    using Handler = std::function<void(UIAlertAction &)>;

    explicit UIAlertAction(const QString &title, UIAlertActionStyle style = UIAlertActionStyle::Default,
                           Handler handler = {})
        : title_(title), style_(style), handler_(std::move(handler))
    {
    }

    const QString &title() const { return title_; }
    UIAlertActionStyle style() const { return style_; }
    bool isEnabled() const { return enabled_; }
    // The key is the same string that fields() lists as observable.
    void setEnabled(bool enabled) { change("enabled", enabled_, enabled); }

    // An action without a handler is valid and does nothing. The enabled flag is not consulted
    // here.
    void run()
    {
        if (handler_)
            handler_(*this);
    }

    const Fields &fields() const override;

private:
    QString title_;
    UIAlertActionStyle style_;
    Handler handler_;
    bool enabled_ = true;
};

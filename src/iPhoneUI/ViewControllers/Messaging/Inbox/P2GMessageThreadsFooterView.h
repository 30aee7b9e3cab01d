#pragma once

#include "Platform/Controls/UIButton.h"

// The button below the inbox: to the reservations or, under an experiment, to a new message.
class P2GMessageThreadsFooterView : public UIView
{
public:
    explicit P2GMessageThreadsFooterView(std::function<void()> buttonAction);

    // Ignored under the experiment.
    void setTitle(const QString &title);

private:
    const bool offersNewMessage_;
    const std::shared_ptr<UIButton> button_;
};

#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A banner that says for a few seconds what is wrong with the field that was just left.
class ResvanaProcessValidationView : public UIView
{
public:
    ResvanaProcessValidationView();

    // Also announces the message.
    void show(const QString &message);
    void hide();

private:
    void setShown(bool isShown);

    const std::shared_ptr<UILabel> textLabel_;
    Subscription pendingHide_;
};

#pragma once

#include "Platform/Views/UIView.h"

// The area around a popover. A touch on it dismisses the popover, except on passthrough views.
class PopoverBackdrop : public UIView
{
public:
    explicit PopoverBackdrop(std::function<void()> close);

    void setPassthroughViews(std::vector<Weak<UIView>> views) { passthrough_ = std::move(views); }
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitButton; }

private:
    std::vector<Weak<UIView>> passthrough_;
};

#pragma once

#include "Platform/Views/UIView.h"

enum UIControlEvents : unsigned {
    TouchDown = 1 << 0,
    TouchDownRepeat = 1 << 1,
    TouchDragInside = 1 << 2,
    TouchDragOutside = 1 << 3,
    TouchDragEnter = 1 << 4,
    TouchDragExit = 1 << 5,
    TouchUpInside = 1 << 6,
    TouchUpOutside = 1 << 7,
    TouchCancel = 1 << 8,
    ValueChanged = 1 << 12,
    EditingDidBegin = 1 << 16,
    EditingChanged = 1 << 17,
    EditingDidEnd = 1 << 18,
    EditingDidEndOnExit = 1 << 19,
    AllTouchEvents = 0xFFF,
    AllEditingEvents = 0xF0000,
};

enum UIControlState : unsigned { StateNormal = 0, StateHighlighted = 1, StateDisabled = 2, StateSelected = 4 };

// A view that runs actions on touch events. The control owns its actions, so they must capture the control's owner
// weakly, or by a raw pointer if it outlives the control.
class UIControl : public UIView
{
public:
    using UIView::UIView;
    const Fields &fields() const override;

    void on(unsigned events, std::function<void()> action);
    void onTap(std::function<void()> action) { on(TouchUpInside, std::move(action)); }
    void removeActions(unsigned events);
    void sendActions(unsigned events);

    bool isEnabled() const { return enabled_; }
    virtual void setEnabled(bool enabled);
    bool isSelected() const { return selected_; }
    virtual void setSelected(bool selected);
    bool isHighlighted() const { return highlighted_; }
    virtual void setHighlighted(bool highlighted);
    virtual unsigned state() const;
    bool isTouchInside() const { return touchInside_; }
    bool isTracking() const { return tracking_; }

    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void touchesCancelled(const UITouches &touches, const UIEvent &event) override;
    // A tap on a control takes precedence over the recognisers of its superviews.
    bool gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer) override;
    bool accessibilityActivate() override;

protected:
    // For controls that track the touch. Returning false stops tracking.
    virtual bool beginTracking(UITouch &) { return true; }
    virtual bool continueTracking(UITouch &) { return true; }
    virtual void endTracking(UITouch *) {}
    // Called when enabled, selected or highlighted changes.
    virtual void stateChanged() {}

    bool isElementByDefault() const override { return true; }
    unsigned defaultAccessibilityTraits() const override;

private:
    struct Action
    {
        unsigned events;
        std::function<void()> run;
    };
    std::vector<Action> actions_;
    bool enabled_ = true;
    bool selected_ = false;
    bool highlighted_ = false;
    bool tracking_ = false;
    bool touchInside_ = false;
};

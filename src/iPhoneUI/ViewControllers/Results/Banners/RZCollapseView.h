#pragma once

#include "Platform/Views/UIView.h"

// A collapsible view. RZCollapseController animates it between its two heights.
class RZCollapseView : public UIView
{
public:
    virtual double collapseHeight() const = 0;
    // Observable.
    double expandHeight() const { return expandHeight_; }

    // Hooks for appearance changes during the transition; apply them immediately if not animated.
    virtual void startCollapse(bool /*animated*/, double /*duration*/) {}
    virtual void startExpand(bool /*animated*/, double /*duration*/) {}

    // The callback toggles between collapsed and expanded.
    void setToggle(std::function<void()> toggle) { toggle_ = std::move(toggle); }

    const Fields &fields() const override;

protected:
    void setExpandHeight(double height) { change("expandHeight", expandHeight_, height); }
    void toggle() const
    {
        if (toggle_)
            toggle_();
    }

private:
    double expandHeight_ = 0;
    std::function<void()> toggle_;
};

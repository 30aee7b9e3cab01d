#pragma once

#include "Platform/Views/UIView.h"

// A view that can be reduced to what matters most in it. RZCollapseController moves it between its two heights.
class RZCollapseView : public UIView
{
public:
    virtual double collapseHeight() const = 0;
    // Can be observed.
    double expandHeight() const { return expandHeight_; }

    // What changes about its looks on the way. Without animation it is changed at once.
    virtual void startCollapse(bool /*animated*/, double /*duration*/) {}
    virtual void startExpand(bool /*animated*/, double /*duration*/) {}

    // Called to change to the other height.
    void setToggle(std::function<void()> toggle) { toggle_ = std::move(toggle); }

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

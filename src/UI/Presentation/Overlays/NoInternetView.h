#pragma once

#include "Platform/Views/UIView.h"

// A banner that says that the device is offline. It comes from above and leaves that way.
class NoInternetView : public UIView
{
public:
    static constexpr double usualHeight = 30;

    explicit NoInternetView(double width);

    // The other changes move along with it.
    void show(bool shows, bool animated, const std::function<void()> &withAnimations = {},
              std::function<void(bool finished)> completion = {});
};

#pragma once

#include "Platform/Views/UIView.h"

// The offline banner. It slides in from the top.
class NoInternetView : public UIView
{
public:
    static constexpr double usualHeight = 30;

    explicit NoInternetView(double width);

    // The callback's changes are animated with the banner.
    void show(bool shows, bool animated, const std::function<void()> &withAnimations = {},
              std::function<void(bool finished)> completion = {});
};

#pragma once

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Text/AttributedString.h"

// Covers a window with the review guidelines, and removes itself when it is closed.
class HotelReviewsDisclaimerView : public UIScrollView
{
public:
    static void showInWindow(UIWindow &window, const AttributedString &content);

    explicit HotelReviewsDisclaimerView(const AttributedString &content);

    void didMoveToWindow() override;
};

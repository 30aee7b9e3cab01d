#pragma once

class UIScrollView;

// A screen that can be a tab of the guide's landing page, whose header follows the scrolling.
class RZNestedScrollViewController
{
public:
    virtual ~RZNestedScrollViewController() = default;
    // The one that fills the screen. Its insets and offset belong to the landing page.
    virtual UIScrollView &scrollView() = 0;
};

#pragma once

#include "Platform/Views/UIView.h"

class RZSearchOptions;

// A city among the recently viewed properties, with the dates and guests that they are priced for.
class RZRecentlyViewSectionHeaderView : public UIView
{
public:
    static constexpr double usualHeight = 86;

    struct Actions
    {
        std::function<void()> didTapOnCollapse, didTapOnContinueSearch;
    };

    RZRecentlyViewSectionHeaderView(const RZSearchOptions &search, bool isCollapsed, const Actions &actions);
};

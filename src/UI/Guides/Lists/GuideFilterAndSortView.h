#pragma once

#include "Platform/Views/UIView.h"

// The bar below a list, with a button for its filter, one for its order, or both.
class GuideFilterAndSortView : public UIView
{
public:
    static constexpr double barHeight = 44;

    // A null action leaves its button out.
    struct Actions
    {
        std::function<void()> filterTapped = {}, sortTapped = {};
    };
    explicit GuideFilterAndSortView(const Actions &actions);
};

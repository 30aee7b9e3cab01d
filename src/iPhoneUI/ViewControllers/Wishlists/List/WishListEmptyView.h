#pragma once

#include "Platform/Views/UIView.h"

// Explains in three steps how to fill a wishlist.
class WishListEmptyView : public UIView
{
public:
    explicit WishListEmptyView(std::function<void()> startSearching);
};

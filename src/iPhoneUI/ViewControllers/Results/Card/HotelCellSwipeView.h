/*
 * Declares the swipe action panel and the delegate that carries its actions out.
 */
#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIView.h"

class UIButton;

class HotelCellSwipeViewDelegate
{
public:
    virtual ~HotelCellSwipeViewDelegate() = default;
    virtual void actionFavorite() = 0;
    virtual void actionShare() = 0;
    virtual void actionRemove() = 0;
};

// The actions that cover a swiped card: save, share and hide.
class HotelCellSwipeView : public UIView
{
public:
    explicit HotelCellSwipeView(Weak<HotelCellSwipeViewDelegate> delegate);

    // Changes the button's look only and doesn't call the delegate, so the owner has to call it
    // after saving or removing a favourite.
    void setIsFavorite(bool isFavorite);

private:
    class ActionButton;

    std::shared_ptr<ActionButton> favoriteButton_;
};

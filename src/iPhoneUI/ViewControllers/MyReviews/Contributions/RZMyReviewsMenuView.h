#pragma once

#include "Platform/Views/UIView.h"

class RZMyReviewsMenuItemView;

// The scoreboard: how many reviews the user has published, how many of them got votes, and how many photos they have.
class RZMyReviewsMenuView : public UIView
{
public:
    enum Item { Reviews, Votes, Photos };

    RZMyReviewsMenuView();

    void setNumber(Item item, qint64 number);

    std::function<void(Item)> itemTapped;

private:
    std::array<std::shared_ptr<RZMyReviewsMenuItemView>, 3> itemViews_;
};

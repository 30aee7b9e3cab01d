#pragma once

#include "UI/Navigation/Router.h"

// Makes one of the lists of recent activity, for a caller that shows it in its own navigation.
struct RecentsListRoute
{
    enum class List { Favorites, Viewed, Searches };

    List list;
    std::function<void(const std::shared_ptr<UIViewController> &screen)> show;
};

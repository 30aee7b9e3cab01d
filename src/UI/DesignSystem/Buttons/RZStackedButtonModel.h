#pragma once

#include <QString>

#include <functional>

// One button of an RZStackedButtonsView.
struct RZStackedButtonModel
{
    QString title;
    std::function<void()> actionBlock = {};
};

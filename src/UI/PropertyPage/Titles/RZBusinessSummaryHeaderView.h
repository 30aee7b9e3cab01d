#pragma once

#include "Platform/Views/UIView.h"

// A centred section header, as tall as its title.
class RZBusinessSummaryHeaderView : public UIView
{
public:
    RZBusinessSummaryHeaderView(const QString &title, double optimalWidth);

    static double heightWithTitle(const QString &title, double optimalWidth);
};

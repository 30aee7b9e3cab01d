#pragma once

#include "Platform/Views/UIView.h"

// Five numbered suitcases: the stays on the way to membership. The last one has a star behind it.
class LumaroSuitcasesView : public UIView
{
public:
    struct Style
    {
        double suitcase;
        double number;
        double spacing;
        double starRadius;
        QColor starColor;
    };

    explicit LumaroSuitcasesView(const Style &style);
};

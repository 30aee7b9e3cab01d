#pragma once

#include "Platform/Views/UIView.h"

// The heading of the menu of requests to the property, in place of the text field.
class P2GSpecialRequestHeaderView : public UIView
{
public:
    P2GSpecialRequestHeaderView();
};

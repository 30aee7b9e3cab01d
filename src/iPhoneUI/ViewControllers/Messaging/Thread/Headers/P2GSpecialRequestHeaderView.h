#pragma once

#include "Platform/Views/UIView.h"

// Stands above the menu of requests to the property, where the text field is while the guest writes.
class P2GSpecialRequestHeaderView : public UIView
{
public:
    P2GSpecialRequestHeaderView();
};

#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

// The policy of the partner Veltrano, whose properties take no special requests.
class RZVeltranoPolicyCell : public SSVTableViewCell
{
public:
    RZVeltranoPolicyCell();

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
};

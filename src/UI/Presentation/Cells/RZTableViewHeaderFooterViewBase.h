#pragma once

#include "Platform/Scrolling/UITableViewHeaderFooterView.h"

// A title, and a detail below it, of as many lines as they need.
class RZTableViewHeaderFooterViewBase : public UITableViewHeaderFooterView
{
public:
    explicit RZTableViewHeaderFooterViewBase(const QString &reuseIdentifier = {});
};

#pragma once

#include "Platform/Scrolling/Tables/UITableViewHeaderFooterView.h"

// A title with a detail text below it, both multiline.
class RZTableViewHeaderFooterViewBase : public UITableViewHeaderFooterView
{
public:
    explicit RZTableViewHeaderFooterViewBase(const QString &reuseIdentifier = {});
};

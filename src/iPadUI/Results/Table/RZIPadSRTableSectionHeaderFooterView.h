#pragma once

#include "Platform/Views/UIView.h"

// A band between the sections of the tablet's results list.
class RZIPadSRTableSectionHeaderFooterView : public UIView
{
public:
    explicit RZIPadSRTableSectionHeaderFooterView(const QString &title);
};

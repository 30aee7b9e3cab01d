#pragma once

#include "Platform/Views/UIStackView.h"

class HotelResults;
class UIControl;

// One card of the filter list: a heading with controls below it.
class FilterSection : public UIView
{
public:
    // Shows the current filters and choices. A section without choices hides itself.
    virtual void reloadData() = 0;

protected:
    FilterSection(HotelResults &results, const QString &title);

    HotelResults &results_;
    const std::shared_ptr<UIStackView> header_, content_;
};

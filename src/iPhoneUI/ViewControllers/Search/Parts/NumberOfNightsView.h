#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// Shows the length of a stay. The caller sets the text. Shown only in the catalogue.
class NumberOfNightsView : public UIView
{
public:
    NumberOfNightsView();

    const std::shared_ptr<UILabel> &numberOfNightsLabel() const { return numberOfNightsLabel_; }

private:
    const std::shared_ptr<UILabel> numberOfNightsLabel_;
};

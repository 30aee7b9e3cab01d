#pragma once

#include "Platform/Controls/UILabel.h"

// A red disc with an exclamation mark, beside a value that is missing.
class RZRAlertIconView : public UILabel
{
public:
    RZRAlertIconView();

    QSizeF intrinsicContentSize() const override { return {18, 18}; }
};

#pragma once

#include "Platform/Controls/UIButton.h"

// The round button that removes the photo under it. Hidden at first.
class RZRDeleteView : public UIButton
{
public:
    RZRDeleteView();

    void setVisible(bool visible, bool animated = false);

    QSizeF intrinsicContentSize() const override { return {44, 44}; }
};

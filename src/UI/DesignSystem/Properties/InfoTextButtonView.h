#pragma once

#include "Platform/Controls/UILabel.h"

// A link's text followed by a disclosure sign. The owner handles taps.
class InfoTextButtonView : public UIView
{
public:
    InfoTextButtonView();

    const std::shared_ptr<UILabel> &readLabel() const { return readLabel_; }

private:
    const std::shared_ptr<UILabel> readLabel_;
};

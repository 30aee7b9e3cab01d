#pragma once

#include "Platform/Controls/PressableControl.h"

class UILabel;

// A form's destination field. Its owner opens the picker on a tap.
class RZDestinationSearchView : public PressableControl
{
public:
    RZDestinationSearchView();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }

protected:
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override;

private:
    const std::shared_ptr<UILabel> titleLabel_;
};

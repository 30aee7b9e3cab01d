#pragma once

#include "Platform/Controls/UILabel.h"

// A link's text followed by a disclosure sign. The owner handles taps.
class InfoTextButtonView : public UIView
{
public:
    InfoTextButtonView();

    const std::shared_ptr<UILabel> &readLabel() const { return readLabel_; }

protected:
    bool isElementByDefault() const override { return !readLabel_->text().isEmpty(); }
    QString defaultAccessibilityLabel() const override { return readLabel_->text(); }
    unsigned defaultAccessibilityTraits() const override { return TraitButton; }

private:
    const std::shared_ptr<UILabel> readLabel_;
};

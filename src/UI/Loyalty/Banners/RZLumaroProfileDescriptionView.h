#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// Describes the loyalty programme to a member, with a hint that there is more to read. The screen that shows it handles
// the tap.
class RZLumaroProfileDescriptionView : public UIView
{
public:
    RZLumaroProfileDescriptionView();

    // Call it when the language changes.
    void refreshLabels();

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitButton; }

private:
    const std::shared_ptr<UILabel> label_, chevron_;
};

#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// One line about the loyalty programme, with a link to its introduction.
class RZLumaroProfileDescriptionView : public UIView
{
public:
    explicit RZLumaroProfileDescriptionView(std::function<void()> tapped);

    void refreshLabels();

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitButton; }

private:
    const std::shared_ptr<UILabel> text_, link_;
};

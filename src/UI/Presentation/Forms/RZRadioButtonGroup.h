#pragma once

#include "Platform/Controls/UIButton.h"

// A group of buttons with at most one selected, initially the first.
class RZRadioButtonGroup : public UIControl
{
public:
    using Buttons = std::vector<std::shared_ptr<UIButton>>;

    using UIControl::UIControl;
    ~RZRadioButtonGroup() override { setButtons({}); }
    const Fields &fields() const override;

    const Buttons &buttons() const { return buttons_; }
    // Doesn't change the buttons' layout.
    void setButtons(const Buttons &buttons);
    size_t numberOfButtons() const { return buttons_.size(); }

    // An index out of range means no selection.
    size_t selectedButtonIndex() const { return selectedButtonIndex_; }
    void setSelectedButtonIndex(size_t index);
    std::shared_ptr<UIButton> selectedButton() const;
    void setSelectedButton(const std::shared_ptr<UIButton> &button);

protected:
    bool isElementByDefault() const override { return false; }

private:
    void updateSelection();

    Buttons buttons_;
    size_t selectedButtonIndex_ = 0;
};

#pragma once

#include "Platform/Controls/UIButton.h"

// Two answers side by side at the foot of a card, which get higher for long texts.
class AnswerButtons : public UIView
{
public:
    AnswerButtons();

    const std::shared_ptr<UIButton> &firstButton() const { return first_; }
    const std::shared_ptr<UIButton> &secondButton() const { return second_; }

private:
    const std::shared_ptr<UIButton> first_, second_;
};

#pragma once

#include "Platform/Controls/UIButton.h"

// Two buttons side by side at the bottom of a card. They grow taller for long titles.
class AnswerButtons : public UIView
{
public:
    AnswerButtons();

    const std::shared_ptr<UIButton> &firstButton() const { return first_; }
    const std::shared_ptr<UIButton> &secondButton() const { return second_; }

private:
    const std::shared_ptr<UIButton> first_, second_;
};

#pragma once

#include "Platform/Controls/UIButton.h"

// Two colours that trade places while the button is pressed.
class RZRoundedRectButton : public UIButton
{
public:
    static constexpr double defaultCornerRadius = 3;

    RZRoundedRectButton(const QColor &textColor, const QColor &backgroundColor, const QColor &borderColor,
                        double cornerRadius = defaultCornerRadius);
    RZRoundedRectButton(const QColor &textColor, const QColor &backgroundColor,
                        double cornerRadius = defaultCornerRadius)
        : RZRoundedRectButton(textColor, backgroundColor, backgroundColor, cornerRadius)
    {
    }

    // Only the state decides it.
    void setBackgroundColor(const QColor &) override {}

protected:
    void stateChanged() override;

private:
    void showBackground();

    QColor textColor_, backgroundColor_;
};

/*
 * Keeps both colours so that the background can be chosen anew whenever the state changes.
 */
#pragma once

#include "Platform/Controls/UIButton.h"

// Swaps its two colours while pressed.
class RZRoundedRectButton : public UIButton
{
public:
    static constexpr double defaultCornerRadius = 3;

    RZRoundedRectButton(const QColor &textColor, const QColor &backgroundColor, const QColor &borderColor,
                        double cornerRadius = defaultCornerRadius);
    // The border takes the background colour, so it blends in at rest and shows only while
    // pressed, when the fill turns to the text colour.
    RZRoundedRectButton(const QColor &textColor, const QColor &backgroundColor,
                        double cornerRadius = defaultCornerRadius)
        : RZRoundedRectButton(textColor, backgroundColor, backgroundColor, cornerRadius)
    {
    }

    // Ignored: the background depends only on the state.
    void setBackgroundColor(const QColor &) override {}

protected:
    void stateChanged() override;

private:
    void showBackground();

    // Each also serves as the other's replacement in the highlighted state.
    QColor textColor_, backgroundColor_;
};

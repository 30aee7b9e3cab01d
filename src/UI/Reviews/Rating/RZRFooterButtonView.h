#pragma once

#include "Platform/Controls/UIButton.h"

// The main button of a review screen. Taps are reported whether it is ready or not, so that the owner can point out
// what is missing.
class RZRFooterButtonView : public UIButton
{
public:
    explicit RZRFooterButtonView(const QString &title);

    bool isReady() const { return isReady_; }
    // Turns it from grey to blue.
    void setReady(bool ready, bool animated = false);
    // Grey with a text, which a screen reader adds to the title and the owner shows after a tap. Ready without one.
    void setMissing(const QString &text, bool animated = false);

    void layoutSubviews() override;

private:
    bool isReady_ = false;
};

// A higher one with nearly square corners, for the full width of a screen.
class RZRWideRectFooterButtonView : public RZRFooterButtonView
{
public:
    explicit RZRWideRectFooterButtonView(const QString &title);

    QSizeF intrinsicContentSize() const override { return {RZRFooterButtonView::intrinsicContentSize().width(), 46}; }
    void layoutSubviews() override;
};

#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A coloured plate with a text cut out of it. Whatever lies behind shows through the letters.
class RZTransparentTextView : public UIView
{
public:
    RZTransparentTextView();

    // Set its text and font, then call setNeedsLayout().
    const std::shared_ptr<UILabel> &label() const { return label_; }

    void setNeedsLayout() override;
    void layoutSubviews() override;
    QSizeF intrinsicContentSize() const override;

private:
    const std::shared_ptr<UILabel> label_; // only rendered, never a subview
    QSizeF cutSize_;                       // for which the text was cut out; empty if it has to be done again
};

// A plate with rounded ends, or a circle.
class RZTransparentTextViewRounded : public RZTransparentTextView
{
public:
    RZTransparentTextViewRounded() { setClipsToBounds(true); }

    bool isSquare() const { return square_; }
    void setSquare(bool square);
    // The corner radius as a fraction of half the height.
    void setRelativeCornerRadius(double radius);

    void layoutSubviews() override;
    QSizeF intrinsicContentSize() const override;

private:
    bool square_ = false;
    double relativeCornerRadius_ = 1;
};

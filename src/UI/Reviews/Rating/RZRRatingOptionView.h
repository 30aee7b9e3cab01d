#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Reviews/Rating/RZRReviewAnswerColoring.h"

// One answer to a review's question: a glyph of the icon font, with an optional caption below it. A tap doesn't select
// it; that is up to the owner, which knows the other answers.
class RZRRatingOptionView : public PressableControl
{
public:
    // Without a caption, the answer needs an accessibility label.
    explicit RZRRatingOptionView(const QString &glyph, const QString &caption = {},
                                 RZRRatingOptionViewStyle style = RZRRatingOptionViewStyle::Gray);

    // The completion runs once, after the animation if there is one.
    void setOptionState(RZRRatingOptionViewState state, bool animated = false, std::function<void()> completion = {});
    void setGlyphSize(double size);
    const std::shared_ptr<UILabel> &glyphLabel() const { return label_; }
    const std::shared_ptr<UILabel> &captionLabel() const { return textLabel_; }

protected:
    QString defaultAccessibilityLabel() const override { return textLabel_->text(); }
    unsigned defaultAccessibilityTraits() const override
    {
        return UIControl::defaultAccessibilityTraits() | TraitButton;
    }

private:
    void showColors();
    void dissolveColors(double duration, std::function<void()> completion = {});
    void bounce(std::function<void()> completion);

    const RZRRatingOptionViewStyle style_;
    const std::shared_ptr<UILabel> label_, textLabel_;
    RZRRatingOptionViewState state_ = RZRRatingOptionViewState::Normal;
    double glyphSize_ = 0;
};

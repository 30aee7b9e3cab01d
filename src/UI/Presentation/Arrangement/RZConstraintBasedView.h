#pragma once

#include "UI/Presentation/Arrangement/RZTextViewContaining.h"
#include "UI/Presentation/Arrangement/RZViewContaining.h"

// The base of views that constraints arrange: some stay for as long as the view is in its superview, the others are
// made anew whenever the view needs it.
class RZConstraintBasedView : public UIView, public RZViewContaining, public RZTextViewContaining
{
public:
    explicit RZConstraintBasedView(const QRectF &frame = {});
    const Fields &fields() const override;

    double preferredMaxLayoutWidth() const override { return preferredMaxLayoutWidth_; }
    // Handed on to the texts in the view.
    void setPreferredMaxLayoutWidth(double width) override;

    const LayoutConstraints &constantConstraints() const { return constantConstraints_; }
    const LayoutConstraints &variableConstraints() const { return variableConstraints_; }
    void setNeedsUpdateConstraints() override;
    void updateConstraints() override;

protected:
    virtual LayoutConstraints makeConstantConstraints() { return {}; }
    virtual LayoutConstraints makeVariableConstraints() { return {}; }

    void willMoveToSuperview(UIView *superview) override;
    void didMoveToSuperview() override;
    void didAddSubview(UIView &view) override;

private:
    LayoutConstraints constantConstraints_, variableConstraints_;
    double preferredMaxLayoutWidth_ = 0;
};

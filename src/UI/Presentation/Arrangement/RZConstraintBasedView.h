#pragma once

#include "UI/Presentation/Arrangement/RZTextViewContaining.h"
#include "UI/Presentation/Arrangement/RZViewContaining.h"

// Base class for views laid out by constraints. Permanent constraints last while the view is in its superview; the
// others are rebuilt on each update. Not used yet.
class RZConstraintBasedView : public UIView, public RZViewContaining, public RZTextViewContaining
{
public:
    explicit RZConstraintBasedView(const QRectF &frame = {});
    const Fields &fields() const override;

    double preferredMaxLayoutWidth() const override { return preferredMaxLayoutWidth_; }
    // Forwarded to the text subviews.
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

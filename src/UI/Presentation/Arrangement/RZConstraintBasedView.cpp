/*
 * Installs two sets of constraints that subclasses supply. One is replaced when the superview
 * changes; the other is dropped by setNeedsUpdateConstraints() and rebuilt by the next
 * updateConstraints(). Each list records what is installed, so exactly that can be removed.
 */
#include "UI/Presentation/Arrangement/RZConstraintBasedView.h"

#include "Platform/Foundation/Fields.h"

RZConstraintBasedView::RZConstraintBasedView(const QRectF &frame) : UIView(frame)
{
    setTranslatesAutoresizingMaskIntoConstraints(false);
}

const Fields &RZConstraintBasedView::fields() const
{
    static const Fields table = UIView::fields().with({
        property("preferredMaxLayoutWidth", &RZConstraintBasedView::preferredMaxLayoutWidth,
                 &RZConstraintBasedView::setPreferredMaxLayoutWidth),
    });
    return table;
}

void RZConstraintBasedView::setPreferredMaxLayoutWidth(double width)
{
    // The width is forwarded even if it is unchanged, so that subviews added since the last call
    // get it too.
    change("preferredMaxLayoutWidth", preferredMaxLayoutWidth_, width);
    setPreferredMaxLayoutWidthOfSubviews(*this, width);
    invalidateIntrinsicContentSize();
}

void RZConstraintBasedView::didAddSubview(UIView &view)
{
    view.setTranslatesAutoresizingMaskIntoConstraints(false);
}

void RZConstraintBasedView::willMoveToSuperview(UIView *)
{
    removeConstraints(std::exchange(constantConstraints_, {}));
}

void RZConstraintBasedView::didMoveToSuperview()
{
    constantConstraints_ = makeConstantConstraints();
    addConstraints(constantConstraints_);
}

void RZConstraintBasedView::setNeedsUpdateConstraints()
{
    removeConstraints(std::exchange(variableConstraints_, {}));
    UIView::setNeedsUpdateConstraints();
}

void RZConstraintBasedView::updateConstraints()
{
    // A filled list is still installed, and adding to it would duplicate constraints. If the
    // subclass returned none, it is asked again on the next update.
    if (!variableConstraints_.empty())
        return;
    variableConstraints_ = makeVariableConstraints();
    addConstraints(variableConstraints_);
}

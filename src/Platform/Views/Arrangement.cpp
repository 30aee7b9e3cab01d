/*
 * Each helper builds on a simpler one. Margins come from an extra holder view that pins its
 * content with constraints, and a column is a row that is turned by changing its axis.
 */
#include "Platform/Views/Arrangement.h"

void addConstrainedSubviews(UIView &view, const std::vector<std::shared_ptr<UIView>> &subviews)
{
    for (const auto &subview : subviews) {
        // Otherwise the autoresizing mask would add constraints of its own, which conflict with
        // those that the caller activates.
        subview->setTranslatesAutoresizingMaskIntoConstraints(false);
        view.addSubview(subview);
    }
}

LayoutConstraints addFillingSubview(UIView &view, const std::shared_ptr<UIView> &subview, const UIEdgeInsets &margins)
{
    addConstrainedSubviews(view, {subview});
    // Right and bottom margins are subtracted, so that positive values move the edges inwards:
    // with left 10 and right 16 in a view 300 wide, the subview is 274 wide.
    return activate({
        subview->leading() == view.leading() + margins.left,
        subview->trailing() == view.trailing() - margins.right,
        subview->top() == view.top() + margins.top,
        subview->bottom() == view.bottom() - margins.bottom,
    });
}

std::shared_ptr<UIView> withMargins(const std::shared_ptr<UIView> &view, const UIEdgeInsets &margins)
{
    auto holder = std::make_shared<UIView>();
    addFillingSubview(*holder, view, margins);
    return holder;
}

std::shared_ptr<UIStackView> rowOf(std::vector<std::shared_ptr<UIView>> views, double spacing,
                                   UIStackViewAlignment alignment)
{
    auto row = std::make_shared<UIStackView>(std::move(views));
    row->setSpacing(spacing);
    row->setAlignment(alignment);
    return row;
}

std::shared_ptr<UIStackView> columnOf(std::vector<std::shared_ptr<UIView>> views, double spacing,
                                      UIStackViewAlignment alignment)
{
    auto column = rowOf(std::move(views), spacing, alignment);
    column->setAxis(UILayoutConstraintAxis::Vertical);
    return column;
}

void removeArrangedSubviews(UIStackView &stack)
{
    // The loop runs over a copy, which stays valid if removing a view changes the stack's own
    // list.
    for (const auto &view : std::vector(stack.arrangedSubviews()))
        view->removeFromSuperview();
}

void keepNaturalWidth(UIView &view)
{
    // Hugging keeps the view from growing, compression resistance from shrinking.
    view.setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    view.setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
}

/*
 * Puts two labels in a row and settles which of them keeps its natural width when there is not
 * enough room for both.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/LeftRightContentView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"

LeftRightContentView::LeftRightContentView(const std::shared_ptr<UILabel> &leftLabel,
                                           const std::shared_ptr<UILabel> &rightLabel, ShortLabel shortLabel)
{
    rightLabel->setTextAlignment(trailingAlignment(*rightLabel));
    addFillingSubview(*this, rowOf({leftLabel, rightLabel}, 10, UIStackViewAlignment::Top));

    UILabel &hugging = shortLabel == ShortLabel::Left ? *leftLabel : *rightLabel;
    // One step above the usual resistance of a label to being squeezed, so that the other label
    // wraps first.
    constexpr float aboveOtherLabel = UILayoutPriorityDefaultHigh + 1;
    hugging.setContentHuggingPriority(aboveOtherLabel, UILayoutConstraintAxis::Horizontal);
    hugging.setContentCompressionResistancePriority(aboveOtherLabel, UILayoutConstraintAxis::Horizontal);
    // This required limit outranks the priorities above: in a view 300 wide, the short label wraps
    // once it needs more than 150.
    activate({hugging.width() <= width() * 0.5});
}

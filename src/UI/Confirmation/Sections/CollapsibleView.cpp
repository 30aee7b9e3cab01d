/*
 * Shows or hides details under a tappable header by swapping the constraint that sets the view's
 * bottom edge. What is open is kept in the shared set, not in the view: a tap changes the set,
 * reports the new state and then has showState() bring layout, arrow and accessibility in line
 * with it. A view built later on the same set therefore starts as the last one was left.
 */
#include "UI/Confirmation/Sections/CollapsibleView.h"

#include "Platform/Controls/PressableControl.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Icons/IconLabel.h"

CollapsibleView::CollapsibleView(const std::shared_ptr<UIView> &header, const std::shared_ptr<UIView> &details,
                                 const QString &accessibilityLabel, std::shared_ptr<ExpandedParts> expandedParts,
                                 int part, std::function<void(bool isExpanded)> toggled)
    : button_(std::make_shared<PressableControl>()),
      arrow_(labelWithCustomFont(resvanaFontWithSize(20), "ricon-downchevron", resvanaGrayColor())), details_(details),
      expandedParts_(std::move(expandedParts)), part_(part), toggled_(std::move(toggled))
{
    // The collapsed details keep their place below the button, outside the bounds, so clipping is
    // what cuts them off.
    setClipsToBounds(true);
    // The header lies inside the button and would otherwise take the taps meant for it.
    header->setUserInteractionEnabled(false);
    keepNaturalWidth(*arrow_);
    button_->setAccessibilityLabel(accessibilityLabel);
    button_->onTap([this] { toggle(); });

    addConstrainedSubviews(*button_, {header, arrow_});
    addConstrainedSubviews(*this, {button_, details_});
    activate({
        header->top() == button_->top(),
        header->bottom() == button_->bottom(),
        header->leading() == button_->leading(),
        header->trailing() == arrow_->leading() - 18,
        arrow_->trailing() == button_->trailing() - sectionMargins.right,
        arrow_->centerY() == button_->top() + 31,
        button_->height() >= 62,
        button_->top() == top(),
        button_->leading() == leading(),
        button_->trailing() == trailing(),
        details_->top() == button_->bottom(),
        details_->leading() == leading(),
        details_->trailing() == trailing(),
    });
    // Only one of these may be active. Together they would squeeze the details to no height.
    collapsedHeight_ = {bottom() == button_->bottom()};
    expandedHeight_ = {bottom() == details_->bottom()};
    showState();
}

void CollapsibleView::toggle()
{
    // erase() returns how many it removed, so 0 means the part was closed. With {0, 2}, a tap on
    // part 2 leaves {0}, and the next one restores {0, 2}.
    if (expandedParts_->erase(part_) == 0)
        expandedParts_->insert(part_);
    toggled_(isExpanded());
    // The rest of the screen moves in the same animation.
    UIView::animate(0.3, [this] {
        showState();
        if (window())
            window()->layoutIfNeeded();
    });
}

void CollapsibleView::showState()
{
    // The old constraint goes first, so that the two never conflict.
    deactivate(isExpanded() ? collapsedHeight_ : expandedHeight_);
    activate(isExpanded() ? expandedHeight_ : collapsedHeight_);
    details_->setAlpha(isExpanded() ? 1 : 0);
    details_->setAccessibilityElementsHidden(!isExpanded());
    arrow_->setTransform(QTransform().rotate(isExpanded() ? 180 : 0));
    button_->setSelected(isExpanded());
}

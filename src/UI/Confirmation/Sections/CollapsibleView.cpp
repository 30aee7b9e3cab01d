#include "UI/Confirmation/Sections/CollapsibleView.h"

#include "Platform/Controls/PressableControl.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Icons/IconLabel.h"

CollapsibleView::CollapsibleView(const std::shared_ptr<UIView> &header, const std::shared_ptr<UIView> &details,
                                 const QString &accessibilityLabel, std::function<void()> tapped)
    : button_(std::make_shared<PressableControl>()),
      arrow_(labelWithCustomFont(resvanaFontWithSize(20), "ricon-downchevron", resvanaGrayColor())), details_(details)
{
    setClipsToBounds(true);
    header->setUserInteractionEnabled(false);
    keepNaturalWidth(*arrow_);
    button_->setAccessibilityLabel(accessibilityLabel);
    button_->onTap(std::move(tapped));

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
    collapsedHeight_ = {bottom() == button_->bottom()};
    expandedHeight_ = {bottom() == details_->bottom()};
    showState();
}

void CollapsibleView::setExpanded(bool isExpanded)
{
    isExpanded_ = isExpanded;
    UIView::animate(0.3, [this] {
        showState();
        if (window())
            window()->layoutIfNeeded();
    });
}

void CollapsibleView::showState()
{
    deactivate(isExpanded_ ? collapsedHeight_ : expandedHeight_);
    activate(isExpanded_ ? expandedHeight_ : collapsedHeight_);
    details_->setAlpha(isExpanded_ ? 1 : 0);
    details_->setAccessibilityElementsHidden(!isExpanded_);
    arrow_->setTransform(QTransform().rotate(isExpanded_ ? 180 : 0));
    button_->setSelected(isExpanded_);
}

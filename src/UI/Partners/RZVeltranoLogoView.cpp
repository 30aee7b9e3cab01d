/*
 * Lays out a partnership text beside a drawn logo and reports where the view was tapped. The
 * constructor nests two stacks: the mark and the name form the logo, and the logo and the text
 * form the outer stack. The axis of that outer stack is the only record of the orientation:
 * setIsVertical changes it, and touchesEnded reads it back for the event name.
 */
#include "UI/Partners/RZVeltranoLogoView.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITouch.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIView> makeVeltranoMark()
{
    constexpr double side = 24;
    const auto mark = styledLabel(QStringLiteral("V"), resvanaHeader2(), Qt::white);
    mark->setTextAlignment(TextAlignment::Center);
    mark->setBackgroundColor(resvanaOrangeColor01());
    // Half of 24 gives a radius of 12, which turns the square into a circle.
    mark->layer()->setCornerRadius(side / 2);
    mark->setClipsToBounds(true);
    // The name beside it already says the word, so a screen reader would otherwise add a stray
    // letter.
    mark->setIsAccessibilityElement(false);
    activate({mark->width() == side, mark->height() == side});
    return mark;
}

RZVeltranoLogoView::RZVeltranoLogoView()
{
    const auto name = styledLabel(QStringLiteral("Veltrano"), resvanaBodyBold(), resvanaOrangeColor01());
    // Keeps the name at its text width, so spare room does not open a gap inside the logo.
    name->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    logo_ = rowOf({makeVeltranoMark(), name}, 4, UIStackViewAlignment::Center);
    veltranoLabel_ = styledLabel("ios_veltrano_partnership"_tag, resvanaSubtitle(), resvanaNavyBlueColor(), 0);
    stack_ = rowOf({veltranoLabel_, logo_}, 8, UIStackViewAlignment::Center);
    addFillingSubview(*this, stack_);
}

void RZVeltranoLogoView::setIsVertical(bool isVertical)
{
    stack_->setAxis(isVertical ? UILayoutConstraintAxis::Vertical : UILayoutConstraintAxis::Horizontal);
}

QSizeF RZVeltranoLogoView::sizeThatFits(const QSizeF &) const
{
    // The proposed size is ignored: the answer is the compressed size of the stack for its current
    // axis.
    return stack_->systemLayoutSizeFitting({});
}

void RZVeltranoLogoView::touchesEnded(const UITouches &touches, const UIEvent &event)
{
    UIView::touchesEnded(touches, event);
    // The location is converted to the part's own coordinates, because bounds are expressed in
    // them.
    const auto isOn = [&](const UIView &part) { return part.bounds().contains(touches.front()->locationIn(&part)); };
    QString action = "Tap on the anter area"; // spelled as the reports expect it
    if (isOn(*veltranoLabel_))
        action = "Tap on Label";
    else if (isOn(*logo_))
        action = "Tap on Logo";
    // A tap on the logo in a vertical layout is reported as "Tap on Logo - Vertical".
    const bool isVertical = stack_->axis() == UILayoutConstraintAxis::Vertical;
    GoogleAnalyticsHelper::trackEvent(isVertical ? action + " - Vertical" : action, "Veltrano Partnership");
}

#include "UI/Partners/RZVeltranoLogoView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIView> makeVeltranoMark()
{
    constexpr double side = 24;
    const auto mark = styledLabel(resvanaHeader2(), Qt::white);
    mark->setText(QStringLiteral("V"));
    mark->setTextAlignment(TextAlignment::Center);
    mark->setBackgroundColor(resvanaOrangeColor01());
    mark->layer()->setCornerRadius(side / 2);
    mark->setClipsToBounds(true);
    mark->setIsAccessibilityElement(false);
    activate({mark->width() == side, mark->height() == side});
    return mark;
}

RZVeltranoLogoView::RZVeltranoLogoView()
{
    const auto name = styledLabel(resvanaBodyBold(), resvanaOrangeColor01());
    name->setText(QStringLiteral("Veltrano"));
    stack_ = rowOf({makeVeltranoMark(), name}, 4, UIStackViewAlignment::Center);
    addFillingSubview(*this, stack_);
}

void RZVeltranoLogoView::setIsVertical(bool isVertical)
{
    stack_->setAxis(isVertical ? UILayoutConstraintAxis::Vertical : UILayoutConstraintAxis::Horizontal);
}

QSizeF RZVeltranoLogoView::sizeThatFits(const QSizeF &) const
{
    return stack_->systemLayoutSizeFitting({});
}

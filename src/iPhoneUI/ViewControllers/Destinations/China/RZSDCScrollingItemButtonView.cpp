#include "iPhoneUI/ViewControllers/Destinations/China/RZSDCScrollingItemButtonView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZSDCScrollingItemButtonView::RZSDCScrollingItemButtonView(const QString &title)
    : containerView_(std::make_shared<UIView>()), titleLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor()))
{
    titleLabel_->setText(title);
    containerView_->setUserInteractionEnabled(false);
    containerView_->layer()->setCornerRadius(2);
    containerView_->layer()->setBorderWidth(1);
    containerView_->layer()->setBorderColor(resvanaNavyBlueColor());
    addFillingSubview(*containerView_, titleLabel_, {3, 13, 3, 13});
    addFillingSubview(*this, containerView_, {9, 5, 9, 5});
    stateChanged();
}

void RZSDCScrollingItemButtonView::stateChanged()
{
    containerView_->setBackgroundColor(isSelected() ? resvanaNavyBlueColor() : QColor(Qt::white));
    titleLabel_->setTextColor(isSelected() ? QColor(Qt::white) : resvanaNavyBlueColor());
}

QString RZSDCScrollingItemButtonView::defaultAccessibilityLabel() const
{
    return titleLabel_->text();
}

/*
 * Stacks a heading 6 points above a wrapping text, whose tags are turned into styles before its
 * label is made.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationArrivalInfoView.h"

#include "UI/DesignSystem/Text/TagStyles.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"

RZResvanaConfirmationArrivalInfoView::RZResvanaConfirmationArrivalInfoView(const QString &title, const QString &text)
    : UIStackView({detailsHeading(title),
                   detailsLabel(attributedStringWithString(text, {{"", plainStyle()}, {"b", captionStyle()}}))})
{
    setAxis(UILayoutConstraintAxis::Vertical);
    setSpacing(6);
}

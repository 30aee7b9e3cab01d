/*
 * Gives the summary's rows their white background and top line.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZBookInstantlyCell::RZBookInstantlyCell()
{
    UIView &content = *contentView();
    content.setBackgroundColor(Qt::white);
    separatorLine_->setBackgroundColor(resvanaGrayColor04());
    addConstrainedSubviews(content, {separatorLine_});
    // The line is tied to the top only, so the row's height is left to the content that subclasses
    // add.
    activate({separatorLine_->top() == content.top(), separatorLine_->height() == 1,
              separatorLine_->leading() == content.leading() + margin,
              separatorLine_->trailing() == content.trailing() - margin});
}

/*
 * Sets the title's font and colour, and lays the title and the segmented control out in a column,
 * 8 points apart. Leading alignment keeps the control at its own width instead of stretching it
 * across the header.
 */
#include "iPadUI/Reserving/Payment/RZCreditCardsSegmentedHeaderView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZCreditCardsSegmentedHeaderView::RZCreditCardsSegmentedHeaderView(const QString &reuseIdentifier)
    : RZSegmentedHeaderView(reuseIdentifier)
{
    titleLabel()->setFont(UIFont::systemFont(13)); // as the other sections' titles
    titleLabel()->setTextColor(resvanaGrayColor01());
    addFillingSubview(*contentView(), columnOf({titleLabel(), segmentedControl()}, 8, UIStackViewAlignment::Leading),
                      {16, 15, 10, 15});
}

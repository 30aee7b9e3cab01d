#include "iPadUI/Reserving/Payment/RZCreditCardsSegmentedHeaderView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZCreditCardsSegmentedHeaderView::RZCreditCardsSegmentedHeaderView(const QString &reuseIdentifier)
    : RZSegmentedHeaderView(reuseIdentifier)
{
    // As the table's other headings.
    titleLabel()->setFont(resvanaSystemThirteen());
    titleLabel()->setTextColor(QColor(109, 109, 114));
    addFillingSubview(*contentView(), columnOf({titleLabel(), segmentedControl()}, 8, UIStackViewAlignment::Leading),
                      {16, 15, 10, 15});
}

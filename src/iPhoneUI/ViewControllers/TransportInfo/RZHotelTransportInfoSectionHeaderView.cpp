/*
 * Stacks the start, an arrow and the destination in one column. The column is pinned to the
 * content view with margins of 15, so the labels' heights determine the header's height.
 */
#include "iPhoneUI/ViewControllers/TransportInfo/RZHotelTransportInfoSectionHeaderView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The header trait lets VoiceOver users jump from one journey to the next.
static std::shared_ptr<UILabel> journeyPointLabel(const QString &name)
{
    const auto label = styledLabel(name, resvanaHeading1Light(), resvanaNavyBlueColor(), 0);
    label->setAccessibilityTraits(TraitHeader);
    return label;
}

RZHotelTransportInfoSectionHeaderView::RZHotelTransportInfoSectionHeaderView(const QString &startPoint,
                                                                             const QString &endPoint)
{
    const auto arrow = styledLabel("↓", resvanaSubtitle(), resvanaGrayColor02());
    // The arrow is decoration; VoiceOver reads just the two places.
    arrow->setIsAccessibilityElement(false);
    contentView()->setBackgroundColor(Qt::white);
    addFillingSubview(*contentView(), columnOf({journeyPointLabel(startPoint), arrow, journeyPointLabel(endPoint)}, 2),
                      {15, 15, 15, 15});
}

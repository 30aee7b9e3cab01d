#include "iPhoneUI/ViewControllers/Discovery/Theme/ThemeDestinationCell.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/DiscoveryStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/IconLine.h"

void ThemeDestinationCell::showEndorsements(const RZJSONDestinationInfo &destination, const QString &name)
{
    removeArrangedSubviews(*details());
    if (destination.endorsement_count > 0)
        details()->addArrangedSubview(
            iconLine(destination.main_endorsement_icon,
                     localizedIosCityPageNTravelersRecommended(int(destination.endorsement_count), name,
                                                               destination.endorsement_name_for),
                     resvanaBrightBlueColor01()));
    QStringList others;
    for (const auto &endorsement : destination.other_top_endorsements)
        others += endorsement->name;
    if (!others.isEmpty())
        details()->addArrangedSubview(
            styledLabel(others.join(QStringLiteral(" · ")), resvanaBodySmallerLight(), resvanaGrayColor(), 2));
}

/*
 * Adds two lines to the destination card: the main endorsement with its icon and number of
 * travellers, and below it the names of the others. showEndorsements() sets both anew, so a reused
 * cell keeps no endorsements of its former place.
 */
#include "iPhoneUI/ViewControllers/Discovery/Theme/ThemeDestinationCell.h"

#include "Core/Localization/Strings/DiscoveryStrings.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/IconLine.h"

ThemeDestinationCell::ThemeDestinationCell(const QString &reuseIdentifier)
    : DestinationCardCell(reuseIdentifier), main_(std::make_shared<IconLine>(resvanaBrightBlueColor01())),
      others_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor(), 2))
{
    details()->addArrangedSubview(main_);
    details()->addArrangedSubview(others_);
}

void ThemeDestinationCell::showEndorsements(const RZJSONDestinationInfo &destination, const QString &name)
{
    // A sentence about zero travellers would make no sense, so the line goes away without a
    // positive count.
    main_->setHidden(destination.endorsement_count <= 0);
    main_->show(destination.main_endorsement_icon,
                localizedIosCityPageNTravelersRecommended(int(destination.endorsement_count), name,
                                                          destination.endorsement_name_for));
    QStringList others;
    for (const auto &endorsement : destination.other_top_endorsements)
        others += endorsement->name;
    // The names "Beaches" and "Food" become "Beaches · Food".
    showOrHide(*others_, others.join(QStringLiteral(" · ")));
}

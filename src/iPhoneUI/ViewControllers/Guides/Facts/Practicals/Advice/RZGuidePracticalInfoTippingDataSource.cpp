/*
 * Shows the tipping text as a single card under a translated header.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Advice/RZGuidePracticalInfoTippingDataSource.h"

#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Advice/RZPracticalInfoDetailTableViewCell.h"

RZGuidePracticalInfoTippingDataSource::RZGuidePracticalInfoTippingDataSource(const QString &tippingInfo)
    : PracticalInfoDataSource("ios_useful_info_tipping_info_header"_tag, "tipping info tapped")
{
    // There is just one row, so it joins no neighbour and gets no separator.
    addCard(std::make_shared<RZPracticalInfoDetailTableViewCell>(
        tippingInfo, RZPracticalInfoDetailTableViewCell::RoundingStyle::Alone));
}

/*
 * Builds a fixed arrangement of three lines once and refills its labels for each search. The first
 * line has the destination and the guests, the second the check-in date, and the third the nights,
 * followed by the age and an icon if the search came from the website. Highlighting changes only
 * the color of the destination.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentSearchCell.h"

#include "Core/DataModel/Search/RZRecentSearch.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Labels/RZOccupancyWithChildrenView.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentsTexts.h"

RecentSearchCell::RecentSearchCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier),
      locationLabel_(styledLabel(resvanaHeader2(), resvanaBrightBlueColor())),
      checkinLabel_(styledLabel(resvanaBody(), resvanaGrayColor01())),
      nightsLabel_(styledLabel(resvanaBody(), resvanaGrayColor01())),
      createdLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor())),
      sourceIcon_(labelWithCustomFont(resvanaFontWithSize(14), "ricon-web", resvanaGrayColor())),
      occupancyView_(std::make_shared<RZOccupancyWithChildrenView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::Blue);
    occupancyView_->setFontSize(15);
    // The guests, the age and the icon keep their full width, so a long destination is what gets
    // shortened.
    keepNaturalWidth(*occupancyView_);
    keepNaturalWidth(*createdLabel_);
    keepNaturalWidth(*sourceIcon_);
    const auto lines = columnOf({rowOf({locationLabel_, occupancyView_}, 8), checkinLabel_,
                                 rowOf({nightsLabel_, createdLabel_, sourceIcon_}, 4)},
                                3);
    addFillingSubview(*contentView(), lines, {9, 12, 9, 12});
}

void RecentSearchCell::setRecentSearch(const std::shared_ptr<const RZRecentSearch> &search)
{
    setAccessoryType(recentsAccessoryType());
    // A search may lack a destination, and orEmpty() lets the name be read without a check for
    // null.
    locationLabel_->setText(orEmpty(search->destination()).displayName());
    checkinLabel_->setText(labelled(translatedStringForTag("check_in_date"), weekdayDateText(search->checkin())));
    nightsLabel_->setText(nightsText(search->numberOfNights()));
    occupancyView_->setOccupancy(search->guestInfo().adultsCount(), search->guestInfo().childrenCount(), false);

    const bool isFromWebsite = search->source() == u"web";
    // Both views are set each time, shown or hidden, because a reused cell may come from a search
    // with another source.
    sourceIcon_->setHidden(!isFromWebsite);
    createdLabel_->setHidden(!isFromWebsite);
    createdLabel_->setText(search->searchAgeString());
}

void RecentSearchCell::setHighlighted(bool highlighted, bool animated)
{
    // The base class has to handle the highlight itself; the destination only turns white to stand
    // out from it, and blue again afterwards.
    UITableViewCell::setHighlighted(highlighted, animated);
    locationLabel_->setTextColor(highlighted ? QColor(Qt::white) : resvanaBrightBlueColor());
}

/*
 * Builds the header row once and then fills it from the hotel. The constructor creates and
 * arranges the views; reloadData() afterwards changes only their content and visibility. The
 * favourite icon has a second way to change: reloadLovedStatus() runs at the end of each reload
 * and also on its own when the wish list changes. Without a hotel the row shows the values of an
 * empty one and hides the icon.
 */
#include "iPadUI/Property/Sections/RZHotelHeaderTableViewCell.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/InfoTextButtonView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"

// Used for both the logo's font and the freebies icon, so that these two marks match in size.
static constexpr double headerMarkHeight = 19;

RZHotelHeaderTableViewCell::RZHotelHeaderTableViewCell(std::function<void()> showOnMap, bool showBusinessBookersLogo)
    : hotelNameLabel_(styledLabel(resvanaExtraLargeBold(), resvanaBrightBlueColor(), 0)),
      hotelAddressLabel_(styledLabel(italicizedFont(resvanaBody()), resvanaNavyBlueColor(), 0)),
      favouriteIcon_(std::make_shared<UILabel>()), lumaroImageView_(std::make_shared<UIImageView>()),
      ratingIconView_(std::make_shared<RZRatingIconView>()), showOnMapView_(std::make_shared<InfoTextButtonView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    hotelNameLabel_->setAccessibilityTraits(TraitHeader);
    // The icon is drawn once, in its loved state. From then on reloadLovedStatus() only shows or
    // hides it.
    favouriteIcon_->setAttributedText(RZFavoritesIcon::favoriteIconForStatus(true, resvanaBrightBlueColor()));
    favouriteIcon_->setIsAccessibilityElement(false);
    showOnMapView_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(std::move(showOnMap)));
    arrange(showBusinessBookersLogo);
    // The wish list can change while the row is on screen, and this updates the icon without a
    // full reload. The callback uses `this`, so the cell keeps the subscription as a member.
    wishListChanges_ = NotificationCenter::observe(RZWishListDidChange, [this](const auto &) { reloadLovedStatus(); });
}

std::shared_ptr<UIView> RZHotelHeaderTableViewCell::showOnMapView() const
{
    return showOnMapView_;
}

void RZHotelHeaderTableViewCell::arrange(bool showBusinessBookersLogo)
{
    constexpr double gap = 10;
    const auto logo =
        labelWithCustomFont(resvanaFontWithSize(headerMarkHeight), IconGlyph::businessLogo, businessBookersColor());
    logo->setHidden(!showBusinessBookersLogo);
    const auto marks = rowOf({logo, ratingIconView_, lumaroImageView_}, gap, UIStackViewAlignment::Center);
    // The marks share a line with the name. Holding their natural width makes a long name give way
    // instead of them.
    for (const auto &mark : marks->arrangedSubviews())
        keepNaturalWidth(*mark);

    UIView &content = *contentView();
    addConstrainedSubviews(content, {favouriteIcon_, hotelNameLabel_, marks, hotelAddressLabel_, showOnMapView_});
    // The chain from top through name and address to bottom gives the cell its height: a name 24
    // high and an address 16 high make 20 + 24 + 8 + 16 + 20 = 88. The other views are centred on
    // one of these two labels and don't take part in the chain. The favourite icon ends at 36,
    // inside the left margin of 40, so the name doesn't move when the icon comes or goes.
    activate({
        hotelNameLabel_->top() == content.top() + 20,
        hotelNameLabel_->leading() == content.leading() + 40,
        favouriteIcon_->trailing() == hotelNameLabel_->leading() - 4,
        favouriteIcon_->centerY() == hotelNameLabel_->centerY(),
        marks->centerY() == hotelNameLabel_->centerY(),
        hotelAddressLabel_->top() == hotelNameLabel_->bottom() + 8,
        hotelAddressLabel_->leading() == hotelNameLabel_->leading(),
        hotelAddressLabel_->bottom() == content.bottom() - 20,
        showOnMapView_->leading() >= hotelAddressLabel_->trailing() + gap,
        showOnMapView_->trailing() == content.trailing() - 20,
        showOnMapView_->centerY() == hotelAddressLabel_->centerY(),
    });
    // The link shares a line with the address, so a long address has to give way and the link's
    // text stays whole.
    keepNaturalWidth(*showOnMapView_->readLabel());
    // With the logo the marks keep to the edge; without it they follow the name.
    if (showBusinessBookersLogo)
        activate({marks->leading() >= hotelNameLabel_->trailing() + gap, marks->trailing() == content.trailing() - 20});
    else
        activate({marks->leading() == hotelNameLabel_->trailing() + gap, marks->trailing() <= content.trailing() - 20});
}

void RZHotelHeaderTableViewCell::reloadData()
{
    // An empty hotel stands in for a missing one, so the lines below need no tests for null.
    const Hotel &shown = orEmpty(hotel());
    hotelNameLabel_->setText(shown.localizedName());
    hotelAddressLabel_->setText(localizedFullAddress(shown));
    showOnMapView_->readLabel()->setText(translatedStringForTag("show_on_map"));
    ratingIconView_->setRating(shown.hotel_class.valueAsFloat(), shown.hotel_class.isEstimated());
    ratingIconView_->setPreferred(shown.preferred);

    // The icon needs both: a user for whom isLumaro() holds and a property that has freebies.
    const bool hasFreebies =
        RZUserProfileService::instance().isLumaro() && RZLumaroFreebiesHelper::freebiesAvailableForHotel(shown);
    // The empty image clears the icon of a hotel shown earlier. Hiding the view as well closes its
    // gap in the row of marks.
    lumaroImageView_->setImage(hasFreebies ? teaserIconForHotel(shown, headerMarkHeight) : UIImage());
    lumaroImageView_->setHidden(!hasFreebies);
    reloadLovedStatus();
}

// A wish list change can arrive before the cell has a hotel. The test for it must stay in front,
// because the second one dereferences the hotel.
void RZHotelHeaderTableViewCell::reloadLovedStatus()
{
    favouriteIcon_->setHidden(!hotel() || !LovedHotels::current().hotelIsLoved(*hotel()));
}

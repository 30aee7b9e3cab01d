#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/DesignSystem/Properties/RZHotelContaining.h"

class InfoTextButtonView;
class RZRatingIconView;

// The first row of the tablet's property page: the name with its marks, the address and a link to the map.
class RZHotelHeaderTableViewCell : public UITableViewCell, public RZHotelContaining
{
public:
    RZHotelHeaderTableViewCell(std::function<void()> showOnMap, bool showBusinessBookersLogo);

    std::shared_ptr<UIView> showOnMapView() const;

private:
    bool isElementByDefault() const override { return false; }
    void arrange(bool showBusinessBookersLogo);
    void reloadData() override;
    void reloadLovedStatus();

    const std::shared_ptr<UILabel> hotelNameLabel_, hotelAddressLabel_, favouriteIcon_;
    const std::shared_ptr<UIImageView> lumaroImageView_;
    const std::shared_ptr<RZRatingIconView> ratingIconView_;
    const std::shared_ptr<InfoTextButtonView> showOnMapView_;
    Subscription wishListChanges_;
};

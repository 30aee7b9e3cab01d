#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

class Hotel;
class RZCompletedResvana;
class RZRatingIconView;
class UIActivityIndicatorView;
class URLImageView;

// A self-sizing row of the recents hub: a property with the dates and the price of a stay.
class RecentHotelCell : public UITableViewCell
{
public:
    RecentHotelCell();
    static std::shared_ptr<RecentHotelCell> cellForTableView(UITableView &table);

    // With the dates of the current stay. The price is in the property's currency.
    void showViewedHotel(const Hotel &hotel, std::optional<double> price, bool isLoadingPrice);
    void showReservation(const RZCompletedResvana &resvana);

private:
    void arrange();
    void showHotel(const Hotel &hotel);
    void showPhoto(const QUrl &url);
    void showPrice(const Hotel &hotel, double amount);
    void showInPlaceOfPrice(const QString &text, const QColor &color);

    const std::shared_ptr<URLImageView> thumbnailView_;
    const std::shared_ptr<RZRatingIconView> ratingView_;
    const std::shared_ptr<UIImageView> lumaroImageView_;
    const std::shared_ptr<UIActivityIndicatorView> activityIndicatorView_;
    const std::shared_ptr<UILabel> titleLabel_, favoriteStatusIndicator_, addressLabel_, descriptionLabel_,
        stayPeriodLabel_, priceLabel_, availabilityInfoLabel_;
};

#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class DealDiscountView;
class Hotel;
class NoCCForTonightView;
class RZInsetLabel;
class RZSaleTagView;
class SoldoutVeil;
class TopFacilitiesView;
class UIStackView;
class URLImageView;

// A plain, self-sizing row for a property: its photo beside one column of texts.
class HotelCell : public UITableViewCell
{
public:
    explicit HotelCell(UITableViewCellStyle style = UITableViewCellStyle::Default, const QString &reuseIdentifier = {});

    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    void setHotel(const std::shared_ptr<Hotel> &hotel);
    // The position in the results, counted from 1. 0 hides it.
    void setNumber(int number);
    // Marks the property whose page is open, whether or not the table has selected the row.
    void setHotelSelected(bool isSelected);
    // Only shown if the property needs no card for tonight.
    void showNoCCForTonightView(bool shows);

    void setSelected(bool selected, bool animated) override;
    void setHighlighted(bool highlighted, bool animated) override;

protected:
    // `isMarked`: white texts on blue.
    virtual void showTexts(const Hotel &hotel, bool isMarked);

    const std::shared_ptr<UIStackView> column_;
    const std::shared_ptr<SoldoutVeil> soldoutVeil_;

private:
    void arrange();
    void update();

    const std::shared_ptr<URLImageView> hotelImage_;
    const std::shared_ptr<UIView> favoriteRibbon_;
    const std::shared_ptr<UILabel> hotelNameLabel_, locationLabel_, ratingLabel_, reinforcementMessageLabel_,
        urgencyMessageLabel_, priceLabel_;
    const std::shared_ptr<TopFacilitiesView> topFacilitiesView_;
    const std::shared_ptr<NoCCForTonightView> noCCForTonightView_;
    const std::shared_ptr<DealDiscountView> dealDiscountView_;
    const std::shared_ptr<RZSaleTagView> saleTagView_;
    const std::shared_ptr<RZInsetLabel> rowCounterLabel_;
    std::shared_ptr<NSLayoutConstraint> nameBesideRibbon_;
    std::shared_ptr<Hotel> hotel_;
    bool hotelSelected_ = false;
};

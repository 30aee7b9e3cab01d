/*
 * Turns the state of a property page into table rows through one const call, makeRows(), whose
 * result the page hands to HotelPageTable::setRows(). Nothing is copied at construction: the data,
 * the actions, the table and the review object are kept by reference, so they must also exist for
 * as long as this object is used.
 */
#pragma once

#include "Core/PropertyPage/RZHotelViewControllerFillHelper.h"
#include "iPhoneUI/ViewControllers/Property/HotelPageTable.h"

class Hotel;
class HotelPageActions;
class HotelPageData;
class ReviewYourStay;

// Defines each row of the property page: when it is shown, what it shows and what a tap does. Must outlive its rows.
class HotelPageRows
{
public:
    HotelPageRows(const HotelPageData &data, HotelPageActions &actions, HotelPageTable &table,
                  ReviewYourStay &reviewYourStay)
        : data_(data), actions_(actions), table_(table), reviewYourStay_(reviewYourStay)
    {
    }

    // The data must have a property.
    HotelPageTable::Rows makeRows() const;

private:
    using Row = std::shared_ptr<HotelTableRow>;
    // Just declared here, which is enough for linkRow() to take it by reference, so its fields can
    // change without touching this header.
    struct Link;

    const Hotel &hotel() const;
    bool showsBusinessReviews() const;

    // Gives a list, not a single row, so that one type can stand for several rows or for none.
    HotelPageTable::Rows rowsOfType(RZHotelDataItemType type) const;
    Row titleRow() const;
    Row picturesRow() const;
    Row locationRow() const;
    Row businessSummaryRow() const;
    Row descriptionRow() const;
    Row highlightsRow() const;
    Row matchForYouRow() const;
    Row noCreditCardRow() const;
    Row noCreditCardTonightRow() const;
    Row roomsRow() const;
    HotelPageTable::Rows lumaroBenefitsRows() const;
    HotelPageTable::Rows reviewsRows() const;
    Row reviewYourStayRow() const;
    Row businessReviewsRow() const;
    Row datesRow() const;
    Row linkRow(const Link &link) const;
    Row businessFacilitiesRow() const;
    Row shareWechatRow() const;
    Row facilitiesRow() const;
    Row policiesRow() const;
    Row bestPriceGuaranteeRow() const;
    Row importantInformationRow() const;
    Row loadingRow() const;

    const HotelPageData &data_;
    HotelPageActions &actions_;
    HotelPageTable &table_;
    ReviewYourStay &reviewYourStay_;
};

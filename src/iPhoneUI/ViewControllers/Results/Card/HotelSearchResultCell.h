#pragma once

#include "iPhoneUI/ViewControllers/Results/Card/SwipeableHotelCell.h"

#include <QDate>

class HotelSearchResultBookedBeforeLabel;
class HotelSearchResultCardView;

// A result row: the property's card, with a note about the user's own stay above it.
class HotelSearchResultCell : public SwipeableHotelCell
{
public:
    // What the row shows besides the property itself.
    struct Details
    {
        int numberOfNights = 1;
        bool isFavorite = false;
        bool isDistanceViewVisible = true;
        QDate lastCheckin; // of the user's own stay there, past or future
    };

    static std::shared_ptr<HotelSearchResultCell> cellForTableView(UITableView &table);
    static double cellHeightForTable(const UITableView &table, const Hotel &hotel, const Details &details);
    // Cheap: returns the cached height or a default.
    static double estimateCellHeightForTable(const UITableView &table, const Hotel &hotel);
    static void purge();

    HotelSearchResultCell();

    void configureWithHotel(const std::shared_ptr<Hotel> &hotel, const Details &details);
    const std::shared_ptr<Hotel> &hotel() const override;
    void setIsFavorite(bool isFavorite) override;
    // Changes the row's height if no date was set before.
    void setLastCheckin(QDate day);

    void setHighlighted(bool highlighted, bool animated) override;
    void layoutSubviews() override;

private:
    UIView &cardView() const override;

    const std::shared_ptr<HotelSearchResultBookedBeforeLabel> bookedBeforeLabel_;
    const std::shared_ptr<HotelSearchResultCardView> card_;
    QDate lastCheckin_;
};

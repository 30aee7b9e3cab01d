#pragma once

#include "UI/Presentation/Cells/RZTableViewCell.h"

#include <QDate>

class Hotel;
class HotelSearchResultBookedBeforeLabel;
class HotelSearchResultCardView;
class UITableView;

// A property in the list of results: its card, and above it a word about the user's own stay there.
class HotelSearchResultCell : public RZTableViewCell
{
public:
    // What the row shows besides the property itself.
    struct Details
    {
        int numberOfNights = 1;
        bool isFavorite = false;
        bool isDistanceViewVisible = true;
        QDate lastCheckin; // of the user's own stay there, past or to come
    };

    static std::shared_ptr<HotelSearchResultCell> cellForTableView(UITableView &table);
    static double cellHeightForTable(const UITableView &table, Hotel &hotel, const Details &details);
    // Costs nothing: the height that the row had before, or else a usual one.
    static double estimateCellHeightForTable(const UITableView &table, const Hotel &hotel);
    static void purge();

    HotelSearchResultCell();

    void configureWithHotel(const std::shared_ptr<Hotel> &hotel, const Details &details);
    const std::shared_ptr<Hotel> &hotel() const;
    void setIsFavorite(bool isFavorite);
    // The row's height changes when there was no such day before.
    void setLastCheckin(QDate day);

    void setHighlighted(bool highlighted, bool animated) override;
    void layoutSubviews() override;

private:
    const std::shared_ptr<HotelSearchResultBookedBeforeLabel> bookedBeforeLabel_;
    const std::shared_ptr<HotelSearchResultCardView> card_;
    QDate lastCheckin_;
};

#pragma once

#include "Core/DataModel/Reservation/SearchBehindScreen.h"
#include "Core/Deals/RZContinent.h"
#include "Core/Deals/RZSecretDeal.h"
#include "Core/Stores/Hotels/RecentHotelDownloader.h"
#include "Core/Support/CurrencyCode.h"

#include <QDateTime>

inline constexpr const char *SecretDealsErrorDomain = "com.resvana.secretdeals";
inline constexpr int noDestinationsWithDeals = 1;

// The deals of one city for one stay, and the cities to choose from. Main thread only.
class RZSecretDealsViewModel : public Object
{
public:
    // Starts with the next weekend.
    RZSecretDealsViewModel();

    // Called when loading starts and when it ends, then with an error or without one.
    void setSecretDealsLoadingBlock(std::function<void(bool isLoading, const Error &error)> block)
    {
        loading_ = std::move(block);
    }
    // Called when the city, the dates or the deals have changed.
    void setSecretDealsReloadBlock(std::function<void()> block) { reload_ = std::move(block); }

    // Loads what is missing or older than an hour, for the next weekend once the check-in is past. Also call it to
    // repeat a failed request.
    void loadDataIfNeeded();
    // The choice returns to that of the shown deals.
    void cancelLoading();
    // Drops everything except the choice of city and dates, after a change of language or currency.
    void setNeedsUpdate();

    QDate startDate() const { return choice_.startDate; }
    QDate endDate() const { return choice_.endDate; }
    int numberOfNights() const { return int(startDate().daysTo(endDate())); }
    QString selectedDatesString() const;
    // These two search, unless nothing changes. When the search fails, the choice returns to that of the shown deals.
    void setDates(QDate startDate, QDate endDate);
    void setCity(const std::shared_ptr<const RZContinentCity> &city);
    // Null until the destinations have loaded.
    const std::shared_ptr<const RZContinentCity> &city() const { return choice_.city; }
    QUrl backgroundImageURL() const { return orEmpty(city()).imageURL(); }

    const RZJSONList<RZContinent> &continents() const { return continents_; }
    const RZJSONList<RZSecretDeal> &deals() const { return deals_; }
    // Whether the deals belong to the chosen city and dates.
    bool hasDeals() const { return shown_.has_value(); }
    // Of the deals' prices.
    const CurrencyCode &currency() const { return currency_; }

    // Makes the deal's stay the current search and downloads its property.
    using HotelCompletion = std::function<void(const std::shared_ptr<Hotel> &hotel, const Error &error)>;
    void loadHotelForDeal(const RZSecretDeal &deal, HotelCompletion completion);
    void cancelLoadingHotel()
    {
        hotelDownloader_.cancel();
        searchBehindDeal_.putBack();
    }
    // Call when the deal's property has closed.
    void putBackSearch() { searchBehindDeal_.putBack(); }

private:
    struct Choice
    {
        std::shared_ptr<const RZContinentCity> city;
        QDate startDate, endDate;
    };

    void chooseNextWeekend();
    void takeDestinations(const RZJSONList<RZContinent> &continents);
    void performSearch();
    void presentSearchResults(const RZJSONList<RZSecretDeal> &deals);
    void returnToShownChoice(const Error &error);
    void restoreSearchSettings();

    SearchBehindScreen searchBehindDeal_;
    Choice choice_;
    std::optional<Choice> shown_; // the choice that the deals belong to
    QDateTime loaded_;            // when the deals were loaded
    RZJSONList<RZContinent> continents_;
    RZJSONList<RZSecretDeal> deals_;
    CurrencyCode currency_;
    qint64 ufiToShow_ = 0; // selected again after the destinations have reloaded
    std::function<void(bool, const Error &)> loading_ = [](bool, const Error &) {};
    std::function<void()> reload_ = [] {};
    RequestHandle destinationsRequest_, dealsRequest_;
    RecentHotelDownloader hotelDownloader_;
};

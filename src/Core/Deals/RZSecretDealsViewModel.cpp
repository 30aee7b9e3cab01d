/*
 * Finds the deals of one city for one stay in two steps: the destinations, which provide a city,
 * and then that city's deals. choice_ is what is asked for and shown_ what the held deals belong
 * to; they differ while a search runs, and a failed or cancelled one copies shown_ back. Progress
 * goes out through loading_, changed data through reload_. A city is chosen whenever continents_
 * isn't empty, and performSearch depends on that.
 */
#include "Core/Deals/RZSecretDealsViewModel.h"

#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Deals/RZKGetDealsDestinationsRequestConfig.h"
#include "Core/Networking/Requests/Deals/RZKGetDealsRequestConfig.h"
#include "Core/Tracking/DeepLinkingAffiliate.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static constexpr const char *nativeDealsExperiment = "gta_native_secret_deals_iphone";

// The first day of the coming weekend, or of the one that begins today.
static QDate startOfNextWeekend()
{
    QDate day = Calendar::today();
    // Stops at a weekend day that follows a working day. On a Sunday, where Saturday and Sunday
    // are the weekend, it goes on to the next Saturday.
    while (!isWeekend(day) || isWeekend(day.addDays(-1)))
        day = day.addDays(1);
    return day;
}

RZSecretDealsViewModel::RZSecretDealsViewModel()
{
    chooseNextWeekend();
}

void RZSecretDealsViewModel::chooseNextWeekend()
{
    const QDate weekend = startOfNextWeekend();
    // The stay begins the day before the weekend: on a Wednesday, the coming Friday to Sunday is
    // chosen. If the weekend begins today, that day is past, so it becomes Saturday to Monday.
    choice_.startDate = weekend == Calendar::today() ? weekend : weekend.addDays(-1);
    choice_.endDate = choice_.startDate.addDays(2);
}

// Destinations

void RZSecretDealsViewModel::loadDataIfNeeded()
{
    if (startDate() < earliestCheckin()) {
        chooseNextWeekend();
        // Clears shown_ and continents_, so the checks below find nothing current and everything
        // loads again.
        setNeedsUpdate();
    }
    // Older deals can have become dearer or sold out.
    constexpr int hour = 3600;
    const bool isCurrent = shown_ && loaded_.secsTo(Calendar::now()) <= hour;
    if (destinationsRequest_ || dealsRequest_ || isCurrent)
        return;
    if (!continents_.empty())
        return performSearch();
    loading_(true, {});
    destinationsRequest_ = backend().sendRequestForArray<RZContinent>(
        RZKGetDealsDestinationsRequestConfig(), DispatchQueue::main(),
        [this](const RZJSONList<RZContinent> &continents, const Error &error) {
            // Success reports no end of loading here: takeDestinations goes on to the deals or
            // reports the end itself.
            if (error)
                loading_(false, error);
            else
                takeDestinations(continents);
        });
}

void RZSecretDealsViewModel::takeDestinations(const RZJSONList<RZContinent> &continents)
{
    const auto userCity = ResvanaLocationManager::sharedLocationManager()->currentCity();
    continents_.clear();
    for (const auto &received : continents) {
        if (received->cities.empty())
            continue;
        const auto continent = std::make_shared<RZContinent>(*received);
        if (userCity)
            continent->sortCitiesFromLocation(userCity->coordinate());
        else
            continent->sortCitiesWithAlpha();
        continents_.push_back(continent);
    }
    if (continents_.empty())
        return loading_(false, {SecretDealsErrorDomain, noDestinationsWithDeals});
    if (userCity) {
        trackCustomGoal(2, nativeDealsExperiment);
        // The cities are already sorted and no continent here is empty, so the first city is the
        // continent's nearest and its distance ranks the continent.
        std::ranges::stable_sort(continents_, {}, [&](const auto &continent) {
            return metersBetween(userCity->coordinate(), continent->cities.front()->coordinate());
        });
    }
    choice_.city = continents_.front()->cities.front();
    // The first city is only the default. The one remembered in ufiToShow_ replaces it if it is
    // still among the destinations.
    for (const auto &continent : continents_) {
        const auto earlier = std::ranges::find(continent->cities, ufiToShow_, &RZContinentCity::ufi);
        if (earlier != continent->cities.end())
            choice_.city = *earlier;
    }
    performSearch();
}

void RZSecretDealsViewModel::cancelLoading()
{
    destinationsRequest_.cancel();
    dealsRequest_.cancel();
    returnToShownChoice({});
}

void RZSecretDealsViewModel::setNeedsUpdate()
{
    // Read before the requests are cancelled, so that a screen that heard of the start also hears
    // of the end.
    const bool wasLoading = destinationsRequest_ || dealsRequest_;
    destinationsRequest_.cancel();
    dealsRequest_.cancel();
    if (choice_.city)
        ufiToShow_ = choice_.city->ufi;
    choice_.city = nullptr;
    shown_.reset();
    continents_.clear();
    deals_.clear();
    if (wasLoading)
        loading_(false, {});
    reload_();
}

// Choice

QString RZSecretDealsViewModel::selectedDatesString() const
{
    constexpr DateStyle older{"EEdMMM", DateStyle::Form::Template};
    return inDisplayFormat(startDate(), DisplayFormat::EEEdMMM, older) + " - "
        + inDisplayFormat(endDate(), DisplayFormat::EEEdMMM, older);
}

void RZSecretDealsViewModel::setDates(QDate startDate, QDate endDate)
{
    // Without shown deals the same dates still search, which repeats a failed request.
    if (shown_ && startDate == choice_.startDate && endDate == choice_.endDate)
        return;
    choice_.startDate = startDate;
    choice_.endDate = endDate;
    choice_.city ? performSearch() : loadDataIfNeeded();
}

void RZSecretDealsViewModel::setCity(const std::shared_ptr<const RZContinentCity> &city)
{
    if (shown_ && choice_.city && *city == *choice_.city)
        return;
    if (continents_.empty()) { // dropped since the user opened their list
        ufiToShow_ = city->ufi;
        return loadDataIfNeeded();
    }
    choice_.city = city;
    performSearch();
}

// Deals

void RZSecretDealsViewModel::performSearch()
{
    loading_(true, {});
    // A city carries only its continent's number, while the request takes the abbreviation. That
    // stays empty if no continent matches.
    const auto continent = std::ranges::find(continents_, choice_.city->continent_id, &RZContinent::continent_id);
    RZKGetDealsRequestConfig request(startDate(), endDate(),
                                     continent == continents_.end() ? QString() : (*continent)->continent_abbr,
                                     choice_.city->ufi);
    if (const auto affiliate = DeepLinkingAffiliate::instance(); affiliate.isValid())
        request.affiliateId = affiliate.affiliateId.toULongLong();
    // The response doesn't name the currency of its prices, so the request always does.
    const CurrencyCode &chosen = CurrencyManager::instance()->currency();
    const CurrencyCode currency = chosen ? chosen : CurrencyCode("EUR");
    request.currencyCode = currency;
    request.limit = 100;
    request.offset = 0;
    dealsRequest_ =
        backend().send<RZSecretDealResponse>(request, [this, currency](const auto &response, const Error &error) {
            if (error)
                return returnToShownChoice(error);
            // This is the currency captured when the request was sent. It changes only together
            // with the deals, so after a failure the old prices keep theirs.
            currency_ = currency;
            presentSearchResults(response->result);
        });
}

void RZSecretDealsViewModel::presentSearchResults(const RZJSONList<RZSecretDeal> &deals)
{
    // Set before the callbacks run, so that hasDeals() and deals() already describe the new result
    // in them.
    shown_ = choice_;
    loaded_ = Calendar::now();
    deals_ = deals;
    reload_();
    loading_(false, {});
}

void RZSecretDealsViewModel::returnToShownChoice(const Error &error)
{
    // Before the first deals there is nothing to return to, so the choice stays and a repeated
    // request uses it.
    if (shown_)
        choice_ = *shown_;
    reload_();
    loading_(false, error);
}

// A deal's property

void RZSecretDealsViewModel::restoreSearchSettings()
{
    RZSearchOptions search;
    search.setCheckin(startDate());
    search.setCheckout(endDate());
    search.setDestination(choice_.city->locationCity());
    search.setOrderBy("price");
    searchBehindDeal_.change([&](Resvana &stay) { stay.restoreSearch(search); });
}

void RZSecretDealsViewModel::loadHotelForDeal(const RZSecretDeal &deal, HotelCompletion completion)
{
    restoreSearchSettings();
    hotelDownloader_.getRecentHotels({deal.hotel_id}, false,
                                     [=, id = deal.hotel_id, this](const HotelsByID &hotels, const Error &error) {
                                         trackCustomGoal(1, nativeDealsExperiment);
                                         const auto hotel = hotels.find(id);
                                         // Covers a failed download as well as an answer without
                                         // this property. The search is put back before the
                                         // completion runs.
                                         if (hotel == hotels.end())
                                             searchBehindDeal_.putBack();
                                         completion(hotel == hotels.end() ? nullptr : hotel->second, error);
                                     });
}

/*
 * Drives the secret deals view model against the test servers with the clock set by hand, and
 * checks the dates, city and deals it shows after loads, failures, cancellations and updates. A
 * test usually makes the model, loads it, changes the city, dates, clock or server, and waits
 * until the loading block reports the end. The model keeps the destinations, and the data source
 * tests search that same list. Faults stay in force until they are cleared or used up, so the
 * order of injecting, loading and clearing matters.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Deals/RZDealsDestinationDataSource.h"
#include "Core/Deals/RZSecretDealsViewModel.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/PlainText.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Support/Driver.h"
#include "servers/Methods/CallObserver.h"

namespace {

class SecretDealsModelTests : public ServersUnderTest
{
protected:
    // The dates offered at first depend on today, so the clock is set before a model exists. The
    // fixed dates in the tests below, such as a check-in on 17 December, count on this day.
    SecretDealsModelTests() { Calendar::setNow(QDateTime({2026, 12, 16}, {12, 0}, Qt::UTC)); } // a Wednesday

    // Tests that need a special clock or server fault for the first load set it before their first
    // call of load(). Calling make() again replaces the model, so the next load starts without
    // destinations.
    void make()
    {
        model = std::make_shared<RZSecretDealsViewModel>();
        model->setSecretDealsLoadingBlock([this](bool loads, const Error &error) {
            isLoading = loads;
            lastError = error;
        });
        model->setSecretDealsReloadBlock([this] { ++reloads; });
    }
    void load()
    {
        // When the model has nothing to load, isLoading stays false and the wait ends at once, so
        // load() can be called at any point of a test.
        model->loadDataIfNeeded();
        waitForModel();
    }
    void waitForModel()
    {
        // The loading block must already have reported true when this is called. Otherwise the
        // flag is still false and the test goes on before the response.
        driver.waitUntil([this] { return !isLoading; });
    }
    // Takes the first city of the first section after filtering, or null when no name matches. It
    // filters a data source of its own, so the model's list is left alone.
    std::shared_ptr<const RZContinentCity> cityNamed(const QString &name) const
    {
        RZDealsDestinationDataSource cities(model->continents());
        cities.filterhWithSearchTerm(name);
        return cities.cityAt(0, 0);
    }

    Driver driver;
    std::shared_ptr<RZSecretDealsViewModel> model;
    bool isLoading = false;
    Error lastError;
    int reloads = 0;
};

} // namespace

TEST_F(SecretDealsModelTests, StartsWithNextWeekend)
{
    // A Saturday still starts the weekend on the same day, but on Sunday the 20th it is over and
    // the start moves to Friday the 25th.
    const struct
    {
        int today, start;
    } cases[] = {{16, 18}, {18, 18}, {19, 19}, {20, 25}}; // of December: Wednesday, Friday, Saturday, Sunday
    for (const auto &one : cases) {
        Calendar::setNow(QDateTime({2026, 12, one.today}, {12, 0}, Qt::UTC));
        const RZSecretDealsViewModel fresh;
        EXPECT_EQ(fresh.startDate(), QDate(2026, 12, one.start)) << one.today;
        EXPECT_EQ(fresh.numberOfNights(), 2);
    }
    // The loop leaves the clock at Sunday the 20th, so two nights from Friday the 25th end on the
    // 27th.
    EXPECT_EQ(withoutCommas(RZSecretDealsViewModel().selectedDatesString()), "Fri 25 Dec - Sun 27 Dec");
}

TEST_F(SecretDealsModelTests, ReturnsToNextWeekendOnceCheckinIsPast)
{
    make();
    load();
    const auto chosen = model->continents().back()->cities.back();
    model->setCity(chosen);
    waitForModel();
    model->setDates({2026, 12, 17}, {2026, 12, 20});
    waitForModel();
    // Check-in is today now, which is not yet past, so the chosen dates have to stay.
    Calendar::setNow(QDateTime({2026, 12, 17}, {12, 0}, Qt::UTC));
    load();
    EXPECT_EQ(model->startDate(), QDate(2026, 12, 17));

    // A day later the check-in on the 17th is past. The next weekend starts this very Friday, so
    // the dates become the 18th with two nights instead of the three chosen.
    Calendar::setNow(QDateTime({2026, 12, 18}, {12, 0}, Qt::UTC));
    // The first search with the new dates fails. The deals of the old dates must not stay on show,
    // and the next load has to search again without losing the chosen city.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getDeals"}});
    load();
    EXPECT_TRUE(model->deals().empty());
    servers().faults().clear();
    load();
    EXPECT_EQ(model->startDate(), QDate(2026, 12, 18));
    EXPECT_EQ(model->numberOfNights(), 2);
    // Compares the values, not the pointers, so it also holds if the destinations were loaded
    // again into new objects.
    EXPECT_EQ(*model->city(), *chosen);
    EXPECT_FALSE(model->deals().empty());
}

TEST_F(SecretDealsModelTests, LoadsDealsAgainAfterAnHour)
{
    make();
    load();
    ASSERT_FALSE(model->deals().empty());
    const QDate start = model->startDate(), end = model->endDate();
    // A copy, because the model's list is replaced by the later load and the old price is needed
    // for comparison.
    const RZSecretDeal deal = *model->deals().front();
    // Looks the property up by its ID, since its place in the list may change with the price. A
    // property that is gone gives 0, which fails the comparisons below instead of reading past the
    // end.
    const auto price = [&] {
        const auto &deals = model->deals();
        const auto found = std::ranges::find(deals, deal.hotel_id, [](const auto &each) { return each->hotel_id; });
        return found == deals.end() ? 0 : (*found)->price;
    };
    // The server has the higher price from here on, but the deals are still fresh, so this load
    // keeps the old one.
    control("raisePrices", {{"hotel_id", deal.hotel_id}});
    load();
    EXPECT_EQ(price(), deal.price);

    // One day is well over an hour, yet 17 December is still before the check-in on the 18th. So
    // the deals are loaded again while the dates stay.
    Calendar::setNow(Calendar::now().addDays(1));
    load();
    EXPECT_GT(price(), deal.price);
    EXPECT_EQ(model->startDate(), start);
    EXPECT_EQ(model->endDate(), end);
}

TEST_F(SecretDealsModelTests, ShowsDealsOfFirstCity)
{
    make();
    load();
    EXPECT_FALSE(lastError);
    ASSERT_FALSE(model->continents().empty());
    // The same object is expected here, not just an equal city: the model picks its first city out
    // of the list it shows.
    EXPECT_EQ(model->city(), model->continents().front()->cities.front());
    ASSERT_FALSE(model->deals().empty());
    const RZSecretDeal &deal = *model->deals().front();
    EXPECT_GT(deal.price, 0);
    EXPECT_FALSE(deal.imageURL().isEmpty());
}

TEST_F(SecretDealsModelTests, OrdersDestinationsByDistanceFromUser)
{
    const auto lisbon = std::make_shared<City>(1, "Lisbon", CountryCode("pt"), CLLocationCoordinate2D{38.7, -9.1});
    // Set before the model loads, because the order of the destinations depends on it.
    ResvanaLocationManager::sharedLocationManager()->setCurrentCity(lisbon);
    make();
    load();
    // Cities are sorted within their continent, so the first one is the nearest. Comparing these
    // first cities in turn shows that the continents are ordered by their nearest city.
    double continentBefore = 0;
    for (const auto &continent : model->continents()) {
        const auto distance = [&](const auto &city) { return metersBetween(lisbon->coordinate(), city->coordinate()); };
        EXPECT_TRUE(std::ranges::is_sorted(continent->cities, {}, distance));
        EXPECT_GE(distance(continent->cities.front()), continentBefore);
        continentBefore = distance(continent->cities.front());
    }
    // The manager is shared and outlives this test, so the city is taken back to keep it from
    // ordering the lists of later tests.
    ResvanaLocationManager::sharedLocationManager()->setCurrentCity(nullptr);
}

TEST_F(SecretDealsModelTests, ReturnsToShownCityWhenSearchFails)
{
    make();
    load();
    const auto shown = model->city();
    // Copies the list, so that it can be compared after the failed search has ended.
    const auto deals = model->deals();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getDeals"}});
    // Only the search for deals fails. The model must drop the new city and go back to the one
    // whose deals it still shows.
    model->setCity(model->continents().back()->cities.back());
    waitForModel();
    EXPECT_TRUE(lastError);
    EXPECT_EQ(model->city(), shown);
    EXPECT_TRUE(model->deals() == deals);

    servers().faults().clear();
    // Choosing the same city again has to start a new search; the failed attempt must not count as
    // the city already shown.
    model->setCity(model->continents().back()->cities.back());
    waitForModel();
    EXPECT_FALSE(lastError);
    EXPECT_EQ(model->city(), model->continents().back()->cities.back());
}

TEST_F(SecretDealsModelTests, CancelledSearchKeepsShownCity)
{
    make();
    model->loadDataIfNeeded();
    // Cancels the very first load, before there is any city or deal. The loading block must report
    // the end within the call, as nothing waits here.
    model->cancelLoading();
    EXPECT_FALSE(isLoading);
    // With the first load cancelled, changing the dates must be enough to get deals.
    model->setDates({2027, 1, 4}, {2027, 1, 8});
    waitForModel();
    ASSERT_TRUE(model->hasDeals());

    const auto shown = model->city();
    // Now there are deals to fall back on: cancelling must restore the shown city at once and keep
    // its deals.
    model->setCity(model->continents().back()->cities.back());
    model->cancelLoading();
    EXPECT_FALSE(isLoading);
    EXPECT_EQ(model->city(), shown);
    EXPECT_FALSE(model->deals().empty());
}

TEST_F(SecretDealsModelTests, RepeatsFirstSearchAfterFailure)
{
    make();
    // The destinations still arrive and only the deals fail, so the second load must notice that
    // the search is missing.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getDeals"}});
    load();
    EXPECT_TRUE(lastError);
    EXPECT_FALSE(model->hasDeals());
    servers().faults().clear();
    load();
    EXPECT_TRUE(model->hasDeals());
}

TEST_F(SecretDealsModelTests, ReportsMissingDestinations)
{
    // A continent without cities offers nothing to choose, so it has to give the same error as an
    // empty list.
    const QVariantMap emptyContinent{{"continent_id", 1}, {"cities", QVariantList()}};
    for (const QVariantList &continents : {QVariantList(), QVariantList{emptyContinent}}) {
        // The fault answers one call only, so the first round leaves nothing behind for the
        // second.
        injectFault({{"fault", "body"}, {"body", continents}, {"calls", "mobile.getDealsDestinations"}, {"times", 1}});
        make();
        load();
        EXPECT_TRUE(lastError.is(SecretDealsErrorDomain, noDestinationsWithDeals));
    }
}

TEST_F(SecretDealsModelTests, KeepsCityAndDropsRunningSearchOnUpdate)
{
    make();
    load();
    const auto chosen = model->continents().back()->cities.back();
    model->setCity(chosen);
    waitForModel();
    // Starts a search that is still running when the update below is asked for. The update must
    // end it at once and clear the deals.
    model->setDates({2027, 1, 4}, {2027, 1, 8});
    CurrencyManager::instance()->setCurrency(CurrencyCode("JPY"));
    model->setNeedsUpdate();
    EXPECT_FALSE(isLoading);
    EXPECT_TRUE(model->deals().empty());
    load();
    // The city and the stay of four nights, from 4 to 8 January, outlast the update, while the
    // currency is read anew.
    EXPECT_EQ(*model->city(), *chosen);
    EXPECT_EQ(model->numberOfNights(), 4);
    EXPECT_EQ(model->currency(), CurrencyCode("JPY"));
}

TEST_F(SecretDealsModelTests, LoadsDestinationsAgainForCityChosenAfterUpdate)
{
    make();
    load();
    const auto chosen = model->continents().back()->cities.back();
    int requests = 0;
    // Watches the calls that reach the servers; the comparison adds 1 for a request for
    // destinations and 0 for others.
    servers().world().state<CallObserver>().receive = [&](const ServerCall &call) {
        requests += call.method() == "mobile.getDealsDestinations";
    };
    // The city is chosen once while the model is idle after an update and once while destinations
    // are on their way. Either way one request must do: the first case has to start it, the second
    // must not send another.
    for (const bool areLoading : {false, true}) {
        requests = 0;
        model->setNeedsUpdate();
        if (areLoading)
            model->loadDataIfNeeded();
        model->setCity(chosen);
        waitForModel();
        EXPECT_EQ(*model->city(), *chosen);
        EXPECT_FALSE(model->deals().empty());
        EXPECT_FALSE(model->continents().empty());
        EXPECT_EQ(requests, 1);
    }
}

TEST_F(SecretDealsModelTests, LoadsPropertyOfDealWithItsStay)
{
    make();
    load();
    ASSERT_FALSE(model->deals().empty());
    const RZSecretDeal deal = *model->deals().front();
    std::shared_ptr<Hotel> hotel;
    // Errors are ignored here: after a failure the property would stay null and the wait below
    // would not be fulfilled.
    model->loadHotelForDeal(deal, [&](const std::shared_ptr<Hotel> &found, const Error &) { hotel = found; });
    driver.waitUntil([&] { return hotel != nullptr; });
    EXPECT_EQ(hotel->name, deal.hotel_name);
    // Loading the property also writes the stay of the deal into the current Resvana: the model's
    // dates and its city.
    const Resvana &stay = *Resvana::currentResvana();
    EXPECT_EQ(stay.checkin(), model->startDate());
    EXPECT_EQ(stay.checkout(), model->endDate());
    EXPECT_EQ(stay.destination()->ID(), model->city()->ufi);
}

TEST_F(SecretDealsModelTests, OpensDealOfLastNightWhileItCanBeReserved)
{
    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    make();
    load();
    const QDate lastNight = Calendar::today();
    model->setDates(lastNight, lastNight.addDays(1));
    waitForModel();
    // Half past midnight in the calendar's zone: the check-in is yesterday by date, but the night
    // can still be reserved. The load must not move the dates to the next weekend as it does for
    // other past check-ins.
    Calendar::setNow(QDateTime(lastNight.addDays(1), {0, 30}, Calendar::zone()).toUTC());
    load();
    // There is no wait for the property, so the stay has to be set before this call returns.
    model->loadHotelForDeal(*model->deals().front(), [](const auto &, const Error &) {});
    EXPECT_EQ(Resvana::currentResvana()->checkin(), lastNight);
    EXPECT_EQ(Resvana::currentResvana()->numberOfNights(), 1);
}

TEST_F(SecretDealsModelTests, FindsDestinationsByName)
{
    make();
    load();
    RZDealsDestinationDataSource cities(model->continents());
    const int continents = int(model->continents().size());
    EXPECT_EQ(cities.numberOfContinents(), continents);
    const auto first = model->continents().front()->cities.front();
    // Upper case here and lower case below show that the search ignores case.
    cities.filterhWithSearchTerm(first->name.toUpper());
    EXPECT_EQ(cities.numberOfContinents(), 1);
    EXPECT_EQ(cities.cityAt(0, 0), first);
    // While searching, the matches form a section without a title.
    EXPECT_TRUE(cities.continentNameForSection(0).isEmpty());
    EXPECT_TRUE(cityNamed("cancun"));
    cities.filterhWithSearchTerm("xqzvw");
    EXPECT_TRUE(cities.isNoResults());
    // Even without a result the section counts one row, but no city belongs to it. Callers must
    // expect null for a row that was counted. An empty list of continents behaves alike.
    EXPECT_EQ(cities.numberOfCitiesForSection(0), 1);
    EXPECT_FALSE(cities.cityAt(0, 0));
    cities.filterhWithSearchTerm({});
    EXPECT_EQ(cities.numberOfContinents(), continents);
    EXPECT_EQ(RZDealsDestinationDataSource({}).numberOfCitiesForSection(0), 1);
}

TEST(SecretDealTests, DiscountIsRoundedAndNeverNegative)
{
    const struct
    {
        // 66.5 of 100 is 33.5 percent off, which rounds up to 34. A price of 100 over a rate of 80
        // would give -25 and is held at 0. A rate of 0 gives 0 without a division.
        double price, rackRate;
        int percents;
    } cases[] = {{80, 100, 20}, {66.5, 100, 34}, {100, 100, 0}, {100, 80, 0}, {80, 0, 0}};
    for (const auto &one : cases) {
        RZSecretDeal deal;
        deal.price = one.price;
        deal.rack_rate = one.rackRate;
        EXPECT_EQ(deal.discountPercents(), one.percents) << one.price;
    }
}

/*
 * Opens the transport screen for a hotel in Lisbon and checks which options, ride estimates and
 * messages it shows. The fixture points RZUberManager at the test servers, while DesktopWithRides
 * replaces the application and records the URL that ordering a ride opens. Tests set the
 * experiment variant, the fault or the missing ride application first and call openScreen
 * afterwards, since the screen is built from that state.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/TransportInfo/RZHotelTransportInfoViewController.h"

#include <QUrlQuery>

namespace {

class DesktopWithRides : public UIApplication
{
public:
    // Schemes other than "uber" are refused even while hasRideApplication is true.
    bool canOpenURL(const QUrl &url) const override { return hasRideApplication && url.scheme() == "uber"; }
    bool openURL(const QUrl &url) override
    {
        opened = url;
        return true;
    }

    bool hasRideApplication = true;
    QUrl opened;
};

class TransportInfoTests : public ServersUnderTest
{
protected:
    TransportInfoTests()
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        RZUberManager::setService(QUrl(servers().description()["ridesUrl"].toString()));
        // The ampersand and the hash both have a meaning of their own in a URL, so this name only
        // survives the hand-over if it is escaped.
        hotel->name = "Bed & Breakfast #1";
        // Seven decimals, one more than the URL carries: 38.7139157 is expected there as
        // 38.713916.
        hotel->location = {38.7139157, -9.1394679};
    }

    static RZHotelTransportOption departure(const QString &name, const CLLocationCoordinate2D &location)
    {
        const RZHotelTransportRoute metro{RZHotelTransportType::Metro,   "Metro", "Take the red line and change once.",
                                          Price{2, CurrencyCode("EUR")}, 6,       35};
        return {name, name, {}, location, {metro}};
    }

    void openScreen()
    {
        const auto options = std::make_shared<RZHotelTransportOptions>();
        // The airport lies a few kilometres from the hotel and gets an estimate. Madrid, in the
        // taxi group, is some 500 km away, which is too far for a ride.
        options->optionsFromAirport = {departure("Lisbon Airport", {38.7742, -9.1342})};
        options->optionsByTaxi = {departure("Madrid", {40.4, -3.7})};
        hotel->transportOptions = options;
        RZCompletedResvana reservation;
        reservation.hotel = hotel;
        driver.open(std::make_shared<ResvanaNavigationController>(
            std::make_shared<RZHotelTransportInfoViewController>(reservation)));
    }

    void orderStandardRide()
    {
        driver.waitFor("17 min").tap();
        driver.waitFor("Choose a ride");
        driver.settle();
        Driver::saveScreenshot("transport-rides");
        driver.tap("Standard");
        EXPECT_FALSE(driver.sees("Choose a ride"));
    }

    DesktopWithRides desktop;
    Driver driver;
    const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
};

} // namespace

TEST_F(TransportInfoTests, ShowsOneGroupAtATimeAndNoRidesWithoutTheApplication)
{
    // With variant 1 the ride is offered only if the application can be opened. With variant 2 it
    // is offered either way, and the sign-up page stands in for a missing application.
    const ExperimentVariant ifInstalled("ios_show_uber_transport_option", 1);
    desktop.hasRideApplication = false;
    openScreen();
    EXPECT_TRUE(driver.sees("Lisbon Airport"));
    EXPECT_FALSE(driver.sees("Station"));
    EXPECT_FALSE(driver.sees("Order a ride"));
    driver.tap("Taxi");
    EXPECT_TRUE(driver.sees("Madrid"));
    EXPECT_FALSE(driver.sees("Lisbon Airport"));
}

TEST_F(TransportInfoTests, HandsTheChosenRideToTheApplication)
{
    const ExperimentVariant ifInstalled("ios_show_uber_transport_option", 1);
    openScreen();
    driver.waitFor("17 min");
    Driver::saveScreenshot("transport");
    injectFault({{"fault", "drop"}, {"calls", "*rides*"}}); // the second request is answered from the cache
    orderStandardRide();

    EXPECT_TRUE(desktop.opened.toString().startsWith("uber://?client_id="));
    // Parameter names such as dropoff[nickname] arrive with encoded brackets. Turning "%5B" into
    // "_" and dropping "%5D" gives dropoff_nickname, which can be looked up simply. The
    // replacement works on the encoded form, so the escaped characters inside values stay escaped
    // until queryItemValue decodes them.
    const QUrlQuery query(QUrl::fromEncoded(desktop.opened.toEncoded().replace("%5B", "_").replace("%5D", "")));
    EXPECT_EQ(query.queryItemValue("dropoff_nickname", QUrl::FullyDecoded), "Bed & Breakfast #1");
    EXPECT_EQ(query.queryItemValue("dropoff_latitude"), "38.713916");
    EXPECT_EQ(query.queryItemValue("pickup_longitude"), "-9.134200");
    EXPECT_EQ(query.queryItemValue("product_id"), "standard");
    // The start is given by coordinates, so there must be no bare "pickup" parameter beside them.
    EXPECT_FALSE(query.hasQueryItem("pickup"));
}

TEST_F(TransportInfoTests, OpensTheSignUpPageWithoutTheApplication)
{
    const ExperimentVariant always("ios_show_uber_transport_option", 2);
    desktop.hasRideApplication = false;
    openScreen();
    orderStandardRide();
    EXPECT_EQ(desktop.opened.path(), "/rides/sign-up");
    EXPECT_EQ(QUrlQuery(desktop.opened).queryItemValue("languagecode"), "en");
}

TEST_F(TransportInfoTests, ExplainsWhyThereIsNoEstimate)
{
    const ExperimentVariant always("ios_show_uber_transport_option", 2);
    // The fault is used up by one matching call. The airport's estimate fails, and the request for
    // the taxi group then gets a real answer, which is a refusal because of the distance.
    injectFault({{"fault", "html"}, {"calls", "*rides*"}, {"times", 1}});
    openScreen();
    driver.waitFor("The price couldn't be estimated.");
    driver.tap("Taxi");
    driver.waitFor("This is too far for a ride.");

    hotel->location = {40.4, -30};
    Error refusal;
    RZUberManager manager("en");
    // Start and destination are the same point in the Atlantic, so the distance is zero and can't
    // be the reason for the refusal.
    const RequestHandle atSea = manager.getPrice(hotel->location, hotel->location,
                                                 [&](const RideEstimates &, const Error &error) { refusal = error; });
    // The handle turns false when the request is over. The callback writes to a local variable, so
    // the test has to wait here before reading it.
    driver.waitUntil([&] { return !atSea; });
    EXPECT_EQ(refusal.code(), RZUberErrorNotAvailable);
}

TEST_F(TransportInfoTests, FollowsLanguageInChosenTab)
{
    openScreen();
    driver.tap("Taxi");
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    UIApplication::languageChanged();
    driver.settle();
    EXPECT_TRUE(driver.sees("Flughafen"));
    // Madrid belongs to the taxi group, so seeing it after the switch to German shows that the
    // chosen tab was kept.
    EXPECT_TRUE(driver.sees("Madrid"));
}

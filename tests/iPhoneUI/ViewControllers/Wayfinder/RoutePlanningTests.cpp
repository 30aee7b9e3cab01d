/*
 * Checks how a route to a hotel is handed to a maps application and how its start is picked.
 * PlanRouteController gets a hotel, a screen to present on and a completion; MapsTestApplication
 * records the URLs it opens, and keepResult collects the outcomes. With one maps application the
 * URL is opened at once, with two the user is asked first. The picker is tested apart from this,
 * with geocoders that the test answers by hand.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Wayfinder/DestinationMap/RZDestOSMapViewController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/RoutePlanning/LocationPickerViewController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/RoutePlanning/PlanRouteController.h"

#include <QUrlQuery>

namespace {

class MapsTestApplication : public UIApplication
{
public:
    bool openURL(const QUrl &url) override
    {
        // Recorded even if canOpen is false, so the list holds attempts and not just successes.
        opened.push_back(url);
        return canOpen;
    }
    // Only the scheme of Google Maps depends on the flag. While it is false there is a single
    // application to choose, and no question is asked.
    bool canOpenURL(const QUrl &url) const override { return url.scheme() != "comgooglemaps" || hasGoogleMaps; }

    std::vector<QUrl> opened;
    bool hasGoogleMaps = false, canOpen = true;
};

class RoutePlanningTests : public ServersUnderTest
{
protected:
    RoutePlanningTests()
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        hotel->hotel_id = 7;
        // The ampersand, the hash and the letters outside ASCII show whether names are escaped in
        // URLs and pages.
        hotel->name = "Fish & Chips #1 Çağ";
        hotel->location = {38.7, -9.1};
        driver.open(std::make_shared<UINavigationController>(screen));
    }

    PlanRouteController::Completion keepResult()
    {
        // An empty result means that no application was opened, be it through cancelling or
        // because opening failed.
        return [this](std::optional<MapsApplication> opened) { results.push_back(opened); };
    }
    // As the maps application reads them.
    QString argument(const char *name) const
    {
        // A bare semicolon is treated as a separator too, so one that wasn't escaped would cut the
        // value short. The replacement is made on the encoded query, where an escaped semicolon is
        // still "%3B" and stays part of its value. At least one URL must have been opened before.
        QString query = application.opened.back().query(QUrl::FullyEncoded);
        return QUrlQuery(query.replace(';', '&')).queryItemValue(name, QUrl::FullyDecoded);
    }

    using Results = std::vector<std::optional<MapsApplication>>;

    MapsTestApplication application;
    Driver driver;
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
    // Initialized from hotel and screen, which therefore have to stay declared above it.
    const PlanRouteController planner{hotel, *screen, "confirmation"};
    Results results;
};

// Remembers the text it was asked for and never answers. The test plays the answers itself by
// calling the picker's geocoder methods.
class FakeGeocoder : public Geocoder
{
public:
    void find(const QString &text) override { searched = text; }
    using Geocoder::delegate;
    QString searched;
};

} // namespace

TEST_F(RoutePlanningTests, OpensOnlyMapsApplicationAtOnce)
{
    planner.showLocationWithCompletion(keepResult());
    EXPECT_EQ(results, Results{MapsApplication::Apple});
    ASSERT_EQ(application.opened.size(), 1u);
    EXPECT_EQ(argument("q"), hotel->name);
    EXPECT_EQ(argument("ll"), "38.700000,-9.100000");
    // Loads the opened URL to check that the page shows the name in full, with its ampersand
    // escaped for HTML, along with a drawing.
    const QByteArray page = load({.url = application.opened.back()}).body;
    EXPECT_TRUE(page.contains("<h2>Fish &amp; Chips #1 Çağ</h2>") && page.contains("<svg")) << page.left(500).data();
    application.canOpen = false;
    planner.showLocationWithCompletion(keepResult());
    EXPECT_EQ(results.back(), std::nullopt);
}

TEST_F(RoutePlanningTests, LeavesOutUnknownStart)
{
    planner.planRouteWithCompletion(keepResult());
    // A missing parameter and an empty one both read as an empty string here.
    EXPECT_EQ(argument("saddr"), "");
    EXPECT_EQ(argument("directionsmode"), "driving");
    planner.planRouteFromLocationCoordinate({38.8, -9.2}, keepResult());
    EXPECT_EQ(argument("saddr"), "38.800000,-9.200000");
    EXPECT_EQ(results.size(), 2u);
}

TEST_F(RoutePlanningTests, UsesAddressWithoutPosition)
{
    // Without coordinates the hotel's address takes their place: in "addr" when showing the
    // location, in "daddr" when planning a route. More text may follow the address, hence
    // startsWith.
    hotel->location = {};
    hotel->address = "Rua & Travessa 1";
    planner.showLocationWithCompletion(keepResult());
    EXPECT_EQ(argument("ll"), "");
    EXPECT_TRUE(argument("addr").startsWith(hotel->address));

    application.hasGoogleMaps = true;
    planner.planRouteWithCompletion(keepResult());
    driver.settle();
    driver.tap(button("Google Maps"));
    EXPECT_TRUE(argument("daddr").startsWith(hotel->address));
}

TEST_F(RoutePlanningTests, AsksWhichApplicationToUse)
{
    application.hasGoogleMaps = true;
    planner.planRouteFromLocationCoordinate({38.8, -9.2}, keepResult());
    // The completion has to wait for the user's choice.
    EXPECT_TRUE(results.empty());
    driver.settle();
    driver.tap(button("Google Maps"));
    driver.settle();
    EXPECT_EQ(results, Results{MapsApplication::Google});
    EXPECT_EQ(application.opened.back(),
              QUrl("comgooglemaps://?saddr=38.800000,-9.200000&daddr=38.700000,-9.100000&directionsmode=driving"));
    planner.showLocationWithCompletion(keepResult());
    driver.settle();
    driver.tap(button("Cancel"));
    driver.settle();
    EXPECT_EQ(results.back(), std::nullopt);
    // Still the one URL from the first route, so cancelling opened nothing.
    EXPECT_EQ(application.opened.size(), 1u);
}

TEST_F(RoutePlanningTests, DestinationMapRecordsHowDirectionsEnded)
{
    const auto stay = std::make_shared<RZCompletedResvana>();
    stay->hotel = hotel;
    driver.open(std::make_shared<UINavigationController>(std::make_shared<RZDestOSMapViewController>(stay)));
    driver.settle();
    Driver::saveScreenshot("Destination map");
    driver.tap(button("Walking directions"));
    // Up to here opening succeeds, so the directions button is followed by the "apple" label. From
    // now on it fails, and the tap on the hotel's pin is followed by "cancel", though nobody
    // cancelled.
    application.canOpen = false;
    driver.tap(ViewQuery(QAccessible::Button, hotel->name));
    QStringList taps;
    for (const QVariantMap &event : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event)) {
        if (event["action"] == "destination_os_view_tapped")
            taps += event["label"].toString();
    }
    EXPECT_EQ(taps,
              QStringList({"inapp_map_directions_button", "inapp_map_directions_apple", "inapp_map_directions_pin",
                           "inapp_map_directions_cancel"}));
}

TEST_F(RoutePlanningTests, CancelledPickerOpensNothing)
{
    planner.planRouteFromOtherLocationWithCompletion(keepResult());
    driver.settle();
    driver.tap(button("Cancel"));
    driver.settle();
    EXPECT_EQ(results, Results{std::nullopt});
    EXPECT_TRUE(application.opened.empty());
    EXPECT_FALSE(screen->presentedViewController());
}

TEST_F(RoutePlanningTests, PickerSearchesFromThirdLetterAndReplacesFailedGeocoder)
{
    std::vector<std::shared_ptr<FakeGeocoder>> geocoders;
    std::optional<CLLocationCoordinate2D> picked;
    // The first geocoder is made before any text is typed, and another one after a failure. The
    // vector shares ownership of each, so the test can still look at one that the picker has
    // dropped.
    const auto picker = std::make_shared<LocationPickerViewController>(
        [&](LocationPickerViewController &, const auto &place) { picked = place; },
        [&] { return geocoders.emplace_back(std::make_shared<FakeGeocoder>()); });
    driver.open(std::make_shared<UINavigationController>(picker));
    driver.settle();
    driver.type("Li");
    // Two letters are too few for a search.
    EXPECT_EQ(geocoders[0]->searched, "");
    driver.type("s");
    EXPECT_EQ(geocoders[0]->searched, "Lis");
    // After the failure the picker must have fetched a second geocoder, and the next letter goes
    // to that one with the whole text, not just the "b".
    picker->geocoderDidFailWithError(*geocoders[0], {});
    ASSERT_EQ(geocoders.size(), 2u);
    driver.type("b");
    EXPECT_EQ(geocoders[1]->searched, "Lisb");
    // The first place has neither a country nor a country code, and it must not be listed.
    picker->geocoderFinishedWithResults(*geocoders[1],
                                        {{"Nowhere", "", "", {0, 5}}, {"Lisbon", "Portugal", "pt", {38.7, -9.1}}});
    driver.settle();
    Driver::saveScreenshot("Start of a route");
    EXPECT_FALSE(driver.sees("Nowhere"));
    driver.tap("Lisbon");
    // Without the inner parentheses the preprocessor would split the coordinate at its comma.
    EXPECT_EQ(picked, (CLLocationCoordinate2D{38.7, -9.1}));
}

/*
 * Presents the destination picker over a plain screen and acts as its delegate, so that tests can
 * use it by hand and look at what it reports. The constructor prepares the geocoder and the known
 * cities and shows the opener; open() then makes a new picker on each call. A choice comes back
 * through the delegate and stays in the fixture when the picker is opened again.
 */
#pragma once

#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Positioning/CLGeocoder.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Support/Driver.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewController.h"

// The destination picker, presented by a screen that dismisses it. The history is empty.
class DestinationsUnderTest : public ServersUnderTest,
                              public ScreensUnderTest,
                              public Object,
                              public SelectDestinationViewControllerDelegate
{
protected:
    DestinationsUnderTest()
    {
        CLGeocoder::setService(QUrl(servers().description()["geocoderUrl"].toString()));
        KnownCities::instance().load();
        // Tests take the first match from the known cities without a check, so loading has to end
        // before a test body runs.
        driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
        driver.open(opener);
    }

    void open()
    {
        screen = std::make_shared<SelectDestinationViewController>(this);
        opener->presentViewController(screen, true);
        driver.settle();
    }
    void close()
    {
        screen->dismissView();
        driver.settle();
    }
    QStringList rows()
    {
        QStringList rows;
        for (const Control &row : driver.findAll(QAccessible::ListItem))
            rows << row.name();
        return rows;
    }
    void waitForResponse()
    {
        driver.waitUntil([this] { return !driver.sees("In progress"); });
        driver.settle();
    }

    void selectDestinationViewControllerDidSelectDestination(SelectDestinationViewController &screen,
                                                             const std::shared_ptr<const Location> &location) override
    {
        // The choice outlives the picker because the fixture shares ownership of the location.
        chosen = location;
        screen.dismissView();
    }
    // Unlike a chosen destination, a test hotel does not dismiss the picker, so the test has to
    // call close().
    void selectDestinationViewControllerDidSelectTestHotel(SelectDestinationViewController &, qint64 id) override
    {
        testHotel = id;
    }

    const std::shared_ptr<UIViewController> opener = std::make_shared<UIViewController>();
    std::shared_ptr<SelectDestinationViewController> screen;
    std::shared_ptr<const Location> chosen;
    qint64 testHotel = 0;
};

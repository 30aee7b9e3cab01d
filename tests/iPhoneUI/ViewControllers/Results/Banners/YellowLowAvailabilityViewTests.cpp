/*
 * Checks when the low availability banner takes up space and how it words the reserved share. The
 * banner gets a percentage, a low availability flag, a destination and a dismissed state, and the
 * driver settles before its height and texts are read. The wording depends on the kind of place
 * and on whether the device is a tablet.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/YellowLowAvailabilityView.h"

#include "Core/DataModel/Locations/City.h"
#include "Platform/Foundation/Device.h"
#include "Support/Driver.h"
#include "UI/ScreensUnderTest.h"

#include <gtest/gtest.h>

namespace {

// Differs from a city only in its location type, so with the same ID and coordinates the banner
// has to say "around" instead of "in".
struct AddressInTown : City
{
    using City::City;
    LocationType locationType() const override { return LocationType::ReverseGeocoded; }
};

class YellowLowAvailabilityViewTests : public ScreensUnderTest
{
protected:
    // Leaves the height unconstrained, so the banner can shrink to 0 when it has nothing to show.
    std::shared_ptr<YellowLowAvailabilityView> open()
    {
        const auto banner = std::make_shared<YellowLowAvailabilityView>();
        const auto screen = std::make_shared<UIView>(QRectF(0, 0, 375, 667));
        screen->addSubview(banner);
        activate({
            banner->top() == screen->top(),
            banner->leading() == screen->leading(),
            banner->trailing() == screen->trailing(),
        });
        driver.open(screen);
        return banner;
    }

    const CLLocationCoordinate2D somewhere{38.7, -9.1};
};

} // namespace

TEST_F(YellowLowAvailabilityViewTests, IsVisibleWhileAvailabilityIsLowAndNotDismissed)
{
    struct Delegate : Object, YellowLowAvailabilityViewDelegate
    {
        void dismissedYellowLowAvailabilityView(YellowLowAvailabilityView &) override { ++dismissals; }
        int dismissals = 0;
    };
    const auto delegate = std::make_shared<Delegate>();
    const auto banner = open();
    banner->setDelegate(delegate);
    // A percentage alone does not show the banner; its height stays 0 until low availability is
    // set.
    banner->setAvailabilityPercentage(12.3);
    driver.settle();
    EXPECT_EQ(banner->frame().height(), 0);
    EXPECT_EQ(driver.names(), QStringList());

    banner->setHasLowAvailability(true);
    driver.settle();
    EXPECT_GE(banner->frame().height(), 44);
    driver.tap(button("Close"));
    EXPECT_EQ(banner->frame().height(), 0);
    EXPECT_EQ(delegate->dismissals, 1);

    // Taking back the dismissal is enough to show the banner again, since low availability is
    // still set.
    banner->setDismissed(false);
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Close")));
}

TEST_F(YellowLowAvailabilityViewTests, ShowsReservedShareAndDestination)
{
    const auto lisbon = std::make_shared<City>(5, "Lisbon", CountryCode("pt"), somewhere);
    const auto address = std::make_shared<AddressInTown>(5, "Rua Augusta 1", CountryCode("pt"), somewhere);
    const struct
    {
        bool isTablet;
        std::shared_ptr<const Location> place;
        const char *text;
    } cases[] = {
        {false, lisbon, "87% reserved in Lisbon"},
        {false, address, "87% reserved around Rua Augusta 1"},
        {false, nullptr, "87% reserved around you"},
        {true, lisbon, "87% of properties in Lisbon are reserved for your dates"},
        {true, address, "87% of properties around Rua Augusta 1 are reserved for your dates"},
        {true, nullptr, "87% of properties around you are reserved for your dates"},
    };
    for (const auto &[isTablet, place, text] : cases) {
        Device::setTablet(isTablet);
        const auto banner = open();
        banner->setDestination(place);
        // This is the available share: 100 - 12.3 = 87.7, which the texts give as 87, rounded
        // down.
        banner->setAvailabilityPercentage(12.3);
        banner->setHasLowAvailability(true);
        driver.settle();
        EXPECT_TRUE(driver.sees(text)) << text;
        // Checks both directions: at least 100 points on a tablet, less than that on a phone.
        EXPECT_EQ(banner->frame().height() >= 100, isTablet);
    }
}

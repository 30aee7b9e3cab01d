#include "Catalogue/AllCataloguePages.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Positioning/CLGeocoder.h"
#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

namespace {

class PlacesPageTests : public ServersUnderTest
{
protected:
    PlacesPageTests()
    {
        CLGeocoder::setService(QUrl(servers().description()["geocoderUrl"].toString()));
        driver_.open(componentCatalogue(allCataloguePages()));
        driver_.tap("Places");
    }

    Driver driver_;
};

TEST_F(PlacesPageTests, FindsPlaceByPrefix)
{
    driver_.find(field()).type("par");
    driver_.waitFor("Paris");
    driver_.saveScreenshot("Places, typing");
}

TEST_F(PlacesPageTests, NearbyPlacesFollowDeviceLocation)
{
    driver_.waitFor("Lisbon – ");
    driver_.tap("Vienna");
    driver_.waitFor("Vienna – ");
    driver_.saveScreenshot("Places, in Vienna");
    driver_.tap("Denied");
    driver_.waitFor("The location is unknown.");
}

} // namespace

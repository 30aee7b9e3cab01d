/*
 * Gives the tests of guide screens a downloaded guide, a stay to go with it and a record of what
 * the screens open. The constructor stores the guide first, then adds the stay, and then registers
 * doubles for sections and routes that write a line into opened instead of showing the real
 * screen. Tests build a page from guide, pass it to show() and compare opened with the texts they
 * expect.
 */
#pragma once

#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "UI/Guides/GuideSections.h"
#include "UI/Guides/RZNestedScrollViewController.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/PendingImages.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"

// Stands in for a section of the guide: a list of numbers.
class SectionDouble : public UITableViewController, public RZNestedScrollViewController
{
public:
    explicit SectionDouble(int rows) : rows_(rows) {}

    // The table itself is the scroll view, so a page that nests this section scrolls its rows
    // directly.
    UIScrollView &scrollView() override { return *tableView(); }
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return rows_; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        const auto cell = std::make_shared<UITableViewCell>();
        cell->textLabel()->setText(QString("Row %1").arg(path.row));
        return cell;
    }

private:
    const int rows_;
};

// Fixture with a stored guide and a stay in its city. Other features are replaced by doubles.
class LandingPagesUnderTest : public GuidesUnderTest, protected ScreensUnderTest
{
protected:
    LandingPagesUnderTest()
    {
        // The guide has to be downloaded before the store can return it in the next line.
        EXPECT_FALSE(download(city, GuideComponent::Content).error());
        guide = store().getCityGuideForUFI(city).value();
        guide.resvana = GuideStay{.resvanaID = "123",
                                  .checkIn = {2030, 5, 1},
                                  .checkOut = {2030, 5, 4},
                                  .guideCityUFI = city,
                                  .originalCityUFI = city,
                                  .hotelName = "Harbour Hotel",
                                  .hotelLocation = guide.city.location};
        // Covers the sections numbered below MapPreview. The number is captured by value, so each
        // double reports its own, such as "section 5".
        for (int section = 0; section < int(GuideSection::MapPreview); ++section)
            providers_.push_back(provideGuideSection(GuideSection(section), [this, section](const CityGuide &) {
                opened << QString("section %1").arg(section);
                return std::make_shared<SectionDouble>(40);
            }));
        providers_.push_back(provideRoute<GuideMapRoute>([this](UIViewController &, const GuideMapRoute &route) {
            opened << (route.isFocusedOnHotel ? "map of hotel" : "map");
            return true;
        }));
        providers_.push_back(provideRoute<GuidePlaceRoute>([this](UIViewController &, const GuidePlaceRoute &route) {
            opened << QString("place %1").arg(route.identifier);
            return true;
        }));
        ApplicationServices::plugIn(application);
    }

    // Opens the page and returns once its images have loaded. The second settle lets the page take
    // in images that arrived during the wait, so frames read afterwards no longer move.
    void show(const std::shared_ptr<UIViewController> &page)
    {
        driver.open(std::make_shared<ResvanaNavigationController>(page));
        driver.settle();
        driver.waitUntil([&] { return !hasPendingImages(*page->view()); });
        driver.settle();
    }

    CityGuide guide;
    QStringList opened;
    // Initialised before the constructor's body runs, which plugs it in. Tests change its network
    // state through this pointer.
    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();

private:
    // Declared last and therefore destroyed first, while opened, which the handlers write to,
    // still exists.
    std::vector<Subscription> providers_;
};

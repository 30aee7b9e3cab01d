/*
 * Checks how opening a route finds its handler and when a push or presentation is refused. The
 * fixture shows a list inside a navigation controller, and makePage() supplies the factory that
 * handlers use to build pages. Tests provide a handler, open PageRoute values from the list and
 * compare the result with the titles in created.
 */
#include "UI/Navigation/Router.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Device.h"
#include "Support/Driver.h"
#include "UI/Navigation/FeatureRegistry.h"

#include <gtest/gtest.h>

namespace {

struct PageRoute
{
    QString title;
};

class RouterTests : public testing::Test
{
protected:
    RouterTests() { driver.open(navigation); }

    // The title is noted when a page is built, so created also reveals pages made for a route that
    // was then refused.
    auto makePage()
    {
        return [this](const PageRoute &route) {
            created.append(route.title);
            return std::make_shared<UIViewController>();
        };
    }

    Driver driver;
    const std::shared_ptr<UIViewController> list = std::make_shared<UIViewController>();
    const std::shared_ptr<UINavigationController> navigation = std::make_shared<UINavigationController>(list);
    QStringList created;
};

} // namespace

TEST_F(RouterTests, OpensNothingWithoutHandler)
{
    Subscription handler = provideRoute<PageRoute>(pushing(makePage()));
    // An ended subscription takes its handler away, and opening the route then returns false.
    handler.end();
    EXPECT_FALSE(open(*list, PageRoute{}));
}

TEST_F(RouterTests, RefusesPushFromCoveredScreen)
{
    const Subscription handler = provideRoute<PageRoute>(pushing(makePage()));
    EXPECT_TRUE(open(*list, PageRoute{"first tap"}));
    // Comes without a pause after the first tap, when the list is already covered. No page may be
    // built for it.
    EXPECT_FALSE(open(*list, PageRoute{"second tap"}));
    EXPECT_EQ(navigation->viewControllers().size(), 2u);
    EXPECT_EQ(created, QStringList{"first tap"});
}

TEST_F(RouterTests, PresentsOneScreenAtATime)
{
    const Subscription handler = provideRoute<PageRoute>(presenting(makePage()));
    // This controller is not on screen, so it cannot present anything.
    EXPECT_FALSE(open(*std::make_shared<UIViewController>(), PageRoute{"off screen"}));
    EXPECT_TRUE(open(*list, PageRoute{"first tap"}));
    EXPECT_FALSE(open(*list, PageRoute{"second tap"}));
    driver.settle();
    list->dismissViewController(true);
    // The animated dismissal is still running here. The new page must be accepted anyway and be
    // there once all has settled.
    EXPECT_TRUE(open(*list, PageRoute{"while dismissing"}));
    driver.settle();
    EXPECT_TRUE(list->presentedViewController());
    EXPECT_EQ(created, (QStringList{"first tap", "while dismissing"}));
}

TEST_F(RouterTests, PrefersTabletHandlerOnTabletOnly)
{
    // The two handlers return different values, so the result of open() tells which one ran.
    const Subscription tablet = provideRoute<PageRoute>([](auto &, auto &) { return true; }, RouteDevices::Tablet);
    const Subscription all = provideRoute<PageRoute>([](auto &, auto &) { return false; });
    Device::setTablet(true);
    EXPECT_TRUE(open(*list, PageRoute{}));
    Device::setTablet(false);
    EXPECT_FALSE(open(*list, PageRoute{}));
}

TEST(FeatureRegistryTests, SortsMenuEntriesAndOmitsUnlistedOnes)
{
    // Entries are added out of order, and the middle one has a condition that returns false, so it
    // must be missing from the sorted menu.
    FeatureRegistry app;
    app.addMenuEntry({200, "last", "home"_tag, {}, {}});
    app.addMenuEntry({150, "hidden", "home"_tag, {}, {}, false, [] { return false; }});
    app.addMenuEntry({100, "first", "home"_tag, {}, {}});
    QStringList identifiers;
    for (const TopLevelScreen &entry : app.menuEntries())
        identifiers.append(entry.identifier);
    EXPECT_EQ(identifiers, (QStringList{"first", "last"}));
}

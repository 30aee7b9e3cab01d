/*
 * Puts a hotel results screen on top of a titled root inside the navigation controller that the
 * driver shows, for tests of the list. openList has to run before table and the screenshot helper,
 * because navigation and screen are null until then. restartSearch is static and touches neither
 * of them.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/PhotosOnScreen.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"

// The results of a search for two people in Salzburg, opened from a search form.
class ResultsListUnderTest : public ResultsUnderTest
{
protected:
    void openList()
    {
        const auto form = std::make_shared<UIViewController>();
        form->setTitle("Where to?");
        navigation = std::make_shared<ResvanaNavigationController>(form);
        driver.open(navigation);
        screen = std::make_shared<HotelResultsPresentationController>();
        navigation->pushViewController(screen, true);
        driver.settle();
    }

    // Dereferences what it finds, so the screen's view must already hold a table.
    UITableView &table() const { return *subviewOfClass<UITableView>(*screen->view(), true); }

    static void restartSearch()
    {
        results().clear();
        results().search(stay().searchOptions(), "test");
    }

    void saveScreenshotWithPhotos(const QString &name)
    {
        driver.waitUntil([this] { return hasAllPhotos(*driver.window()); });
        // Settles again because photos that have just arrived may still be changing the layout.
        driver.settle();
        Driver::saveScreenshot(name);
    }

    std::shared_ptr<ResvanaNavigationController> navigation;
    std::shared_ptr<HotelResultsPresentationController> screen;
};

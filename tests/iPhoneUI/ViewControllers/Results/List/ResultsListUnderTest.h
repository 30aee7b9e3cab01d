#pragma once

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Scrolling/UITableView.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Images/URLImageView.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"

// Is read as its language is.
class TranslatedApplication : public UIApplication
{
public:
    bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
};

// The results of a search for two people in Salzburg, opened from a search form.
class ResultsListUnderTest : private TranslatedApplication, public ResultsUnderTest
{
protected:
    ~ResultsListUnderTest() override
    {
        speak("en");
        setPreferredContentSizeCategory(UIContentSizeCategory::Large);
        results().setSortType(HotelSortType::Popularity);
    }

    static void speak(const char *language) { ResvanaI18N::setCurrentLanguageCode(LanguageCode(language)); }

    void openList(const RZResvanaSearchSettings &settings = {})
    {
        const auto form = std::make_shared<UIViewController>();
        form->setTitle("Where to?");
        navigation = std::make_shared<ResvanaNavigationController>(form);
        driver.open(navigation);
        screen = std::make_shared<HotelResultsPresentationController>(settings);
        navigation->pushViewController(screen, true);
        driver.settle();
    }

    UITableView &table() const { return *subviewOfClass<UITableView>(*screen->view(), true); }

    static void searchAnew()
    {
        results().clear();
        results().search(stay().searchOptions(), "test");
    }

    void savePictureWithPhotos(const QString &name)
    {
        driver.waitUntil([this] {
            bool isComplete = true;
            enumerateSubviews(*driver.window(), [&](UIView &view) {
                const auto photo = dynamic_cast<URLImageView *>(&view);
                isComplete &= !photo || !photo->isLoading();
            });
            return isComplete;
        });
        driver.settle();
        Driver::savePicture(name);
    }

    std::shared_ptr<ResvanaNavigationController> navigation;
    std::shared_ptr<HotelResultsPresentationController> screen;
};

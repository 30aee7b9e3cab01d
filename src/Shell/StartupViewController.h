/*
 * Declares the start screen, which holds the search settings, acts as the search form's delegate
 * and opens the hotel results when the form asks for them.
 */
#pragma once

#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Platform/Views/UIStackView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/TranslatedScreen.h"
#include "iPhoneUI/ViewControllers/Search/SearchOptionsDelegate.h"

// The start screen.
class StartupViewController : public UIViewController, public TranslatedScreen, public SearchOptionsDelegate
{
public:
    StartupViewController();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void languageChange() override;

    // Null if there is no search form.
    SearchOptionsViewController *search() const;

private:
    std::shared_ptr<UIView> makePicture();
    void showSellingPoints();
    void showHotels(SearchOptionsViewController &form) override;

    // Both columns exist from construction on, before the view is loaded.
    std::shared_ptr<UIStackView> parts_, sellingPoints_;
    RZResvanaSearchSettings searchSettings_;
    Subscription figuresChange_;
};

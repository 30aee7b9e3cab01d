#include "iPadUI/Start/StartupViewController_iPad.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "iPadUI/Start/TabletSearchForm.h"
#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

StartupViewController_iPad::StartupViewController_iPad()
    : form_(std::make_shared<TabletSearchForm>()),
      placesOfInterest_(std::make_shared<RZPlacesOfInterestPresentationController>(this))
{
}

StartupViewController_iPad::~StartupViewController_iPad() = default;

void StartupViewController_iPad::viewDidLoad()
{
    IPadViewController::viewDidLoad();
    setTitle(translatedStringForTag("search"));
    setAutomaticallyAdjustsScrollViewInsets(false);
    view()->setBackgroundColor(resvanaGrayColor05());
    addChildViewController(form_);
    arrange();
    form_->didMoveToParentViewController(this);
}

void StartupViewController_iPad::arrange()
{
    constexpr double widestForm = 680, margin = 20;
    const auto picture = makeStartPicture(), form = form_->view();
    const auto strip = placesOfInterest_->presentationView();
    addConstrainedSubviews(*view(), {picture, form, strip});
    activate({
        picture->top() == view()->top(),
        picture->leading() == view()->leading(),
        picture->trailing() == view()->trailing(),
        picture->bottom() == strip->top() - margin,
        form->centerX() == picture->centerX(),
        form->width() <= widestForm,
        (form->width() == view()->width() - 2 * margin).withPriority(UILayoutPriorityRequired - 1),
        // High enough to leave room for the popovers and the keyboard.
        (form->centerY() == picture->centerY() - 60).withPriority(UILayoutPriorityDefaultLow - 1),
        form->top() >= topLayoutGuide()->bottom() + margin,
        strip->leading() == view()->leading(),
        strip->trailing() == view()->trailing(),
        strip->top() >= form->bottom() + 2 * margin,
        (strip->bottom() == view()->bottom() - margin).withPriority(UILayoutPriorityDefaultHigh - 1),
    });
}

void StartupViewController_iPad::viewWillAppear(bool animated)
{
    IPadViewController::viewWillAppear(animated);
    placesOfInterest_->prepareToShow();
}

void StartupViewController_iPad::viewDidDisappear(bool animated)
{
    IPadViewController::viewDidDisappear(animated);
    placesOfInterest_->prepareToHide();
}

void StartupViewController_iPad::languageChange()
{
    IPadViewController::languageChange();
    setTitle(translatedStringForTag("search"));
    form_->languageChange();
    placesOfInterest_->updatePresentationSubviews();
}

void StartupViewController_iPad::didSelectRecentSearch()
{
    open(*this, SearchLocationRoute{Resvana::currentResvana()->destination()});
}

void StartupViewController_iPad::cancelled()
{
    form_->closeCalendar();
    IPadViewController::cancelled();
}

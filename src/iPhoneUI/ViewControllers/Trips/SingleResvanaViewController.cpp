/*
 * Shows one reservation's page in a scroll view and keeps it up to date. A child controller holds
 * the page, while this screen supplies the data, the title and the scrolling. Data goes through
 * setResvana, both when the screen is about to appear and when the store announces a change. It
 * then asks for a new layout, because other content can need another height.
 */
#include "iPhoneUI/ViewControllers/Trips/SingleResvanaViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Trips/Page/ResvanasListResvanaViewController.h"

SingleResvanaViewController::SingleResvanaViewController(const std::shared_ptr<RZCompletedResvana> &resvana,
                                                         ResvanaPageContext context)
    : resvana_(resvana), scrollView_(std::make_shared<UIScrollView>()),
      resvanaViewController_(std::make_shared<ResvanasListResvanaViewController>(context))
{
    // Observes from construction on, so a change is also taken in while another screen covers this
    // one.
    storeObserver_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification,
                                                 [this](const Notification &) { resvanasUpdated(); });
}

void SingleResvanaViewController::viewDidLoad()
{
    scrollView_->setBackgroundColor(Qt::white);
    scrollView_->setDelaysContentTouches(false);
    view()->addSubview(scrollView_);

    resvanaViewController_->setResvanaActionsViewState(ResvanaActionsViewState::AllShown);
    // When the page's preferred size changes, this leads back to viewDidLayoutSubviews, which
    // measures the page again.
    resvanaViewController_->setPreferredContentSizeChangedHandler(guarded(this, [this] { view()->setNeedsLayout(); }));
    addChildViewController(resvanaViewController_);
    scrollView_->addSubview(resvanaViewController_->view());
    resvanaViewController_->didMoveToParentViewController(this);
    // The empty title leaves the back button of a screen pushed from here without text.
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
}

void SingleResvanaViewController::viewWillAppear(bool)
{
    // A presented screen needs a button to close it, while a pushed one can be left by going back.
    if (presentingViewController())
        addDismissButton(*this);
    setResvana(resvana_);
    GoogleAnalyticsHelper::trackScreen("Single upcoming resvana");
    GoogleAnalyticsHelper::trackEvent("Upcoming widget open", "Upcoming widget");
}

void SingleResvanaViewController::viewDidAppear(bool)
{
    scrollView_->flashScrollIndicators();
}

void SingleResvanaViewController::viewDidLayoutSubviews()
{
    UIView &page = *resvanaViewController_->view();
    scrollView_->setFrame(view()->bounds());
    // The page takes its full height, whatever the screen's. In a view 600 high, a page of 900
    // makes the content 900 high, which leaves 300 to scroll.
    page.setFrame({{}, page.sizeThatFits(view()->bounds().size())});
    scrollView_->setContentSize(page.bounds().size());
}

void SingleResvanaViewController::setResvana(const std::shared_ptr<RZCompletedResvana> &resvana)
{
    // Must not be null: the next line reads the city from it.
    resvana_ = resvana;
    setTitle(localizedIosPbYourStayInCity(resvana->hotelCity));
    resvanaViewController_->setResvana(resvana);
    view()->setNeedsLayout();
}

void SingleResvanaViewController::resvanasUpdated()
{
    // The store is searched by the reservation's id. If it has no such reservation, the page keeps
    // the one it shows and the failure is tracked.
    if (const auto stored = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvana_->resvana_id))
        setResvana(stored);
    else
        GoogleAnalyticsHelper::trackEvent("PB - Get updated resvana failed", "Post Resvana Error");
}

/*
 * Runs a list of a hotel's reviews that grows page by page, can be filtered and can be scrolled to
 * one chosen review. The table asks for a page through needsNextPage, the pager loads it and
 * reports to didLoadPage(), and the table then shows the new rows. While target_ is set,
 * didLoadPage() also calls continueSearch(), which either ends the search or loads another page,
 * so a search is a loop that runs through the pager's callback. Changing the filter or starting
 * another search ends the current one first.
 */
#include "iPhoneUI/ViewControllers/Reviews/HotelReviewsViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/VisibleViewController.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ClassicReviewCells.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewCardCells.h"

// Without search options, the travel purpose stays as the features' own page options have it.
static ReviewPageOptions pageOptionsFor(const ReviewListFeatures &features)
{
    ReviewPageOptions options = features.pageOptions();
    if (const auto &search = HotelResults::instance().searchOptions())
        options.travelPurpose = search->inferredTravelPurpose();
    return options;
}

// The unfiltered list has the bare title. With a title "Reviews" and a filter titled "Couples",
// the result is "Reviews - Couples".
static QString reviewsTitle(const ReviewerFilter &filter)
{
    const QString title = translatedStringForTag("hotel_reviews_title");
    return filter == ReviewerFilter::allReviewers() ? title : title + " - " + filter.title();
}

// Members are initialized in the order of their declaration: hotel_, features_, pager_, table_.
// Each one here uses only those before it, so reordering them in the class would pass on objects
// that don't exist yet. The hotel must not be null, because it is dereferenced for the pager.
HotelReviewsViewController::HotelReviewsViewController(std::shared_ptr<Hotel> hotel)
    : hotel_(std::move(hotel)),
      pager_(*hotel_, pageOptionsFor(features_), [this](const Error &error) { didLoadPage(error); }),
      table_(std::make_shared<ReviewsTable>(pager_, features_, makeCells()))
{
    setTitle(reviewsTitle(filter()));
    navigationItem(*this).setRightBarButtonItem(barButton("filters", [this] { showActionPicker(); }));
    table_->needsNextPage = [this] { loadNextPage(); };
    observeNotifications();
}

// The redesign takes precedence: with both flags set, the cards are used. This runs while table_
// is being initialized, so it may rely only on members declared before table_.
std::unique_ptr<ReviewCells> HotelReviewsViewController::makeCells()
{
    if (features_.redesignEnabled)
        return std::make_unique<ReviewCardCells>(*this, features_, hotel_->localizedName());
    if (features_.showsReviewTitles)
        return std::make_unique<ClassicReviewCells<RZReviewCell>>();
    return std::make_unique<ClassicReviewCells<ReviewCell>>();
}

void HotelReviewsViewController::observeNotifications()
{
    observations_.on(HotelWasUpdatedNotification, [this](const Notification &update) {
        const auto newer = std::dynamic_pointer_cast<const Hotel>(update.object);
        // An updated hotel is a different object that compares equal to the old one. Only the
        // pointer is exchanged; nothing is redrawn until something reads hotel_ again.
        if (newer && *newer == *hotel_)
            hotel_ = std::const_pointer_cast<Hotel>(newer);
    });
    observations_.on(UIApplicationDidEnterBackgroundNotification, [this] {
        // A reviews screen that is covered by another one doesn't count as the place where the
        // user left.
        if (currentlyVisibleViewController().get() == this)
            trackPredefinedGoal("mobile_user_exits_app_from_reviews_page");
    });
}

void HotelReviewsViewController::languageDidChange()
{
    setTitle(reviewsTitle(filter()));
    if (table_->showsNoScoreHeader())
        table_->showNoScoreHeader(hotel_->localizedName());
    table_->showFromTop();
}

// Appearance

bool HotelReviewsViewController::presentWithCloseButton(UIViewController &from)
{
    return presentScreen(from, [this] {
        navigationItem(*this).setLeftBarButtonItem(barButton("close", [this] { dismissViewController(true); }));
        auto navigation = inFormSheet(sharedPointerTo(*this));
        // The navigation controller is what gets presented, so it has to carry the size that this
        // screen prefers.
        navigation->setPreferredContentSize(preferredContentSize());
        return navigation;
    });
}

void HotelReviewsViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    if (features_.showsNoScoreHeaderView && !hasEnoughReviews(*hotel_))
        table_->showNoScoreHeader(hotel_->localizedName());
}

void HotelReviewsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Hotel Reviews");
}

void HotelReviewsViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    trackStage(1, "ugc_review_management_response_iphone");
    RZUFFunnelTrafficTracking::trackUserArriveToReviews(*Resvana::currentResvana()->searchOptions());
}

void HotelReviewsViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // The picker may have been added to the navigation controller's view, which stays when this
    // screen goes, so it doesn't disappear by itself.
    filterPicker_.dismiss(animated);
}

void HotelReviewsViewController::willMoveToParentViewController(UIViewController *parent)
{
    UIViewController::willMoveToParentViewController(parent);
    hideBackButtonTitle(*this, parent);
}

// Paging

void HotelReviewsViewController::loadNextPage()
{
    pager_.loadNextPage();
    // Comes after the pager's call, because the button follows isLoading().
    enableFilterButtonIfIdle();
}

void HotelReviewsViewController::didLoadPage(const Error &error)
{
    enableFilterButtonIfIdle();
    if (error) {
        // The target stays, so the next page resumes the search.
        table_->stopSpinner();
        loadingSheet_.hide();
        showErrorWithRetry(error, guarded(this, [this] {
                               table_->showNewPage(); // starts the spinner if the loading row is on the screen
                               loadNextPage();
                           }));
        return;
    }
    if (pager_.firstPageMissedFilter())
        showMessage(translatedStringForTag("review_sort_failed_message", filter().title()));
    // The table must take in the new rows before continueSearch() asks whether one of them can be
    // scrolled to the top.
    table_->showNewPage();
    if (target_)
        continueSearch();
}

void HotelReviewsViewController::enableFilterButtonIfIdle()
{
    navigationItem(*this).rightBarButtonItem()->setEnabled(!pager_.isLoading());
}

// Filtering

void HotelReviewsViewController::showActionPicker()
{
    UINavigationController *const navigation = navigationController(*this);
    // Inside a navigation controller the picker goes into that controller's view, which also
    // contains the navigation bar.
    filterPicker_.show(navigation ? *navigation->view() : *view(), filter(),
                       [this](const ReviewerFilter &picked) { applyFilter(picked); });
}

void HotelReviewsViewController::applyFilter(const ReviewerFilter &filter)
{
    // Picking the current filter again keeps the loaded reviews, the scroll position and a running
    // search.
    if (filter == pager_.filter())
        return;
    endSearch();
    pager_.setFilter(filter);
    setTitle(reviewsTitle(filter));
    table_->showFromTop();
    // By now filter() returns the new filter, so an override of filterDidChange() can read it.
    filterDidChange();
    loadNextPage();

    const QString type = filter.reviewerType();
    EventLog::skrell("reviews_filtered", type.isEmpty() ? QVariantMap() : QVariantMap{{"filter type", type}});
}

// Searching for a review

void HotelReviewsViewController::loadTillReview(const HotelReviewSelection &selection)
{
    using enum HotelReviewSelection::Kind;
    endSearch();
    switch (selection.kind) {
    case None: return;
    case BusinessTravellers: return applyFilter(ReviewerFilter::businessTravellers());
    // The pager has to know the ID before the search loads its next page, so that the request can
    // ask for this review.
    case ReviewID: pager_.setCustomReviewID(selection.value); break;
    case Position: break;
    }
    // A Position of -1 would otherwise pass the check in rowOfTarget(), since -1 is less than any
    // size, and come back as row -1.
    if (selection.value < 0)
        return;
    target_ = selection;
    continueSearch();
}

// Requires target_ to be set. Positions count from 0: with 20 reviews loaded, 19 gives row 19,
// while 20 gives nothing until another page has arrived.
std::optional<int> HotelReviewsViewController::rowOfTarget() const
{
    if (target_->kind == HotelReviewSelection::Kind::ReviewID)
        return pager_.indexOfReview(target_->value);
    return target_->value < std::ssize(pager_.reviews()) ? std::optional(int(target_->value)) : std::nullopt;
}

void HotelReviewsViewController::continueSearch()
{
    // Rows are measured at the table's width.
    view()->layoutIfNeeded();
    const std::optional<int> row = rowOfTarget();
    // The server delivers a requested review early, so one that hasn't arrived by now doesn't exist.
    constexpr int mostReviewsSearched = 100;
    // The limit holds only for IDs. If pages brought 25 reviews each, a search for an ID would
    // give up after the fourth page without it, whereas a search for a position would go on.
    const bool isMissing = !row && target_->kind == HotelReviewSelection::Kind::ReviewID
        && std::ssize(pager_.reviews()) >= mostReviewsSearched;
    // Having the row isn't enough, because a row close to the end can't reach the top until more
    // rows follow it. If row 18 of 20 is wanted, another page is loaded first. Once everything is
    // loaded, the table scrolls to the row anyway, and a target that was never found leaves the
    // list where it is.
    if (pager_.finishedLoading() || isMissing || (row && table_->canScrollToTop(*row))) {
        if (row)
            table_->scrollToReview(*row);
        endSearch();
        return;
    }
    loadingSheet_ =
        ApplicationServices::shared().showLoading(translatedStringForTag("please_wait"), guarded(this, [this] {
                                                      // The pager is cancelled first so that it is idle
                                                      // when the table asks for a page again. Clearing the
                                                      // target before that keeps the new page from
                                                      // resuming the search.
                                                      pager_.cancel();
                                                      endSearch();
                                                      table_->showNewPage(); // its loading row asks for a page again
                                                      enableFilterButtonIfIdle();
                                                  }));
    loadNextPage();
}

// Also called when no search is running, as by applyFilter(), and then changes nothing.
void HotelReviewsViewController::endSearch()
{
    target_.reset();
    loadingSheet_.hide();
}

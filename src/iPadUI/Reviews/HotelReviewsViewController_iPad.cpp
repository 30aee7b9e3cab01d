/*
 * Adds a score panel and a guidelines button to the shared reviews screen. The base class supplies
 * the table and the filter; this class puts the panel above the table and passes filter changes on
 * to it. The summary header scrolls with the table, and its button fetches the guidelines and
 * shows them over the window.
 */
#include "iPadUI/Reviews/HotelReviewsViewController_iPad.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Reviews/List/ReviewGuidelines.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Properties/ReviewsDisclaimer.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Reviews/Headers/HotelReviewsDisclaimerView.h"

HotelReviewsViewController_iPad::HotelReviewsViewController_iPad(const std::shared_ptr<Hotel> &hotel)
    : HotelReviewsViewController(hotel),
      scorePanel_(std::make_shared<ReviewScorePanel>(hotel, ReviewScoreBreakdown::ofHotel(*hotel))),
      summaryHeader_(std::make_shared<HotelReviewSummaryTableHeaderViewLeftAlign>(hotel->reviewScoreBreakdown))
{
    setPreferredContentSize({660, 768});
    // No extended edges, so the panel at the top starts below a navigation bar and not under it.
    setEdgesForExtendedLayout({});
}

void HotelReviewsViewController_iPad::viewDidLoad()
{
    HotelReviewsViewController::viewDidLoad();
    // The header is given the preferred width of 660 up front, with no height yet.
    summaryHeader_->setFrame({0, 0, preferredContentSize().width(), 0});
    summaryHeader_->setBackgroundColor(resvanaGrayColor05());
    summaryHeader_->setShowsScores(false); // they are in the panel
    summaryHeader_->setHotel(hotel());
    summaryHeader_->actionButtonTapped = guarded(this, [this] { showGuidelines(); });
    reviewsTable()->setTableHeaderView(summaryHeader_);

    const auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(resvanaGrayColor03());
    addFillingSubview(*view(), columnOf({scorePanel_, separator, reviewsTable()}));
    // The panel and the hairline have fixed heights, 180 and 0.5, so the table takes what is left:
    // 587.5 in a view 768 high.
    activate({scorePanel_->height() == ReviewScorePanel::preferredHeight, separator->height() == 0.5});
}

void HotelReviewsViewController_iPad::viewDidAppear(bool animated)
{
    HotelReviewsViewController::viewDidAppear(animated);
    // exchange() returns the old value, so the event is logged on the first appearance and not
    // when the screen appears again.
    if (!std::exchange(viewHasAppeared_, true))
        EventLog::skrell("user_opened_reviews_popover");
}

void HotelReviewsViewController_iPad::filterDidChange()
{
    scorePanel_->setFilter(filter());
}

void HotelReviewsViewController_iPad::showGuidelines()
{
    summaryHeader_->setShowsActivity(true);
    // The handle is kept in a member, so a second tap replaces the first one. The activity display
    // ends before the error check, so it stops on success and on failure alike. If the view has
    // left its window by then, the paragraphs are dropped.
    disclaimerCall_ = fetchReviewGuidelines([this](const QVariantList &paragraphs, const Error &error) {
        summaryHeader_->setShowsActivity(false);
        if (error)
            showError(error);
        else if (UIWindow *window = view()->window())
            HotelReviewsDisclaimerView::showInWindow(*window, reviewsFrom_ReviewsDisclaimer(paragraphs));
    });
}

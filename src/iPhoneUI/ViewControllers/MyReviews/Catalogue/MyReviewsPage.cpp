/*
 * Builds a catalogue page from made-up reviews: a scoreboard, buttons that push two screens, and
 * the message for a failed load. sampleReview feeds both the lists and the detail screen, so a
 * change to it shows up in each of them.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Catalogue/Pages.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/Router.h"
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsMenuView.h"
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailViewController.h"
#include "iPhoneUI/ViewControllers/MyReviews/Lists/RZSegmentedUserReviewListViewController.h"
#include "iPhoneUI/ViewControllers/MyReviews/RZMyReviewsView.h"

namespace {

RZRUserReview sampleReview(RZRUserReviewStatus status)
{
    // Designated initialisers have to follow the order in which the struct declares its fields.
    RZRUserReview review{.hotelName = "Harbour House",
                         .hotelCity = "Lisbon",
                         .checkinDate = {2026, 3, 5},
                         .checkoutDate = {2026, 3, 8},
                         .status = status};
    // A review that isn't published has just the stay and its status. The score, the texts, the
    // response and the votes below are for published ones.
    if (status != RZRUserReviewStatus::Published)
        return review;
    review.rating = "9.2";
    review.title = "Better than the photos";
    review.positiveBody = "Quiet at night, and you can walk to everything from here.";
    review.negativeBody = "There was a queue at check-in.";
    review.propertyResponse = "Thank you, Camille. We have a second desk now.";
    // The response has a point in time, not just a date. Taking the start of the day in UTC gives
    // the same instant on every machine.
    review.propertyResponseDate = QDate(2026, 3, 12).startOfDay(Qt::UTC);
    review.helpfulVoteCount = 4;
    review.agreementVoteCount = 1;
    return review;
}

std::shared_ptr<UIViewController> makeUserReviewLists()
{
    using enum RZRUserReviewStatus;
    // Built once, as it goes into both segments.
    const RZRUserReview published = sampleReview(Published);
    auto lists = std::make_shared<RZSegmentedUserReviewListViewController>(std::make_shared<RZRUserReviewManager>());
    lists->addSegment("All", {sampleReview(Invitation), sampleReview(PendingApproval), published});
    lists->addSegment("Published", {published});
    return lists;
}

} // namespace

void showMyReviews(CatalogueSheet &sheet)
{
    sheet.card("Scoreboard");
    const auto scoreboard = std::make_shared<RZMyReviewsMenuView>();
    // The scoreboard calls itemTapped without a check, and an empty std::function would throw, so
    // it gets a handler that does nothing.
    scoreboard->itemTapped = [](RZMyReviewsMenuView::Item) {};
    // Photos keeps the 0 it was built with, so the page also shows a disabled item.
    scoreboard->setNumber(RZMyReviewsMenuView::Reviews, 12);
    scoreboard->setNumber(RZMyReviewsMenuView::Votes, 1);
    sheet.add(scoreboard);

    sheet.card("Screens");
    // The buttons hold the sheet by reference, so it must outlive them. They pass a function that
    // makes the screen, so no screen is built before a tap.
    sheet.addButton("Show lists", [&sheet] { pushScreen(sheet, makeUserReviewLists); });
    sheet.addButton("Show a review", [&sheet] {
        pushScreen(sheet, [] {
            return std::make_shared<RZRUserReviewDetailViewController>(sampleReview(RZRUserReviewStatus::Published));
        });
    });

    sheet.card("A list that failed to load");
    // An empty view stands in for the list, since the message is what matters here.
    const auto message = std::make_shared<RZMyReviewsView>(std::make_shared<UIView>());
    message->showMessage("undefined_rpc_error"_tag, "try_again"_tag, [] {});
    sheet.add(message, 320);
}

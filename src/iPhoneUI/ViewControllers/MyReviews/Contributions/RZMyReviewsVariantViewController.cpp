/*
 * Puts a scoreboard above the table of reviews. When the reviews change, they are sorted into
 * myReviewsLists_, which supplies the numbers; a tap then opens a screen from the same lists, so a
 * number and what it opens agree. The menu disables items at 0, so a tap always has something to
 * show.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsVariantViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsMenuView.h"
#include "iPhoneUI/ViewControllers/MyReviews/Lists/RZSegmentedUserReviewListViewController.h"

// Must run before reviewsDidChange, which uses menuView_ without a check.
std::shared_ptr<UIView> RZMyReviewsVariantViewController::makeContentView()
{
    menuView_ = std::make_shared<RZMyReviewsMenuView>();
    menuView_->itemTapped = [this](RZMyReviewsMenuView::Item item) {
        switch (item) {
        case RZMyReviewsMenuView::Reviews: return presentApprovedUserReviewListViewController();
        case RZMyReviewsMenuView::Votes: return presentVotedReviewListViewController();
        case RZMyReviewsMenuView::Photos: return presentGalleryViewController();
        }
    };
    return columnOf({menuView_, tableView()});
}

// A language change comes here too. The titles and the captions of the photos are stored as
// finished text, so the lists have to be built again and the numbers set again.
void RZMyReviewsVariantViewController::reviewsDidChange()
{
    myReviewsLists_ = RZMyReviewsLists(reviews());
    menuView_->setNumber(RZMyReviewsMenuView::Reviews, std::ssize(myReviewsLists_.approvedUserReviews));
    menuView_->setNumber(RZMyReviewsMenuView::Votes, myReviewsLists_.numberOfVotedReviews);
    menuView_->setNumber(RZMyReviewsMenuView::Photos, std::ssize(myReviewsLists_.userReviewPhotoImages));
}

void RZMyReviewsVariantViewController::presentApprovedUserReviewListViewController()
{
    pushScreen(*this, [this] {
        const auto list = std::make_shared<RZUserReviewListViewController>(reviewManager());
        list->setTitle(title());
        // The handler is stored in the list, so it captures a plain pointer. A shared one would
        // make the list own itself and never be freed. It also uses this controller, which must
        // outlive the handler.
        list->onSelectUserReview([this, list = list.get()](const auto &review) { openReview(*list, review); });
        list->setUserReviews(myReviewsLists_.approvedUserReviews);
        return list;
    });
}

void RZMyReviewsVariantViewController::presentVotedReviewListViewController()
{
    pushScreen(*this, [this] {
        const auto lists = std::make_shared<RZSegmentedUserReviewListViewController>(reviewManager());
        // A plain pointer for the same reason as in the list of published reviews.
        lists->onSelectUserReview([this, lists = lists.get()](const auto &review) { openReview(*lists, review); });
        // One of the two segments can be empty, as the Votes item is enabled by votes of either
        // kind. A review with both kinds is in both segments.
        lists->addSegment(translatedStringForTag("ios_review_area_scoreboard_helpful"),
                          myReviewsLists_.helpfulUserReviews);
        lists->addSegment(translatedStringForTag("ios_review_area_scoreboard_agree"),
                          myReviewsLists_.agreedUserReviews);
        return lists;
    });
}

void RZMyReviewsVariantViewController::presentGalleryViewController()
{
    // The gallery gets the photos of all the reviews together, each already titled with its
    // property and stay.
    open(*this,
         GalleryRoute{.images = myReviewsLists_.userReviewPhotoImages,
                      .fullScreen = true,
                      .showsPhotoInfo = true,
                      .hidesBottomBar = true});
}

/*
 * Shows reviews as cards with optional photos, votes and hotel responses. cellForReview() and
 * heightForReview() both go through configure(), so a card is measured with the same content it
 * displays; handlers and images are added only to cards in the table. Expanded responses and newly
 * cast votes are remembered here and not in the cards, because cards are reused. A tap that
 * changes this state updates it first and then calls heightChanged().
 */
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewCardCells.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reviews/HotelReviewHelpfulVotesStore.h"
#include "Core/Reviews/List/HelpfulVotes.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Reviews/Cards/ReviewPhotos.h"

namespace {

// Attached to a card, so that an image that arrives after its reuse is dropped.
struct ShownReview
{
    ReviewCells::Review review;
};

// False when the card is gone or has been given another review since the request began.
bool stillShows(const Weak<RZRReviewViewCellContentView> &card, const ReviewCells::Review &review)
{
    return card && card->attached<ShownReview>().review == review;
}

// The callback keeps only the pointer, so the event name must outlive it, as a string literal
// does.
std::function<void()> trackingTap(const char *event)
{
    return [event] { GoogleAnalyticsHelper::trackEvent(event, "Review List"); };
}

} // namespace

// HotelReviewsViewController passes itself while it is still being constructed, so the screen may
// only be stored here, not used.
ReviewCardCells::ReviewCardCells(UIViewController &screen, const ReviewListFeatures &features,
                                 const QString &propertyName)
    : screen_(screen), features_(features), propertyName_(propertyName)
{
}

std::shared_ptr<UITableViewCell> ReviewCardCells::cellForReview(UITableView &table, const Review &review)
{
    auto cell = table.dequeueReusableCellWithIdentifier<RZRReviewViewPlainCell>("ReviewCell");
    if (!cell)
        cell = std::make_shared<RZRReviewViewPlainCell>("ReviewCell");
    Card &card = cell->reviewCellContentView();
    // Has to be updated on each reuse before the images are requested: from here on, late images
    // for the card's former review fail stillShows().
    card.attached<ShownReview>().review = review;
    configure(card, review);
    connect(card, review);
    loadAvatar(card, review);
    if (features_.showsUserPhotos)
        loadPhotos(card, review, table.bounds().width());
    return cell;
}

double ReviewCardCells::heightForReview(const Review &review, double width)
{
    configure(sizingCell_->reviewCellContentView(), review);
    return sizingCell_->sizeThatFits({width, 0}).height();
}

// A reused card still has the state of its former review, so each optional part is explicitly
// shown or hidden here.
void ReviewCardCells::configure(Card &card, const Review &review) const
{
    card.setReview(*review);
    configureReviewerInfo(card, *review);

    card.photoGridView().setHidden(!features_.showsUserPhotos || review->photos.empty());
    card.photoGridView().setNumberOfPhotos(int(review->photos.size()));

    card.helpfulVotesView().setHidden(!features_.showsHelpfulVotes);
    if (features_.showsHelpfulVotes) {
        card.helpfulVotesView().setHelpfulVoteCount(review->helpfulVoteCount);
        card.helpfulVotesView().setVotedHelpful(HotelReviewHelpfulVotesStore::votedHelpfulForHotelReview(*review));
    }

    const bool showsResponse = features_.showHotelResponses && !review->hotelierResponse.isEmpty();
    card.responseView().setHidden(!showsResponse);
    if (showsResponse) {
        card.responseView().setResponse(propertyName_, review->hotelierResponse, review->hotelierResponseDate);
        // Restores the state chosen by the user after the card was reused, and gives the sizing
        // cell the expanded height.
        card.responseView().setResponseExpanded(expandedResponses_.contains(review));
    }
}

void ReviewCardCells::configureReviewerInfo(Card &card, const HotelReview &review) const
{
    if (features_.showsCityExpertRecognition) {
        // The empty string clears a title left over from the card's former review.
        card.reviewerInfoView().setCityExpertTitle(
            review.cityExpert.isEmpty() ? QString()
                                        : translatedStringForTag("ios_rd_city_expert_header", review.cityExpert));
    }
    if (features_.showsReviewerStats) {
        // Adds the user's new vote to the number that was loaded: 12 becomes 13. Other reviews
        // with the same hash show the addition too, and a second vote for that hash doesn't add
        // another.
        const int ownVote = newlyVotedHashes_.contains(review.reviewHash) ? 1 : 0;
        card.reviewerInfoView().setStats(review.reviewerNumberOfReviews, review.reviewerNumberOfHelpfulVotes + ownVote);
    }
}

// Replaces the handlers on each reuse, so a tap acts on the review now shown. They are stored in
// the card's own subviews, which is why they can refer to the card directly.
void ReviewCardCells::connect(Card &card, const Review &review)
{
    card.reviewerInfoView().statsTapped = trackingTap("Reviewer Stats Tapped");
    card.reviewerInfoView().cityExpertTapped = trackingTap("City Expert Tapped");
    card.photoGridView().tapHandler =
        guarded(&screen_, [this, review](int index) { openReviewPhoto(screen_, review->photos, index); });
    card.helpfulVotesView().helpfulVoteHandler = guarded(&screen_, [this, &card, review] { vote(card, review); });
    card.responseView().didChangeExpandedState = guarded(&screen_, [this, &card, review](bool expanded) {
        if (expanded)
            expandedResponses_.insert(review);
        else
            expandedResponses_.erase(review);
        card.setNeedsLayout();
        // Called after the set has changed, because configure() reads the set when the row is
        // measured again.
        heightChanged(review);
    });
}

void ReviewCardCells::loadAvatar(Card &card, const Review &review)
{
    const UIImage avatar = userReviewManager_.avatarImageForURL(review->avatarImageURL);
    // Also set when the image is null, which removes the avatar of the card's former review while
    // the new one loads.
    card.headerView().setAvatarImage(avatar);
    if (!avatar.isNull() || review->avatarImageURL.isEmpty())
        return;
    userReviewManager_.fetchAvatarWithURL(review->avatarImageURL,
                                          [card = Weak<Card>(&card), review](const UIImage &image, const Error &) {
                                              if (stillShows(card, review))
                                                  card->headerView().setAvatarImage(image);
                                          });
}

void ReviewCardCells::loadPhotos(Card &card, const Review &review, double width)
{
    // The photos arrive later as well, so the loader gets a check that tells whether the card
    // still shows this review.
    showReviewPhotos(card.photoGridView(), review->photos, card.photoSize(width), reviewPhotoLoader_,
                     [card = Weak<Card>(&card), review] { return stillShows(card, review); });
}

void ReviewCardCells::vote(Card &card, const Review &review)
{
    // A vote that isn't cast leaves the card and the reviewer's count as they were.
    if (!castHelpfulVote(*review))
        return;
    // An empty hash in the set would raise the count on every review that has no hash.
    if (!review->reviewHash.isEmpty()) // many reviewers have none
        newlyVotedHashes_.insert(review->reviewHash);
    // Must follow the insertion, since it looks the hash up to add the vote.
    configureReviewerInfo(card, *review);
    card.setNeedsLayout();
    heightChanged(review);
}

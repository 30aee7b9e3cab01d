/*
 * Builds all the lines of a review once, then fills and hides them for each review. setUserReview
 * first sets the name and the score, then the votes, then the status. The level of detail decides
 * which rows take part in the layout, while the review's status decides whether the score can be
 * seen.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZUserReviewInfoView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "iPhoneUI/ViewControllers/MyReviews/Cards/UserReviewStatusStyle.h"

static std::shared_ptr<RZIconAndTextLabel> makeIconLine(const QString &glyph, double iconSize, const UIFont &font)
{
    // The text starts empty, and so does the glyph of the status line, because both depend on the
    // review shown.
    auto line = std::make_shared<RZIconAndTextLabel>(glyph, QString(), iconSize);
    line->textLabel()->setFont(font);
    return line;
}

static void showVotes(RZIconAndTextLabel &line, TranslationTag phrase, qint64 count)
{
    // A count of 0 hides the line, which is also how setUserReview turns the votes off.
    line.textLabel()->setText(pluralizedStringForTag(phrase, count));
    line.setHidden(count <= 0);
}

// scoreView_ is built from ratingView_ and titleLabel_, so both must stay declared before it in
// the class.
RZUserReviewInfoView::RZUserReviewInfoView()
    : hotelNameLabel_(styledLabel(UIFont(), resvanaNavyBlueColor(), 0)),
      titleLabel_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      scoreView_(rowOf({ratingView_, titleLabel_}, ReviewSpacing::small, UIStackViewAlignment::Center)),
      helpfulVotesView_(makeIconLine(IconGlyph::check, 12, resvanaSubtitle())),
      agreementVotesView_(makeIconLine(IconGlyph::outlinedThumbUp, 12, resvanaSubtitle())),
      statusView_(makeIconLine({}, 14, resvanaBodyBold()))
{
    const auto details =
        columnOf({hotelNameLabel_, scoreView_, helpfulVotesView_, agreementVotesView_}, ReviewSpacing::small);
    // Trailing alignment moves the status to the end of the line. It would also let the details
    // shrink to their content, so their width is tied to the view below.
    addFillingSubview(*this, columnOf({details, statusView_}, ReviewSpacing::medium, UIStackViewAlignment::Trailing));
    activate({details->width() == width()});
}

void RZUserReviewInfoView::setUserReview(const RZRUserReview &review, UserReviewDetails details)
{
    hotelNameLabel_->setText(review.hotelName);
    showScore(review);
    // Hiding takes the row out of the column, unlike the alpha set in showScore, which leaves a
    // gap for an unpublished review.
    scoreView_->setHidden(details == UserReviewDetails::Status);
    const bool showsVotes = details == UserReviewDetails::Votes;
    showVotes(*helpfulVotesView_, "ios_review_area_scoreboard_helpful_phrase"_tag,
              showsVotes ? review.helpfulVoteCount : 0);
    showVotes(*agreementVotesView_, "ios_review_area_scoreboard_agree_phrase"_tag,
              showsVotes ? review.agreementVoteCount : 0);
    showStatus(review);
}

void RZUserReviewInfoView::showScore(const RZRUserReview &review)
{
    // It keeps its space, so that all rows have the same layout.
    scoreView_->setAlpha(review.status == RZRUserReviewStatus::Published ? 1 : 0);
    ratingView_->setRating(review.rating);
    // A review without a title shows its score word in another grey. Text and colour are both set
    // each time, because the view may have shown a different review before.
    titleLabel_->setText(review.title.isEmpty() ? review.scoreWord : review.title);
    titleLabel_->setTextColor(review.title.isEmpty() ? resvanaGrayColor02() : resvanaGrayColor01());
}

void RZUserReviewInfoView::showStatus(const RZRUserReview &review)
{
    // For the status None the icon is empty and the colour is black.
    statusView_->iconLabel()->setText(iconStringForReviewStatus(review.status));
    statusView_->textLabel()->setText(review.statusString());
    for (const auto &label : {statusView_->iconLabel(), statusView_->textLabel()})
        label->setTextColor(colorForReviewStatus(review.status));
}

/*
 * Lays out one review on a white page: header, review and the property's response scroll together,
 * while the helpful votes row sits below the scroll view and keeps its place. The constructor
 * builds the sections once; setReview then fills them and decides which optional ones are visible.
 * The hotel picture comes in through its own setter because the controller asks for it after the
 * review is shown.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

// With a line above it.
static std::shared_ptr<UIView> makeSection(const std::shared_ptr<UIView> &content, double margin)
{
    // The line stays outside the margins and so spans the full width. It belongs to the returned
    // view, so hiding a section takes its line away too.
    return columnOf(
        {horizontalLine(resvanaGrayColor04(), 0.5), withMargins(content, {margin, margin, margin, margin})});
}

RZRUserReviewDetailView::RZRUserReviewDetailView()
    : helpfulVotesLabel_(styledLabel(resvanaBodyMedium(), resvanaGrayColor(), 0))
{
    using namespace ReviewSpacing;
    setBackgroundColor(Qt::white);
    // Must be made before the column below, which would otherwise get a null section.
    propertyResponseSection_ = makeSection(propertyResponseView_, medium);
    helpfulVotesView_ = makeSection(makeHelpfulVotesView(), small);
    const auto header = withMargins(headerView_, {small, small, small, small});
    const auto content = columnOf({header, makeSection(reviewView_, medium), propertyResponseSection_});
    const auto scrollView = std::make_shared<UIScrollView>();
    scrollView->setAlwaysBounceVertical(true);
    addFillingSubview(*scrollView, content);
    addFillingSubview(*this, columnOf({scrollView, helpfulVotesView_}));
    // Ties the content to the visible width, so that long text wraps and grows downwards instead
    // of making the page scroll sideways.
    activate({content->width() == scrollView->width()});
}

std::shared_ptr<UIView> RZRUserReviewDetailView::makeHelpfulVotesView() const
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(20), IconGlyph::check, resvanaGrayColor());
    // The icon keeps its natural width and the label takes the rest of the row.
    icon->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    return rowOf({icon, helpfulVotesLabel_}, ReviewSpacing::small, UIStackViewAlignment::Center);
}

void RZRUserReviewDetailView::setReview(const RZRUserReview &review)
{
    headerView_->setUserReview(review, UserReviewDetails::Status);
    reviewView_->setReview(review);
    propertyResponseView_->setReview(review);
    propertyResponseSection_->setHidden(review.propertyResponse.isEmpty());
    helpfulVotesLabel_->setText(pluralizedStringForTag("ios_reviews_prop_response_helpful", review.helpfulVoteCount));
    // With no votes the whole row is hidden, so the text just set for 0 is not seen.
    helpfulVotesView_->setHidden(review.helpfulVoteCount <= 0);
}

void RZRUserReviewDetailView::setHotelImage(const UIImage &image)
{
    headerView_->setThumbnail(image);
    propertyResponseView_->setHotelImage(image);
}

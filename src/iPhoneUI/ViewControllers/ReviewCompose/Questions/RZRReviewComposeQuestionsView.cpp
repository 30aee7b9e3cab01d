/*
 * Shows one question at a time in a card under a small arrow. The pages of the collection view
 * contain only the answers; a single title label above them serves all questions and changes with
 * the scroll position, as does the page control. Selected options belong to the owner, who is
 * asked for them when a cell is set up and told about new ones. The callbacks therefore have to be
 * in place before the first layout creates cells.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/Questions/RZRReviewComposeQuestionsView.h"

#include "Platform/Controls/UIPageControl.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Scrolling/PagedCollectionView.h"
#include "UI/Reviews/Cards/RZTriangleView.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/Reviews/Controls/RZRCollectionViewCell.h"

using RZRReviewComposeAnswerViewCell = RZRCollectionViewCell<RZRReviewComposeAnswerView>;

static constexpr const char *cellIdentifier = "RZRReviewComposeQuestionsViewCellIdentifier";

RZRReviewComposeQuestionsView::RZRReviewComposeQuestionsView(std::vector<AttributedString> questions)
    : questions_(std::move(questions)), arrowView_(std::make_shared<RZTriangleView>(Qt::white)),
      titleLabel_(styledLabel(resvanaHeading1(), resvanaGrayColor(), 0)),
      errorLabel_(centeredLabel("ios_pb_rc_reviews_error"_tag, resvanaBody(), resvanaRedColor())),
      collectionView_(makePagedCollectionView()), pageControl_(std::make_shared<UIPageControl>())
{
    // Set by hand because nothing has scrolled yet. The constructor's argument has been moved
    // from, so the member is read here.
    titleLabel_->setAttributedText(questions_.front());
    collectionView_->registerClassForCellWithReuseIdentifier<RZRReviewComposeAnswerViewCell>(cellIdentifier);
    collectionView_->setDataSource(this);
    collectionView_->setDelegate(this);
    collectionView_->setBackgroundColor(Qt::white);
    pageControl_->setNumberOfPages(int(questions_.size()));
    pageControl_->setPageIndicatorTintColor(resvanaGrayColor04());
    pageControl_->setCurrentPageIndicatorTintColor(resvanaGrayColor02());
    // A tap on the control doesn't move its dot at once. The dot follows when scrollViewDidScroll
    // sets the page.
    pageControl_->setDefersCurrentPageDisplay(true);
    pageControl_->on(ValueChanged, [this] { scrollToQuestion(size_t(pageControl_->currentPage()), true); });
    // setShowsError reads this state to tell whether there is anything to change.
    errorLabel_->setHidden(true);

    constexpr double arrowWidth = 20, arrowHeight = 10;
    const auto card = makeCard();
    addConstrainedSubviews(*this, {arrowView_, card});
    // From top to bottom these give the view its height: 10 for the arrow, then the card, then the
    // small margin.
    activate({arrowView_->top() == top(), arrowView_->width() == arrowWidth, arrowView_->height() == arrowHeight,
              card->top() == arrowView_->bottom(), card->leading() == leading() + ReviewSpacing::small,
              card->trailing() == trailing() - ReviewSpacing::small,
              card->bottom() == bottom() - ReviewSpacing::small});
}

std::shared_ptr<UIView> RZRReviewComposeQuestionsView::makeCard()
{
    using namespace ReviewSpacing;
    auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    // The collection view reaches both sides of the card, so without clipping its pages would
    // cover the rounded corners.
    card->setClipsToBounds(true);
    card->layer()->setCornerRadius(8);
    const auto footer = columnOf({pageControl_, errorLabel_});
    addConstrainedSubviews(*card, {titleLabel_, collectionView_, footer});
    // A collection view doesn't get a height from its cells, so a temporary answer view with
    // default settings is measured for it. Cells with other settings would need the same ones
    // here.
    const double answerHeight =
        RZRReviewComposeAnswerView().systemLayoutSizeFitting(UILayoutFittingCompressedSize).height();
    // The vertical chain runs from the card's top through title, answers and footer to its bottom,
    // so a taller title makes the whole card taller.
    activate({
        titleLabel_->top() == card->top() + medium,
        titleLabel_->leading() == card->leading() + medium,
        titleLabel_->trailing() == card->trailing() - medium,
        collectionView_->top() == titleLabel_->bottom() + medium,
        collectionView_->leading() == card->leading(),
        collectionView_->trailing() == card->trailing(),
        collectionView_->height() == answerHeight,
        footer->top() == collectionView_->bottom() + small,
        footer->leading() == card->leading() + medium,
        footer->trailing() == card->trailing() - medium,
        footer->bottom() == card->bottom() - small,
    });
    return card;
}

std::shared_ptr<UICollectionViewCell>
RZRReviewComposeQuestionsView::collectionViewCellForItemAtIndexPath(UICollectionView &, const IndexPath &path)
{
    // The cast relies on the constructor registering this very cell class under the identifier.
    const auto cell = std::dynamic_pointer_cast<RZRReviewComposeAnswerViewCell>(
        collectionView_->dequeueReusableCellWithReuseIdentifier(cellIdentifier, path));
    const auto question = size_t(path.item());
    RZRReviewComposeAnswerView &answers = *cell->customContentView();
    // Cells are reused, so the selection and both handlers are replaced each time. Otherwise a
    // cell would show and report the question it had before.
    answers.setSelectedOption(optionForQuestion(question));
    // The question's index is copied into the handler and stays correct after this method returns.
    answers.didSelectOption = [=, this](Option option) { didSelectOption(question, option); };
    answers.didFinishSelectionAnimation = [=, this](Option) { didFinishSelectionAnimation(question); };
    return cell;
}

void RZRReviewComposeQuestionsView::scrollToQuestion(size_t question, bool animated)
{
    if (animated)
        HastyTaps::shared().screenChanged(true);
    collectionView_->scrollToItemAtIndexPath({0, int(question)}, ScrollLeft, animated);
    // A jump without animation doesn't lead to scrollViewDidEndScrollingAnimation, so the question
    // is announced here. An animated scroll leaves that to the callback.
    if (!animated)
        announceToAccessibility(titleLabel_->text());
}

// The title fades out towards the middle between two pages, where it changes.
void RZRReviewComposeQuestionsView::scrollViewDidScroll(UIScrollView &scroll)
{
    // Before the first layout the width is zero, and the division below would have no usable
    // result.
    if (scroll.bounds().width() <= 0)
        return;
    // Counts in pages: with a width of 320, an offset of 400 gives 1.25, a quarter of the way from
    // the second question to the third.
    const double position = scroll.contentOffset().x() / scroll.bounds().width();
    pageControl_->setCurrentPage(qRound(position));
    // The page is read back from the control, which keeps it between 0 and the last page. Pulling
    // beyond the first page may round to -1, but the index is still 0.
    titleLabel_->setAttributedText(questions_[size_t(pageControl_->currentPage())]);
    // At 1.25 the alpha is 2 * |0.25 - 0.5| = 0.5. It's 0 at 1.5, where the rounded page changes,
    // and 1 again at 2.
    titleLabel_->setAlpha(2 * std::abs(position - std::floor(position) - 0.5));
}

// Any earlier, the focus on an answer would interrupt the question.
void RZRReviewComposeQuestionsView::scrollViewDidEndScrollingAnimation(UIScrollView &)
{
    // UIKit calls this for animated scrolls started by code, not at the end of a swipe.
    announceToAccessibility(titleLabel_->text());
}

void RZRReviewComposeQuestionsView::setShowsError(bool shows)
{
    // Hidden and shows differ exactly when the label is already as wanted. With a hidden label,
    // false returns here and true goes on.
    if (errorLabel_->isHidden() != shows)
        return;
    UIView::animate({.duration = 0.6, .springDamping = 0.7}, [=, this] {
        errorLabel_->setHidden(!shows);
        errorLabel_->setAlpha(shows ? 1 : 0);
        // Lays out the parent inside the animation, so that views around the card move along with
        // its new height. The view must have a superview by then.
        superview()->layoutIfNeeded();
    });
}

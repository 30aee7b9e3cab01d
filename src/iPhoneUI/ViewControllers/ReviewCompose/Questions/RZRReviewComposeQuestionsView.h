/*
 * Declares a pager for a fixed list of questions that leaves the answers to its owner. Three
 * callbacks link the two, and each identifies a question by its zero-based position in the list
 * given to the constructor.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewDataSource.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "UI/Presentation/Scrolling/RZCollectionView.h"
#include "UI/Reviews/Form/RZRReviewComposeAnswerView.h"

class UIPageControl;

// A card with one question on each page. Its arrow points at the score.
class RZRReviewComposeQuestionsView : public UIView,
                                      public UICollectionViewDataSource,
                                      public UICollectionViewDelegateFlowLayout
{
public:
    using Option = RZRReviewComposeAnswerOption;

    // The list must contain at least one question, because the title starts with the first.
    explicit RZRReviewComposeQuestionsView(std::vector<AttributedString> questions);

    // Called for each cell that is set up, also when a page comes back into view, so it should
    // return the current answer.
    std::function<Option(size_t question)> optionForQuestion;
    std::function<void(size_t question, Option option)> didSelectOption;
    // The view doesn't move on by itself after an answer; the owner can do so with
    // scrollToQuestion.
    std::function<void(size_t question)> didFinishSelectionAnimation;

    // The index isn't checked and has to be below the number of questions.
    void scrollToQuestion(size_t question, bool animated);
    // Asks for at least one answer.
    void setShowsError(bool shows);

    // The arrow's horizontal place is up to the owner.
    UIView &arrowView() const { return *arrowView_; }

private:
    std::shared_ptr<UIView> makeCard();

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(questions_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &view, UICollectionViewFlowLayout &,
                                                      const IndexPath &) override
    {
        // Each page is as large as the visible area, which is why scrollViewDidScroll can divide
        // the offset by the width to get the page.
        return view.bounds().size();
    }
    void scrollViewDidScroll(UIScrollView &scroll) override;
    void scrollViewDidEndScrollingAnimation(UIScrollView &) override;

    // Const, so the number of cells and the number of pages set in the constructor can't drift
    // apart.
    const std::vector<AttributedString> questions_;
    const std::shared_ptr<UIView> arrowView_;
    const std::shared_ptr<UILabel> titleLabel_, errorLabel_;
    const std::shared_ptr<RZCollectionView> collectionView_;
    const std::shared_ptr<UIPageControl> pageControl_;
};

/*
 * Declares a reviews header that is the data source and layout delegate of its own grid. It shares
 * a read-only breakdown with its creator, and the reviewer type selects which scores to show from
 * it. The order of the members matters, since later ones are built from earlier ones.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "UI/Reviews/Headers/HotelReviewSummaryTableHeaderView.h"
#include "UI/Reviews/Scores/BreakdownWaiter.h"

class UIActivityIndicatorView;

// A bar for each question's score, above a button that explains how reviews work.
class HotelReviewSummaryTableHeaderViewLeftAlign : public HotelReviewSummaryTableHeaderView,
                                                   public UICollectionViewDataSource,
                                                   public UICollectionViewDelegateFlowLayout
{
public:
    // Needs a breakdown that is not null.
    explicit HotelReviewSummaryTableHeaderViewLeftAlign(std::shared_ptr<const ReviewScoreBreakdown> breakdown);

    // A customer type without scores shows those of all guests.
    void setReviewerType(const QString &customerType);
    // Without them, only the button remains.
    void setShowsScores(bool shows);
    // A spinner beside the button.
    void setShowsActivity(bool shows);

    int collectionViewNumberOfItemsInSection(UICollectionView &, int section) override;
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    // Half the width, less the gap, by a third of the height.
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &layout,
                                                      const IndexPath &) override;

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();

    // Declared ahead of the waiter, which is built from it.
    const std::shared_ptr<const ReviewScoreBreakdown> breakdown_;
    const std::shared_ptr<UICollectionView> breakdownCollectionView_;
    // Kept so that setShowsScores() can switch its constant between 108 and 0.
    const std::shared_ptr<NSLayoutConstraint> scoresHeight_;
    const std::shared_ptr<UIActivityIndicatorView> actionSpinner_;
    QString reviewerType_ = AllCustomersType;
    // Declared last and so destroyed first, before the grid that its callback reloads.
    BreakdownWaiter waiter_;
};

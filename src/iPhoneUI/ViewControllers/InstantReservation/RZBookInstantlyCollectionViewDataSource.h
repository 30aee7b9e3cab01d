/*
 * Declares the items of the summary, the interface that reports taps on them, and the data source
 * that joins the two. The data source opens no screens itself but leaves that to its delegate. Its
 * list starts empty, so the collection view has no rows until the first updateItems().
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCVCCell.h"

class RZInstantResvanaProcessController;

// Receives the taps that need another screen. The data source calls it synchronously, from within
// the collection view's or the cell's own callback.
class RZBookInstantlyCollectionViewDataSourceDelegate
{
public:
    virtual ~RZBookInstantlyCollectionViewDataSourceDelegate() = default;
    virtual void dataSourceDidSelectInfoButton() = 0;
    virtual void dataSourceDidSelectEditResvanaDetails() = 0;
    virtual void dataSourceDidSelectPrivacyStatement() = 0;
    virtual void dataSourceDidSelectTermsAndConditions() = 0;
};

// The values serve as reuse identifiers and as keys of the sizing cells, so they must be distinct.
// The order on screen is set by updateItems(), not here.
enum class RZBookInstantlyItemType {
    CheckDetails,
    HotelAndRoom,
    Price,
    Dates,
    Guest,
    CreditCard,
    CVC,
    EditDetails,
    Privacy,
    Terms,
    Agreement
};

// The summary of an instant reservation: one column of cells that are as tall as their content.
class RZBookInstantlyCollectionViewDataSource : public Object,
                                                public UICollectionViewDataSource,
                                                public UICollectionViewDelegateFlowLayout,
                                                public RZBookInstantlyCVCCellDelegate
{
public:
    RZBookInstantlyCollectionViewDataSource(std::shared_ptr<UICollectionView> collectionView,
                                            std::shared_ptr<RZInstantResvanaProcessController> controller);

    void setDelegate(Weak<RZBookInstantlyCollectionViewDataSourceDelegate> delegate)
    {
        delegate_ = std::move(delegate);
    }
    // Shows what the controller holds now.
    void updateItems();
    // Does nothing if no CVC is required.
    void activateCVCCodeTextField();

private:
    using Item = RZBookInstantlyItemType;

    // Defined in the .cpp file, so it can be used only there.
    template <class Cell>
    void registerCell(std::initializer_list<Item> items);
    void configure(UICollectionViewCell &cell, Item item);
    std::optional<IndexPath> scrollToCVC(bool animated);
    void informDelegate(Item selected) const;

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(items_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                      const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &path) override;

    void bookInstantlyCVCCellDidBeginEditing() override;
    bool bookInstantlyCVCCellShouldUpdateTextfieldWithText(const QString &text) override;
    void bookInstantlyCVCCellDidTapInfoButton() override;

    const std::shared_ptr<UICollectionView> collectionView_;
    // Shared with the view controller, which must call updateItems() after a change for it to
    // show.
    const std::shared_ptr<RZInstantResvanaProcessController> controller_;
    // Weak, because the delegate owns this object and a strong reference would keep both alive.
    Weak<RZBookInstantlyCollectionViewDataSourceDelegate> delegate_;
    // The rows from top to bottom; path.row is an index into this list.
    std::vector<Item> items_;
    // Cells that are only measured and never shown. Several items may point to the same one.
    std::map<Item, std::shared_ptr<UICollectionViewCell>> sizingCells_;
    // The scroll to the CVC row that waits for its turn.
    Subscription pendingScroll_;
};

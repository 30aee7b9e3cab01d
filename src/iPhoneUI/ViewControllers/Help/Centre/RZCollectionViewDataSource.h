#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"

// Shows sections of views in a collection view. Each view is as wide as the list and as tall as its content.
class RZCollectionViewDataSource : public Object,
                                   public UICollectionViewDataSource,
                                   public UICollectionViewDelegateFlowLayout
{
public:
    struct Section
    {
        QString name;
        std::vector<std::shared_ptr<UIView>> items;
    };

    explicit RZCollectionViewDataSource(std::shared_ptr<UICollectionView> collectionView);

    // Once the list is on screen, sections whose names are new or missing are animated in or out.
    void setSections(std::vector<Section> sections);

private:
    const std::shared_ptr<UIView> &itemAt(const IndexPath &path) const;

    int numberOfSectionsInCollectionView(UICollectionView &) override { return int(sections_.size()); }
    int collectionViewNumberOfItemsInSection(UICollectionView &, int section) override;
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &view, UICollectionViewFlowLayout &,
                                                      const IndexPath &path) override;

    const std::shared_ptr<UICollectionView> collectionView_;
    std::vector<Section> sections_;
};

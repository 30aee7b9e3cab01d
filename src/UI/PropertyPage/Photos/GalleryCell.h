#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Platform/Scrolling/Collections/UICollectionViewDataSource.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A row of photos that scrolls sideways. Sizes itself.
class GalleryCell : public UITableViewCell, public UICollectionViewDataSource, public UICollectionViewDelegateFlowLayout
{
public:
    enum class Style {
        Strip,  // one line of squares
        Mosaic, // twice as tall: large photos, each followed by four squares
    };

    explicit GalleryCell(Style style = Style::Strip);

    // Ignores a shorter list, so that the photos stay while a property reloads.
    void configureWithImageURLs(const std::vector<PhotoURL> &photos);
    // Fills the row with empty tiles while more photos are expected.
    void setAwaitsPhotos(bool awaits);
    // Shown on the first photo.
    void setChainLogo(const QUrl &logo);
    void onTapPhoto(std::function<void(int index)> action) { tapped_ = std::move(action); }

    static double optimalItemHeight();
    double optimalHeight() const;
    QSizeF sizeThatFits(const QSizeF &size) const override { return {size.width(), optimalHeight()}; }

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return tileCount(); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &grid,
                                                                               const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                      const IndexPath &path) override
    {
        return sizeOfTile(path.row);
    }
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &grid, const IndexPath &path) override;

protected:
    bool isElementByDefault() const override { return false; }

private:
    int tileCount() const;
    QSizeF sizeOfTile(int index) const;
    QTransform mirroring() const;

    const Style style_;
    std::shared_ptr<UICollectionView> galleryGridView_;
    QList<QUrl> imagePaths_;
    QUrl chainLogoURL_;
    bool awaitsPhotos_ = false;
    std::function<void(int)> tapped_;
};

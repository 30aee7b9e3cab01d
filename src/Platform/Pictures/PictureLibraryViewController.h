/*
 * Shows a folder's pictures in a grid and gives the chosen one to its creator as a decoded image.
 * It is the grid's data source and delegate, so counts, sizes and cells are answered from its own
 * list of paths. Results from its queues return to the main thread before they touch a member.
 */
#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Subscription.h"
#include "Platform/Pictures/PictureFiles.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "Platform/Views/UIViewController.h"

#include <QCache>

class UIActivityIndicatorView;
class UILabel;

// A grid of the pictures in the user's Pictures folder. Files are listed and read off the main thread.
class PictureLibraryViewController : public UIViewController,
                                     public UICollectionViewDataSource,
                                     public UICollectionViewDelegateFlowLayout
{
public:
    // `picked` runs on the main thread with an image of at most 4096 pixels a side. It isn't
    // called for a file that can't be read.
    explicit PictureLibraryViewController(std::function<void(const QImage &)> picked);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(files_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &grid,
                                                                               const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &grid, UICollectionViewFlowLayout &,
                                                      const IndexPath &) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &grid, const IndexPath &path) override;

private:
    class Cell;

    void listFiles();
    void showFiles(const QStringList &files);
    // The cell's `file` must be set already, as it decides whether the result is still wanted.
    void loadThumbnail(const std::shared_ptr<Cell> &cell, const QString &file);
    void finishReading(const PictureFile &picture);

    const std::function<void(const QImage &)> picked_;
    // Two queues, so that a tapped picture doesn't wait behind a row of thumbnails.
    const DispatchQueue reading_{"photo library"}, thumbnailing_{"photo thumbnails"};
    // Newest first; a cell's row is its index here, so a change needs a reload of the grid.
    QStringList files_;
    // Keyed by path. The least recently used thumbnails go first when the limit is reached.
    QCache<QString, QImage> thumbnails_{32 << 20}; // cost in bytes
    std::shared_ptr<UICollectionView> grid_;
    std::shared_ptr<UIActivityIndicatorView> spinner_;
    std::shared_ptr<UILabel> emptyLabel_;
    // Set from a tap until finishReading().
    bool isReading_ = false;
    Subscription returns_;
};

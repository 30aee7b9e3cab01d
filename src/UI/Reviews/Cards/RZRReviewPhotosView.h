#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/Reviews/Cards/RZRReviewPhotosViewCell.h"

// A grid of square photo tiles.
class RZRReviewPhotosView : public FrameLayoutView
{
public:
    void setNumberOfPhotos(int count);
    void setNumberOfColumns(int count);
    // An index without a tile is ignored.
    void setPhoto(const UIImage &photo, int index);
    void setShowsActivityIndicator(bool shows, int index);
    QSizeF itemSize(double width) const;

    std::function<void(int index)> tapHandler;

private:
    void addTile();
    bool hasTile(int index) const { return index >= 0 && index < numberOfPhotos_; }
    QSizeF arrange(const FrameLayout &layout) const override;

    std::vector<std::shared_ptr<RZRReviewPhotosViewCell>> tiles_; // spare ones are hidden
    int numberOfPhotos_ = 0;
    int numberOfColumns_ = 4;
};

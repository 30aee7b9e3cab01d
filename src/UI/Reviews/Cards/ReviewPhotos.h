#pragma once

#include <QSizeF>

#include <functional>
#include <vector>

class RZImageGridView;
class RZReviewPhoto;
class RZReviewPhotoLoader;
class UIViewController;

// Fills the grid as the photos load. `itemSize` is in points. `isCurrent` returns false once the grid shows others.
void showReviewPhotos(
    RZImageGridView &grid, const std::vector<RZReviewPhoto> &photos, const QSizeF &itemSize,
    RZReviewPhotoLoader &loader, const std::function<bool()> &isCurrent = [] { return true; });

// Opens the full-screen gallery at one of the photos.
void openReviewPhoto(UIViewController &from, const std::vector<RZReviewPhoto> &photos, int index);

#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

class URLImageView;

// One photo of a GalleryCell.
class GalleryItemCell : public UICollectionViewCell
{
public:
    GalleryItemCell();

    // An empty URL leaves the tile grey.
    void configureWithPath(const QUrl &path, const QSizeF &size);
    // An empty URL hides the logo.
    void setChainLogo(const QUrl &logo);
    void prepareForReuse() override;

private:
    const std::shared_ptr<URLImageView> imageView_;
    std::shared_ptr<URLImageView> chainLogoView_; // created on first use
};

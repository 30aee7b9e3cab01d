#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

class QUrl;
class UIImageView;
class UILabel;
class URLImage;

class RZQuickGalleryCollectionViewCell : public UICollectionViewCell
{
public:
    RZQuickGalleryCollectionViewCell();

    // The callback receives the image's size. It doesn't run after a failure or after endDisplay().
    void setImageURL(const QUrl &url, std::function<void(const QSizeF &)> didLoad);
    void endDisplay();
    void prepareForReuse() override;

private:
    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<UILabel> placeholderLabel_;
    std::shared_ptr<URLImage> urlImage_;
};

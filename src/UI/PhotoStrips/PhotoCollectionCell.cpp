/*
 * Keeps one image view inset by 2 on each side of a collection cell, and starts loading a photo as
 * soon as it is set.
 */
#include "UI/PhotoStrips/PhotoCollectionCell.h"

#include "Platform/Views/Arrangement.h"

PhotoCollectionCell::PhotoCollectionCell(const QRectF &frame) : UICollectionViewCell(frame)
{
    photoView_->setCornerRadius(0);
    photoView_->setFill(true);
    addFillingSubview(*contentView(), photoView_, {2, 2, 2, 2});
}

void PhotoCollectionCell::setPhotoURL(const PhotoURL &photo)
{
    photoView_->setPhoto(std::make_shared<URLImage>(photo.URL));
    photoView_->loadImage();
}

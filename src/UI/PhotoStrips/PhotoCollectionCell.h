/*
 * Wraps an image view in a reusable collection cell, so that a grid can show photos from their
 * URLs.
 */
#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Platform/Scrolling/Collections/UICollectionViewCell.h"
#include "UI/Images/URLImageView.h"

// Shown only in the catalogue.
class PhotoCollectionCell : public UICollectionViewCell
{
public:
    explicit PhotoCollectionCell(const QRectF &frame = {});

    void setPhotoURL(const PhotoURL &photo);
    // The cell owns the view, so the reference must not outlive the cell.
    URLImageView &photoView() const { return *photoView_; }

private:
    const std::shared_ptr<URLImageView> photoView_ = std::make_shared<URLImageView>();
};

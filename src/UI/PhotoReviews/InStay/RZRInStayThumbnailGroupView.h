/*
 * Puts ready-made thumbnails into a stack in the order given; they keep their widths, and the
 * spare room goes between them.
 */
#pragma once

#include "Platform/Views/Arrangement.h"
#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailView.h"

// The thumbnails in one row, with equal gaps.
class RZRInStayThumbnailGroupView : public UIStackView
{
public:
    explicit RZRInStayThumbnailGroupView(const RZRPhotoThumbnailViews &thumbnailViews)
        : UIStackView({thumbnailViews.begin(), thumbnailViews.end()})
    {
        setDistribution(UIStackViewDistribution::EqualSpacing);
    }
};

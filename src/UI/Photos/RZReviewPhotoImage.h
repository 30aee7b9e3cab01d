#pragma once

#include "UI/Photos/RZGURLImage.h"

// A review's photo, with the caption that the full-screen gallery can show.
class RZReviewPhotoImage : public RZGURLImage
{
public:
    using RZGURLImage::RZGURLImage;

    QString title;
    QString subtitle;
};

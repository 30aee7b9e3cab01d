#pragma once

#include "Platform/Views/UIView.h"

class RZGradientView;
class URLImageView;

// A photo that is darker at its top and bottom, so that white text stays readable.
class ShadedPhotoView : public UIView
{
public:
    ShadedPhotoView();

    const std::shared_ptr<URLImageView> &photo() const { return photo_; }
    void setShadeAlpha(double alpha);
    static constexpr double usualShadeAlpha = 0.6;

private:
    const std::shared_ptr<URLImageView> photo_;
    const std::shared_ptr<RZGradientView> topGradient_, bottomGradient_;
};

#pragma once

#include "Platform/Views/UIView.h"

class CAGradientLayer;
class Hotel;

// The property's name and kind, over a photo of it.
class HotelInfoOverlayView : public UIView
{
public:
    // The gradient leaves the trailing end of the photo clear.
    explicit HotelInfoOverlayView(const Hotel &hotel, bool gradientBackground = false);

    void layoutSubviews() override;

private:
    std::shared_ptr<CAGradientLayer> gradientLayer_;
};

#pragma once

#include "Platform/Views/UIView.h"

class RZCompletedResvana;
class ShadedPhotoView;

// The postcard at the bottom of the destination screen, with a photo of the property.
class DestinationFooterView : public UIView
{
public:
    explicit DestinationFooterView(std::function<void(const QString &entryPoint)> tapped);

    void showResvana(const RZCompletedResvana &resvana);

private:
    const std::shared_ptr<ShadedPhotoView> hotelPhoto_;
};

#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Core/Images/URLImage.h"
#include "iPhoneUI/ViewControllers/Gallery/Author/RZGUserPhotoDataView.h"

// Fills the author view and loads the avatar. Filling it again drops an avatar that is still loading.
class RZGUserPhotoDataViewConfigurator
{
public:
    RZGUserPhotoDataViewConfigurator();

    void setupView(const std::shared_ptr<RZGUserPhotoDataView> &view, const RZGReviewPhotoInfo &info);

private:
    const std::shared_ptr<URLImage> avatar_ = std::make_shared<URLImage>(QUrl());
};

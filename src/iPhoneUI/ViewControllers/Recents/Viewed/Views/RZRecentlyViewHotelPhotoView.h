#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

class UIImageView;

// A recently viewed property's photo, with a heart if the property is saved.
class RZRecentlyViewHotelPhotoView : public SSVContainerView
{
public:
    RZRecentlyViewHotelPhotoView();
    const Fields &fields() const override;

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();

    std::shared_ptr<UIImageView> favoriteIconImageView_;
};

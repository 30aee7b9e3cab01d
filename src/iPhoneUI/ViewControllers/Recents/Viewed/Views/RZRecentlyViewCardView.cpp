/*
 * Lays out a viewed hotel's card as a photo with the text column 12 points beside it, both of
 * which load layouts of their own.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewCardView.h"

#include "Platform/Views/Arrangement.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewCardContentView.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewHotelPhotoView.h"

const SSVShippedLayout RZRecentlyViewCardView::shippedLayout("RZRecentlyViewCardView",
                                                             &RZRecentlyViewCardView::makeLayout);

RZRecentlyViewCardView::RZRecentlyViewCardView() : SSVContainerView("RZRecentlyViewCardView")
{
    loadServerSideView();
}

std::shared_ptr<UIView> RZRecentlyViewCardView::makeLayout()
{
    constexpr double photoSize = 96;
    const auto photo = std::make_shared<RZRecentlyViewHotelPhotoView>();
    // The photo is fixed at 96 by 96, so the texts get the remaining width. Top alignment keeps it
    // level with the first line when the texts grow taller than 96.
    activate({photo->width() == photoSize, photo->height() == photoSize});
    return rowOf({photo, std::make_shared<RZRecentlyViewCardContentView>()}, 12, UIStackViewAlignment::Top);
}

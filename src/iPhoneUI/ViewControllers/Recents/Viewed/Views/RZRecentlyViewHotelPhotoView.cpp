/*
 * Builds the photo of a viewed hotel with a heart on top, both bound to the model. The heart is
 * kept in a member, which is also published by name in fields(), because the constructor adjusts
 * it after the layout has loaded.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewHotelPhotoView.h"

#include "Core/Localization/RZSettings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Images/URLImageView.h"

const SSVShippedLayout RZRecentlyViewHotelPhotoView::shippedLayout("RZRecentlyViewHotelPhotoView",
                                                                   &RZRecentlyViewHotelPhotoView::makeLayout);

RZRecentlyViewHotelPhotoView::RZRecentlyViewHotelPhotoView() : SSVContainerView("RZRecentlyViewHotelPhotoView")
{
    // Called here and not left to the base constructor, because only now do virtual calls such as
    // fields() reach this class. The heart must be set by this load before it can be mirrored
    // below; it is checked for null in case the load left it unset.
    loadServerSideView();
    if (favoriteIconImageView_ && RZSettings::shared()->isRTL())
        favoriteIconImageView_->setTransform(QTransform::fromScale(-1, 1));
}

const Fields &RZRecentlyViewHotelPhotoView::fields() const
{
    // Extends the base class's table, so the inherited fields stay available. It is built once and
    // shared by all instances.
    static const Fields table = SSVContainerView::fields().with({
        field("favoriteIconImageView", &RZRecentlyViewHotelPhotoView::favoriteIconImageView_),
    });
    return table;
}

std::shared_ptr<UIView> RZRecentlyViewHotelPhotoView::makeLayout()
{
    constexpr double heartMargin = 6;
    const auto photo = std::make_shared<URLImageView>();
    photo->setFill(true);
    // Without clipping, the image would cover the rounded corners.
    photo->setClipsToBounds(true);
    photo->setCornerRadius(4);
    photo->setBackgroundColor(resvanaNavyBlueColor05());
    declareBinding(*photo, "urlKeypath", "model.thumbnailURL");
    favoriteIconImageView_ = std::make_shared<UIImageView>(RZFavoritesIcon::imageForStatus(true));
    // The image is always the one for a saved hotel; an unsaved hotel hides it and does not swap
    // it.
    declareBinding(*favoriteIconImageView_, "hiddenPredicate", "model.isFavorite == NO");

    auto root = std::make_shared<UIView>();
    addFillingSubview(*root, photo);
    addConstrainedSubviews(*root, {favoriteIconImageView_});
    activate({favoriteIconImageView_->top() == root->top() + heartMargin,
              favoriteIconImageView_->trailing() == root->trailing() - heartMargin});
    return root;
}

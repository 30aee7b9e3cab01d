/*
 * Shows a room's name, its price for the stay and a button that calls the given function. The view
 * starts out transparent, and its owner fills it through updateWithRoom and controls its opacity.
 * Only the button reacts to touches.
 */
#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZRoomInfoGalleryView.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

RZRoomInfoGalleryView::RZRoomInfoGalleryView(std::function<void()> showRoom)
    : roomNameLabel_(styledLabel(resvanaTitle(), Qt::white, 0)),
      roomPriceLabel_(styledLabel(resvanaTitle(), resvanaGreenColor(), 0))
{
    showTranslation(*viewRoomButton_, "ios_rt_gallery_cta_view_room");
    viewRoomButton_->setTitleColor(Qt::white);
    viewRoomButton_->titleLabel()->setFont(resvanaSubtitle());
    viewRoomButton_->setBackgroundImage(imageFromColor(resvanaBrightBlueColor()));
    viewRoomButton_->setContentEdgeInsets({.top = 8, .bottom = 8});
    viewRoomButton_->layer()->setCornerRadius(4);
    // Without clipping, the background image would cover the rounded corners.
    viewRoomButton_->setClipsToBounds(true);
    viewRoomButton_->onTap(std::move(showRoom));

    const auto column = columnOf({columnOf({roomNameLabel_, roomPriceLabel_}), viewRoomButton_}, 5);
    addFillingSubview(*this, column, {.left = 8, .bottom = 5, .right = 8});
    // There is no room to show yet, so the owner has to raise the opacity later.
    setAlpha(0);
}

void RZRoomInfoGalleryView::updateWithRoom(const RZRoomBlock &room, int numberOfNights)
{
    roomNameLabel_->setText(room.nameWithoutPolicies);
    roomPriceLabel_->setHidden(room.incrementalPrice.empty());
    // Without a price the label is hidden, and the early return keeps front() from being called on
    // an empty list.
    if (room.incrementalPrice.empty())
        return;
    const Price &price = room.incrementalPrice.front();
    const QString amount = formatPriceConverted(price.currencyCode, price.amount);
    roomPriceLabel_->setText(localizedIosRtGalleryPriceForNights(numberOfNights, amount));
}

bool RZRoomInfoGalleryView::pointInside(const QPointF &point, const UIEvent *event) const
{
    // Touches on the name, the price or the gaps count as outside, so they go to the views
    // beneath. The point has to be in the button's own coordinates for its test.
    return viewRoomButton_->pointInside(convertPointTo(point, viewRoomButton_.get()), event);
}

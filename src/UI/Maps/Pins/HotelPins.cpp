/*
 * Decides how result, area and cluster pins look and puts that on annotation views. resultPin and
 * areaPin translate a hotel's state into icon flags and return a HotelPin, which showPin then
 * applies. The label is created on first need and stays with its view, so a view that is used
 * again must have its text replaced or cleared.
 */
#include "UI/Maps/Pins/HotelPins.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Localization/NumberText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Maps/Pins/RZSRVectorMapIconsProvider.h"

static constexpr QRectF bubbleLabelFrame(0, 1, 45, 28);

bool isLumaroOfferForUser(const Hotel &hotel)
{
    return RZUserProfileService::instance().isLumaro()
        && (hotel.isLumaroDeal || RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel));
}

HotelPin resultPin(const Hotel &hotel, std::optional<size_t> index, bool isSelected)
{
    RZSRVectorMapIconsProvider icons;
    icons.selected = isSelected;
    icons.lumaro = isLumaroOfferForUser(hotel);
    icons.presentInSR = true;
    // The index counts from zero: 0 to 9 become the labels 1 to 10, while 10 and above, or no
    // index, give no number.
    icons.numbered = index && *index < numberedPinCount;
    icons.heart = LovedHotels::current().hotelIsLoved(hotel);
    // A loved hotel among the first ten gets the heart image and still carries its number.
    return {icons.image(), icons.numbered ? QString::number(*index + 1) : QString(), icons.numbered || icons.heart};
}

HotelPin areaPin(const Hotel &hotel, bool isSelected)
{
    RZSRVectorMapIconsProvider icons;
    icons.selected = isSelected;
    icons.lumaro = isLumaroOfferForUser(hotel);
    // presentInSR stays false here, which is what makes availability decide the colour.
    icons.roomsAvailable = hasAvailableRooms(hotel);
    return {icons.image()};
}

// Most pins are dots, which never need a label.
static void showPinText(MKAnnotationView &view, const QString &text, const QRectF &frame)
{
    // Empty text must still reach an existing label, or the view would keep its previous number.
    if (text.isEmpty() && !view.attachedIfAny<std::shared_ptr<UILabel>>())
        return;
    pinLabel(view).setText(text);
    pinLabel(view).setFrame(frame);
}

void showPin(MKAnnotationView &view, const HotelPin &pin)
{
    // Bubbles and hearts point at the property with their tip; dots lie on it.
    const bool hasTip = pin.image.size().height() > bubbleLabelFrame.height();
    view.setImage(pin.image);
    // Bubbles are 34 high and hearts 35, above the limit of 28, so they move up by 15. A dot is at
    // most 14 high and stays centred.
    view.setCenterOffset({0, hasTip ? -15.0 : 0.0});
    showPinText(view, pin.number, bubbleLabelFrame);
}

void showClusterPin(MKAnnotationView &view, ClusterPinKind kind, size_t count)
{
    const QString name = kind == ClusterPinKind::City ? "city" : "district";
    // The suffix depends on the number of digits: a city cluster of 42 uses BTN_city2-2, one of 7
    // uses BTN_city3-2, and from 100 on there is no suffix.
    const QString size = count >= 100 ? "" : count >= 10 ? "2" : "3";
    view.setImage(UIImage::named(QString("BTN_%1%2-2").arg(name, size)));
    constexpr double edge = 5;
    // The frame comes from the view's bounds, which follow the image, so the image is set first.
    showPinText(view, numberText(qint64(count)), inset(view.bounds(), edge, 0));
}

UILabel &pinLabel(MKAnnotationView &view)
{
    // A reference to the view's own slot, so the label stored here is found again by the next
    // call.
    auto &label = view.attached<std::shared_ptr<UILabel>>();
    if (!label) {
        label = std::make_shared<UILabel>(bubbleLabelFrame);
        label->setFont(resvanaBoldParagraph());
        label->setMinimumScaleFactor(0.6);
        label->setTextAlignment(TextAlignment::Center);
        label->setTextColor(Qt::white);
        label->setShadowColor(Qt::black);
        label->setShadowOffset({1, 1});
        view.addSubview(label);
    }
    return *label;
}

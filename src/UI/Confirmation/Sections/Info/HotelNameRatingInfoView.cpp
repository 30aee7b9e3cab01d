/*
 * Stacks a property's name, its rating icons and an address that can be copied. The address text
 * is put together by a static method, so it can be had without a view. The icons follow the text
 * size: their height is worked out again whenever it changes.
 */
#include "UI/Confirmation/Sections/Info/HotelNameRatingInfoView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/Localization/AddressText.h"
#include "Core/Localization/RightToLeftText.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/CopyLabel.h"

// Trimming comes first, so a value of spaces alone counts as missing and takes its separator with
// it.
static QString joinedInfo(QStringList values, const QString &separator)
{
    for (QString &value : values)
        value = value.trimmed();
    return joinedNonEmpty(values, separator);
}

HotelNameRatingInfoView::HotelNameRatingInfoView(const Hotel &hotel, InfoFormat format)
{
    const int stars = hotel.hotel_class.valueAsInteger();
    // Must be set, like rating_, before textSizeDidChange() is called below.
    iconPadding_ = hotel.preferred && stars == 0 ? 5 : 0;
    rating_ = std::make_shared<RZRatingIconView>(stars, 0, hotel.hotel_class.isEstimated());
    rating_->setPreferred(hotel.preferred);
    // Virtual calls in a constructor don't reach an override in a derived class, and the qualified
    // name makes that plain.
    HotelNameRatingInfoView::textSizeDidChange();

    const auto info = std::make_shared<CopyLabel>(QRectF(), true, "Hotel Address");
    info->setNumberOfLines(0);
    info->setFont(resvanaBody());
    info->setTextColor(resvanaNavyBlueColor());
    info->setText(infoLabelText(hotel, format));

    const auto title =
        columnOf({confirmationLabel(hotel.name, resvanaTitleBold()), rating_}, 3, UIStackViewAlignment::Leading);
    addFillingSubview(*this, columnOf({title, info}, 5));
}

void HotelNameRatingInfoView::textSizeDidChange()
{
    rating_->setIconHeight(resvanaSmallest().lineHeight() + iconPadding_);
}

QString HotelNameRatingInfoView::infoLabelText(const Hotel &hotel, InfoFormat format)
{
    // The city record is preferred to the hotel's own city name. The country comes from that
    // record alone, so without it the country is left out.
    const auto place = city(hotel);
    const QString cityName = place ? place->string() : hotel.cityName;
    const QString country = place ? place->countryCode().name() : QString();
    const QString street = joinedAddress({hotel.address.trimmed()});
    // Trimmed so that no space is left before the line break: ", " becomes a comma and a new line.
    const QString commaAndLine = listSeparator().trimmed() + '\n';
    if (format == InfoFormat::Address)
        return joinedInfo({street, joinedInfo({cityName, country}, listSeparator())}, commaAndLine);

    // The zip takes the country's place beside the city, and the country moves to a line of its
    // own.
    const QString address = joinedInfo({street, joinedInfo({cityName, hotel.zip}, listSeparator())}, commaAndLine);
    return joinedInfo({address, country, keptLeftToRight(hotel.phoneNumber), hotel.email}, "\n");
}

/*
 * Shows a city's photo with its name, tagline and a small weather box, and fills them in as data
 * arrives. The constructor uses what is known at once: the location's own name and the given
 * photo, or one looked up for the city. show() later puts the fetched texts and picture in their
 * place and hands the weather to showWeather(), which is also called alone when the temperature
 * unit changes.
 */
#include "iPhoneUI/ViewControllers/Discovery/City/CityHeader.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/UnitText.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/RZWeatherIcons.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlacePhotoView.h"

#include <QTimeZone>

static bool isNightIn(const QString &timeZone)
{
    constexpr int morning = 7, evening = 20;
    const QTimeZone zone(timeZone.toLatin1());
    // An unknown time zone counts as 7 o'clock, which is not before morning, so it gives day. In a
    // known zone 19:59 is still day, and 20:00 to 6:59 is night.
    const int hour = zone.isValid() ? Calendar::now().toTimeZone(zone).time().hour() : morning;
    return hour < morning || hour >= evening;
}

CityHeader::CityHeader(const Location &city, const QUrl &photo)
    : photo_(std::make_shared<PlacePhotoView>(QSizeF(400, 300))),
      name_(styledLabel(city.string(), resvanaHeading4Medium(), Qt::white, 0)),
      tagline_(styledLabel(resvanaSubtitle(), Qt::white, 0)),
      temperature_(styledLabel(resvanaSubtitleMedium(), resvanaGrayColor01())),
      weather_(std::make_shared<UIImageView>()), now_(std::make_shared<UIView>())
{
    constexpr double photoHeight = 250, margin = 16;
    photo.isEmpty() ? photo_->showPhotoOf(city) : photo_->showPhoto(photo);
    name_->setAccessibilityTraits(TraitHeader);
    // A photo can have any colour, so the weather has a background of its own.
    now_->setBackgroundColor(QColor(255, 255, 255, 225));
    now_->layer()->setCornerRadius(4);
    // Weather is optional, so the box stays hidden until showWeather() gets a temperature.
    now_->setHidden(true);
    addFillingSubview(*now_, columnOf({weather_, temperature_}, 0, UIStackViewAlignment::Center), {6, 8, 6, 8});
    keepNaturalWidth(*temperature_);
    activate({(now_->width() == 68).withPriority(UILayoutPriorityRequired - 1)}); // unless the text needs more
    const auto texts = rowOf({columnOf({name_, tagline_}, 2), now_}, 12, UIStackViewAlignment::Bottom);
    const std::shared_ptr<UIView> &content = contentView();
    addConstrainedSubviews(*content, {photo_, texts});
    // The photo's top follows the pinned view only at low priority, while the required limit keeps
    // it from sinking below the content's top. With its bottom tied to the content, the photo can
    // grow taller than 250 but not become shorter.
    activate({
        (photo_->top() == pinnedView()->top()).withPriority(UILayoutPriorityDefaultLow),
        photo_->top() <= content->top(),
        photo_->leading() == content->leading(),
        photo_->trailing() == content->trailing(),
        photo_->bottom() == content->bottom(),
        content->height() == photoHeight,
        texts->leading() == content->leading() + margin,
        texts->trailing() == content->trailing() - margin,
        texts->bottom() == content->bottom() - margin,
    });
}

void CityHeader::show(const RZJSONDestinationDetails &details)
{
    const RZJSONDestinationDescription &texts = orEmpty(details.description);
    if (!texts.title.isEmpty())
        name_->setText(texts.title);
    showOrHide(*tagline_, texts.tagline);
    // Night alone is not enough: without a night photo the main one is used. If that is empty too,
    // the photo already shown stays.
    const bool isNight = isNightIn(details.timezone) && !details.photo_night.isEmpty();
    if (const QUrl photo = isNight ? details.photo_night : details.photo_main; !photo.isEmpty())
        photo_->showPhoto(photo);
    if (details.weather)
        showWeather(*details.weather);
}

void CityHeader::showWeather(const RZJSONDestinationWeather &weather)
{
    if (!weather.temp_c)
        return;
    now_->setHidden(false);
    weather_->setImage(RZWeatherIcons::imageForWeatherType(weather.icon, 30));
    temperature_->setText(temperatureString(RZSettings::shared()->useFahrenheit(), *weather.temp_c));
}

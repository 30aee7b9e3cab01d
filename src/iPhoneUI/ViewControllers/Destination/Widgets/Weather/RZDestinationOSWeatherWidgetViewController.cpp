/*
 * Fetches the forecast for the property's city and shows it in one row: the city, a headline for
 * the first day and five columns for the days after it. The constructor starts the request if the
 * hotel is known, and a spinner row stands in until the response arrives. showWeather then
 * replaces the spinner with the forecast, or removes the row if there are no days.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/Weather/RZDestinationOSWeatherWidgetViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/GuideRequests.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/RZWeatherIcons.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/WidgetRows.h"

namespace {

constexpr int daysInForecast = 5; // after the first day

QString temperatureOf(const GuideWeatherDay &day)
{
    // The conversion to int cuts the fraction off towards zero, so 17.8 becomes 17 and -0.6
    // becomes 0 before the text is made.
    return temperatureString(RZSettings::shared()->useFahrenheit(), int(day.averageCelsius));
}

QString weekdayOf(const GuideWeatherDay &day)
{
    return inDisplayFormat(day.day, DisplayFormat::ccc, DateStyle{"EEE"});
}

std::shared_ptr<UIView> forecastCell(const GuideWeatherDay &day)
{
    const auto icon = std::make_shared<UIImageView>(RZWeatherIcons::imageForWeatherType(day.icon, 38));
    icon->setContentMode(UIViewContentMode::Center);
    const auto weekday = styledLabel(weekdayOf(day), resvanaSubtitleLight(), resvanaGrayColor01());
    const auto temperature = styledLabel(temperatureOf(day), resvanaSubtitleLight(), resvanaGrayColor01());
    for (UILabel *label : {weekday.get(), temperature.get()})
        label->setTextAlignment(TextAlignment::Center);
    return columnOf({weekday, icon, temperature}, 4);
}

} // namespace

RZDestinationOSWeatherWidgetViewController::RZDestinationOSWeatherWidgetViewController(
    std::shared_ptr<RZCompletedResvana> stay)
    : RZDestinationOSWidgetController(std::move(stay))
{
    // Without a hotel there is no city id to ask for, so the widget stays without rows.
    if (resvana()->hotel)
        retrieveWeatherInfo();
}

QDate RZDestinationOSWeatherWidgetViewController::today() const
{
    // The date depends on the zone: at 23:00 on 3 May in Lisbon it is already 4 May in Kyoto.
    const QTimeZone &zone = resvana()->hotelTimeZone;
    return zone.isValid() ? Calendar::todayIn(zone) : Calendar::today();
}

void RZDestinationOSWeatherWidgetViewController::retrieveWeatherInfo()
{
    const auto spinner = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    spinner->startAnimating();
    setCells({makeWidgetRow(spinner)});
    // Asks for 1 + 5 = 6 days, starting with the property's current date.
    request_ = backend().send(weatherRequest(resvana()->hotel->city_id, today(), 1 + daysInForecast),
                              [this](const QVariant &response, const Error &) {
                                  // The error isn't looked at. An invalid response turns into an
                                  // empty map, and showWeather goes by the number of days found.
                                  showWeather(RZGuideWeatherPersistence::daysOf(response.toMap()));
                              });
}

void RZDestinationOSWeatherWidgetViewController::showWeather(const std::vector<GuideWeatherDay> &days)
{
    if (days.empty())
        return setCells({});
    const GuideWeatherDay &first = days.front();
    const auto city = styledLabel(resvana()->hotelCity, resvanaTitle(), resvanaGrayColor01());
    // The first day received needn't be today. If it is another day, its weekday follows the
    // temperature instead of the "today" text.
    const auto headline =
        styledLabel(first.day == today() ? translatedStringForTag("ios_pb_dest_os_weather_today", temperatureOf(first))
                                         : temperatureOf(first) + ' ' + weekdayOf(first),
                    resvanaSubtitleLight(), Qt::gray);
    const auto icon = std::make_shared<UIImageView>(RZWeatherIcons::imageForWeatherType(first.icon, 48));
    // Keeps the icon at its own width, so that the labels beside it take up the remaining space.
    icon->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);

    const auto forecast = rowOf({});
    forecast->setDistribution(UIStackViewDistribution::FillEqually);
    // Adds five columns however many days there are, so that their widths stay the same. With four
    // days, indexes 1 to 3 get forecasts, while 4 and 5 get empty views; days after the sixth are
    // left out.
    for (size_t index = 1; index <= daysInForecast; ++index)
        forecast->addArrangedSubview(index < days.size() ? forecastCell(days[index]) : std::make_shared<UIView>());
    const auto summary = rowOf({columnOf({city, headline}, 2), icon}, 10, UIStackViewAlignment::Center);
    setCells({makeWidgetRow(columnOf({summary, forecast}, 14))});
}

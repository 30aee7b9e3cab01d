/*
 * Offers the travel guide that serves the hotel's city, which can be the guide of another city.
 * The title and the handler find the guide through the same helper. Phones and tablets differ in
 * the title and in when the opening is tracked.
 */
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionOpenCityGuide.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

static CityGuideSummary guideServing(const RZCompletedResvana &resvana)
{
    // The reservation must have a hotel, which isOfferedFor makes sure of. If no guide is found,
    // the result is a default summary.
    return CityGuideStore::shared().getCityGuideForUFI(resvana.hotel->city_id).value_or(CityGuideSummary());
}

static QString guideActionTitle(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = *resvana.hotel;
    const CityGuideSummary guide = guideServing(resvana);
    const QString &cityName = hotel.localizedCityName().isEmpty() ? resvana.hotelCity : hotel.localizedCityName();
    // A phone opens a guide without downloading it first.
    if (Device::isTablet()
        && CityGuideStore::shared().validateGuideStateForCity(guide.cityUFI) != CityGuideState::Stored)
        return translatedStringForTag("ios_pb_option_download_guide", cityName);
    // A guide of another city is announced under its own name: with a hotel in city 10 and a guide
    // for city 20, the title names city 20.
    if (guide.cityUFI != hotel.city_id)
        return translatedStringForTag("ios_guides_suburbs_resvana_cta", guide.cityName);
    return pluralizedStringForTag("ios_pb_option_read_guide", 1, cityName);
}

RZResvanaActionOpenCityGuide::RZResvanaActionOpenCityGuide(std::shared_ptr<RZCompletedResvana> resvana,
                                                           Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    // Needs this->, because the parameter of the same name has been moved from. The title is
    // worked out once and doesn't follow a later download.
    title = guideActionTitle(*this->resvana());
    iconString = IconGlyph::guide;
    iconColor = resvanaOrangeColor02();
}

bool RZResvanaActionOpenCityGuide::isOfferedFor(const RZCompletedResvana &resvana)
{
    return !resvana.cancelled && resvana.hotel
        && CityGuideStore::shared().stateOfGuideServing(resvana.hotel->city_id) != CityGuideState::NotAvailable;
}

void RZResvanaActionOpenCityGuide::handle()
{
    // Asked again at the tap, since the guide's state may have changed since the list was made.
    if (!isOfferedFor(*resvana()))
        return;
    leaveBreadcrumb();
    const auto track = [self = retained(this)] { self->trackEventWithName("Open travel guide"); };
    CityGuideRoute route{guideServing(*resvana()).cityUFI};
    // A phone may have to download the guide first. A tablet opens it or the list of guides at once.
    if (!Device::isTablet())
        route.opened = track;
    // openRoute must stay first in the condition, or phones would never open the guide. On a
    // tablet the event is recorded only if the screen opened.
    if (openRoute(route) && Device::isTablet())
        track();
}

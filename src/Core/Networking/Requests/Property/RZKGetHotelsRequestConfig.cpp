#include "Core/Networking/Requests/Property/RZKGetHotelsRequestConfig.h"

#include "Core/Tracking/RZFlatExperimentsController.h"

const Fields &RZKGetHotelsRequestConfig::fields() const
{
    using Self = RZKGetHotelsRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("add_rh_info", &Self::addRhInfo),
        field("add_veltrano_info", &Self::addVeltranoInfo),
        field("fields", &Self::requiredFields),
        field("get_description_translations", &Self::getDescriptionTranslations),
        field("hotel_ids", &Self::hotelIds),
        field("include_default_language", &Self::includeDefaultLanguage),
        field("include_lumaro_freebies", &Self::includeLumaroFreebies),
        field("include_translations", &Self::includeTranslations),
        field("new_hotel_type", &Self::newHotelType),
        field("offset", &Self::offset),
        field("rows", &Self::rows),
        field("show_facilities", &Self::showFacilities),
        field("show_languages_spoken", &Self::showLanguagesSpoken),
        field("show_test", &Self::showTest),
        field("supports_policies", &Self::supportsPolicies),
    });
    return table;
}

RZKGetHotelsRequestConfig RZKGetHotelsRequestConfig::requestForHotels(std::vector<qint64> hotels,
                                                                      bool includingDescriptions)
{
    RZKGetHotelsRequestConfig request;
    request.hotelIds = std::move(hotels);
    request.supportsPolicies = 1;
    request.requiredFields =
        QStringLiteral(
            "address city_id city class countrycode currencycode hotel_id location preferred ranking review_nr "
            "review_score nr_rooms name maxrate minrate hoteltype_id checkin checkout main_photo_url main_photo_id "
            "description_translations url zip default_language class_is_estimated entrance_photo_url entrance_photo_id")
            .split(u' ');
    request.getDescriptionTranslations = includingDescriptions;
    request.includeDefaultLanguage = 1;
    request.newHotelType = 1;
    request.addVeltranoInfo = 1;
    request.setObject(true, "show_last_reservation_text");
    request.addRhInfo = quint8(trackVariant("rhpb_ios_add_new_rh_fields_to_hotel"));
    return request;
}

#include "servers/Methods/ServerMethods.h"

#include <QHash>

namespace {

QHash<QString, ServerMethod *> &methods()
{
    static QHash<QString, ServerMethod *> methods;
    return methods;
}

} // namespace

// A method is a function in a file of its own and a line here.
#define METHOD(name, function)                                                                                         \
    ServerMethod function;                                                                                             \
    static const auto function##Entry = methods().insert(QStringLiteral(name), function);

METHOD("geocode", geocode)
METHOD("mobile.autocomplete", autocomplete)
METHOD("mobile.deleteUserSearch", deleteUserSearch)
METHOD("mobile.getBiggestCities", getBiggestCities)
METHOD("mobile.getCheapestPriceForDateRange", getCheapestPriceForDateRange)
METHOD("mobile.getCopyOverrides", getCopyOverrides)
METHOD("mobile.getCurrencies", getCurrencies)
METHOD("mobile.getDeals", getDeals)
METHOD("mobile.getDealsDestinations", getDealsDestinations)
METHOD("mobile.getDestinationInfo", getDestinationInfo)
METHOD("mobile.getExperiments", getExperiments)
METHOD("mobile.getHotelDescriptionPhotos", getHotelDescriptionPhotos)
METHOD("mobile.getNearbyCities", getNearbyCities)
METHOD("mobile.getPhotos", getPhotos)
METHOD("mobile.getPopularDestinations", getPopularDestinations)
METHOD("mobile.getSeenHotels", getSeenHotels)
METHOD("mobile.getUserSearches", getUserSearches)
METHOD("mobile.getWeekendRecommendations", getWeekendRecommendations)
METHOD("mobile.logVisitor", logVisitor)
METHOD("mobile.skrell", skrell)
METHOD("nearby_places_of_interest", nearbyPlacesOfInterest)
METHOD("resvanas.countHotelVisitors", countHotelVisitors)
METHOD("resvanas.getAppUpdate", getAppUpdate)
METHOD("resvanas.getBlockAvailability", getBlockAvailability)
METHOD("resvanas.getCreditcards", getCreditcards)
METHOD("resvanas.getCurrencyExchangeRates", getCurrencyExchangeRates)
METHOD("resvanas.getHotelAvailabilityMobile", getHotelAvailabilityMobile)
METHOD("resvanas.getHotelDescriptionTranslations", getHotelDescriptionTranslations)
METHOD("resvanas.getHotelFacilities", getHotelFacilities)
METHOD("resvanas.getHotelFlashDealCountries", getHotelFlashDealCountries)
METHOD("resvanas.getHotelReviews", getHotelReviews)
METHOD("resvanas.getHotels", getHotels)
METHOD("resvanas.getPolicies", getPolicies)
METHOD("reverseGeocode", reverseGeocode)

QVariant callServerMethod(const ServerCall &call, World &world)
{
    ServerMethod *method = methods().value(call.method());
    return method ? method(call, world) : serverFault(ServerFaultCode::UnknownMethod, call, "there is no such method");
}

#include "Core/Networking/HotelCalls/HotelLists.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Hotel/RZPreferedMatchDetails.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Core/DataModel/References/HotelFacility.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Device.h"

namespace {

bool isThere(const QVariantMap &entry, const char *key)
{
    return !isNullValue(entry.value(QLatin1StringView(key)));
}

// Lists use larger thumbnails on tablets and high-density screens.
QString thumbnailURLFor(QString address, bool isLarge)
{
    return isLarge ? address.replace("square60", "square90") : address;
}

PhotoURL photo(const Hotel &hotel, qint64 id, const QString &address)
{
    return {.ID = id, .URL = webURL(QUrl(address)), .hotelId = QString::number(hotel.hotel_id)};
}

// Empty unless the entry has both a URL and an ID.
PhotoURL thumbnail(const Hotel &hotel, const QVariantMap &entry, const char *kind, bool isLarge)
{
    const QString name = QLatin1StringView(kind);
    const qint64 id = longLongForKey(entry, name + "_photo_id");
    const QString address = stringForKey(entry, name + "_photo_url");
    return id == 0 || address.isEmpty() ? PhotoURL() : photo(hotel, id, thumbnailURLFor(address, isLarge));
}

void fillPhotos(Hotel &hotel, const QVariantMap &entry)
{
    const bool isLarge = Device::isTablet() || Device::isRetina();
    setMainPicture(hotel.picture60URLs, thumbnail(hotel, entry, "main", isLarge));
    QString fullAddress = stringForKey(entry, "main_photo_url");
    fullAddress.replace(".gif", ".jpg").replace("square60", isLarge ? "max600" : "max300");
    setMainPicture(hotel.pictureFullURLs, photo(hotel, longLongForKey(entry, "main_photo_id"), fullAddress));
    if (const PhotoURL secondary = thumbnail(hotel, entry, "secondary", isLarge); secondary.ID != 0)
        appendPicture(hotel.picture60URLs, secondary);
}

void fillPlace(Hotel &hotel, const QVariantMap &entry, const QVariantMap &place, const char *cityKey)
{
    const CLLocationCoordinate2D coordinate{doubleForKey(place, "latitude"), doubleForKey(place, "longitude")};
    if (CLLocationCoordinate2DIsValid(coordinate)) // used to calculate distances
        hotel.location = coordinate;
    hotel.address = stringForKey(entry, "address");
    hotel.zip = stringForKey(entry, "zip");
    hotel.city_id = intForKey(entry, cityKey);
    hotel.cityName = stringForKey(entry, "city");
    hotel.bestInDistrict = boolForKey(entry, "in_best_district");
    hotel.inCityCenter = boolForKey(entry, "is_city_center");
    CitiesDB::instance().addTemporaryCityWithId(hotel.city_id, hotel.cityName,
                                                CountryCode(stringForKey(entry, "countrycode")));
}

void fillDistricts(Hotel &hotel, const QVariantMap &entry)
{
    hotel.district_id = intForKey(entry, "district_id");
    hotel.district_name = stringForKey(entry, "district");
    for (const QString &district : stringForKey(entry, "districts").split(u',')) {
        if (const qint64 id = numberValue<qint64>(district).value_or(0); id != 0)
            hotel.districtIDs.push_back(id);
    }
}

void fillPricesOnTerms(const Hotel &hotel, const QVariantMap &entry)
{
    std::vector<PriceOnTerms> prices;
    for (const QVariant &value : arrayForKey(entry, "min_prices_by_terms")) {
        const QVariantMap offer = value.toMap();
        const auto amount = doubleNumberForKey(offer, "price");
        if (!amount || *amount <= 0)
            continue;
        OfferTerms terms =
            termsOfMealPlan(intForKey(offer, "mealplan")) | termsOfBedTypes(arrayOfStringsForKey(offer, "bed_types"));
        terms.setFlag(OfferTerm::FreeCancellation, boolForKey(offer, "refundable"));
        prices.push_back({terms, {*amount, hotel.currencyCode}});
    }
    if (!prices.empty())
        setSearchedPricesOnTerms(hotel, std::move(prices));
}

void fillPrices(Hotel &hotel, const QVariantMap &entry, const HotelListContext &context)
{
    if (const auto amount = doubleNumberForKey(entry, "min_total_price"))
        hotel.searchedMinPrice = Price{*amount, hotel.currencyCode};
    fillPricesOnTerms(hotel, entry);
    hotel.searchedStay = context.stay;
    hotel.fullPrice = doubleForKey(entry, "saving_full_price");
    hotel.discountRate = doubleForKey(entry, "saving_percentage") * 0.01;
    const QVariantMap rackRate = dictionaryForKey(entry, "rack_rate_savings");
    hotel.rackRatePrice = doubleForKey(rackRate, "saving_price");
    hotel.rackRateFullPrice = doubleForKey(rackRate, "saving_full_price");
    hotel.rackRatePercentage = doubleForKey(rackRate, "saving_percentage");
    hotel.isFlashDeal = boolForKey(entry, "is_flash_deal");
    hotel.isLastMinuteDeal = boolForKey(entry, "is_last_minute_deal");
    hotel.isSmartDeal = boolForKey(entry, "is_smart_deal");
    hotel.isLumaroDeal = boolForKey(entry, "is_lumaro_deal");
    hotel.flashDealPercentage = intForKey(entry, "percentage");
    hotel.lastMinuteDealPercentage = intForKey(entry, "last_minute_deal_percentage");
    hotel.bonusPoints = longLongForKey(entry, "bb_rewards_points");
    if (const auto budget = context.budgets.constFind(stringForKey(entry, "bb_budget_type"));
        budget != context.budgets.constEnd())
        hotel.budget = *budget;
}

void fillOffer(Hotel &hotel, const QVariantMap &entry)
{
    hotel.setNoCCAfterFour(boolForKey(entry, "qualifies_for_no_cc_reservation"));
    hotel.setNoCCExtended(boolForKey(entry, "qualifies_for_no_cc_reservation_extended"));
    hotel.ccRequired = boolForKey(entry, "cc_required");
    hotel.cvcRequired = boolForKey(entry, "cvc_required");
    hotel.soldout = boolForKey(entry, "soldout");
    hotel.availableRooms = intForKey(entry, "available_rooms");
    hotel.hasRefundable = boolForKey(entry, "has_refundable_blocks");
    hotel.lastReservationText = stringForKey(entry, "last_reservation_text");
    for (const QVariant &plan : arrayForKey(entry, "mealplans")) {
        if (const int meals = numberValue<int>(plan).value_or(0); meals != 0)
            hotel.mealPlans.push_back(meals);
    }
    hotel.breakfastIncluded = std::ranges::count(hotel.mealPlans, 1) > 0;
    const QVariantList beds = arrayForKey(entry, "offered_bed_types");
    hotel.offersTwinBeds = beds.contains("twin");
    hotel.offersDoubleBeds = beds.contains("double");
    hotel.lumaroFreebies = lumaroFreebiesFromArray(arrayOfStringsForKey(entry, "lumaro_freebies"));
}

// -1 means no score.
float scoreForKey(const QVariantMap &entry, const char *key)
{
    return isThere(entry, key) ? floatForKey(entry, key) : -1;
}

void fillScores(Hotel &hotel, const QVariantMap &entry)
{
    hotel.businessReviewCount = intForKey(entry, "business_review_nr");
    hotel.businessReviewScore = scoreForKey(entry, "business_review_score");
    hotel.businessReviewScoreWord = stringForKey(entry, "business_review_score_word");
    hotel.hasBusinesBookersBadge = boolForKey(entry, "has_business_badge");
    hotel.locationReviewCount = intForKey(entry, "location_score_reviews_nr");
    hotel.locationReviewScore = floatForKey(entry, "location_score");
    hotel.locationReviewWord = stringForKey(entry, "location_score_word");
    const QVariantMap facilities = dictionaryForKey(entry, "facilities_review_score");
    hotel.hotelFacilitiesReviewCount = numberValue<int>(facilities.value("review_count"));
    hotel.hotelFacilitiesRating = numberValue<double>(facilities.value("rating"));
    hotel.hotelFacilitiesRatingMessage = stringForKey(facilities, "rating_message");
}

void fillMatch(Hotel &hotel, const QVariantMap &entry)
{
    hotel.preferedMatchScore = longLongForKey(entry, "pref_match_score");
    const auto details = objectForKey<QVariantMap>(entry, "pref_match_details");
    if (hotel.preferedMatchScore > 0 && details)
        hotel.preferedMatchDetails =
            std::make_shared<const RZPreferedMatchDetails>(RZPreferedMatchDetails::newWithDictionary(*details));
}

void fillFacilities(Hotel &hotel, const QVariantMap &entry)
{
    for (const QString &facility : stringForKey(entry, "hotel_facilities").split(u',')) {
        if (const auto known = HotelFacilitiesCache::instance().forID(numberValue<qint64>(facility).value_or(0)))
            hotel.facilities[known->ID()] = known;
    }
    if (Device::isTablet())
        hotel.topFacilities = stringForKey(entry, "top_facilities").split(u',', Qt::SkipEmptyParts);
}

QString sharedText(const QVariantMap &entry, const QVariantList &texts)
{
    const QVariantList positions = arrayForKey(entry, "reinforcement_text_c");
    const auto position = positions.isEmpty() ? std::nullopt : numberValue<int>(positions.first());
    return position && *position >= 0 ? texts.value(*position).toString() : QString();
}

// The end time has two possible keys.
void fillWindow(const QVariantMap &window, StatedTime &from, StatedTime &until)
{
    from = stringForKey(window, "from");
    until = stringForKey(window, isThere(window, "until") ? "until" : "to");
}

// Parses the fields common to all lists.
std::shared_ptr<Hotel> hotelWithBasics(const QVariantMap &entry, const CurrencyCode &currency, const char *typeKey)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = intForKey(entry, "hotel_id");
    hotel->currencyCode = currency;
    hotel->type = HotelTypesCache::instance().forID(intForKey(entry, typeKey));
    hotel->hotel_class = HotelClass(floatForKey(entry, "class"), boolForKey(entry, "class_is_estimated"));
    hotel->preferred = boolForKey(entry, "preferred");
    hotel->reviewCount = intForKey(entry, "review_nr");
    hotel->reviewScore = scoreForKey(entry, "review_score");
    hotel->reviewScoreWord = stringForKey(entry, "review_score_word");
    fillWindow(dictionaryForKey(entry, "checkin"), hotel->checkInFrom, hotel->checkInUntil);
    fillWindow(dictionaryForKey(entry, "checkout"), hotel->checkOutFrom, hotel->checkOutUntil);
    hotel->entrancePicture60URL = thumbnail(*hotel, entry, "entrance", Device::isTablet() || Device::isRetina());
    const auto home = entry.constFind("resvana_home");
    if (home != entry.constEnd() && trackVariant("rhpb_ios_add_new_rh_fields_to_hotel") != 0)
        hotel->resvanaHome = std::make_shared<const ResvanaHome>(home->toMap());
    return hotel;
}

std::shared_ptr<Hotel> foundHotel(const QVariantMap &entry, const HotelListContext &context)
{
    const CurrencyCode currency(stringForKey(entry, "currencycode"));
    if (intForKey(entry, "hotel_id") == 0 || !currency || !isThere(entry, "latitude") || !isThere(entry, "longitude")
        || !isThere(entry, "accommodation_type"))
        return nullptr;
    const auto hotel = hotelWithBasics(entry, currency, "accommodation_type");
    hotel->name = stringForKey(entry, "hotel_name");
    hotel->translatedName = stringForKey(entry, "hotel_name_trans");
    hotel->localizedCountryName = stringForKey(entry, "country_trans");
    hotel->info = stringForKey(entry, "short_description");
    hotel->hotelURL = stringForKey(entry, "url");
    hotel->chainLogoURL = stringForKey(entry, "chain_logo");
    hotel->isExtendedResult = boolForKey(entry, "extended");
    hotel->setTestHotel(boolForKey(entry, "is_test_hotel"));
    hotel->hasBadgeHotelOfTheYear = stringForKey(entry, "badge").compare("hoy", Qt::CaseInsensitive) == 0;
    hotel->checkinTodayUntilMinutes = intForKey(dictionaryForKey(entry, "checkin"), "min_till_expiration");
    hotel->reinforcementMessageServer = sharedText(entry, context.serverCopy);
    fillPlace(*hotel, entry, entry, "ufi");
    fillDistricts(*hotel, entry);
    fillPrices(*hotel, entry, context);
    fillOffer(*hotel, entry);
    fillScores(*hotel, entry);
    fillMatch(*hotel, entry);
    fillFacilities(*hotel, entry);
    fillPhotos(*hotel, entry);
    return hotel;
}

std::shared_ptr<Hotel> viewedHotel(const QVariantMap &entry)
{
    const CurrencyCode currency(stringForKey(entry, "currencycode"));
    if (!currency)
        return nullptr;
    const auto hotel = hotelWithBasics(entry, currency, "hoteltype_id");
    hotel->name = stringForKey(entry, "name");
    hotel->ranking = intForKey(entry, "ranking");
    hotel->timeZone = stringForKey(entry, "timezone");
    hotel->isHotelVeltrano = boolForKey(entry, "is_hotel_veltrano");
    hotel->hotelURL = pageInUserLanguage(stringForKey(entry, "url"));
    const QString language = stringForKey(entry, "default_language");
    if (ResvanaI18N::isLanguageCodeSupported(language))
        hotel->language = language;
    fillPlace(*hotel, entry, dictionaryForKey(entry, "location"), "city_id");
    setMainPicture(hotel->picture60URLs, thumbnail(*hotel, entry, "main", Device::isRetina()));
    fillHotelFrom_HotelCall_getHotelDescriptionTranslations(*hotel, arrayForKey(entry, "description_translations"));
    return hotel;
}

HotelList foundHotels(const QVariantList &entries, const HotelListContext &context, bool areRanked)
{
    HotelList list;
    for (const QVariant &entry : entries) {
        const auto hotel = foundHotel(entry.toMap(), context);
        if (!hotel)
            continue;
        ++list.count;
        if (areRanked)
            hotel->ranking = context.rankingBase + list.count;
        list.hotels[hotel->hotel_id] = hotel;
    }
    return list;
}

} // namespace

HotelList hotelsFrom_HotelListCall(const QVariantList &entries, const HotelListContext &context)
{
    return foundHotels(entries, context, true);
}

HotelsByID hotelsFrom_XMLHotelGeoCall(const QVariantList &entries)
{
    return foundHotels(entries, {}, false).hotels;
}

HotelsByID hotelsFrom_Getviewed(const QVariantList &entries)
{
    HotelsByID hotels;
    for (const QVariant &entry : entries) {
        if (const auto hotel = viewedHotel(entry.toMap()))
            hotels[hotel->hotel_id] = hotel;
    }
    return hotels;
}

QMap<QString, RZBudget> budgetsIn(const QVariantMap &response)
{
    QMap<QString, RZBudget> budgets;
    const QVariantMap types = dictionaryForKey(response, "bb_budget_types");
    for (const auto &[name, type] : types.asKeyValueRange()) {
        if (const auto budget = RZBudget::newWithDictionary(type.toMap()))
            budgets[name] = *budget;
    }
    return budgets;
}

/*
 * Copies decoded server responses into a Hotel that the caller passes in. fillHotel() chooses the
 * function by server method name, while the two photo functions are not in its table and must be
 * called directly. Some responses are converted to typed lists by readList(), others are read key
 * by key. A call can replace or add: facilities and the best review are replaced, whereas reviews
 * are added to those the hotel already has.
 */
#include "Core/Networking/HotelCalls/HotelResponses.h"

#include "Core/DataModel/Hotel/HotelFillFromJSON.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/References/HotelFacility.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelDescription.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelReview.h"
#include "Core/DataModel/Responses/Hotels/RZJSONPoliciesGroup.h"
#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"
#include "FoundationExtensions/Sequences.h"

namespace {

// Turns a failed conversion into an empty list, so that callers can loop over or pass on the
// result without a check.
template <class Response>
RZJSONList<Response> readList(const QVariant &response)
{
    return RZJSONWrapper::fromJSONArray<Response>(response).value_or(RZJSONList<Response>());
}

// The index of the first column with one of these names, or -1.
qsizetype column(const QVariantList &columns, std::initializer_list<const char *> names)
{
    // The names are in order of preference: a table with both url_square90 and url_square60 uses
    // the first.
    for (const char *name : names) {
        if (const qsizetype position = columns.indexOf(QVariant(QLatin1StringView(name))); position >= 0)
            return position;
    }
    return -1;
}

// Positions of the photo columns, looked up once per response and then used for each row.
struct PhotoColumns
{
    explicit PhotoColumns(const QVariantList &columns)
        : id(column(columns, {"photo_id"})), full(column(columns, {"url_original"})),
          thumbnail(column(columns, {"url_square90", "url_square60"})),
          highRes(column(columns, {"url_max1280", "url_max1024"})), room(column(columns, {"room_id"}))
    {
    }
    // The room column is not required, since only galleryPhotosRequest() asks for it. Its position
    // is then -1, for which QList::value() returns an invalid value.
    bool areComplete() const { return id >= 0 && full >= 0 && thumbnail >= 0 && highRes >= 0; }

    qsizetype id, full, thumbnail, highRes, room;
};

// -1 means no room.
QString roomOf(const QVariant &value)
{
    // 12 becomes "12"; -1, or a value that holds no number, becomes an empty string.
    const auto room = numberValue<qint64>(value);
    return room && *room != -1 ? QString::number(*room) : QString();
}

// Adds one row to the hotel's three picture lists. The ID and the two required addresses are
// checked before the first append, so a rejected row leaves all three lists untouched.
void appendPhoto(Hotel &hotel, const QVariantList &row, const PhotoColumns &columns, PhotoURL photo,
                 const QString &prefix)
{
    const auto id = numberValue<qint64>(row.value(columns.id));
    const QVariant full = row.value(columns.full), thumbnail = row.value(columns.thumbnail);
    if (!id || !isText(full) || !isText(thumbnail))
        return;
    photo.ID = *id;
    photo.roomId = roomOf(row.value(columns.room));
    // Changes the URL of the one local photo and returns a copy, so the sizes share ID, room and
    // property and differ only in their address.
    const auto sized = [&](const QVariant &address) {
        photo.URL = webURL(QUrl(prefix + address.toString()));
        return photo;
    };
    const PhotoURL small = sized(thumbnail), large = sized(full);
    if (small.URL.isEmpty() || large.URL.isEmpty())
        return;
    const QVariant highRes = row.value(columns.highRes);
    appendPicture(hotel.pictureFullURLs, large, mainPicture60URL(hotel));
    appendPicture(hotel.picture60URLs, small);
    // When the row has no text for the high-resolution address, the full-size picture takes its
    // place.
    appendPicture(hotel.pictureHighResURLs, isText(highRes) ? sized(highRes) : large, mainPicture60URL(hotel));
}

// Unwraps the page, whose reviews are under "result", and asks for sorting. It also gives the
// review function, which has a third parameter, the signature that the table in fillHotel() needs.
void fillFromReviewPage(Hotel &hotel, const QVariant &response)
{
    if (response.typeId() == QMetaType::QVariantMap)
        fillHotelFrom_HotelCall_getReviews(hotel, response.toMap().value("result"), true);
}

} // namespace

void fillHotel(Hotel &hotel, const QVariant &response, const QString &method)
{
    static const QHash<QString, void (*)(Hotel &, const QVariant &)> fills{
        {"resvanas.getBlockAvailability", fillHotelFrom_HotelCall_getBlockAvailability},
        {"resvanas.getHotelDescriptionTranslations", fillHotelFrom_HotelCall_getHotelDescriptionTranslations},
        {"resvanas.getPolicies", fillHotelFrom_HotelCall_getPolicies},
        {"resvanas.getCreditcards", fillHotelFrom_HotelCall_getCreditcards},
        {"resvanas.getHotelFacilities", fillHotelFrom_HotelCall_getHotelFacilities},
        {"resvanas.getHotels", fillHotelFrom_HotelCall_getHotels},
        {"resvanas.getHotelReviews", fillFromReviewPage},
    };
    // QHash::value() returns a null pointer for a name that is not in the table, so nothing is
    // called.
    if (const auto fill = fills.value(method))
        fill(hotel, response);
}

void fillHotelFrom_HotelCall_getBlockAvailability(Hotel &hotel, const QVariant &response)
{
    for (const auto &availability : readList<RZJSONHotelAvailability>(response))
        fillFromAvailabilityJSON(hotel, *availability);
}

void fillHotelFrom_HotelCall_getHotelDescriptionTranslations(Hotel &hotel, const QVariant &response)
{
    addDescriptions(hotel, readList<RZJSONHotelDescription>(response));
}

void fillHotelFrom_HotelCall_getPolicies(Hotel &hotel, const QVariant &response)
{
    addPoliciesGroups(hotel, readList<RZJSONPoliciesGroup>(response));
}

void fillHotelFrom_HotelCall_getCreditcards(Hotel &hotel, const QVariant &response)
{
    addCreditCards(hotel, readList<RZJSONCreditCard>(response));
}

void fillHotelFrom_HotelCall_getHotelFacilities(Hotel &hotel, const QVariant &response)
{
    // Comes before the clearing, so that a response of another type keeps the facilities already
    // known. An empty list does clear them.
    if (response.typeId() != QMetaType::QVariantList)
        return;
    hotel.facilities.clear();
    for (const QVariant &each : response.toList()) {
        const QVariantMap entry = each.toMap();
        const auto facility = HotelFacilitiesCache::instance().forID(intForKey(entry, "hotelfacilitytype_id"));
        // A request can cover several properties, so entries for the others are skipped, as are
        // types missing from the cache. Facilities are keyed by ID, so a repeated entry is stored
        // once.
        if (facility && longLongForKey(entry, "hotel_id") == hotel.hotel_id)
            hotel.facilities[facility->ID()] = facility;
    }
}

void fillHotelFrom_HotelCall_getHotels(Hotel &hotel, const QVariant &response)
{
    for (const QVariant &entry : response.toList()) {
        // If several entries have a page, the last one wins.
        if (const QString page = stringForKey(entry.toMap(), "url"); !page.isEmpty())
            hotel.hotelURL = pageInUserLanguage(page);
    }
}

void fillHotelFrom_HotelCall_getReviews(Hotel &hotel, const QVariant &response, bool sort)
{
    auto reviews = mapped(readList<RZJSONHotelReview>(response),
                          [](const auto &review) { return HotelReview::withJSON(*review); });
    // Runs before the sorting, so the first suitable review in the response's order is chosen. If
    // there is none, an earlier best review is cleared.
    const auto best =
        std::ranges::find_if(reviews, [](const auto &review) { return review->isFeatured && !review->moderated; });
    hotel.bestReview = best == reviews.end() ? nullptr : *best;
    // Sorts only the reviews of this response; they then go after those already in the hotel.
    // Being stable, it keeps the response's order for reviews that compare equal.
    if (sort)
        std::ranges::stable_sort(reviews, [](const auto &a, const auto &b) { return a->compare(*b) < 0; });
    for (const auto &review : reviews) {
        const auto isSame = [&](const auto &earlier) { return earlier->isDuplicateOf(*review); };
        // Compares with the growing list, so duplicates within one response are dropped as well as
        // those from earlier ones.
        if (std::ranges::none_of(hotel.reviews, isSame))
            hotel.reviews.push_back(review);
    }
}

void fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(Hotel &hotel, const QVariant &response)
{
    const QVariantMap photos = response.toMap();
    const PhotoColumns columns(arrayForKey(photos, "data_columns"));
    if (!columns.areComplete())
        return;
    const QString prefix = stringForKey(photos, "url_prefix");
    // Rows are grouped by property. The group's key becomes the photo's hotelId, and the prefix
    // goes in front of each address.
    for (const auto &[property, rows] : dictionaryForKey(photos, "data").asKeyValueRange()) {
        for (const QVariant &row : rows.toList())
            appendPhoto(hotel, row.toList(), columns, {.hotelId = property}, prefix);
    }
}

void fillHotelFrom_HotelCall_getXYHotelDescriptionPhotos(Hotel &hotel, const QVariant &response)
{
    fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(hotel, response.toMap().value("getHotelDescriptionPhotos"));
}

int countVisitorsForHotel(const QVariant &response)
{
    // Accepts the dictionary itself or a list with it in first place: a list holding {"count": 5}
    // gives 5. An empty list yields an invalid value and so -1.
    const QVariant value = response.typeId() == QMetaType::QVariantList ? response.toList().value(0) : response;
    return value.typeId() == QMetaType::QVariantMap ? intForKey(value.toMap(), "count") : -1;
}

// With language code "de", "hotel.html" becomes "hotel.de.html". Call it once per address, since a
// second call would insert the code again; an address without "html" is returned unchanged.
QString pageInUserLanguage(QString address)
{
    return address.replace("html", ResvanaI18N::currentLanguageCode().code() + ".html");
}

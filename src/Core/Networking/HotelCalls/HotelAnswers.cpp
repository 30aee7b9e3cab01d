/*
 * Copies the server's answers about a property into its Hotel. fillHotel() picks the filler by the
 * name of the server method, while the photo fillers are called directly. Answers of an unexpected
 * type are mostly read as empty lists, so that they add nothing. Some fillers replace what the
 * hotel has and others add to it, which matters when an answer is loaded twice or in pages.
 */
#include "Core/Networking/HotelCalls/HotelAnswers.h"

#include "Core/DataModel/Answers/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Answers/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Answers/Hotels/RZJSONHotelDescription.h"
#include "Core/DataModel/Answers/Hotels/RZJSONHotelReview.h"
#include "Core/DataModel/Answers/Hotels/RZJSONPoliciesGroup.h"
#include "Core/DataModel/Hotel/HotelFillFromJSON.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/References/HotelFacility.h"
#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"

namespace {

template <class Answer>
RZJSONList<Answer> readList(const QVariant &answer)
{
    return RZJSONWrapper::fromJSONArray<Answer>(answer).value_or(RZJSONList<Answer>());
}

// The first of the names that a column has; -1 without any.
qsizetype column(const QVariantList &columns, std::initializer_list<const char *> names)
{
    // The order of the names decides, not that of the columns: with "url_square60" at 0 and
    // "url_square90" at 1, the thumbnail column is 1.
    for (const char *name : names) {
        if (const qsizetype position = columns.indexOf(QVariant(QLatin1StringView(name))); position >= 0)
            return position;
    }
    return -1;
}

// Where each field is in a row, looked up once for the whole table because the server names its
// columns separately.
struct PhotoColumns
{
    explicit PhotoColumns(const QVariantList &columns)
        : id(column(columns, {"photo_id"})), full(column(columns, {"url_original"})),
          thumbnail(column(columns, {"url_square90", "url_square60"})),
          highRes(column(columns, {"url_max1280", "url_max1024"})), room(column(columns, {"room_id"}))
    {
    }
    // The room is left out because photos without one are accepted.
    bool areComplete() const { return id >= 0 && full >= 0 && thumbnail >= 0 && highRes >= 0; }

    qsizetype id, full, thumbnail, highRes, room;
};

// -1 stands for no room.
QString roomOf(const QVariant &value)
{
    const auto room = numberValue<qint64>(value);
    return room && *room != -1 ? QString::number(*room) : QString();
}

void appendPhoto(Hotel &hotel, const QVariantList &row, const PhotoColumns &columns, PhotoURL photo,
                 const QString &prefix)
{
    // value() gives an invalid variant for a short row or a column of -1, where at() would assert.
    const auto id = numberValue<qint64>(row.value(columns.id));
    const QVariant full = row.value(columns.full), thumbnail = row.value(columns.thumbnail);
    if (!id || !isText(full) || !isText(thumbnail))
        return;
    photo.ID = *id;
    photo.roomId = roomOf(row.value(columns.room));
    // Changes the address in `photo` and returns a copy, so all sizes share the ID, room and
    // property. A prefix "p/" and "a.jpg" give "p/a.jpg".
    const auto sized = [&](const QVariant &address) {
        photo.URL = QUrl(prefix + address.toString());
        return photo;
    };
    const PhotoURL small = sized(thumbnail), large = sized(full);
    // Checked before anything is appended, so an unusable row leaves all three lists as they were.
    if (small.URL.isEmpty() || large.URL.isEmpty())
        return;
    const QVariant highRes = row.value(columns.highRes);
    appendPicture(hotel.pictureFullURLs, large, mainPicture60URL(hotel));
    appendPicture(hotel.picture60URLs, small);
    // Without a larger size the full one takes its place.
    appendPicture(hotel.pictureHighResURLs, isText(highRes) ? sized(highRes) : large, mainPicture60URL(hotel));
}

// This answer wraps the reviews in a map under "result". Anything but a map leaves the hotel
// untouched, including its best review.
void fillFromReviewPage(Hotel &hotel, const QVariant &answer)
{
    if (answer.typeId() == QMetaType::QVariantMap)
        fillHotelFrom_HotelCall_getReviews(hotel, answer.toMap().value("result"), true);
}

} // namespace

void fillHotel(Hotel &hotel, const QVariant &answer, const QString &method)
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
    // value() returns a null pointer for an unknown method, and the hotel stays as it is.
    if (const auto fill = fills.value(method))
        fill(hotel, answer);
}

void fillHotelFrom_HotelCall_getBlockAvailability(Hotel &hotel, const QVariant &answer)
{
    for (const auto &availability : readList<RZJSONHotelAvailability>(answer))
        fillFromAvailabilityJSON(hotel, *availability);
}

void fillHotelFrom_HotelCall_getHotelDescriptionTranslations(Hotel &hotel, const QVariant &answer)
{
    addDescriptions(hotel, readList<RZJSONHotelDescription>(answer));
}

void fillHotelFrom_HotelCall_getPolicies(Hotel &hotel, const QVariant &answer)
{
    addPoliciesGroups(hotel, readList<RZJSONPoliciesGroup>(answer));
}

void fillHotelFrom_HotelCall_getCreditcards(Hotel &hotel, const QVariant &answer)
{
    addCreditCards(hotel, readList<RZJSONCreditCard>(answer));
}

void fillHotelFrom_HotelCall_getHotelFacilities(Hotel &hotel, const QVariant &answer)
{
    // Distinguishes a failed answer, which keeps the known facilities, from an empty list, which
    // clears them.
    if (answer.typeId() != QMetaType::QVariantList)
        return;
    hotel.facilities.clear();
    for (const QVariant &each : answer.toList()) {
        const QVariantMap entry = each.toMap();
        const auto facility = HotelFacilitiesCache::instance().forID(intForKey(entry, "hotelfacilitytype_id"));
        // Skips facilities that the cache doesn't know, and entries that belong to another
        // property.
        if (facility && intForKey(entry, "hotel_id") == hotel.hotel_id)
            hotel.facilities[facility->ID()] = facility;
    }
}

void fillHotelFrom_HotelCall_getHotels(Hotel &hotel, const QVariant &answer)
{
    // Each entry with a page overwrites the one before, so the last counts. Without any, the hotel
    // keeps its address.
    for (const QVariant &entry : answer.toList()) {
        if (const QString page = stringForKey(entry.toMap(), "url"); !page.isEmpty())
            hotel.hotelURL = pageInUserLanguage(page);
    }
}

void fillHotelFrom_HotelCall_getReviews(Hotel &hotel, const QVariant &answer, bool sort)
{
    auto reviews =
        mapped(readList<RZJSONHotelReview>(answer), [](const auto &review) { return HotelReview::withJSON(*review); });
    // Searched before sorting, so the first featured review in the server's order wins. An answer
    // without one resets bestReview, even if an earlier page had set it.
    const auto best = std::ranges::find_if(reviews, [](const auto &review) { return review->isFeatured; });
    hotel.bestReview = best == reviews.end() ? nullptr : *best;
    // Sorts this answer's reviews among themselves; they are then appended behind those of earlier
    // pages.
    if (sort)
        std::ranges::stable_sort(reviews, [](const auto &a, const auto &b) { return a->compare(*b) < 0; });
    for (const auto &review : reviews) {
        // Compares contents rather than pointers, because loading a page again creates new
        // objects.
        const auto isSame = [&](const auto &earlier) { return *earlier == *review; };
        if (std::ranges::none_of(hotel.reviews, isSame))
            hotel.reviews.push_back(review);
    }
}

void fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(Hotel &hotel, const QVariant &answer)
{
    const QVariantMap photos = answer.toMap();
    const PhotoColumns columns(arrayForKey(photos, "data_columns"));
    if (!columns.areComplete())
        return;
    const QString prefix = stringForKey(photos, "url_prefix");
    // The data maps each property's ID to its rows, and that key becomes the hotelId of the
    // photos.
    for (const auto &[property, rows] : dictionaryForKey(photos, "data").asKeyValueRange()) {
        for (const QVariant &row : rows.toList())
            appendPhoto(hotel, row.toList(), columns, {.hotelId = property}, prefix);
    }
}

// For a combined answer, which holds the photo table under the name of its call. Without it the
// table is empty, the columns are incomplete, and nothing is added.
void fillHotelFrom_HotelCall_getXYHotelDescriptionPhotos(Hotel &hotel, const QVariant &answer)
{
    fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(hotel, answer.toMap().value("getHotelDescriptionPhotos"));
}

int countVisitorsForHotel(const QVariant &answer)
{
    // Takes the first entry of a list. An empty list gives an invalid variant, and so -1, which
    // tells "unknown" from a count of 0.
    const QVariant value = answer.typeId() == QMetaType::QVariantList ? answer.toList().value(0) : answer;
    return value.typeId() == QMetaType::QVariantMap ? intForKey(value.toMap(), "count") : -1;
}

// For German, "hotel.html" becomes "hotel.de.html". Apply it once per address: a second time would
// give "hotel.de.de.html". Addresses without "html" are returned unchanged.
QString pageInUserLanguage(QString address)
{
    return address.replace("html", ResvanaI18N::currentLanguageCode().code() + ".html");
}

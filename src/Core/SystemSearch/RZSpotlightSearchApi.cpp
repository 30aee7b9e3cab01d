/*
 * Stores what the user has seen or searched for in an SQLite table, and finds entries in it by
 * their text. There are two pieces of state: a hash of what was added since the launch, used on
 * the caller's thread, and the table, used only in blocks on the database's queue. Changes go to
 * the hash first and are then queued for the table, in the order of the calls. Searches read the
 * table alone and return their result through the main queue.
 */
#include "Core/SystemSearch/RZSpotlightSearchApi.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Content/RZKGetiOSContentMetadataRequestConfig.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/DatabaseRecovery.h"
#include "Platform/Storage/SqliteQueue.h"

namespace {

using Entry = RZSpotlightSearchApi::Entry;

struct SearchIndex
{
    // The first use of the singleton opens the database. As the constructor queues this, it comes
    // ahead of all other statements.
    SearchIndex()
    {
        database.async([path = AppFolders::applicationSupport() + "/SystemSearch.sqlite"](SqliteDatabase &index) {
            logIfFailed("Opening the search index", openOrReplace(index, path, [&] { return prepare(index); }));
        });
    }

    static Error prepare(SqliteDatabase &index)
    {
        constexpr qint64 month = 30 * 24 * 3600;
        // Old entries are deleted only here, when the database opens. The limit is 2,592,000
        // seconds ago; an entry of exactly that age stays.
        const qint64 oldest = Calendar::now().toSecsSinceEpoch() - month;
        const Error error = index.run("CREATE TABLE IF NOT EXISTS entries (id TEXT PRIMARY KEY, title TEXT, text TEXT,"
                                      " keywords TEXT, link TEXT, image TEXT, added INTEGER)");
        return error ? error : index.run("DELETE FROM entries WHERE added < ?", QVariantList{oldest});
    }

    SqliteQueue database;
    // Since the launch, by ID. Lists index their rows whenever these are displayed.
    QHash<QString, Entry> added;
};

// An entry that is unchanged since the launch isn't written again, so it also keeps its date and
// its place in the results of find(). The hash starts empty, so the first display after a launch
// does write the row and renews its month.
void add(const QString &id, const Entry &entry)
{
    auto &index = singleton<SearchIndex>();
    if (const auto known = index.added.constFind(id); known != index.added.cend() && *known == entry)
        return;
    index.added.insert(id, entry);
    // The INSERT names no columns, so the values must stay in the order of CREATE TABLE. Keywords
    // are joined with line breaks, at which find() splits them again.
    const QVariantList values{
        id,
        entry.title,
        entry.text,
        entry.keywords.join(u'\n'),
        entry.link.toString(QUrl::FullyEncoded),
        entry.image.toString(QUrl::FullyEncoded),
        Calendar::now().toSecsSinceEpoch(),
    };
    index.database.async([values](SqliteDatabase &database) {
        logIfFailed("Adding a search entry",
                    database.run("INSERT OR REPLACE INTO entries VALUES (?, ?, ?, ?, ?, ?, ?)", values));
    });
}

QString affiliateParameter()
{
    return "aid=" + affiliateIdentifier();
}

// Ends with "&", for the affiliate.
QString URLStringRepresentationWithLocationID(qint64 id, const QString &destType)
{
    return QString("resvana://landingpage?dest_id=%1&dest_type=%2&").arg(QString::number(id), destType);
}

// Ends with "&" too. One room with children of 4 and 9 gives "rooms=1&child_ages=4,9&"; without
// children the list of ages is empty.
QString roomsAndChildren(const RZGuestInfo &guests)
{
    QStringList ages;
    for (const int age : guests.agesOfChildren())
        ages << QString::number(age);
    return QString("rooms=%1&child_ages=%2&").arg(QString::number(guests.roomsCount()), ages.join(u','));
}

// The number of guests counts adults only; children appear through their ages.
QString stayParameters(const RZSearchOptions &search)
{
    return QString("numberOfGuests=%1&checkin=%2&checkout=%3&")
               .arg(QString::number(search.guestInfo().adultsCount()), search.checkin().toString(Qt::ISODate),
                    search.checkout().toString(Qt::ISODate))
        + roomsAndChildren(search.guestInfo());
}

// Has no dates, so a later search for the same destination replaces the earlier entry, and
// removeRecentSearch() needs only the destination.
QString searchID(const UfiWithType &destination)
{
    return "search/" + destination.typeString() + '/' + QString::number(destination.ufi);
}

} // namespace

void RZSpotlightSearchApi::indexUFI(const std::shared_ptr<const Location> &place, const RZSearchOptions &,
                                    Completion completion)
{
    // The completion is optional, and calling an empty std::function throws, so every outcome is
    // reported through this.
    const auto finish = [completion](const Error &error) {
        if (completion)
            completion(error);
    };
    const UfiWithType city = orEmpty(place).ufiWithType();
    if (city.type != LocationType::City || !namesServerPlace(city.ufi))
        return finish(errorWithResvanaCode(0));
    const RZKGetiOSContentMetadataRequestConfig request(city.ufi, city.typeString());
    const auto take = [finish, city](const QVariant &response, const Error &error) {
        const QVariantMap page = response.toMap();
        // An empty page without an error also counts as a failure; otherwise it would become an
        // entry without any text.
        if (error || page.isEmpty())
            return finish(error ? error : errorWithResvanaCode(0));
        const QString link = URLStringRepresentationWithLocationID(city.ufi, city.typeString());
        add("city/" + QString::number(city.ufi),
            {stringForKey(page, "title"), stringForKey(page, "description"), arrayOfStringsForKey(page, "keywords"),
             QUrl(link + affiliateParameter()), QUrl(stringForKey(page, "imageurl"))});
        // Reports that the entry was queued, not that it was written. A failure of the database is
        // only logged.
        finish({});
    };
    backend().send(request, AccountSession::current().guard(take)).detach();
}

// The ID holds the hotel alone, but the link holds the stay as well. Seeing the hotel again with
// other dates therefore rewrites its one entry with the latest link.
void RZSpotlightSearchApi::indexHotel(const Hotel &hotel, const RZSearchOptions &searchOptions)
{
    const QString id = QString::number(hotel.hotel_id);
    const QString link = "resvana://hotel/" + id + '?' + stayParameters(searchOptions) + affiliateParameter();
    add("hotel/" + id, {hotel.localizedName(), hotel.localizedCityName(), {}, QUrl(link)});
}

void RZSpotlightSearchApi::indexRecentSearch(const RZRecentSearch &search)
{
    const QString stay = translatedStringForTag("ios_p2g_entrypoint_checkinout_dates", search.checkinStringLong(),
                                                search.checkoutStringLong());
    // The link must already have a query, since further parameters are appended after "&".
    add(searchID(search.destinationUfi()),
        {orEmpty(search.destination()).string(),
         stay,
         {},
         QUrl(search.URLRepresentation().toString() + '&' + roomsAndChildren(search.guestInfo())
              + affiliateParameter())});
}

void RZSpotlightSearchApi::removeRecentSearch(const UfiWithType &destination)
{
    auto &index = singleton<SearchIndex>();
    const QString id = searchID(destination);
    // Without this, adding the same search again would look unchanged to add() and be skipped,
    // although its row is gone.
    index.added.remove(id);
    index.database.async([id](SqliteDatabase &database) {
        logIfFailed("Removing a search entry", database.run("DELETE FROM entries WHERE id = ?", QVariantList{id}));
        database.emptyLog();
    });
}

void RZSpotlightSearchApi::removeAll()
{
    auto &index = singleton<SearchIndex>();
    // As in removeRecentSearch(), the hash must be emptied with the table, or entries shown again
    // before the next launch would stay missing.
    index.added.clear();
    index.database.async([](SqliteDatabase &database) {
        logIfFailed("Emptying the search index", database.run("DELETE FROM entries"));
        database.emptyLog();
    });
}

// Reads all rows and compares them here rather than in SQL, so that both sides are folded in the
// same way. An empty text matches every entry, which SystemSearchProvider uses to get them all.
void RZSpotlightSearchApi::find(const QString &text, std::function<void(const std::vector<Entry> &)> completion)
{
    singleton<SearchIndex>().database.async([text, completion](SqliteDatabase &database) {
        std::vector<Entry> found;
        const QString wanted = folded(text);
        // Dates are in whole seconds; the row ID puts entries of the same second in order.
        for (const QVariantMap &row : database.rows("SELECT * FROM entries ORDER BY added DESC, rowid DESC")) {
            Entry entry{row["title"].toString(), row["text"].toString(),
                        row["keywords"].toString().split(u'\n', Qt::SkipEmptyParts), QUrl(row["link"].toString()),
                        QUrl(row["image"].toString())};
            // The line break keeps the end of one text from running into the next: "Par" and "is"
            // don't match "paris".
            const QStringList texts = QStringList{entry.title, entry.text} + entry.keywords;
            if (folded(texts.join(u'\n')).contains(wanted))
                found.push_back(std::move(entry));
        }
        DispatchQueue::main().async([found, completion] { completion(found); });
    });
}

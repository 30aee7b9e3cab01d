/*
 * Checks travel guides and what comes with them: texts, picture archives, offline maps, saved
 * places, tips, weather and stations. A guide's content names the paths of its files; the tests
 * fetch these through the file handlers, unpack them into a temporary folder and compare them with
 * the content. Some tests first tell the server to spoil a file, then check how its listing,
 * download or unpacking changes. Others use reservations of the demo accounts to check who may see
 * guides, save places or publish tips.
 */
#include "Platform/Archives/ZipArchive.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/SqliteDatabase.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/WorldCity.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

#include <QEventLoop>
#include <QImage>
#include <QJsonDocument>
#include <QSet>
#include <QTemporaryDir>

namespace {

// The tests rely on differences between these cities: Prague's guide has no Japanese text, and
// Rio's lists no districts.
constexpr qint64 paris = -1456928, prague = -755070, rio = -666610;

class GuideMethodsTests : public MethodsUnderTest
{
protected:
    static QVariantMap contentOf(qint64 city, const QString &language = "en")
    {
        return call("mobile.getTravelGuideContent", {{"ufi", city}, {"language", language}}).toMap();
    }
    // Fetches a file and waits for the reply, which the handler may give before it returns or
    // later from the event loop. The path must not begin with a slash, because its first part
    // selects the handler: "wayfinder/7.mbtiles" goes to "wayfinder".
    static ServerReply download(const QString &path)
    {
        ServerReply reply;
        QEventLoop waiting;
        // Tells whether the reply has come already. Calling quit() before exec() has no effect, so
        // without this flag an immediate reply would leave the loop waiting forever.
        bool hasFinished = false;
        serverFile(path.section(u'/', 0, 0))({.path = "/" + path, .query = {}, .headers = {}, .body = {}}, world(),
                                             [&](const ServerReply &finished) {
                                                 reply = finished;
                                                 hasFinished = true;
                                                 waiting.quit();
                                             });
        if (!hasFinished)
            waiting.exec();
        return reply;
    }
    // Writes the archive into the folder, unpacks it there and returns the names of the unpacked
    // files. Both helpers return an error that converts to true on failure, hence EXPECT_FALSE.
    // The limit of 100 << 20 is 104,857,600 bytes.
    static QStringList extract(const QByteArray &archive, const QString &folder)
    {
        QStringList files;
        EXPECT_FALSE(replaceFile(folder + "/in.zip", archive));
        EXPECT_FALSE(unzipFile(folder + "/in.zip", folder, {.totalSize = 100 << 20}, &files));
        return files;
    }
    // Searches maps and lists at any depth for texts that begin with "images/". The set keeps a
    // picture once, even if several places show it.
    static void collectPictures(const QVariant &value, QSet<QString> &pictures)
    {
        if (value.typeId() == QMetaType::QString && value.toString().startsWith("images/"))
            pictures += value.toString();
        for (const QVariant &each : value.typeId() == QMetaType::QVariantMap ? value.toMap().values() : value.toList())
            collectPictures(each, pictures);
    }
};

} // namespace

TEST_F(GuideMethodsTests, EveryCityHasCompleteGuide)
{
    const QVariantList cities = call("mobile.getExplorerGuides", {}).toList();
    ASSERT_EQ(cities.size(), 19);
    for (const QVariant &city : cities) {
        SCOPED_TRACE(qPrintable(city.toMap()["city_name"].toString()));
        const QVariantMap guide = contentOf(city.toMap()["ufi"].toLongLong());
        // Shared by the three lists of a city, so an id may not appear twice even between a
        // landmark and a restaurant.
        QSet<QString> ids;
        // The first pair fixes the element type; the braced ones after it are converted to that
        // type.
        for (const auto &[list, least] : {std::pair("b_landmarks", 8), {"b_restaurants", 24}, {"b_insider_tips", 6}}) {
            const QVariantList places = guide[list].toList();
            EXPECT_GE(places.size(), least) << list;
            for (const QVariant &place : places) {
                EXPECT_FALSE(ids.contains(place.toMap()["b_id"].toString()));
                ids += place.toMap()["b_id"].toString();
                EXPECT_FALSE(place.toMap()["b_name"].toString().isEmpty());
            }
        }
        // Compares two truth values: the districts must be empty for Rio and filled for all the
        // other cities.
        EXPECT_EQ(guide["b_districts"].toList().isEmpty(), guide["b_city_overview"].toMap()["b_city_ufi"] == rio);
        // A value may be a text, a list or a map, and fails only if it is empty as all three. A
        // number passes, because it converts to a text such as "0".
        for (const QVariant &value : guide["b_city_overview"].toMap())
            EXPECT_FALSE(value.toString().isEmpty() && value.toList().isEmpty() && value.toMap().isEmpty());
    }
    EXPECT_TRUE(contentOf(1609350).contains("code")) << "Bangkok has no guide";
}

TEST_F(GuideMethodsTests, WritesGuideInLanguagesThatItIsOfferedIn)
{
    const auto header = [](qint64 city, const QString &language) {
        return contentOf(city, language)["b_city_overview"].toMap()["b_header"].toString();
    };
    EXPECT_NE(header(paris, "ja"), header(paris, "en"));
    // Asking for a language that the guide lacks gives the English text, not an error.
    EXPECT_EQ(header(prague, "ja"), header(prague, "en"));
}

TEST_F(GuideMethodsTests, PictureArchiveHoldsEveryPictureOfTheGuide)
{
    const QVariantMap guide = contentOf(paris);
    const QTemporaryDir folder;
    const QStringList files = extract(download(guide["b_image_zip"].toMap()["iphone"].toString()).body, folder.path());
    QSet<QString> pictures;
    collectPictures(guide, pictures);
    // Equal sets check both directions: no picture of the guide is missing, and the archive holds
    // none that the guide does not use.
    EXPECT_EQ(QSet<QString>(files.begin(), files.end()), pictures);
    // QImage is null when a file cannot be decoded, so this finds damaged pictures that have the
    // right name.
    for (const QString &file : files)
        EXPECT_FALSE(QImage(folder.filePath(file)).isNull()) << qPrintable(file);
}

TEST_F(GuideMethodsTests, MapFilesCoverAllPlaces)
{
    const QVariantMap guide = contentOf(paris), maps = guide["b_maps"].toMap(), bounds = guide["b_boundaries"].toMap();
    for (const GuidePlace *place : world().guide(paris)->places(GuidePlace::Landmark)) {
        EXPECT_LT(bounds["b_min_lat"].toDouble(), place->coordinate.latitude);
        EXPECT_GT(bounds["b_max_lon"].toDouble(), place->coordinate.longitude);
    }
    const QTemporaryDir folder;
    const QString tiles = folder.filePath("map.mbtiles");
    // SQLite opens a file by its path, so the downloaded bytes have to be written to disk first.
    ASSERT_FALSE(replaceFile(tiles, download(maps["b_map_download_url"].toString()).body));
    SqliteDatabase database;
    ASSERT_FALSE(database.open(tiles, SqliteDatabase::ReadOnly));
    EXPECT_GT(database.rows("SELECT count(*) AS count FROM tiles").value(0)["count"].toInt(), 60);

    const QStringList files = extract(download(maps["b_routing_map_download_url"].toString()).body, folder.path());
    // Stops the test here if the archive is empty, since files[0] is read next.
    ASSERT_EQ(files.size(), 1);
    const QVariantMap graph = QJsonDocument::fromJson(readFile(folder.filePath(files[0]))).toVariant().toMap();
    EXPECT_GT(graph["nodes"].toMap().size(), 2000);
}

TEST_F(GuideMethodsTests, SpoilsFilesOnRequest)
{
    // Both paths are read before anything is spoiled, because the content no longer lists the
    // phone's archive after the first step.
    const QString pictures = contentOf(paris)["b_image_zip"].toMap()["iphone"].toString();
    const QString archive = contentOf(paris)["b_maps"].toMap()["b_routing_map_download_url"].toString();
    const auto spoil = [](const QString &path, const char *how) {
        EXPECT_TRUE(call("control/spoilFile", {{"path", path}, {"how", how}}).toMap().contains("ok"));
    };
    spoil(pictures, "unlisted");
    // QVariantMap sorts its keys, so the two that remain come in this fixed order.
    EXPECT_EQ(contentOf(paris)["b_image_zip"].toMap().keys(), QStringList({"ipad", "ipad_retina"}));
    spoil(archive, "missing");
    EXPECT_EQ(download(archive).status, 404);
    const QTemporaryDir folder;
    // The same archive was set to "missing" above, so each new setting has to replace the former
    // one for the download to return bytes again. The two kinds must also be told apart: Corrupt
    // for the damaged archive, UnsafeEntry for the escaping one.
    for (const auto &[how, error] : {std::pair("damaged", ZipError::Corrupt), {"escaping", ZipError::UnsafeEntry}}) {
        spoil(archive, how);
        ASSERT_FALSE(replaceFile(folder.filePath("in.zip"), download(archive).body));
        EXPECT_EQ(unzipFile(folder.filePath("in.zip"), folder.filePath("out"), {.totalSize = 100 << 20}).code(),
                  int(error));
    }
}

TEST_F(GuideMethodsTests, OfflineFilesOfPropertyCoverItsSurroundings)
{
    const WorldProperty &property = world().city(world().guide(paris)->city()).properties().front();
    const QString path = QStringLiteral("wayfinder/%1").arg(property.id);
    const QTemporaryDir folder;
    ASSERT_FALSE(replaceFile(folder.filePath("map"), download(path + ".mbtiles").body));
    SqliteDatabase database;
    ASSERT_FALSE(database.open(folder.filePath("map"), SqliteDatabase::ReadOnly));
    const QString bounds =
        database.rows("SELECT value FROM metadata WHERE name = 'bounds'").value(0)["value"].toString();
    // The bounds of an MBTiles file are west, south, east and north, separated by commas. Part 0
    // is therefore compared with the longitude and part 3 with the latitude.
    EXPECT_LT(bounds.section(u',', 0, 0).toDouble(), property.longitude);
    EXPECT_GT(bounds.section(u',', 3, 3).toDouble(), property.latitude);

    // The largest number of streets that meet at one crossing.
    const auto mostStreetsAtCrossing = [&] {
        // Downloads and unpacks on each call, so the second call sees the spoiled file and not the
        // one left in the folder.
        EXPECT_EQ(extract(download(path + ".json.zip").body, folder.path()),
                  QStringList(QStringLiteral("%1.json").arg(property.id)));
        const QByteArray graph = readFile(folder.filePath(QStringLiteral("%1.json").arg(property.id)));
        QHash<QString, int> uses;
        int most = 0;
        for (const QVariant &way : QJsonDocument::fromJson(graph).toVariant().toMap()["ways"].toMap()) {
            const QStringList nodes = way.toMap()["nds"].toStringList();
            // The set counts a node once per way, as a closed way names its first node again at
            // the end. For ways 1-2-3 and 3-4, node 3 reaches 2 and the others stay at 1.
            for (const QString &node : QSet<QString>(nodes.begin(), nodes.end()))
                most = std::max(most, ++uses[node]);
        }
        return most;
    };
    EXPECT_GT(mostStreetsAtCrossing(), 1);
    call("control/spoilFile", {{"path", path + ".json.zip"}, {"how", "unjoined"}});
    // Exactly 1 means that there still are ways but no two share a node; 0 would mean an empty
    // graph.
    EXPECT_EQ(mostStreetsAtCrossing(), 1);
}

TEST_F(GuideMethodsTests, ReservationsUnlockGuidesOfTheirCityOrTheNearestOne)
{
    const AtlasPlace *suburb = nullptr;
    // Takes the first city other than Paris within 20 km of the given point.
    for (const AtlasPlace *city : world().atlas().citiesWithin(48.8534, 2.3488, 20)) {
        if (city->id != paris && !suburb)
            suburb = city;
    }
    ASSERT_TRUE(suburb);
    const QString token = Accounts(world()).openSession(DemoAccount::Plain);
    const auto guidesIn = [&](qint64 city, int showSuburbs) {
        QVariantList guides =
            call("mobile.getMyAvailableGuides", {{"auth_token", token}, {"show_suburbs", showSuburbs}}).toList();
        // Keeps the guides of stays in one city, so the account's other reservations do not
        // disturb the counts.
        guides.removeIf([&](const QVariant &guide) { return guide.toMap()["hotel_ufi"].toLongLong() != city; });
        return guides;
    };
    // Nothing has been booked yet, so this relies on the demo account already having a stay in
    // Paris.
    EXPECT_GT(guidesIn(paris, 0).size(), 0);
    Reservations(world()).add(DemoAccount::Plain, world().city(*suburb).properties().front(), {});
    EXPECT_EQ(guidesIn(suburb->id, 0).size(), 0);
    ASSERT_EQ(guidesIn(suburb->id, 1).size(), 1);
    // The entry names two cities: the suburb as the place of the stay, and Paris as the city whose
    // guide is offered.
    EXPECT_EQ(guidesIn(suburb->id, 1)[0].toMap()["guide_ufi"], paris);
    EXPECT_TRUE(call("mobile.getMyAvailableGuides", {}).toMap().contains("code"));
}

TEST_F(GuideMethodsTests, SavesPlacesForOwnReservationsOnly)
{
    // Takes the first reservation of the account, so both demo accounts need at least one.
    const auto numberOf = [](qint64 account) { return Reservations(world()).ofAccount(account).front().key; };
    const QString own = numberOf(DemoAccount::Plain), foreign = numberOf(DemoAccount::Member);
    const QString token = Accounts(world()).openSession(DemoAccount::Plain);
    // Returns the bare QVariant because success is a list with "ok" for each point, while a
    // refusal is a map with a code.
    const auto change = [&](const char *method, const QString &number) {
        const QVariantMap point{{"bn", number}, {"poi_type", "landmark"}, {"poi_id", 77}};
        return call(method, {{"auth_token", token}, {"trip_points", QVariantList{point}}});
    };
    const auto saved = [&](const QString &number) {
        return call("mobile.myTripGetSavedPOIs", {{"auth_token", token}, {"resvanas", QVariantList{number}}}).toMap();
    };
    // Saved places come back under "type" and "id", although they are sent as "poi_type" and
    // "poi_id".
    const QVariantMap place{{"type", "landmark"}, {"id", 77}};
    EXPECT_EQ(change("mobile.myTripSavePOIs", own).toStringList(), QStringList("ok"));
    EXPECT_TRUE(saved(own)[own].toList().contains(place));
    change("mobile.myTripRemovePOIs", own);
    EXPECT_FALSE(saved(own)[own].toList().contains(place));
    EXPECT_TRUE(change("mobile.myTripSavePOIs", foreign).toMap().contains("code"));
    EXPECT_TRUE(saved(foreign).contains("code"));
}

TEST_F(GuideMethodsTests, PublishesTipsOfInvitedTravellers)
{
    const qint64 place = world().guide(paris)->places(GuidePlace::Landmark).front()->id;
    const auto tips = [&](int offset, int count) {
        return call("mobile.getDestinationReviews",
                    {{"attraction_id", QVariantList{place}}, {"offset", offset}, {"how_many", count}})
            .toList();
    };
    // There are 60 tips at first, so asking for 100 gives 60, and from offset 58 only 2 are left.
    // This is checked before the test submits a tip of its own.
    EXPECT_EQ(tips(0, 100).size(), 60);
    EXPECT_EQ(tips(58, 10).size(), 2);
    const auto submit = [&](const QString &code) {
        return call("mobile.submitDestinationReview",
                    {{"poi_id", place}, {"rating", 5}, {"tip", "Bring a hat"}, {"review_invitation_access_code", code}})
            .toMap();
    };
    EXPECT_TRUE(submit("guess").contains("code"));
    // An accepted invitation code is "review-" followed by the number of a reservation, here the
    // account's last one.
    EXPECT_FALSE(submit("review-" + Reservations(world()).ofAccount(DemoAccount::Plain).back().key).contains("code"));
    // The new tip has to come first in the list, before the 60 older ones.
    EXPECT_EQ(tips(0, 1)[0].toMap()["b_review_text"], "Bring a hat");
}

TEST_F(GuideMethodsTests, ReportsWeatherRatesAndStations)
{
    const QString today = Calendar::today().toString(Qt::ISODate);
    const QVariantMap weather =
        call("mobile.getExplorerWeatherData", {{"ufi", paris}, {"dates", QVariantList{today}}}).toMap();
    // The reply holds the requested date and no other days.
    EXPECT_EQ(weather.keys(), QStringList(today));
    for (const QVariant &rate : call("explorer_get_fx_rates", {}).toMap()["fx_rates"].toList())
        EXPECT_TRUE(rate.toMap()["rate"].toDouble() > 0 && !rate.toMap()["name"].toString().isEmpty());
    const QString city = QString::number(paris);
    const QVariantMap cities =
        call("mobile.getPublicTransportStations", {{"ufi", QVariantList{paris}}}).toMap()["ufis"].toMap();
    // The cities are keyed by their id as text, so the number has to be converted for the lookup.
    EXPECT_GT(cities[city].toMap()["stations"].toMap().size(), 5);
    const qint64 property = world().city(world().guide(paris)->city()).properties().front().id;
    EXPECT_FALSE(call("mobile.publicTransportNearHotel", {{"hotel_ids", QVariantList{property}}})
                     .toMap()["result"]
                     .toMap()[QString::number(property)]
                     .toList()
                     .isEmpty());
}

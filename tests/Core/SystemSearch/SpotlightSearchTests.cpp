/*
 * Exercises the index that makes places, properties and recent searches available to the system's
 * search, and the D-Bus provider that answers desktop searches from it. Tests put objects into the
 * index, then look them up by text and check the title and link of the entries. The indexing calls
 * without a completion aren't waited for, so the tests rely on a later find() seeing their result.
 * The last test sends the same kind of queries over a private bus, as GNOME and KDE do.
 */
#include "Core/SystemSearch/RZSpotlightSearchApi.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/SystemSearch/SystemSearchProvider.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Support/PrivateBus.h"

#include <QDBusArgument>
#include <QDBusMessage>
#include <QDBusPendingCall>

namespace {

using Entries = std::vector<RZSpotlightSearchApi::Entry>;

class SpotlightSearchTests : public ServersUnderTest
{
protected:
    static Entries find(const char *text)
    {
        // The optional tells an empty answer from one that hasn't come yet. On a timeout the test
        // fails and goes on with no entries.
        std::optional<Entries> found;
        RZSpotlightSearchApi::find(text, [&](const Entries &entries) { found = entries; });
        EXPECT_TRUE(waitFor([&] { return found.has_value(); }));
        return found.value_or(Entries());
    }
    static Error indexPlace(const std::shared_ptr<const Location> &place)
    {
        return errorOf([&](auto done) { RZSpotlightSearchApi::indexUFI(place, {}, done); });
    }
};

} // namespace

TEST_F(SpotlightSearchTests, IndexesCityPage)
{
    // Takes the id from the test server's own atlas, as an id unknown to the server can't be
    // indexed.
    const AtlasPlace &lisbon = *servers().world().atlas().matching("Lisbon", 1).front();
    EXPECT_EQ(indexPlace(std::make_shared<City>(lisbon.id, "Lisbon", CountryCode("pt"), CLLocationCoordinate2D())),
              Error());
    const Entries found = find("lisbon");
    ASSERT_EQ(found.size(), 1u);
    EXPECT_EQ(found[0].title, "Places to stay in Lisbon");
    // The object passed in holds just the country code "pt", so the country's name must have come
    // from elsewhere.
    EXPECT_TRUE(found[0].keywords.contains("Portugal"));
    EXPECT_TRUE(found[0].link.toString().startsWith(
        QString("resvana://landingpage?dest_id=%1&dest_type=city&aid=").arg(lisbon.id)));

    // A missing place and an unknown id both end in an error with code 0, and the completion is
    // still called.
    EXPECT_EQ(indexPlace(nullptr), errorWithResvanaCode(0));
    EXPECT_EQ(indexPlace(std::make_shared<City>(123456789, "Nowhere", CountryCode("pt"), CLLocationCoordinate2D())),
              errorWithResvanaCode(0));
}

TEST_F(SpotlightSearchTests, ReplacesCorruptIndex)
{
    // Must come before the first use of the index, so that the index finds a file that is no
    // database when it opens it.
    ASSERT_EQ(replaceFile(AppFolders::applicationSupport() + "/SystemSearch.sqlite", "no database"), Error());
    Hotel hotel;
    hotel.hotel_id = 7;
    hotel.name = "Alba";
    RZSpotlightSearchApi::indexHotel(hotel, {});
    EXPECT_EQ(find("alba").size(), 1u);
}

TEST_F(SpotlightSearchTests, KeepsOneEntryForEachPropertyUntilRemoved)
{
    Calendar::setNow(QDateTime(QDate(2026, 3, 1), QTime(12, 0), QTimeZone::utc()));
    Hotel hotel;
    hotel.hotel_id = 7;
    hotel.name = "Ávila";
    RZSearchOptions search;
    RZSpotlightSearchApi::indexHotel(hotel, search);
    search.setCheckin(QDate(2026, 3, 5));
    // The second call has the same hotel id and replaces the entry, so the link carries the dates
    // although the first call had none.
    RZSpotlightSearchApi::indexHotel(hotel, search);
    // The start of a word is enough, and case and accents are ignored: "avi" finds "Ávila".
    const Entries found = find("avi");
    ASSERT_EQ(found.size(), 1u);
    EXPECT_EQ(found[0].title, "Ávila");
    // With just a check-in set, the stay is one night, from 5 to 6 March, and the guests are the
    // default two.
    EXPECT_TRUE(found[0].link.toString().contains("hotel/7?numberOfGuests=2&checkin=2026-03-05&checkout=2026-03-06"));
    RZSpotlightSearchApi::removeAll();
    EXPECT_TRUE(find("").empty());
}

TEST_F(SpotlightSearchTests, RecentSearchFollowsLatestStayAndLanguageUntilRemoved)
{
    Calendar::setNow(QDateTime(QDate(2026, 3, 1), QTime(12, 0), QTimeZone::utc()));
    // The destination id is 5 in each call, so the calls differ in name and date alone.
    const auto index = [](const char *name, QDate checkin) {
        RZRecentSearch search;
        search.setDestination(std::make_shared<City>(5, name, CountryCode("pt"), CLLocationCoordinate2D()));
        search.setCheckin(checkin);
        search.setGuestInfo(RZGuestInfo(3, 2, {5, 9}));
        RZSpotlightSearchApi::indexRecentSearch(search);
    };
    index("Lisbon", {2026, 3, 5});
    index("Lisbon", {2026, 3, 7});
    // The search made last wins, not the one with the latest check-in: 5 March replaces 7 March
    // again.
    index("Lisbon", {2026, 3, 5}); // once more
    const Entries found = find("lisbon");
    ASSERT_EQ(found.size(), 1u);
    const QString link = found[0].link.toString();
    EXPECT_TRUE(link.contains("numberOfGuests=3&checkin=2026-03-05&checkout=2026-03-06&rooms=2&child_ages=5,9"))
        << qPrintable(link);

    // The same id under another name replaces the entry, so the old name finds nothing.
    index("Lissabon", {2026, 3, 5});
    EXPECT_TRUE(find("lisbon").empty());
    EXPECT_EQ(find("lissabon").size(), 1u);
    RZSpotlightSearchApi::removeRecentSearch({5, LocationType::City});
    EXPECT_TRUE(find("").empty());
    // Removal clears the entry but doesn't block the destination from being indexed later.
    index("Lissabon", {2026, 3, 5});
    EXPECT_EQ(find("lissabon").size(), 1u) << "searched again";
}

TEST_F(SpotlightSearchTests, AnswersDesktopSearchesAndOpensOnlyOwnLinks)
{
    PrivateBus bus;
    if (!bus.isRunning())
        GTEST_SKIP() << "dbus-daemon isn't installed";
    // Declared before the provider, whose callback writes to it.
    QList<QUrl> opened;
    SystemSearchProvider provider([&](const QUrl &link) { opened << link; });
    ASSERT_TRUE(provider.registerOn(bus.connect("application")));
    // A second connection makes the calls travel through the bus as they would from another
    // process.
    const QDBusConnection desktop = bus.connect("desktop");
    const auto call = [&](const char *interface, const char *method, const QVariantList &arguments) {
        QDBusMessage message = QDBusMessage::createMethodCall("com.resvana.SearchProvider",
                                                              "/com/resvana/SearchProvider", interface, method);
        message.setArguments(arguments);
        // The provider answers on this same thread, so a blocking call would wait for a reply that
        // couldn't be made.
        const QDBusPendingCall answer = desktop.asyncCall(message);
        EXPECT_TRUE(waitFor([&] { return answer.isFinished(); }));
        EXPECT_FALSE(answer.isError()) << qPrintable(answer.error().message());
        // For methods that return nothing this is an invalid QVariant instead of an access out of
        // range.
        return answer.reply().arguments().value(0);
    };
    const char *const gnome = "org.gnome.Shell.SearchProvider2", *const kde = "org.kde.krunner1";

    Hotel hotel;
    hotel.hotel_id = 7;
    hotel.name = "Casa Alba";
    RZSpotlightSearchApi::indexHotel(hotel, {});
    hotel.hotel_id = 8;
    hotel.name = "Other";
    RZSpotlightSearchApi::indexHotel(hotel, {});

    // Each term has to match the start of a word, so "casa" and "al" find "Casa Alba" but not
    // "Other".
    const QStringList ids = call(gnome, "GetInitialResultSet", {QStringList{"casa", "al"}}).toStringList();
    ASSERT_EQ(ids.size(), 1);
    // A subsearch narrows the ids passed in: they stay if the new terms match and drop out if not.
    EXPECT_EQ(call(gnome, "GetSubsearchResultSet", {ids, QStringList{"alba"}}).toStringList(), ids);
    EXPECT_EQ(call(gnome, "GetSubsearchResultSet", {ids, QStringList{"nothing"}}).toStringList(), QStringList());
    const auto metas = qdbus_cast<QList<QVariantMap>>(call(gnome, "GetResultMetas", {ids}));
    ASSERT_EQ(metas.size(), 1);
    EXPECT_EQ(metas[0]["name"], "Casa Alba");
    const QVariant matches = call(kde, "Match", {"alba"});
    // The type on the wire is checked because a reply with another one would still arrive without
    // an error here. It is a list of structures with three strings, an integer, a double and a
    // map.
    EXPECT_EQ(matches.value<QDBusArgument>().currentSignature(), "a(sssida{sv})");
    call(kde, "Actions", {});

    call(gnome, "ActivateResult", {ids[0], QStringList{"casa"}, 0u});
    call(kde, "Run", {ids[0], ""});
    // Any text can be passed as an id. This one isn't a link of the app, so four calls open three
    // links.
    call(kde, "Run", {"file:///etc/passwd", ""});
    call(gnome, "LaunchSearch", {QStringList{"são", "paulo"}, 0u});
    // Ids are the links themselves, so activating a result needs no lookup. The search terms are
    // joined with a space and percent-encoded as UTF-8.
    EXPECT_EQ(opened, QList<QUrl>({QUrl(ids[0]), QUrl(ids[0]), QUrl("resvana://search?text=s%C3%A3o%20paulo")}));

    // The provider asks the index anew for each search, so removed entries vanish at once.
    RZSpotlightSearchApi::removeAll();
    EXPECT_EQ(call(gnome, "GetInitialResultSet", {QStringList{"casa"}}).toStringList(), QStringList());
}

#include "servers/Servers/StandInServers.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Gzip.h"

#include <gtest/gtest.h>

#include <QElapsedTimer>
#include <QEventLoop>
#include <QJsonDocument>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QSet>
#include <QSslCertificate>
#include <QTemporaryDir>

namespace {

class StandInServersTests : public testing::Test
{
protected:
    // Counted from today, so the stay lies ahead whenever the tests run. On 1 January 2027 it
    // would be 31 May to 2 June.
    const QDate arrival = Calendar::today().addDays(150);
    const QString dates = QStringLiteral("arrival_date=%1&departure_date=%2&guest_qty=2&room_qty=1")
                              .arg(arrival.toString(Qt::ISODate), arrival.addDays(2).toString(Qt::ISODate));

    // The static directory is made on first use and removed at the end of the process. Each test
    // gets a new fixture, but the servers of all of them get this same path.
    static QString folder()
    {
        static const QTemporaryDir folder;
        return folder.path();
    }

    // Holds copies of what the tests need, as the reply itself is deleted soon after. A JSON array
    // gives an empty map(), which is why tests of list answers go through json() instead.
    struct Response
    {
        QNetworkReply::NetworkError error;
        int status;
        QByteArray body;
        QByteArray token;
        QVariant json() const { return QJsonDocument::fromJson(body).toVariant(); }
        QVariantMap map() const { return json().toMap(); }
    };

    // The authorities are replaced, not extended, so a connection succeeds only with a certificate
    // from the servers' own authority. User and password have to match those given to servers_
    // below.
    QNetworkRequest request(const QString &address)
    {
        QNetworkRequest request{QUrl(address)};
        QSslConfiguration trusting = QSslConfiguration::defaultConfiguration();
        trusting.setCaCertificates(
            QSslCertificate::fromPath(servers_.description()["certificateAuthority"].toString()));
        request.setSslConfiguration(trusting);
        request.setRawHeader("Authorization", "Basic " + QByteArray("traveller:secret").toBase64());
        return request;
    }
    // A reply signals its end through the event loop, so a local loop runs until then.
    // deleteLater() only marks the reply, so it can still be read in the return statement. Without
    // any HTTP answer, as after a failed handshake, status is 0 and error tells the reason.
    Response finish(QNetworkReply *reply)
    {
        QEventLoop waiting;
        QObject::connect(reply, &QNetworkReply::finished, &waiting, &QEventLoop::quit);
        waiting.exec();
        reply->deleteLater();
        return {reply->error(), reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt(), reply->readAll(),
                reply->rawHeader("B-T-S")};
    }
    QString method(const QString &call) { return servers_.description()["xmlUrl"].toString() + u'/' + call; }
    Response get(const QString &address) { return finish(client_.get(request(address))); }
    Response call(const QString &call) { return get(method(call)); }
    qint64 cityId(const char *name) { return servers_.world().atlas().matching(name, 1).at(0)->id; }
    // With rows=auto the server decides how many results a page has, so a caller that wants the
    // next page has to count what it got.
    QVariantMap search(qint64 city, qsizetype offset = 0)
    {
        return call(QStringLiteral("resvanas.getHotelAvailabilityMobile?city_ids=%1&offset=%2&rows=auto&%3")
                        .arg(city)
                        .arg(offset)
                        .arg(dates))
            .map();
    }

    // Declared before client_ and so destroyed after it: the client goes before the servers it
    // talks to.
    StandInServers servers_{{1, folder(), "traveller", "secret"}};
    QNetworkAccessManager client_;
};

} // namespace

TEST_F(StandInServersTests, ReportsUnknownMethod)
{
    // A refused call still has status 200 and tells of the error in its body. keys() is sorted, so
    // the comparison also rules out further fields.
    const Response response = call("mobile.flyToTheMoon");
    EXPECT_EQ(response.status, 200);
    EXPECT_EQ(response.map().keys(), (QStringList{"code", "message"}));
    EXPECT_TRUE(response.map()["message"].toString().startsWith("mobile.flyToTheMoon: "));
    EXPECT_EQ(get(servers_.description()["xmlUrl"].toString() + "/other").status, 404);
}

TEST_F(StandInServersTests, ServesPagesThatSharedLinksName)
{
    const QVariantMap property = search(cityId("lisbon"))["result"].toList().value(0).toMap();
    const QString web = servers_.description()["webUrl"].toString(), id = property["hotel_id"].toString();
    // The .de before .html asks for German, and the arguments that sharing adds must not disturb
    // the lookup of the property.
    const Response page = get(web + "hotel/pt/" + id + ".de.html?label=share&share_source=1");
    EXPECT_EQ(page.status, 200);
    EXPECT_TRUE(page.body.contains("resvana://hotel/" + id.toLatin1()));
    EXPECT_TRUE(page.body.contains("In der App"));
    EXPECT_TRUE(page.body.contains(", Lissabon</p>"));
    EXPECT_EQ(get(web + "hotel/pt/1.html").status, 404);
    // Here no language stands in the path, so the header decides. Austria's de-AT has to lead to
    // the German texts too.
    const auto getFromAustria = [&](const QString &path) {
        QNetworkRequest fromAustria = request(web + path);
        fromAustria.setRawHeader("Accept-Language", "de-AT,de;q=0.9");
        return finish(client_.get(fromAustria)).body;
    };
    EXPECT_TRUE(getFromAustria("apps.html").contains("In der App"));
    EXPECT_TRUE(getFromAustria("hotel/pt/" + id + ".html").contains(", Lissabon</p>"));

    // A browser doesn't know the certificate of the other hosts, so it would show no photo of theirs.
    const QString forBrowsers = servers_.description()["pagesUrl"].toString();
    EXPECT_TRUE(forBrowsers.startsWith("http://"));
    EXPECT_TRUE(
        get(forBrowsers + "hotel/pt/" + id + ".html").body.contains("src=\"" + forBrowsers.toLatin1() + "images/"));
}

TEST_F(StandInServersTests, NamesStreetsOnMapsForBrowsers)
{
    const QString page = servers_.description()["webUrl"].toString() + "directions.html?q=Hotel;ll=41.402,2.159";
    EXPECT_TRUE(get(page).body.contains(">Avenida "));
}

TEST_F(StandInServersTests, IsTrustedOnlyThroughItsAuthority)
{
    EXPECT_EQ(call("mobile.getCurrencies").error, QNetworkReply::NoError);
    EXPECT_EQ(get(servers_.description()["xmlSecureUrl"].toString() + "/mobile.getCurrencies").error,
              QNetworkReply::NoError);
    // A new manager has no open connection to reuse, so its request has to go through a handshake,
    // this time with the default authorities only.
    QNetworkAccessManager stranger;
    QNetworkRequest untrusting = request(method("mobile.getCurrencies"));
    untrusting.setSslConfiguration(QSslConfiguration::defaultConfiguration());
    EXPECT_EQ(finish(stranger.get(untrusting)).error, QNetworkReply::SslHandshakeFailedError);

    // The fault spoils one handshake. client_ may still hold an open connection and would then not
    // notice it, hence another new manager, whose second request finds the fault used up.
    servers_.faults().set({{"fault", "expiredCertificate"}, {"times", 1}});
    QNetworkAccessManager next;
    EXPECT_EQ(finish(next.get(request(method("mobile.getCurrencies")))).error, QNetworkReply::SslHandshakeFailedError);
    EXPECT_EQ(finish(next.get(request(method("mobile.getCurrencies")))).error, QNetworkReply::NoError);
}

TEST_F(StandInServersTests, AuthenticatesClientsAndIssuesToken)
{
    QNetworkRequest stranger = request(method("mobile.getCurrencies"));
    stranger.setRawHeader("Authorization", "Basic " + QByteArray("traveller:guess").toBase64());
    EXPECT_EQ(finish(client_.get(stranger)).status, 401);

    // The token comes in the B-T-S header of an answer and goes back in B-T. A client that sends a
    // known one gets no new one, while a forged one is replaced.
    const QByteArray token = call("mobile.getCurrencies").token;
    EXPECT_FALSE(token.isEmpty());
    QNetworkRequest known = request(method("mobile.getCurrencies"));
    known.setRawHeader("B-T", token);
    EXPECT_TRUE(finish(client_.get(known)).token.isEmpty());
    known.setRawHeader("B-T", "forged");
    EXPECT_FALSE(finish(client_.get(known)).token.isEmpty());
}

TEST_F(StandInServersTests, RefusesRequestsOfOtherWebPages)
{
    const QString command = servers_.description()["control"].toString() + "faults";
    const QString page = servers_.description()["pagesUrl"].toString() + "login.html";
    // The same header can be fine for one address and refused for another: this Origin is refused
    // for the control address but accepted for a page. For Host the name counts and not the port,
    // as localhost:1 shows.
    const struct
    {
        QString address;
        const char *header, *value;
        int status;
    } cases[] = {
        {command, "Host", "localhost:1", 200},
        {command, "Host", "elsewhere.test:1", 403},
        {command, "Origin", "http://127.0.0.1:1", 403},
        {command, "Sec-Fetch-Site", "cross-site", 403},
        {page, "Host", "elsewhere.test:1", 403},
        {page, "Origin", "http://127.0.0.1:1", 200}, // forms of the servers' own pages
    };
    for (const auto &[address, header, value, status] : cases) {
        QNetworkRequest request = this->request(address);
        request.setRawHeader(header, value);
        EXPECT_EQ(finish(client_.get(request)).status, status) << qPrintable(address) << ' ' << header << ": " << value;
    }
}

TEST_F(StandInServersTests, ParsesArgumentsFromURLAndBody)
{
    const QByteArray expected = call("mobile.autocomplete?text=s%C3%A3o%20paulo&languagecode=pt").body;
    // Without this check, equal error answers to all the calls would satisfy the comparisons
    // below.
    ASSERT_TRUE(expected.contains("São Paulo"));
    const QByteArray json = R"({"text": "são paulo", "languagecode": "pt"})";
    const auto post = [&](const char *type, const QByteArray &body) {
        QNetworkRequest request = this->request(method("mobile.autocomplete"));
        request.setHeader(QNetworkRequest::ContentTypeHeader, type);
        return finish(client_.post(request, body));
    };
    EXPECT_EQ(post("application/json", json).body, expected);
    EXPECT_EQ(post("application/x-gzip; contains=application/json", gzipped(json)).body, expected);
    EXPECT_EQ(post("application/x-www-form-urlencoded", "text=s%C3%A3o+paulo&languagecode=pt").body, expected);
    // A gzip stream ends in eight bytes of checksum and length, so without its last five it is
    // incomplete and has to be refused, even though the text itself is whole.
    EXPECT_EQ(post("application/x-gzip; contains=application/json", gzipped(json).chopped(5)).status, 400);
    EXPECT_EQ(post("application/json", "{\"text\":").status, 400);
}

TEST_F(StandInServersTests, PagesThroughASearchWithoutGapsOrRepeats)
{
    QSet<qint64> seen;
    qsizetype count = 0;
    do {
        // The number of distinct properties seen so far is the next offset. With 45 results in
        // pages of 20 the offsets would be 0, 20 and 40, and the loop would end at 45. An empty
        // page ends the test at once.
        const QVariantMap page = search(cityId("innsbruck"), seen.size());
        count = page["count"].toLongLong();
        const QVariantList result = page["result"].toList();
        ASSERT_FALSE(result.isEmpty());
        for (const QVariant &entry : result) {
            const qint64 id = entry.toMap()["hotel_id"].toLongLong();
            EXPECT_FALSE(seen.contains(id));
            seen += id;
        }
    } while (seen.size() < count);
    EXPECT_EQ(seen.size(), count);
    EXPECT_TRUE(call("resvanas.getHotelAvailabilityMobile?city_ids=1").map().contains("code"));
}

TEST_F(StandInServersTests, ListsFewSoldOutPropertiesForLongStay)
{
    const QDate arrival = Calendar::today().addDays(10);
    const QVariantMap response =
        call(QStringLiteral("resvanas.getHotelAvailabilityMobile?city_ids=%1&rows=100"
                            "&show_soldout=1&guest_qty=3&arrival_date=%2&departure_date=%3")
                 .arg(cityId("lisbon"))
                 .arg(arrival.toString(Qt::ISODate), arrival.addDays(14).toString(Qt::ISODate)))
            .map();
    // Much of the city is unavailable for fourteen nights, yet the list must not be full of it: of
    // 100 properties found, at most 25 may be sold out, and at least one has to be.
    EXPECT_GT(response["unavailablity_percent"].toDouble(), 30);
    const QVariantList found = response["result"].toList();
    const auto soldOut =
        std::ranges::count_if(found, [](const auto &each) { return each.toMap()["soldout"].toBool(); });
    EXPECT_GT(soldOut, 0);
    EXPECT_LE(4 * soldOut, found.size());
}

TEST_F(StandInServersTests, FindsPropertiesForEverySearchType)
{
    const AtlasPlace &lisbon = *servers_.world().atlas().matching("lisbon", 1).at(0);
    // Returns at most 40 properties, because of rows. Both placeholders are filled by one arg()
    // call, so a percent sign in the first text couldn't be taken for a placeholder.
    const auto find = [&](const QString &asked) {
        QList<QVariantMap> found;
        const QString method = "resvanas.getHotelAvailabilityMobile?rows=40&%1&%2";
        for (const QVariant &each : call(method.arg(asked, dates)).map()["result"].toList())
            found += each.toMap();
        return found;
    };
    const auto values = [](const QList<QVariantMap> &found, const char *key) {
        QList<double> values;
        for (const QVariantMap &each : found)
            values += each[key].toDouble();
        return values;
    };
    const QString city = QStringLiteral("city_ids=%1").arg(lisbon.id);
    const QString region = QStringLiteral("region_ids=%1").arg(lisbon.regionId);
    const QString centre = QStringLiteral("latitude=%1&longitude=%2&radius=4")
                               .arg(lisbon.latitude, 0, 'f', 6)
                               .arg(lisbon.longitude, 0, 'f', 6);
    // Each kind of place has to fill all 40 rows. The last comparison rules out that all prices
    // are equal, which would count as sorted too.
    for (const QString &place : {city, region, centre, QStringLiteral("countrycodes=pt")}) {
        const QList<double> prices = values(find(place + "&order_by=price"), "min_total_price");
        EXPECT_EQ(prices.size(), 40) << qPrintable(place);
        EXPECT_TRUE(std::ranges::is_sorted(prices)) << qPrintable(place);
        EXPECT_LT(prices.first(), prices.last());
    }
    // Distances are computed anew from the coordinates. None may be below the one before, so last
    // ends as the greatest and only it needs comparing with the radius of 4.
    double last = 0;
    for (const QVariantMap &each : find(centre + "&order_by=distance")) {
        const double distance = kilometresBetween(lisbon.latitude, lisbon.longitude, each["latitude"].toDouble(),
                                                  each["longitude"].toDouble());
        EXPECT_GE(distance, last);
        last = distance;
    }
    EXPECT_LE(last, 4);

    const QList<QVariantMap> deals = find(city + "&show_only_smart_deals=1");
    EXPECT_FALSE(deals.isEmpty());
    for (const QVariantMap &each : deals)
        EXPECT_TRUE(each["is_smart_deal"].toBool());

    const AtlasPlace &airport = *servers_.world().atlas().matching("lisbon airport", 1).at(0);
    // The atlas counts sold-out properties too and the search leaves them out, so it may find
    // fewer. Since find() stops at 40, the second check can hold only while the airport has fewer
    // than 80.
    const qsizetype nearAirport = find(QStringLiteral("airport_ids=%1").arg(airport.id)).size();
    EXPECT_LE(nearAirport, airport.properties);
    EXPECT_GT(nearAirport, airport.properties / 2) << "most aren't sold out";

    // The last result is taken, since the first would stand on top anyway.
    const QString known = find(city).last()["hotel_id"].toString();
    EXPECT_EQ(find(city + "&hotels_on_top=" + known).first()["hotel_id"].toString(), known);
}

TEST_F(StandInServersTests, OfferPriceMatchesSearchPrice)
{
    int compared = 0;
    for (const QVariant &each : search(cityId("prague"))["result"].toList()) {
        const QVariantMap found = each.toMap();
        if (found["soldout"].toBool()
            || found["accommodation_type"].toInt() == 203) // beds in a hostel are priced singly
            continue;
        const QVariantList response =
            call(QStringLiteral("resvanas.getBlockAvailability?hotel_ids=%1&%2&guest_qty=0&recommend_for=2")
                     .arg(found["hotel_id"].toString(), dates))
                .json()
                .toList();
        ASSERT_EQ(response.size(), 1);
        // Starts far above the prices to expect, so a property without a room for two fails the
        // comparison instead of matching by chance.
        double cheapest = 1e9;
        for (const QVariant &block : response[0].toMap()["block"].toList()) {
            const QVariantMap offer = block.toMap();
            // Rooms for one are left out, since the search was for two guests. The first entry is
            // the price of a single room.
            if (offer["max_occupancy"].toInt() >= 2)
                cheapest = std::min(cheapest, offer["incremental_price"].toList().at(0).toMap()["price"].toDouble());
        }
        EXPECT_EQ(cheapest, found["min_total_price"].toDouble()) << qPrintable(found["hotel_name"].toString());
        int placed = 0;
        for (const QVariant &room : response[0].toMap()["room_recommendation"].toList())
            placed += room.toMap()["adults"].toInt();
        EXPECT_EQ(placed, 2);
        ++compared;
    }
    EXPECT_GT(compared, 10);
}

TEST_F(StandInServersTests, RecommendsRoomsAtSearchPriceForGroupsAndFamilies)
{
    const char *days = "arrival_date=2027-05-12&departure_date=2027-05-14";
    // Each pair describes one party in the arguments of both calls. The ages 1,6,9 return as
    // 6,1,9, since their order must not matter, and five guests in two rooms become 3,2, one
    // number per room.
    struct
    {
        const char *search, *rooms;
    } const parties[] = {
        {"guest_qty=2&children_age=8", "rec_guest_qty=2&rec_children_age=8"},
        {"guest_qty=2&children_age=1,6,9", "rec_guest_qty=2&rec_children_age=6,1,9"},
        {"guest_qty=7", "rec_guest_qty=7"},
        {"guest_qty=5&room_qty=2&children_age=4", "rec_guest_qty=3,2&rec_children_age=4"},
    };
    for (const auto &[searched, requested] : parties) {
        SCOPED_TRACE(searched);
        const QString method = "resvanas.getHotelAvailabilityMobile?rows=25&city_ids=%1&show_soldout=1&%2&%3";
        int compared = 0;
        for (const QVariant &each :
             call(method.arg(QString::number(cityId("prague")), searched, days)).map()["result"].toList()) {
            const QVariantMap found = each.toMap();
            const QVariantMap property = call(QStringLiteral("resvanas.getBlockAvailability?hotel_ids=%1&%2&%3")
                                                  .arg(found["hotel_id"].toString(), days, requested))
                                             .json()
                                             .toList()
                                             .at(0)
                                             .toMap();
            EXPECT_EQ(property["block"].toList().isEmpty(), found["soldout"].toBool());
            double price = 0;
            // Counts how often each block is recommended. incremental_price holds totals, so entry
            // n - 1 is the price of n rooms: for a block recommended twice with prices 100 and
            // 190, 190 is added once, not 100 twice. A block that isn't recommended counts 0 and
            // is skipped. Beds for children are added per room.
            std::map<QString, qsizetype> counts;
            for (const QVariant &entry : property["room_recommendation"].toList()) {
                const QVariantMap room = entry.toMap();
                ++counts[room["block_id"].toString()];
                price += room["extra_beds_for_children_price_in_hotel_currency"].toDouble();
            }
            for (const QVariant &entry : property["block"].toList()) {
                const QVariantMap offer = entry.toMap();
                if (const qsizetype count = counts[offer["block_id"].toString()])
                    price += offer["incremental_price"].toList().at(count - 1).toMap()["price"].toDouble();
            }
            EXPECT_NEAR(price, found["min_total_price"].toDouble(), 0.01) << qPrintable(found["hotel_name"].toString());
            EXPECT_GE(found["available_rooms"].toInt(), property["room_recommendation"].toList().size());
            ++compared;
        }
        EXPECT_GT(compared, 10);
    }
}

TEST_F(StandInServersTests, RecommendsRoomsAtSearchPriceOnEachTerms)
{
    int compared = 0, withOtherBeds = 0;
    // Every price that the search names for a set of terms is asked for again with just these
    // terms. first(8) needs at least eight results on the page.
    for (const QVariant &each : search(cityId("prague"))["result"].toList().first(8)) {
        const QVariantMap found = each.toMap();
        for (const QVariant &entry : found["min_prices_by_terms"].toList()) {
            const QVariantMap terms = entry.toMap();
            const QString bedType = terms["bed_types"].toStringList().first();
            // The first arg() fills %1 to %3 and the next ones %4 and %5, as each takes the lowest
            // numbers left. Bed type other is sent as an empty argument.
            const QString method = "resvanas.getBlockAvailability?hotel_ids=%1&%2&rec_guest_qty=2&rec_mealplan=%3"
                                   "&rec_refundable=%4&rec_bed_type=%5";
            const QVariantMap property =
                call(method.arg(found["hotel_id"].toString(), dates, terms["mealplan"].toString())
                         .arg(terms["refundable"].toInt())
                         .arg(bedType == "other" ? QString() : bedType))
                    .json()
                    .toList()
                    .at(0)
                    .toMap();
            const QVariantList rooms = property["room_recommendation"].toList();
            ASSERT_EQ(rooms.size(), 1);
            for (const QVariant &block : property["block"].toList()) {
                const QVariantMap offer = block.toMap();
                if (offer["block_id"] != rooms[0].toMap()["block_id"])
                    continue;
                EXPECT_EQ(offer["min_price"].toMap()["price"], terms["price"]);
                // As false is less than true, an offer may be better than the terms asked for but
                // not worse: a refundable room fits terms without refund, not the other way round.
                EXPECT_GE(offer["refundable"].toBool(), terms["refundable"].toBool());
                EXPECT_GE(offer["breakfast_included"].toBool(), terms["mealplan"].toInt() != 0);
                EXPECT_TRUE(offer["offered_bed_types"].toStringList().contains(bedType));
                ++compared;
            }
            // Counts twin beds that cost more than the cheapest room. Without one such case the
            // prices wouldn't show that the bed type is considered.
            withOtherBeds += terms["price"].toDouble() > found["min_total_price"].toDouble() && bedType == "twin";
        }
    }
    EXPECT_GT(compared, 20);
    EXPECT_GT(withOtherBeds, 0);
}

TEST_F(StandInServersTests, ServesReferencedPhotos)
{
    const QVariantMap found = search(cityId("lisbon"))["result"].toList().at(0).toMap();
    const QString photo = found["main_photo_url"].toString();
    EXPECT_EQ(QImage::fromData(get(photo).body).size(), QSize(60, 60));
    // The size is a part of the address. square60 gives a square, while max300 keeps the photo's
    // shape of 4 to 3, so 300 wide is 225 high.
    EXPECT_EQ(QImage::fromData(get(QString(photo).replace("square60", "max300")).body).size(), QSize(300, 225));
    EXPECT_EQ(get(QString(photo).replace("square60", "huge")).status, 404);

    const QVariantMap photos =
        call(QStringLiteral(
                 "mobile.getHotelDescriptionPhotos?fields=photo_id,url_original,url_square90,url_max1280&hotel_ids=%1")
                 .arg(found["hotel_id"].toString()))
            .map();
    // A row holds its values in the order of fields, so row[2] is url_square90. The addresses lack
    // their common start, which url_prefix gives.
    const QVariantList row = photos["data"].toMap()[found["hotel_id"].toString()].toList().at(1).toList();
    ASSERT_EQ(row.size(), 4);
    EXPECT_EQ(QImage::fromData(get(photos["url_prefix"].toString() + row[2].toString()).body).size(), QSize(90, 90));
}

TEST_F(StandInServersTests, InjectsConfiguredFaults)
{
    const QByteArray sound = call("mobile.getCurrencies").body;
    const QString control = servers_.description()["control"].toString() + "faults";
    // Sets a fault for the next matching call and returns the answer to that call. The call in
    // between doesn't match mobile.getCur* and so must neither suffer the fault nor use it up.
    // What amount means depends on the fault: a status, an error code or milliseconds.
    const auto injectFault = [&](const char *fault, int amount) {
        QNetworkRequest request{QUrl(control)};
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
        const QVariantMap wanted{{"fault", fault}, {"amount", amount}, {"calls", "mobile.getCur*"}, {"times", 1}};
        EXPECT_EQ(finish(client_.post(request, QJsonDocument::fromVariant(wanted).toJson())).status, 200);
        EXPECT_NE(call("mobile.getExperiments").body, QByteArray()) << "other calls are unaffected";
        return call("mobile.getCurrencies");
    };
    EXPECT_LT(injectFault("truncate", 1).body.size(), sound.size());
    EXPECT_EQ(injectFault("status", 503).status, 503);
    EXPECT_TRUE(injectFault("html", 1).body.startsWith("<html>"));
    EXPECT_EQ(injectFault("fault", 1007).map()["code"].toInt(), 1007);
    EXPECT_NE(injectFault("wrongTypes", 1).map()["content"].typeId(), int(QMetaType::QVariantList));
    QElapsedTimer timer;
    timer.start();
    EXPECT_EQ(injectFault("delay", 120).body, sound);
    EXPECT_GE(timer.elapsed(), 120);
    EXPECT_EQ(call("mobile.getCurrencies").body, sound) << "each only once";

    // The client retries a lost connection automatically.
    servers_.faults().set({{"fault", "drop"}, {"calls", "mobile.getCurrencies"}});
    // Without times the fault also hits the retries, so the error reaches the caller. It stays
    // until clear().
    EXPECT_EQ(call("mobile.getCurrencies").error, QNetworkReply::RemoteHostClosedError);
    servers_.faults().clear();
    EXPECT_EQ(call("mobile.getCurrencies").body, sound);
    EXPECT_NE(servers_.faults().set({{"fault", "earthquake"}}), QString());
}

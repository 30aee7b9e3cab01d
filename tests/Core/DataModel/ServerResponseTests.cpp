/*
 * Checks that the response parsers know every field with content that the test server sends. A
 * server method is called directly on a generated world, its answer is parsed into typed objects,
 * and these are written back to dictionaries. Comparing both forms reveals fields lost on the way,
 * so a field added to the server without a matching one in the parser fails here. Availability is
 * followed one step further, into room blocks.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Responses/Hotels/RZJSONPoliciesGroup.h"
#include "Core/DataModel/Rooms/RZRoomBlockCreateFromJSON.h"
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <gtest/gtest.h>

#include <QJsonDocument>

namespace {

// Fields without content may be missing from the parsed form without being reported. Zero and
// false do count as content.
bool isNullOrEmpty(const QVariant &value)
{
    return value.isNull() || value == QVariant("") || value == QVariantList() || value == QVariantMap();
}

// The paths of response fields that the parser ignores.
QStringList unknownTo(const QVariant &read, const QVariant &sent, const QString &path = {})
{
    // Walks both values together and collects paths such as ".block.name" for keys found only in
    // what was sent. Differing scalar values aren't reported, just missing keys.
    QStringList unknown;
    if (sent.typeId() == QMetaType::QVariantList) {
        const QVariantList elements = sent.toList(), known = read.toList();
        // Elements are matched by position, so the lists must be equally long before known is
        // indexed.
        if (elements.size() != known.size())
            return {path + " has fewer elements"};
        // Elements share the path of their list, without an index. A field missing from all 40
        // elements is thus listed once, after the duplicates are removed at the end.
        for (qsizetype place = 0; place < elements.size(); ++place)
            unknown += unknownTo(known[place], elements[place], path);
    }
    if (sent.typeId() == QMetaType::QVariantMap) {
        const QVariantMap known = read.toMap();
        for (const auto &[key, value] : sent.toMap().asKeyValueRange()) {
            if (known.contains(key))
                unknown += unknownTo(known[key], value, path + '.' + key);
            else if (!isNullOrEmpty(value))
                unknown += path + '.' + key;
        }
    }
    unknown.removeDuplicates();
    return unknown;
}

class ServerResponseTests : public testing::Test
{
protected:
    // Sends the same arguments to whichever method is asked for, checks the answer for unknown
    // fields and returns the parsed objects.
    template <class T>
    RZJSONList<T> ask(const char *method)
    {
        const WorldCity &city = world_.city(world_.atlas().cities().front());
        QStringList hotels;
        // The first city must have at least 40 properties, as the index isn't checked.
        for (size_t place = 0; place < 40; ++place)
            hotels += QString::number(city.properties()[place].id);
        // The stay is three nights and begins 20 days from today, so the dates never lie in the
        // past.
        const QVariantMap arguments{{"hotel_ids", hotels.join(',')},
                                    {"arrival_date", Calendar::today().addDays(20).toString(Qt::ISODate)},
                                    {"departure_date", Calendar::today().addDays(23).toString(Qt::ISODate)},
                                    {"lumaro_freebies", "1"}};
        const QVariant response = callServerMethod(ServerCall(method, arguments, "https://servers.test"), world_);
        // Passing through JSON text gives the values the types they have after decoding a real
        // response.
        const QVariant sent = QJsonDocument::fromJson(QJsonDocument::fromVariant(response).toJson()).toVariant();
        // A failed parse becomes an empty list, which the next check reports along with the start
        // of the response.
        const auto read = RZJSONWrapper::fromJSONArray<T>(sent).value_or(RZJSONList<T>());
        EXPECT_FALSE(read.empty()) << QJsonDocument::fromVariant(response).toJson().left(300).toStdString();
        QVariantList written;
        for (const auto &each : read)
            written += each->asDictionary();
        EXPECT_EQ(unknownTo(written, sent).join('\n').toStdString(), "") << method;
        return read;
    }

    World world_{1};
};

} // namespace

TEST_F(ServerResponseTests, ParsesAllAvailabilityFields)
{
    int offers = 0;
    for (const auto &availability : ask<RZJSONHotelAvailability>("resvanas.getBlockAvailability")) {
        for (const auto &block : availability->block) {
            const RZRoomBlock room = roomBlockWithJSON(*block);
            EXPECT_GT(room.basePrice(), 0);
            EXPECT_TRUE(room.currencyCode);
            EXPECT_FALSE(room.pictureFullURLs.empty());
            EXPECT_TRUE(room.policyForType(HotelPolicyType::Cancellation));
            ++offers;
        }
    }
    // Proves that the loops ran at all, and that 40 hotels give more than one block each on
    // average.
    EXPECT_GT(offers, 40);
}

TEST_F(ServerResponseTests, ParsesAllPolicyAndCardFields)
{
    // The results aren't needed: ask() itself fails the test on an empty answer or an unknown
    // field.
    ask<RZJSONPoliciesGroup>("resvanas.getPolicies");
    ask<RZJSONCreditCard>("resvanas.getCreditcards");
}

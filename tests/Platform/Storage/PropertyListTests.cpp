/*
 * Checks that property lists survive reading and writing, and that bad ones are refused. Files
 * from another program and hand-written XML are parsed into Qt values and compared field by field,
 * while the program's own output goes through write and then read. Failures are told by an empty
 * result together with an error code: NotAPropertyList for values that can't be written, Damaged
 * for bytes that can't be read.
 */
#include "Platform/Storage/PropertyList.h"

#include <gtest/gtest.h>

#include <random>

static QDateTime utc(int year, int month, int day, int hour = 0, int minute = 0)
{
    return QDateTime(QDate(year, month, day), QTime(hour, minute), Qt::UTC);
}

// Written by another program, with every value type of the format.
static const QByteArray foreign = QByteArray::fromBase64(
    "YnBsaXN0MDDcAQIDBAUGBwgJCgsMDQ4PEBESExQVFhcdV2Fycml2YWxVYmVsb3dWY2xvc2VkUmlkVWxhcmdlVG5hbWVUb3BlblVwaG90b1Vwcmlj"
    "ZVNyZWZVcm9vbXNVc2hvcnQzweBhnYcAAAAT//////////0IEwAAAQAAAAAHFAAAAAAAAAAA//////////5pAFoAbwDrACBncU6sACDYPN/oCU8Q"
    "FAABAgMEBQYHCAkKCwwNDg8QERITI0BgMAAAAAAAgAWiGBvRGRpUYmVkcxAC0RkcEQEsU0lubgghKS82OT9ESU9VWV9lbnd4gZKlpr3GyMvO09XY"
    "2wAAAAAAAAEBAAAAAAAAAB4AAAAAAAAAAAAAAAAAAADf");

TEST(PropertyListTests, ParsesFilesFromOtherPrograms)
{
    const QVariantMap stay = PropertyList::read(foreign).toMap();
    EXPECT_EQ(stay["name"], QString("Zoë 東京 🏨"));
    EXPECT_EQ(stay["id"], (1ll << 40) + 7);
    EXPECT_EQ(stay["below"], -3);
    // This number is beyond the signed 64-bit range, so a reader that took it for signed would
    // yield -2.
    EXPECT_EQ(stay["large"].toULongLong(), UINT64_MAX - 1);
    EXPECT_EQ(stay["price"].typeId(), QMetaType::Double);
    EXPECT_EQ(stay["open"], QVariant(true));
    EXPECT_EQ(stay["open"].typeId(), QMetaType::Bool);
    // The date lies before both 1970 and 2001, so it needs a negative offset from either starting
    // point.
    EXPECT_EQ(stay["arrival"], utc(1931, 5, 1, 12, 30));
    EXPECT_EQ(stay["photo"].toByteArray().size(), 20);
    EXPECT_EQ(stay["rooms"].toList().at(1).toMap()["beds"], 300);

    const QVariantMap xml = PropertyList::read(R"(<?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0"><dict>
          <key>name</key><string>Bed &amp; Breakfast</string>
          <key>rooms</key><array><integer>-2</integer><real>1.5</real><false/></array>
          <key>seen</key><date>2027-02-01T08:00:00Z</date>
          <key>photo</key><data>
            AAEC
          </data><key>none</key><dict/>
        </dict></plist>)")
                                .toMap();
    // The photo needs its explicit length of 3, because its first byte is zero and would otherwise
    // end the literal at once.
    EXPECT_EQ(xml,
              (QVariantMap{{"name", "Bed & Breakfast"},
                           {"rooms", QVariantList{-2, 1.5, false}},
                           {"seen", utc(2027, 2, 1, 8)},
                           {"photo", QByteArray("\0\1\2", 3)},
                           {"none", QVariantMap()}}));
}

TEST(PropertyListTests, RoundTripPreservesTypes)
{
    // 70,000 different strings are more than the 65,536 objects that two-byte references can tell
    // apart.
    QVariantList many;
    for (int i = 0; i < 70000; ++i)
        many << QString::number(i);
    // The numbers sit at the edges of integer widths: 255 fits one byte, 256 needs two, 70000 more
    // than two and 1ll << 40 more than four. The 300 characters do the same for a length.
    const QVariantList values{
        true,
        false,
        0,
        255,
        256,
        70000,
        1ll << 40,
        qlonglong(INT64_MAX),
        -1,
        qlonglong(INT64_MIN),
        qulonglong(UINT64_MAX),
        0.1,
        -1e300,
        "",
        "Inn",
        QString(300, 'x'),
        "Łódź",
        QByteArray(""),
        QByteArray(5000, '\0'),
        utc(1931, 5, 1),
        utc(2101, 1, 1),
        utc(2027, 1, 30).addMSecs(123),
        QVariantMap(),
        QVariantList(),
        many,
        QVariantMap{{"a", QVariantMap{{"a", "a"}}}},
    };
    const QVariantList read = PropertyList::read(PropertyList::write(values)).toList();
    ASSERT_EQ(read.size(), values.size());
    for (qsizetype i = 0; i < values.size(); ++i) {
        EXPECT_EQ(read[i], values[i]) << i;
        // Integers come back as 64-bit, so 255 goes in as Int and is expected as LongLong. The
        // type is checked separately because variants holding different numeric types can compare
        // equal.
        const int kind = values[i].typeId() == QMetaType::Int ? QMetaType::LongLong : values[i].typeId();
        EXPECT_EQ(read[i].typeId(), kind) << i;
    }
    // A plain date doesn't keep its type but returns as midnight UTC.
    EXPECT_EQ(PropertyList::read(PropertyList::write(QDate(2027, 1, 30))), utc(2027, 1, 30));
}

TEST(PropertyListTests, RejectsUnsupportedTypes)
{
    // The nesting is finite, 5000 lists deep, and stands for input too deep to write.
    QVariant endless = 1;
    for (int i = 0; i < 5000; ++i)
        endless = QVariantList{endless};
    const QVariant refused[] = {QVariant(), QVariant::fromValue(nullptr), QDateTime(), QUrl("a:b"), endless};
    for (const QVariant &value : refused) {
        Error error;
        // The value sits inside a map, so one refused value must make the whole result null, not
        // just be left out.
        EXPECT_TRUE(PropertyList::write(QVariantMap{{"key", value}}, &error).isNull());
        EXPECT_TRUE(error.is(PropertyList::errorDomain, PropertyList::NotAPropertyList));
    }
}

TEST(PropertyListTests, CorruptInputReturnsErrorWithoutCrashing)
{
    const QByteArray open = QByteArray("<array>").repeated(100000);
    // A tree in which each of 60 lists holds the next one twice.
    QByteArray doubling("bplist00"), offsets;
    // List i takes three bytes at 8 + 3 * i: a marker for two elements and twice the number of the
    // next object. Expanding the tree in full would give 2^60 leaves.
    for (int i = 0; i < 60; ++i) {
        offsets += char(doubling.size());
        doubling += QByteArray("\xA2") + char(i + 1) + char(i + 1);
    }
    // Object 60, the single byte 0x09 that ends the chain, lies at 8 + 60 * 3 = 188. The offset
    // table follows at 189, so one byte is enough for each offset.
    offsets += char(doubling.size());
    const char table = char(doubling.size() + 1);
    // The last 32 bytes are the trailer: six zeros, two sizes of one byte, then 61 objects, root
    // object 0 and the table's position as eight-byte numbers.
    doubling += "\x09" + offsets + QByteArray(6, 0) + "\1\1" + QByteArray(7, 0) + char(61) + QByteArray(15, 0) + table;

    const QByteArray damaged[] = {"",
                                  "bplist00",
                                  "no list",
                                  "<plist><dict><key>a</key></dict></plist>",
                                  "<plist><integer>many</integer></plist>",
                                  foreign.left(200),
                                  open,
                                  doubling};
    for (const QByteArray &bytes : damaged) {
        Error error;
        EXPECT_FALSE(PropertyList::read(bytes, &error).isValid());
        EXPECT_TRUE(error.is(PropertyList::errorDomain, PropertyList::Damaged));
    }

    // The fixed seed gives the same damaged files on each run, so a crash can be reproduced.
    std::mt19937 random(7);
    for (int i = 0; i < 50000; ++i) {
        QByteArray bytes = foreign;
        for (int changes = 1 + int(random() % 4); changes > 0; --changes)
            bytes[qsizetype(random() % size_t(bytes.size()))] = char(random());
        // The result isn't checked, because a file with one to four changed bytes may still be
        // valid. Only returning normally counts.
        PropertyList::read(bytes);
    }
}

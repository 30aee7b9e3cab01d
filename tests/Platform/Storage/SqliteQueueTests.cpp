/*
 * Exercises an SQLite database that is reached through a queue: binding values, nested
 * transactions, custom functions and failed opening. Each test passes blocks to sync or async and
 * works with the database inside them. An Error converts to true when something went wrong, so
 * EXPECT_FALSE around a call means that it succeeded.
 */
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/SqliteQueue.h"

#include <gtest/gtest.h>

#include <QDateTime>
#include <QFile>
#include <QTemporaryDir>

class SqliteQueueTests : public testing::Test
{
protected:
    void TearDown() override
    {
        // Closing on the queue lets work already waiting there finish first, and happens before
        // the folder is deleted.
        queue_.sync([](SqliteDatabase &database) { database.close(); });
    }

    // The order of the members matters: the path needs the folder and the queue needs the path.
    // Destruction runs backwards, so the folder goes last.
    QTemporaryDir folder_;
    const QString file_ = folder_.filePath("cities.db");
    SqliteQueue queue_{file_, SqliteDatabase::ReadWrite};
};

TEST_F(SqliteQueueTests, BoundValuesRoundTripAndAreNeverExecuted)
{
    const QString hostile = "x'); DROP TABLE city; --";
    const QDateTime seen(QDate(2027, 1, 30), QTime(8, 0, 0, 5), Qt::UTC);
    // The block refers to local variables, which is fine only because the sync below waits for it
    // before they go out of scope.
    queue_.async([&](SqliteDatabase &database) {
        EXPECT_FALSE(database.runScript("CREATE TABLE city (ufi INTEGER, name, price, photo, seen, gone);"
                                        "CREATE INDEX byName ON city (name)"));
        EXPECT_FALSE(database.run("INSERT INTO city VALUES (?, ?, ?, ?, ?, ?)",
                                  QVariantList{-(1ll << 60), hostile, 0.1, QByteArray("\0a", 2), seen, QVariant()}));
        // Names, not positions, pair these values with their columns. The true is stored as 1.
        EXPECT_FALSE(database.run("INSERT INTO city (ufi, name) VALUES (:ufi, :name)",
                                  QVariantMap{{"name", ""}, {"ufi", true}}));
    });
    queue_.sync([&](SqliteDatabase &database) {
        const auto rows = database.rows("SELECT * FROM city WHERE name = ?", QVariantList{hostile});
        ASSERT_EQ(rows.size(), 1);
        // Dates have no type of their own in SQLite and come back as ISO text in UTC, with
        // milliseconds.
        EXPECT_EQ(rows[0],
                  (QVariantMap{{"ufi", -(1ll << 60)},
                               {"name", hostile},
                               {"price", 0.1},
                               {"gone", QVariant()},
                               {"photo", QByteArray("\0a", 2)},
                               {"seen", "2027-01-30T08:00:00.005Z"}}));
        // An empty string must be stored as text, since a NULL name wouldn't match this
        // comparison.
        EXPECT_EQ(database.rows("SELECT ufi FROM city WHERE name = ''").value(0)["ufi"], 1);
    });
    // The mask covers the permissions of group and others, who must have none.
    EXPECT_EQ(QFile::permissions(file_) & 0x0FF, 0);
}

TEST_F(SqliteQueueTests, TransactionsAreAtomic)
{
    queue_.sync([&](SqliteDatabase &database) {
        EXPECT_FALSE(database.runScript("CREATE TABLE city (name UNIQUE)"));
        const auto add = [&](const char *name) {
            return database.run("INSERT INTO city VALUES (?)", QVariantList{name});
        };
        const auto names = [&] {
            return database.rows("SELECT group_concat(name) AS names FROM city").value(0)["names"].toString();
        };
        EXPECT_FALSE(database.transaction([&] { return add("Rome"); }));
        // The second Rome breaks the UNIQUE rule, and returning that error also undoes Oslo.
        EXPECT_TRUE(database.transaction([&] {
            EXPECT_FALSE(add("Oslo"));
            return add("Rome");
        }));
        EXPECT_EQ(names(), "Rome");
        EXPECT_FALSE(database.transaction([&] {
            EXPECT_FALSE(add("Kyoto"));
            // Only the inner transaction is rolled back. Lima vanishes, while Kyoto stays because
            // the outer block returns no error.
            EXPECT_TRUE(database.transaction([&] {
                EXPECT_FALSE(add("Lima"));
                return add("Rome");
            }));
            return Error();
        }));
        EXPECT_EQ(names(), "Rome,Kyoto");
    });
}

TEST_F(SqliteQueueTests, SupportsCustomFunctionsAndReentrantStatements)
{
    queue_.sync([&](SqliteDatabase &database) {
        EXPECT_FALSE(database.addFunction("twice", 1,
                                          [](const QVariantList &arguments) { return arguments[0].toDouble() * 2; }));
        const QString statement = "SELECT twice(value) AS v FROM json_each('[1, 2, 3]')";
        double sum = 0;
        EXPECT_FALSE(database.eachRow(statement, {}, [&](const SqliteRow &outer) {
            // This sync is called from a block already running on the same queue, so it must run
            // at once instead of waiting for itself. The inner query has the same text as the
            // outer one, whose position must not be disturbed.
            queue_.sync([&](SqliteDatabase &same) {
                for (const QVariantMap &inner : same.rows(statement))
                    sum += outer.value(0).toDouble() * inner["v"].toDouble();
            });
        }));
        // Both queries yield 2, 4 and 6, so the sum of all products is 12 * 12 = 144.
        EXPECT_EQ(sum, 144);
    });
}

TEST_F(SqliteQueueTests, ReturnsNoRowsWhenOpenFails)
{
    EXPECT_FALSE(replaceFile(folder_.filePath("text.db"), QByteArray("this is no database at all ").repeated(100)));
    for (const char *name : {"missing.db", "text.db"}) {
        const SqliteQueue queue(folder_.filePath(name), SqliteDatabase::ReadOnly);
        queue.sync([](SqliteDatabase &database) {
            Error error;
            EXPECT_FALSE(database.isOpen());
            EXPECT_TRUE(database.rows("SELECT 1", {}, &error).isEmpty());
            EXPECT_TRUE(error);
            // The block itself reports no error, so the failure has to come from the closed
            // database.
            EXPECT_TRUE(database.transaction([] { return Error(); }));
        });
    }
    // Opening for reading must not create the file.
    EXPECT_FALSE(QFile::exists(folder_.filePath("missing.db")));
}

/*
 * Checks how messaging data is read, stored, merged and compared, without any server. JSON
 * literals go through the parsers, which either drop an incomplete part or refuse the whole
 * answer, and messages and threads are written back to dictionaries and read again. The ordered
 * collection is tested with one-letter keys, so that a string such as "ab" describes its whole
 * content and order.
 */
#include "Core/Messaging/Entities/P2GIntercomResponseParser.h"
#include "Core/Messaging/Entities/P2GOrderedEntityCollection.h"
#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"

#include <QJsonDocument>

#include <gtest/gtest.h>

namespace {

using Letters = P2GOrderedEntityCollection<QString, int>;

// Each character is a key. Capitals stand for the changed entry of the same letter.
Letters letters(const char *text)
{
    Letters collection;
    // The key is the small letter and the value is the code of the letter as written. So "b" and
    // "B" share the key "b" but hold 98 and 66, which a comparison sees as one changed entry.
    for (const QChar letter : QString(text))
        collection.add(QString(letter.toLower()), letter.unicode());
    return collection;
}

QVariantMap json(const char *text)
{
    return QJsonDocument::fromJson(text).toVariant().toMap();
}

} // namespace

TEST(MessageThreadTests, ClearsMissingTextsButKeepsMissingCounts)
{
    P2GMessageThread thread;
    thread.numberOfMessages = 7;
    thread.numberOfUnreadMessages = 2;
    thread.recent = true;
    thread.readonly = true;
    thread.hotelName = "Seaside";
    thread.pollDelay = 30;
    // The update carries only an identifier and an unread count. The explicit 0 replaces the 2,
    // while the missing message count and recent flag keep their old values. The name, the
    // readonly flag and the poll delay fall back to their defaults instead.
    thread.updateFromThreadUpdateInfo({.identifier = "1", .numberOfUnreadMessages = 0});
    EXPECT_EQ(thread.numberOfMessages, 7);
    EXPECT_EQ(thread.numberOfUnreadMessages, 0);
    EXPECT_TRUE(thread.recent);
    EXPECT_FALSE(thread.readonly);
    EXPECT_EQ(thread.hotelName, "");
    EXPECT_EQ(thread.pollDelay, 0);
}

TEST(OrderedEntityCollectionTests, InsertsOnlyNewKeysAndFindsThemAfterwards)
{
    Letters collection = letters("ab");
    EXPECT_FALSE(collection.add("a", 0));
    // The result counts what really went in. Of the four entries "b" is already there and the
    // second "x" repeats the first, so only "x" and "y" are inserted and the order becomes a, x,
    // y, b. The first value of "x" stays.
    EXPECT_EQ(collection.insert(1, {{"x", 1}, {"b", 2}, {"x", 3}, {"y", 4}}), 2);
    EXPECT_EQ(collection.indexOf("x"), 1);
    EXPECT_EQ(collection.valueFor("x"), 1);
    EXPECT_EQ(collection.indexOf("b"), 3);
    // Removal has to renumber what is left: from a, x, y, b only x and b remain, so "b" moves from
    // index 3 to 1.
    collection.removeIf([](const QString &key) { return key == "a" || key == "y"; });
    EXPECT_EQ(collection.indexOf("a"), -1);
    EXPECT_EQ(collection.indexOf("b"), 1);
}

TEST(OrderedEntityCollectionTests, DescribesDifferenceAsBatchUpdate)
{
    // Deleted and updated indexes count in the old order, inserted and updatedNew ones in the new
    // order, and a moved pair is old then new. An entry that only shifts because of an insertion
    // is no move, as "a" in "ab" to "xaB". In "abc" to "cAb" the entry "a" both changes and moves,
    // so it is deleted at 0 and inserted at 1; "b" goes from 1 to 2, and "c" needs no entry of its
    // own.
    const struct
    {
        const char *before, *after;
        P2GEntityCollectionDiffResult difference;
    } cases[] = {
        {"ab", "ab", {}},
        {"", "ab", {.insertedIndexes = {0, 1}}},
        {"ab", "", {.deletedIndexes = {0, 1}}},
        {"ab", "aB", {.updatedIndexes = {1}, .updatedNewIndexes = {1}}},
        {"ab", "ba", {.movedIndexPairs = {{0, 1}}}},
        {"ab", "xaB", {.insertedIndexes = {0}, .updatedIndexes = {1}, .updatedNewIndexes = {2}}},
        {"abc", "cAb", {.deletedIndexes = {0}, .insertedIndexes = {1}, .movedIndexPairs = {{1, 2}}}},
    };
    for (const auto &expected : cases)
        EXPECT_EQ(difference(letters(expected.before), letters(expected.after)), expected.difference)
            << expected.before << " to " << expected.after;
}

TEST(MessagingFormatTests, KeepsMessagesAndThreadsWhenStored)
{
    // The number 7 must become the text "7", the time is a string with half a second that has to
    // survive as 500 milliseconds, and both image sizes are given so that the larger one can be
    // seen to win.
    const QVariantMap record = json(R"({
        "message_id": 7, "time": "1500000000.5", "unread": 1, "client_uuid": "u", "fallback": "https://a.example/m/7",
        "supersedes": "5", "superseded_by": "9",
        "message": {"text": "A \"quoted\" text", "type": "Plain", "request_id": 3, "status": "in_progress",
                    "status_localized_short": "Sent"},
        "sender": {"type": "Hotel", "name": "Seaside",
                   "images": {"square45": "https://a.example/45", "square90": "https://a.example/90"}}})");
    const auto message = P2GIntercomResponseParser::messageFromDictionary(record);
    ASSERT_TRUE(message);
    EXPECT_EQ(message->identifier, "7");
    EXPECT_EQ(message->timestamp.toMSecsSinceEpoch(), 1500000000500);
    EXPECT_FALSE(message->read);
    EXPECT_EQ(message->senderImageURL, QUrl("https://a.example/90"));
    const auto restored =
        P2GIntercomResponseParser::messageFromDictionary(P2GIntercomResponseParser::dictionaryFromMessage(*message));
    ASSERT_TRUE(restored);
    EXPECT_EQ(*restored, *message);
    EXPECT_EQ(restored->clientUUID, "u");

    P2GMessageThread thread;
    thread.identifier = "42";
    thread.numberOfUnreadMessages = 2;
    thread.checkinDate = QDate(2027, 1, 5);
    thread.hotelResponseTime = 90.5;
    // QTimeZone() is an invalid zone, so the second round checks that a thread without a known
    // zone also comes back equal.
    for (const QTimeZone &zone : {QTimeZone("Europe/Lisbon"), QTimeZone()}) {
        thread.hotelTimezone = zone;
        const auto info = P2GIntercomResponseParser::messageThreadUpdateInfoFromDictionary(
            P2GIntercomResponseParser::dictionaryFromThread(thread));
        ASSERT_TRUE(info);
        EXPECT_EQ(P2GMessageThread(*info), thread);
    }
}

TEST(MessagingFormatTests, RefusesPageWithIncompleteMessage)
{
    const char *page = R"({"thread": {"id": "1"}, "messages": [{"message_id": "7", "time": 1, "fallback": "%1",
        "message": {"type": "Plain"}, "sender": {"type": "Hotel", "name": "Seaside"}}]})";
    // The argument replaces %1 in the page. One message with an empty fallback makes the parser
    // refuse the whole page, but the parser does not look at the scheme of the link.
    const auto parsed = [&](const char *fallback) {
        return P2GIntercomResponseParser::getMessagesResponseFromResponseJSON(
            json(QString(page).arg(fallback).toUtf8()));
    };
    EXPECT_TRUE(parsed("https://a.example"));
    EXPECT_TRUE(parsed("resvana://messages/7")) << "screens open only web pages";
    EXPECT_FALSE(parsed(""));
}

TEST(ReservationRequestsTests, SkipsIncompleteOptionsRoomsAndRequests)
{
    // Each part is judged by itself. The check-in times survive with an empty list of options, but
    // parking has no name and is dropped. The extra bed's only option has no description, so that
    // offer goes too, while the beds lose just the "?". Of the rooms only 11 remains. Requests 1
    // and 2 remain, the latter although its room 12 is gone.
    const auto info = P2GReservationRequestsInfo::fromDictionary(json(R"({"data": {
        "available_options": {
            "checkin_time": {"name": "Check-in", "options": [], "default": 3},
            "parking_place": {"quantity_max": 2}},
        "room_reservations": [
            {"id": 11, "name": "Double", "available_options": {
                "extra_bed": {"name": "Extra bed", "options": [{"id": 1}]},
                "bed_preference": {"name": "Beds", "options": [{"id": 1, "description": "Twin"}, "?"]}}},
            {"id": 12}, 5],
        "submitted_requests": [
            {"id": 1, "type": "extra_bed", "created": 10, "last_change": 10, "status": "in_progress", "rres_ids": [11]},
            {"id": 2, "type": "extra_bed", "created": 20, "last_change": 20, "status": "in_progress", "rres_ids": [12]},
            {"id": 3, "type": "extra_bed", "created": 30, "last_change": 30, "status": "IN_PROGRESS"},
            {"id": 4, "type": "spa", "created": 30, "last_change": 30, "status": "in_progress"},
            {"type": "other", "created": 30, "last_change": 30, "status": "in_progress"}]}})"));
    ASSERT_TRUE(info->checkinOptions);
    EXPECT_EQ(info->checkinOptions->defaultOptionIdentifier, "3");
    EXPECT_FALSE(info->parkingRequestOptions);
    ASSERT_EQ(info->roomReservationInfos.size(), 1u);
    EXPECT_FALSE(info->roomReservationInfos[0].extraBedOptions);
    ASSERT_TRUE(info->roomReservationInfos[0].bedConfigurationOptions);
    EXPECT_EQ(info->roomReservationInfos[0].bedConfigurationOptions->options.size(), 1u);
    ASSERT_EQ(info->submittedRequestInfos.size(), 2u);
    // Request 2 was created later, at 20 against 10, but it belongs to room 12. Asking for room 11
    // therefore gives request 1.
    EXPECT_EQ(info->infoForMostRecentSubmittedRequestOfType("extra_bed")->identifier, 2);
    EXPECT_EQ(info->infoForMostRecentSubmittedRequestOfType("extra_bed", "11")->identifier, 1);
    EXPECT_FALSE(info->infoForOldestRequestWaitingForGuestResponse());
}

TEST(ReservationRequestsTests, LatestRequestIsOneThatGuestHasNotEnded)
{
    P2GReservationRequestsInfo info;
    // The numbers double as creation times, so the approved request 1 is the oldest and the
    // stopped request 3 the newest.
    for (const auto status : {SubmittedRequestStatus::ApprovedCharge, SubmittedRequestStatus::DeclinedByGuest,
                              SubmittedRequestStatus::StoppedByGuest}) {
        const int number = int(info.submittedRequestInfos.size()) + 1;
        info.submittedRequestInfos.push_back({.identifier = number,
                                              .type = "extra_bed",
                                              .creationDate = QDateTime::fromSecsSinceEpoch(number),
                                              .status = status});
    }
    // Requests 2 and 3 were ended by the guest and are passed over, though they are newer. Once
    // request 1 is erased only ended ones are left, and the newest of these is returned rather
    // than nothing.
    EXPECT_EQ(info.infoForMostRecentSubmittedRequestOfType("extra_bed")->identifier, 1);
    info.submittedRequestInfos.erase(info.submittedRequestInfos.begin());
    EXPECT_EQ(info.infoForMostRecentSubmittedRequestOfType("extra_bed")->identifier, 3);
}

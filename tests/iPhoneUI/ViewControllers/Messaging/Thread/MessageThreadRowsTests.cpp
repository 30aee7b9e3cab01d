/*
 * Checks how a thread's messages become rows: which ones are hidden, how neighbours are grouped,
 * where dates and footers appear and which status a request shows. The helpers from and request
 * describe messages as maps, and load hands them to the fixture, refreshes a model and builds the
 * rows from it. A row has the index of its message in that list, and hidden rows keep theirs. The
 * model stays in the fixture, so a test can build a second set of rows from the same messages.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/MessageThreadRows.h"

#include "Core/Tracking/ExperimentVariant.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadUnderTest.h"

using enum P2GMessageRowPosition;
using enum MessageThreadRowKind;

class MessageThreadRowsTests : public ThreadUnderTest
{
protected:
    MessageThreadRows load(const QVariantList &messages)
    {
        setMessages(messages);
        model = openThread();
        refresh(*model);
        MessageThreadRows rows(model);
        rows.setAverageResponseTimeString("Replies soon");
        return rows;
    }
    static QVariantMap from(const char *sender, int minute, QVariantMap values = {})
    {
        values.insert({{"sender", sender}, {"minute", minute}, {"text", QString::number(minute)}});
        return values;
    }
    static QVariantMap request(const char *status, QVariantMap values = {})
    {
        values.insert({{"type", "GuestRequest_1"}, {"request_id", 7}, {"status", status}});
        return values;
    }

    std::shared_ptr<P2GMessageThreadViewModel> model;
};

TEST_F(MessageThreadRowsTests, GroupsMessagesOfOneSenderUntilTheNextDateOrFooter)
{
    const MessageThreadRows rows = load({
        from("Hotel", 0),
        from("Hotel", 30, request("declined_by_guest")), // hidden
        from("Hotel", 30),
        from("Hotel", 60),
        from("Hotel", 91),
        from("Guest", 92),
        from("Guest", 93),
        from("Hotel", 12 * 60 + 1),
    });
    EXPECT_EQ(rows.kindOfRow(1), Hidden);
    struct Expected
    {
        int index;
        P2GMessageRowPosition position;
        bool hasDate;
        QString footer;
    };
    // Minutes 0, 30 and 60 are at most half an hour apart and form one group across the hidden
    // row. Minute 91 comes 31 minutes after 60 and gets a date of its own. Rows 5 and 6 share a
    // sender and are a minute apart, but the footer below row 5 separates them.
    const Expected expected[] = {{0, Top, true, ""},
                                 {2, Middle, false, ""},
                                 {3, Bottom, false, ""},
                                 {4, Single, true, ""}, // after more than half an hour
                                 {5, Single, false, "Replies soon"},
                                 {6, Single, false, ""},
                                 {7, Single, true, ""}}; // on the next day
    for (const Expected &each : expected) {
        SCOPED_TRACE(each.index);
        const P2GMessageRow row = rows.rowAtIndex(each.index);
        EXPECT_EQ(row.rowPosition, each.position);
        EXPECT_EQ(row.displaysTimestampHeader, each.hasDate);
        EXPECT_EQ(row.footer.string(), each.footer);
    }
}

TEST_F(MessageThreadRowsTests, RequestsShowTheirLatestStatus)
{
    // The numbers in superseded_by and supersedes count messages from 1, while rows count from 0:
    // "2" means the message in row 1.
    const QVariantList messages{
        from("Guest", 0, request("in_progress", {{"superseded_by", "2"}})),
        from("Hotel", 1, request("approved_free", {{"supersedes", "1"}})),
        from("Hotel", 2, request("waiting_for_guest_response", {{"request_id", 8}, {"superseded_by", "4"}})),
        from("Guest", 3, request("approved_charge", {{"request_id", 8}, {"supersedes", "3"}})),
        from("Hotel", 4, request("waiting_for_guest_response", {{"request_id", 9}})),
        from("Hotel", 5),
    };
    const MessageThreadRows rows = load(messages);
    // The message itself says in_progress. The confirmation comes from row 1, which supersedes it.
    EXPECT_TRUE(rows.rowAtIndex(0).footer.string().contains("Confirmed"));
    EXPECT_EQ(rows.kindOfRow(1), RequestMessage);
    EXPECT_EQ(rows.rowAtIndex(2).decision, P2GMessageDecision::None);
    EXPECT_TRUE(rows.rowAtIndex(2).footer.string().contains("Confirmed"));
    // The guest's acceptance has no row of its own and shows only as the footer of the offer in
    // row 2.
    EXPECT_EQ(rows.kindOfRow(3), Hidden);
    EXPECT_EQ(rows.rowAtIndex(4).decision, P2GMessageDecision::Open);
    EXPECT_EQ(rows.kindOfRow(5), Message);

    const ExperimentVariant onlyOnAction("ios_p2g_show_status_only_on_action", 1);
    const ExperimentVariant captions("msg_fe_show_templated_message_caption", 1);
    // The first rows were built without these variants, so the same model gets a second set.
    const MessageThreadRows others(model);
    EXPECT_EQ(others.kindOfRow(1), Message);
    EXPECT_TRUE(others.rowAtIndex(1).footer.isEmpty());
    EXPECT_EQ(others.rowAtIndex(1).caption, "Templated by Resvana");
    EXPECT_EQ(others.kindOfRow(4), RequestMessage);
    EXPECT_EQ(others.rowAtIndex(5).caption, "");
}

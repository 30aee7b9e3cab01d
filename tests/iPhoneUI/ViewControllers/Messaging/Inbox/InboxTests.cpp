/*
 * Opens the inbox screens against a test server and checks what they list, which state they are in
 * and where a tapped row leads. The tests change messages on the server with control or
 * writeAsProperty, and the screens follow once refreshInbox has loaded the threads again. Taps end
 * in a route handler that records the thread's identifier, so a test can compare it with the
 * thread it expected. Experiment variants are set up before the screen they affect is created.
 */
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Controls/UIImageView.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/Popovers/RZPopoverViewController.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/InboxUnderTest.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageContactsViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsViewController.h"

namespace {

class InboxTests : public InboxUnderTest
{
protected:
    // Saves the picture once the rows have stopped changing. A row without an image view doesn't
    // hold it up, and with no rows at all the wait ends at once, which suits the empty inbox.
    void screenshot(const QString &name)
    {
        driver.waitUntil([this] {
            for (const Control &row : rows()) {
                const auto *picture = subviewOfClass<UIImageView>(row.view(), true);
                if (picture && picture->image().isNull())
                    return false;
            }
            return true;
        });
        driver.settle();
        Driver::saveScreenshot(name);
    }
    // The thread must be in the inbox, because the index found is used without a check.
    QString hotelName(const QString &thread) const
    {
        return inbox()[inbox().indexOfThreadWithIdentifier(thread)].messageThread.hotelName;
    }

    QStringList opened;
    // Stands in for the conversation screen: a tap leaves its trace in opened. The handler writes
    // to that list, so route is declared after it and destroyed before it.
    Subscription route = provideRoute<MessageThreadRoute>([this](UIViewController &, const MessageThreadRoute &to) {
        opened << to.resvanaNumber;
        return true;
    });
};

} // namespace

TEST_F(InboxTests, ListsThreadsWithTheLatestMessageFirst)
{
    const auto screen = std::make_shared<P2GMessageThreadsViewController>();
    driver.open(screen);
    EXPECT_EQ(screen->state(), P2GInboxState::Empty);
    screenshot("Inbox, empty");
    refreshInbox();
    EXPECT_EQ(screen->state(), P2GInboxState::Threads);
    // With a single row the last thread would also be the first, and the new order below would
    // prove nothing.
    ASSERT_GT(rows().size(), 1u);
    screenshot("Inbox");

    // The last row comes first when the property writes.
    const QString last = inbox()[inbox().count() - 1].messageThread.identifier;
    control("writeAsProperty", {{"bn", last}, {"text", "Your room has a balcony"}});
    refreshInbox();
    EXPECT_TRUE(rows().front().name().startsWith(hotelName(last)));
    EXPECT_TRUE(rows().front().name().contains("New message"));
    rows().front().tap();
    EXPECT_EQ(opened, QStringList{last});
}

TEST_F(InboxTests, OffersToTryAgainWhenTheFirstLoadFails)
{
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    driver.open(std::make_shared<P2GMessageThreadsViewController>());
    driver.waitFor("Network problem");
    driver.settle();
    // A failed load must not look like an inbox that has no messages.
    EXPECT_FALSE(driver.sees("No messages yet"));
    screenshot("Inbox, not loaded");
    // The message already on screen has to change its language without another load. English is
    // restored because the button is then looked up by its English title.
    speak("de");
    EXPECT_TRUE(driver.sees("Netzwerkproblem"));
    speak("en");
    servers().faults().clear();
    driver.tap(button("Try again"));
    driver.waitUntil([this] { return rows().size() > 1; });
}

TEST_F(InboxTests, ShowsChangesMadeWhileItWasCovered)
{
    const auto screen = std::make_shared<P2GMessageThreadsViewController>();
    driver.open(screen);
    refreshInbox();
    const auto cover = std::make_shared<UIViewController>();
    screen->presentViewController(cover, false);
    driver.settle();
    const QString last = inbox()[inbox().count() - 1].messageThread.identifier;
    control("writeAsProperty", {{"bn", last}, {"text", "Hello"}});
    // The new order arrives while the list is covered, so the tap after dismissal shows whether
    // the list caught up.
    refreshInbox();
    cover->dismissViewController(false);
    driver.settle();
    rows().front().tap();
    EXPECT_EQ(opened, QStringList{last});
}

TEST_F(InboxTests, ShowsTheLatestMessageUnderTheExperiment)
{
    const ExperimentVariant variant("ios_p2g_show_last_message_in_inbox", 1);
    // Written before the first refresh, so that one load brings both the thread and its latest
    // message.
    writeAsProperty("Your room has a balcony");
    driver.open(std::make_shared<P2GMessageThreadsViewController>());
    refreshInbox();
    EXPECT_TRUE(driver.sees({QAccessible::ListItem, "Your room has a balcony"}));
    EXPECT_TRUE(rows().front().name().contains("New message"));
    screenshot("Inbox, latest messages");
}

TEST_F(InboxTests, EmptiesAtSignOut)
{
    const auto screen = std::make_shared<P2GMessageThreadsViewController>();
    driver.open(screen);
    refreshInbox();
    // No refresh follows, so the list has to empty in response to signing out.
    TestAccount::signOut();
    driver.settle();
    EXPECT_EQ(screen->state(), P2GInboxState::Empty);
    EXPECT_TRUE(driver.sees("No messages yet"));
}

TEST_F(InboxTests, PopoverFitsItsContent)
{
    // The threads are loaded first, so the popover has rows to measure when it is presented.
    refreshInbox();
    const auto screen = std::make_shared<UIViewController>();
    driver.open(screen);
    const auto shown = std::make_shared<P2GMessageThreadsViewController>();
    const auto popover = std::make_shared<RZPopoverViewController>(shown);
    popover->setSourceView(screen->view());
    popover->setSourceRect(QRectF(330, 30, 20, 20));
    screen->presentViewController(popover, true);
    driver.settle();
    screenshot("Inbox, popover");
    UITableView &table = *shown->tableViewController()->tableView();
    // Equal heights mean that the table neither scrolls nor leaves blank space below its last row.
    // One point is allowed for rounding.
    EXPECT_NEAR(table.bounds().height(), table.contentSize().height(), 1);
}

TEST_F(InboxTests, IsEmptyWhileTheExperimentHidesAllThreads)
{
    const ExperimentVariant variant("msg_fe_ios_contacts", 1);
    refreshInbox();
    // Takes the messages from each thread, while the threads themselves stay in the inbox. The
    // identifiers come from the inbox, which is why it is refreshed before the loop.
    for (int i = 0; i < inbox().count(); ++i)
        control("writeAsProperty",
                {{"bn", inbox()[i].messageThread.identifier}, {"values", QVariantMap{{"messages", QVariantList()}}}});
    const auto screen = std::make_shared<P2GMessageThreadsViewController>();
    driver.open(screen);
    refreshInbox();
    EXPECT_EQ(screen->state(), P2GInboxState::Empty);
    screenshot("Inbox, all threads hidden");
    // A single message is enough to bring the list back.
    writeAsProperty("Hello");
    refreshInbox();
    EXPECT_EQ(screen->state(), P2GInboxState::Threads);
}

TEST_F(InboxTests, ContactsListEveryPropertyByDateOfStay)
{
    const ExperimentVariant variant("msg_fe_ios_contacts", 1);
    // Leaves one property without messages. The row count below must still match the inbox, so
    // contacts don't depend on a message having been written.
    writeAsProperty({}, {{"messages", QVariantList()}});
    driver.open(std::make_shared<P2GMessageContactsViewController>());
    refreshInbox();
    screenshot("Contacts");
    ASSERT_EQ(int(rows().size()), inbox().count());
    rows().front().tap();
    // A null QDate sorts before valid dates, so the first check-in date replaces it.
    QDate latest;
    for (int i = 0; i < inbox().count(); ++i)
        latest = std::max(latest, inbox()[i].messageThread.checkinDate);
    // Stops here if the tap opened nothing, since first() needs an element.
    ASSERT_EQ(opened.size(), 1);
    // Compares dates instead of identifiers, so either of two stays that begin on the same latest
    // day would pass.
    EXPECT_EQ(inbox()[inbox().indexOfThreadWithIdentifier(opened.first())].messageThread.checkinDate, latest);

    driver.open(std::make_shared<P2GMessageThreadsViewController>());
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Write a new message")));
    screenshot("Inbox, contacts experiment");
}

/*
 * Opens the notification center from a bell button and checks its rows, its empty and error
 * states, its settings entry and its mirrored layout. The list on the screen follows a shared
 * model, which the tests change by pushing, refreshing and deleting, so screen and model can be
 * compared. A tapped row goes to the plugged-in router, whose Recorder notes the action in place
 * of opening anything. openCenter() returns when the model has stopped loading, whether it
 * succeeded or not.
 */
#include "Core/Notifications/Center/NotificationActionRouter.h"
#include "Core/Notifications/Center/NotificationsUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Views/UIViewController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Notifications/NotificationsPopover.h"

namespace {

class NotificationCenterTests : public NotificationsUnderTest, protected ScreensUnderTest
{
protected:
    NotificationCenterTests()
    {
        NotificationActionRouter::plugIn(std::make_shared<Recorder>(opened));
        screen->view()->setBackgroundColor(Qt::white);
        bell->setFrame({320, 24, 40, 40});
        screen->view()->addSubview(bell);
        driver.open(screen);
    }
    // The router is shared and its Recorder refers to the fixture's opened list. It is unplugged
    // here because the body of a destructor runs before the members are destroyed.
    ~NotificationCenterTests() override { NotificationActionRouter::plugIn(nullptr); }

    // The first settling gives loading time to begin, since a model that has not started yet would
    // pass for one that is done. The second lets the rows appear.
    void openCenter()
    {
        ASSERT_TRUE(presentNotifications(*screen, bell));
        driver.settle();
        driver.waitUntil([] { return !model().isLoading(); });
        driver.settle();
    }
    void close()
    {
        screen->dismissViewController(false);
        driver.settle();
    }
    // Looked up anew at each call, because rows move up when one is dismissed and are replaced
    // when the list loads again.
    std::vector<Control> rows() { return driver.findAll(QAccessible::ListItem); }
    static void deleteAll()
    {
        model().deleteNotifications(identifiers());
        waitUntilIdle();
    }

    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<UIView> bell = std::make_shared<UIView>();
    QStringList opened;

private:
    class Recorder : public NotificationActionRouter
    {
    public:
        explicit Recorder(QStringList &opened) : opened_(opened) {}
        void handleNotification(const NotificationRecord &notification) override
        {
            opened_ << notification.actionIdentifier;
        }

    private:
        QStringList &opened_;
    };
};

} // namespace

TEST_F(NotificationCenterTests, RowsOpenAndDismissNotifications)
{
    openCenter();
    EXPECT_EQ(model().notifications().size(), 11u);
    Driver::saveScreenshot("Notifications");
    rows()[0].tap();
    EXPECT_EQ(opened, QStringList{"cico-action"});
    EXPECT_EQ(model().unviewedNotificationsCount(), 2);
    Driver::saveScreenshot("Notifications, one opened");

    // Name and frame are read before the swipe: after the dismissal, index 1 stands for another
    // notification.
    const QString second = rows()[1].name();
    const QRectF row = rows()[1].frame();
    driver.drag(row.center(), row.center() - QPointF(150, 0));
    driver.settle();
    Driver::saveScreenshot("Notifications, swiped");
    driver.tap(button("Dismiss"));
    driver.settle();
    EXPECT_FALSE(driver.sees(second));
    close();
    // Opening one row left two unviewed, and closing the center marks those as viewed too.
    EXPECT_EQ(model().unviewedNotificationsCount(), 0) << "all were seen";
}

TEST_F(NotificationCenterTests, EmptyStateFollowsNotificationsAndAccount)
{
    // The model has to be filled first, as deleteAll() deletes the identifiers it currently knows.
    refresh();
    deleteAll();
    openCenter();
    EXPECT_TRUE(driver.sees("You have no notifications"));
    // Without the experiment's variant the entry is missing. OffersSettingsUnderExperiment expects
    // it in the same empty state.
    EXPECT_FALSE(driver.sees("Notification settings"));
    Driver::saveScreenshot("Notifications, none");

    push("open-url");
    refresh();
    driver.settle();
    EXPECT_EQ(rows().size(), 1u);
    EXPECT_FALSE(driver.sees("You have no notifications"));
    Driver::saveScreenshot("Notifications, one has arrived");

    TestAccount::signOut();
    driver.settle();
    EXPECT_TRUE(driver.sees("Welcome to your notifications"));
    Driver::saveScreenshot("Notifications, signed out");
}

TEST_F(NotificationCenterTests, OffersToTryAgainWhenTheFirstLoadFails)
{
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    openCenter();
    EXPECT_TRUE(driver.sees("Network problem"));
    // A failed load must not be mistaken for an account without notifications.
    EXPECT_FALSE(driver.sees("You have no notifications"));
    Driver::saveScreenshot("Notifications, not loaded");
    // The error is translated in place while the fault is still active, so the text cannot depend
    // on a successful load.
    speak("de");
    EXPECT_TRUE(driver.sees("Netzwerkproblem"));
    speak("en");
    servers().faults().clear();
    driver.tap(button("Try again"));
    driver.waitUntil([this] { return rows().size() > 5; });
}

TEST_F(NotificationCenterTests, OffersSettingsUnderExperiment)
{
    const ExperimentVariant settings("destos_notification_settings_button", 1);
    openCenter();
    Driver::saveScreenshot("Notifications with settings");
    // A change of language empties the list and loads it again, so texts are looked for only when
    // rows are back.
    const auto showListIn = [this](const char *language) {
        speak(language);
        driver.waitUntil([this] { return !rows().empty(); }); // it loads again
    };
    showListIn("de");
    EXPECT_TRUE(driver.sees("Benachrichtigungseinstellungen"));
    showListIn("en");
    driver.tap("Notification settings");
    driver.waitFor("Messages from properties");
    driver.settle();
    Driver::saveScreenshot("Notification settings, presented");
    driver.tap(button("Close"));
    deleteAll();
    driver.settle();
    Driver::saveScreenshot("Notifications, none, with settings");
    EXPECT_TRUE(driver.sees("Notification settings"));
}

TEST_F(NotificationCenterTests, MirrorsForRightToLeftLanguages)
{
    // The language is set before the center is opened, so that it is laid out from right to left
    // from the start.
    speak("he");
    openCenter();
    EXPECT_GT(rows().size(), 5u);
    Driver::saveScreenshot("Notifications he");
}

/*
 * Feeds a shown HostWindow with Qt events and checks what the views inside make of them:
 * accessibility, touch, mouse, pen, wheel, keys, input methods, painting and size. The fixture
 * owns the window and a Driver, which opens views, presses keys and lets time pass. Accessibility
 * events land in recordedEvents, sent by an AccessibilityReporter that a test calls itself or
 * attaches to the screen's output. Delayed effects need driver.settle() or waitFor before they are
 * checked.
 */
#include "Platform/Accessibility/AccessibleValue.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/UIPopoverController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UISlider.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Host/HostWindow.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Support/Driver.h"
#include "Support/WaitFor.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QInputMethodEvent>
#include <QPointingDevice>
#include <QRegularExpression>
#include <private/qguiapplication_p.h>
#include <private/qinputmethod_p.h>
#include <qpa/qplatformaccessibility.h>
#include <qpa/qplatforminputcontext.h>
#include <qpa/qplatformintegration.h>
#include <qpa/qwindowsysteminterface.h>

namespace {

// A bare text view that handles the input method calls itself, so that tests can look at the exact
// text and cursor that accessibility edits leave behind.
class Field : public UIView
{
public:
    using UIView::UIView;

    bool canBecomeFirstResponder() const override { return true; }
    QVariant inputMethodQuery(Qt::InputMethodQuery query) const override
    {
        return query == Qt::ImSurroundingText ? QVariant(text) : QVariant(cursor);
    }
    bool inputMethod(const QInputMethodEvent &event) override
    {
        // Each attribute is taken as a selection and moves the cursor to its end. This has to come
        // before the replacement, whose start is relative to the cursor. With "Lsbon", an
        // attribute at 1 of length 0 and the commit string "i", the text becomes "Lisbon" and the
        // cursor 2.
        for (const auto &attribute : event.attributes())
            cursor = attribute.start + attribute.length;
        text.replace(cursor + event.replacementStart(), event.replacementLength(), event.commitString());
        cursor += int(event.commitString().size());
        return true;
    }

    QString text;
    int cursor = 0;

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityValue() const override { return text; }
    unsigned defaultAccessibilityTraits() const override { return TraitTextField; }
};

// Global because Qt takes a plain function as update handler, which can't carry a pointer to the
// test. The fixture doesn't empty it, so a test clears it or takes its contents before the step
// that it checks.
QStringList recordedEvents;

void recordEvent(QAccessibleEvent *event)
{
    // The interface is used unchecked, so the handler must be removed before an object without one
    // sends events. The name is read at once, while the event is being delivered; for a view that
    // is gone it is empty.
    const QString name = event->accessibleInterface()->text(QAccessible::Name);
    recordedEvents << QStringLiteral("%1: %2").arg(qAccessibleEventString(event->type()), name);
}

// Keeps a window from painting, after which it reports, too.
class PaintingStopper : public QObject
{
public:
    bool eventFilter(QObject *, QEvent *event) override
    {
        // Returning true swallows the event. Both types are needed, since a window can be asked to
        // paint by either; other events pass through.
        return event->type() == QEvent::UpdateRequest || event->type() == QEvent::Paint;
    }
};

class HostWindowTests : public testing::Test
{
protected:
    HostWindowTests()
    {
        host.show();
        QWindowSystemInterface::registerInputDevice(&touchScreen); // Qt drops the events of an unknown device
        QAccessible::installUpdateHandler(recordEvent);
        // Acts as if assistive technology were running.
        QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    }
    ~HostWindowTests() override
    {
        // The handler and the active state belong to the whole process, so a later test would
        // inherit them without this.
        QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(false);
        QAccessible::installUpdateHandler(nullptr);
    }

    // The frame is in window coordinates, the same that touch() and click() take. The label is set
    // before the view opens, so the view never appears without its name.
    template <class T>
    std::shared_ptr<T> add(const QString &name, const QRectF &frame)
    {
        auto view = std::make_shared<T>();
        view->setFrame(frame);
        view->setAccessibilityLabel(name);
        driver.open(view);
        return view;
    }

    // The root's first child holds the opened views in the order in which they were added: after a
    // switch and a field, 0 is the switch and 1 the field.
    QAccessibleInterface *child(int index) { return host.accessibleRoot()->child(0)->child(index); }

    struct Finger
    {
        QPoint place;
        QEventPoint::State state;
    };
    // A finger's id is its index in the list. Calls that belong together must therefore name the
    // fingers in the same order, including those that don't move. Delivery is synchronous, so the
    // views have handled the touch when this returns.
    void touch(const std::vector<Finger> &fingers)
    {
        QList<QWindowSystemInterface::TouchPoint> points;
        for (const Finger &finger : fingers) {
            QWindowSystemInterface::TouchPoint point;
            point.id = int(points.size());
            point.state = finger.state;
            point.area = QRectF(host.mapToGlobal(finger.place), QSizeF(1, 1));
            points << point;
        }
        QWindowSystemInterface::handleTouchEvent<QWindowSystemInterface::SynchronousDelivery>(&host, &touchScreen,
                                                                                              points);
    }
    // Sends press and release without a pause and doesn't settle, so a caller that expects a
    // delayed effect has to wait itself. Passing a device lets the same click come from a pen.
    void click(const QPointF &point, const QPointingDevice *device = QPointingDevice::primaryPointingDevice())
    {
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            QMouseEvent event(type, point, point, Qt::LeftButton, Qt::LeftButton, Qt::NoModifier, device);
            QCoreApplication::sendEvent(&host, &event);
        }
    }
    void type(const QString &character)
    {
        // The key code is 0, so the text alone says which character was typed.
        QKeyEvent event(QEvent::KeyPress, 0, Qt::NoModifier, character);
        QCoreApplication::sendEvent(&host, &event);
        driver.settle();
    }

    // Members are built in this order and destroyed in reverse, so the driver exists before the
    // window and outlives it.
    Driver driver;
    // The tests' points rely on this size: (187, 645), for example, is near the middle of the
    // bottom edge.
    HostWindow host{QSize(375, 667)};
    // The device reports at most two points and has no buttons.
    const QPointingDevice touchScreen =
        QPointingDevice("screen", 1, QInputDevice::DeviceType::TouchScreen, QPointingDevice::PointerType::Finger,
                        QInputDevice::Capability::Position, 2, 0);
};

} // namespace

TEST_F(HostWindowTests, AssistiveTechnologyCanOperateControls)
{
    const auto wifi = add<UISwitch>("Wi-Fi", {10, 10, 51, 31});
    const auto city = add<Field>("City", {10, 60, 200, 30});
    ASSERT_EQ(host.accessibleRoot()->child(0)->childCount(), 2);

    QAccessibleInterface *const toggle = child(0);
    EXPECT_EQ(toggle->role(), QAccessible::CheckBox);
    // Accessibility uses desktop coordinates, so the view's frame has to be moved by the window's
    // position.
    EXPECT_EQ(toggle->rect(), QRect(host.mapToGlobal(QPoint(10, 10)), QSize(51, 31)));
    EXPECT_EQ(toggle->parent()->parent()->window(), &host);
    const QPoint middle = toggle->rect().center();
    // The search from the root goes down to the control itself, while the control, which has no
    // children, finds nothing at its own centre.
    EXPECT_EQ(host.accessibleRoot()->childAt(middle.x(), middle.y()), toggle);
    EXPECT_EQ(toggle->childAt(middle.x(), middle.y()), nullptr);
    toggle->actionInterface()->doAction(QAccessibleActionInterface::toggleAction());
    EXPECT_TRUE(wifi->isOn());
    EXPECT_TRUE(toggle->state().checked);

    QAccessibleInterface *const field = child(1);
    field->editableTextInterface()->insertText(0, "Lsbon");
    // Inserts at 1, between "L" and "s", which makes "Lisbon"; the first three characters are then
    // "Lis".
    field->editableTextInterface()->insertText(1, "i");
    EXPECT_EQ(field->textInterface()->text(0, 3), "Lis");
    field->setText(QAccessible::Value, "Porto");
    EXPECT_EQ(city->text, "Porto");
    // The test never focuses the field itself; editing through accessibility has to do so.
    EXPECT_TRUE(field->state().focused);
    city->setAccessibilityTraits(TraitTextField | TraitSecure);
    // A secure field must not give away its text: the five letters of "Porto" are read as five
    // bullets.
    EXPECT_EQ(field->text(QAccessible::Value), "•••••");
}

TEST_F(HostWindowTests, AssistiveTechnologyCanReadHeadingAsText)
{
    // The control has no text apart from its label, so the text interface has to serve the label,
    // all 17 characters of it.
    add<UIControl>("Choose your rooms", {0, 0, 300, 40})->setAccessibilityTraits(TraitHeader);
    QAccessibleTextInterface *const text = child(0)->textInterface();
    ASSERT_TRUE(text);
    EXPECT_EQ(text->text(0, text->characterCount()), "Choose your rooms");
}

TEST_F(HostWindowTests, AssistiveTechnologyFindsBarInFrontOfList)
{
    // The bar is opened last and covers the top 64 points of the list.
    const auto list = add<UIView>("Results", {0, 0, 375, 600}), bar = add<UIView>("Navigation", {0, 0, 375, 64});
    list->setAccessibilityTraits(TraitList);
    bar->setAccessibilityTraits(TraitToolbar);
    for (const auto &view : {list, bar}) {
        const auto button = std::make_shared<UIControl>(view->bounds());
        button->setAccessibilityLabel("Open");
        view->addSubview(button);
    }
    const auto nameAt = [this](const QPoint &point) {
        const QPoint onDesktop = host.mapToGlobal(point);
        const QAccessibleInterface *found = host.accessibleRoot()->childAt(onDesktop.x(), onDesktop.y());
        return found ? found->text(QAccessible::Name) : QString();
    };
    // This point lies in both views and the one in front must win; the next point is below the
    // bar. In both cases the container is found, not the "Open" button that fills it.
    EXPECT_EQ(nameAt({50, 20}), "Navigation");
    EXPECT_EQ(nameAt({50, 200}), "Results");
}

TEST_F(HostWindowTests, SendsAccessibilityEventsForChanges)
{
    ASSERT_TRUE(host.accessibleRoot());
    AccessibilityReporter reporter;
    // Clears the list right before reporting, so the result holds what this one report sent and
    // nothing from the steps before.
    const auto report = [&] {
        recordedEvents.clear();
        reporter.report();
        return recordedEvents;
    };
    add<UIControl>("List", {0, 0, 300, 300});
    report();
    auto button = add<UIControl>("Reserve", {0, 300, 100, 40});
    EXPECT_EQ(report(), QStringList("ObjectCreated: Reserve"));
    // Nothing has changed since the last report, so a second one must be silent.
    EXPECT_EQ(report(), QStringList());
    button->setAccessibilityLabel("Reserved");
    button->setEnabled(false);
    EXPECT_EQ(report(), (QStringList{"NameChanged: Reserved", "StateChanged: Reserved"}));
    button->setSelected(true);
    EXPECT_EQ(report(), QStringList("SelectionAdd: Reserved"));
    button->setSelected(false);
    EXPECT_EQ(report(), QStringList("SelectionRemove: Reserved"));
    button->removeFromSuperview();
    // Drops the test's own reference too, so the view is really destroyed before the report. Its
    // name can't be read any more, which leaves the event's text empty.
    button.reset();
    QStringList removal = report();
    removal.removeDuplicates(); // Qt 6.11 sends the event once more
    EXPECT_EQ(removal, QStringList("ObjectDestroyed: "));
    const auto field = add<Field>("City", {0, 300, 100, 40});
    field->becomeFirstResponder();
    EXPECT_EQ(report(),
              (QStringList{"ObjectCreated: City", "NameChanged: City", "DescriptionChanged: City", "Focus: City"}));
    // Writing the member notifies nobody, so the reporter can find the change only by comparing
    // the value with the one it saw before.
    field->text = "Porto";
    EXPECT_EQ(report(), QStringList("TextUpdated: City"));
    announceToAccessibility("3 properties found");
    add<Field>("Country", {0, 400, 100, 40})->becomeFirstResponder();
    // The announcement was made before the focus moved, yet it has to come last, or speaking the
    // focused field would cut it off.
    EXPECT_EQ(report().last(2), (QStringList{"Focus: Country", "ObjectShow: 3 properties found"}));
}

TEST_F(HostWindowTests, AnnouncesWhatIsNewAboutControlInFocus)
{
    ASSERT_TRUE(host.accessibleRoot());
    AccessibilityReporter reporter;
    // The first report uses up whatever is pending, so that the list returned afterwards belongs
    // to the change alone.
    const auto eventsAfter = [&](const std::function<void()> &change) {
        reporter.report();
        recordedEvents.clear();
        change();
        reporter.report();
        return recordedEvents;
    };
    const auto list = add<UIView>("Messages", {0, 0, 375, 100});
    list->setAccessibilityTraits(TraitList);
    const auto row = std::make_shared<UIControl>(QRectF(0, 0, 375, 50));
    row->setAccessibilityLabel("Hotel Krone, 3 min");
    list->addSubview(row);
    const auto wifi = add<UISwitch>("Wi-Fi", {0, 100, 51, 31});
    const auto button = add<UIButton>("Add a room", {0, 200, 100, 40});

    driver.press(Qt::Key_Tab);
    // The focus is on the list's row here. Its label passes from 3 to 4 minutes, and this must not
    // send any event.
    EXPECT_EQ(eventsAfter([&] { row->setAccessibilityLabel("Hotel Krone, 4 min"); }), QStringList());
    driver.press(Qt::Key_Tab);
    // A changed state is enough for a switch; its name isn't spoken again.
    EXPECT_EQ(eventsAfter([&] { wifi->setOn(true); }), QStringList("StateChanged: Wi-Fi"));
    driver.press(Qt::Key_Tab);
    // The new label of a focused button is spoken as an ObjectShow event, unlike that of the row
    // above.
    EXPECT_EQ(eventsAfter([&] { button->setAccessibilityLabel("Add another room"); }),
              QStringList("ObjectShow: Add another room"));
    // A bare number, here 1234 grouped with a narrow no-break space, isn't spoken, whereas the
    // value with a price further down is.
    EXPECT_EQ(eventsAfter([&] { button->setAccessibilityValue("1\u202F234"); }), QStringList());
    const QStringList lastChange = eventsAfter([&] {
        button->setAccessibilityValue("1 (€105)");
        button->setEnabled(false);
    });
    // Disabling the button sends an event as well, so only the last one is compared: the spoken
    // text has to follow the others.
    EXPECT_EQ(lastChange.last(), "ObjectShow: 1 (€105)");

    // The second time, nothing has to be painted.
    for (const char *text : {"Saved", "Sent"}) {
        // The test doesn't call the reporter here; the announcement has to get out by itself
        // within two seconds.
        announceToAccessibility(text);
        driver.settle();
        EXPECT_TRUE(waitFor([&] { return recordedEvents.contains(QStringLiteral("ObjectShow: ") + text); }, 2000));
    }
}

TEST_F(HostWindowTests, SpeaksMenuWithoutClaimingThatReturnPressesIt)
{
    ASSERT_TRUE(host.accessibleRoot());
    AccessibilityReporter reporter;
    UIScreen::main().setOutput([&] { reporter.report(); });
    PaintingStopper stopper;
    // With the window's painting stopped, the reporter attached to the screen's output is the one
    // that reports.
    host.installEventFilter(&stopper);
    const auto screen = std::make_shared<UIViewController>();
    driver.open(screen);
    const auto photo = std::make_shared<UIButton>(QRectF(0, 0, 100, 40));
    photo->setTitle("Photo");
    photo->onTap([&] {
        const auto menu =
            std::make_shared<UIAlertController>(QString(), QString(), UIAlertControllerStyle::ActionSheet);
        menu->addAction(std::make_shared<UIAlertAction>("Delete photo", UIAlertActionStyle::Destructive));
        menu->addAction(std::make_shared<UIAlertAction>("Cancel", UIAlertActionStyle::Cancel));
        screen->presentViewController(menu, true);
    });
    screen->view()->addSubview(photo);
    driver.settle();

    // Return opens the menu, which is spoken as one text without a focus event, since nothing in
    // it has the focus yet. The second Return therefore does nothing. Tab then enters the menu at
    // its first action, and Escape closes it and gives the focus back to the photo button.
    const std::pair<Qt::Key, QStringList> steps[] = {{Qt::Key_Tab, {"Focus: Photo"}},
                                                     {Qt::Key_Return, {"ObjectShow: Delete photo. Cancel"}},
                                                     {Qt::Key_Return, {}},
                                                     {Qt::Key_Tab, {"Focus: Delete photo"}},
                                                     {Qt::Key_Escape, {"Focus: Photo"}}};
    for (const auto &[key, spoken] : steps) {
        recordedEvents.clear();
        driver.press(key);
        EXPECT_EQ(recordedEvents.filter(QRegularExpression("^(Focus|ObjectShow): ")), spoken);
    }
}

// Both alerts are built in the same optional and so have the same address. A reporter that
// recognised an alert by its address alone would take the second for the first and stay silent.
TEST_F(HostWindowTests, SpeaksAlertThatTakesTheMemoryOfAnother)
{
    ASSERT_TRUE(host.accessibleRoot());
    AccessibilityReporter reporter;
    UIScreen::main().setOutput([&] { reporter.report(); });
    const auto screen = std::make_shared<UIViewController>();
    driver.open(screen);
    std::optional<UIAlertController> memory;
    for (const char *text : {"No connection", "Wrong PIN"}) {
        // Dismissing releases the previous alert, whose deleter empties the optional; the check
        // below makes sure that the memory is free before it is used again.
        screen->dismissViewController(false);
        ASSERT_FALSE(memory);
        memory.emplace(text, QString(), UIAlertControllerStyle::Alert);
        recordedEvents.clear();
        // The pointer's deleter resets the optional instead of freeing the alert, because the
        // optional owns the memory.
        screen->presentViewController({&*memory, [&](auto *) { memory.reset(); }}, true);
        driver.settle();
        EXPECT_EQ(recordedEvents.filter("ObjectShow: "), QStringList(QStringLiteral("ObjectShow: ") + text));
    }
    // The second alert has to go while the optional still exists: screen was declared earlier, so
    // it would outlive it and hold a dangling pointer.
    screen->dismissViewController(false);
}

TEST_F(HostWindowTests, ReadsShownScreenIfAPartOfAnotherChangedBefore)
{
    ASSERT_TRUE(host.accessibleRoot());
    const auto results = std::make_shared<UIViewController>(), page = std::make_shared<UIViewController>();
    for (const auto &[screen, name] : {std::pair(results, "Lisbon"), {page, "Hotel Krone"}}) {
        const auto heading = std::make_shared<UIControl>(QRectF(0, 100, 100, 40));
        heading->setAccessibilityLabel(name);
        heading->setAccessibilityTraits(TraitHeader);
        screen->view()->addSubview(heading);
    }
    const auto navigation = std::make_shared<UINavigationController>(results);
    driver.open(navigation);
    AccessibilityReporter reporter;
    // Names the first screen as changed before another one is pushed over it. The reporter's first
    // report must then ignore this older note and read the heading of the screen that is shown,
    // "Hotel Krone" and not "Lisbon".
    accessibilityScreenChanged(results->view().get());
    navigation->pushViewController(page, false);
    driver.settle();
    recordedEvents.clear();
    reporter.report(); // a screen reader has started
    EXPECT_EQ(recordedEvents.filter("Focus: "), QStringList("Focus: Hotel Krone"));
}

TEST_F(HostWindowTests, SpeaksNothingElseWhileAListReloads)
{
    struct Stays : Object, UITableViewDataSource
    {
        int tableViewNumberOfRowsInSection(UITableView &, int) override { return 1; }
        std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override
        {
            return cell;
        }
        // The same cell is handed out on each request, so the reloaded table shows the view that
        // had the focus before.
        const std::shared_ptr<UITableViewCell> cell = std::make_shared<UITableViewCell>();
    };
    ASSERT_TRUE(host.accessibleRoot());
    AccessibilityReporter reporter;
    UIScreen::main().setOutput([&] { reporter.report(); });
    add<UIButton>("3 photos", {0, 0, 100, 40});
    const auto stays = std::make_shared<Stays>();
    stays->cell->setAccessibilityLabel("Being checked");
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setDataSource(stays);
    driver.open(table);
    // The first Tab reaches the button and the second the cell, so the button is where the focus
    // could wrongly fall back to during the reload.
    driver.press(Qt::Key_Tab);
    driver.press(Qt::Key_Tab);
    // Takes the recorded events and leaves the list empty, so the next call sees only what came
    // after this one.
    const auto spoken = [] {
        return std::exchange(recordedEvents, {}).filter(QRegularExpression("^(Focus|ObjectShow): "));
    };
    EXPECT_EQ(spoken().last(), "Focus: Being checked");
    table->reloadData();
    // This report falls between the start of the reload and its end, when the cell may be out of
    // the table. Neither it nor the settled state may speak.
    reporter.report(); // the window can be painted at any time
    driver.settle();
    EXPECT_EQ(spoken(), QStringList());
}

TEST_F(HostWindowTests, SpeaksPopoverOnceItHasAppeared)
{
    ASSERT_TRUE(host.accessibleRoot());
    AccessibilityReporter reporter;
    UIScreen::main().setOutput([&] { reporter.report(); });
    const auto settings = std::make_shared<UIViewController>();
    const auto title = std::make_shared<UIControl>(QRectF(0, 0, 100, 40));
    title->setAccessibilityLabel("Settings");
    title->setAccessibilityTraits(TraitHeader);
    const auto language = std::make_shared<UIButton>(QRectF(0, 40, 100, 40));
    language->setTitle("English");
    language->setSelected(true);
    settings->view()->setAccessibilityTraits(TraitList);
    settings->view()->addSubview(title);
    settings->view()->addSubview(language);
    const auto popover = std::make_shared<UIPopoverController>(settings);
    const auto source = add<UIButton>("Open", {0, 0, 100, 40});
    // Opens with an animation, so the popover's content is there before it has fully appeared.
    source->onTap([&] { popover->presentPopoverFromRect(source->bounds(), source, UIPopoverArrowDirectionAny, true); });
    driver.press(Qt::Key_Tab);

    recordedEvents.clear();
    driver.press(Qt::Key_Return);
    // The heading is read first and then the selected entry, each exactly once although reports
    // keep coming during the animation.
    EXPECT_EQ(recordedEvents.filter("Focus: "), (QStringList{"Focus: Settings", "Focus: English"}));
}

TEST_F(HostWindowTests, SpeaksScreenOnceThePopoverAboveItHasClosed)
{
    ASSERT_TRUE(host.accessibleRoot());
    AccessibilityReporter reporter;
    QImage frame;
    // An empty refresh means that nothing was drawn, and then there is no report either.
    UIScreen::main().setOutput([&] {
        if (!UIScreen::main().refresh(frame).isEmpty()) // like the window, which reports after painting
            reporter.report();
    });
    const auto heading = add<UIControl>("Confirmation", {0, 0, 100, 40});
    heading->setAccessibilityTraits(TraitHeader);
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    navigation->pushViewController(std::make_shared<UIViewController>(), false);
    const auto popover = std::make_shared<UIPopoverController>(navigation);
    popover->presentPopoverFromRect(heading->bounds(), heading, UIPopoverArrowDirectionAny, true);
    driver.settle();
    recordedEvents.clear();
    // Both animations start together, but the pop still runs when the popover has closed. It must
    // not hold back the reading of the screen below, nor draw the focus into the closed
    // navigation.
    navigation->popViewController(true); // takes longer
    popover->dismissPopoverAnimated(true);
    driver.settle();
    EXPECT_EQ(recordedEvents.filter("Focus: "), QStringList("Focus: Confirmation"));
}

TEST_F(HostWindowTests, ControlWheelZoomsWithinLimits)
{
    struct Zoomer : Object, UIScrollViewDelegate
    {
        std::shared_ptr<UIView> viewForZooming(UIScrollView &) override { return content; }
        const std::shared_ptr<UIView> content = std::make_shared<UIView>(QRectF(0, 0, 300, 400));
    } zoomer;
    const auto scroll = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 400));
    scroll->addSubview(zoomer.content);
    scroll->setDelegate(&zoomer);
    scroll->setMaximumZoomScale(1.5);
    driver.open(scroll);
    // An angle of 120 is one notch of a wheel. The first takes the scale from 1 to 1.25; the same
    // factor again would give 1.5625, so the second has to stop at the maximum of 1.5.
    for (const double scale : {1.25, 1.5}) {
        const QPointF point(100, 100);
        QWheelEvent event(point, point, {}, {0, 120}, Qt::NoButton, Qt::ControlModifier, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&host, &event);
        EXPECT_EQ(scroll->zoomScale(), scale);
    }
}

TEST_F(HostWindowTests, TrackpadZoomsMapAroundPointer)
{
    const auto map = std::make_shared<MKMapView>(QRectF(0, 0, 300, 400));
    map->setRegion({{46.5, 2.5}, {10, 10}});
    driver.open(map);
    const QPointF point(100, 100);
    const CLLocationCoordinate2D place = map->coordinateAtPoint(point);
    const double width = map->visibleMapRect().width;
    // A value of 1 halves the visible width and -1 doubles it again, as a power of two does.
    // Zooming adds up within a gesture, and a new beginning keeps the width reached: after width /
    // 2, another 1 gives width / 4.
    const struct
    {
        Qt::NativeGestureType type;
        double value, widthAfter;
    } events[] = {{Qt::BeginNativeGesture, 0, width},     {Qt::ZoomNativeGesture, 1, width / 2},
                  {Qt::ZoomNativeGesture, -1, width},     {Qt::ZoomNativeGesture, 1, width / 2},
                  {Qt::BeginNativeGesture, 0, width / 2}, {Qt::ZoomNativeGesture, 1, width / 4}};
    for (const auto &[type, value, widthAfter] : events) {
        QNativeGestureEvent event(type, QPointingDevice::primaryPointingDevice(), 2, point, point, point, value, {});
        QCoreApplication::sendEvent(&host, &event);
        EXPECT_NEAR(map->visibleMapRect().width, widthAfter, 1);
        // The place that was under the pointer at the start must stay there through each step.
        EXPECT_LT(QLineF(map->pointForCoordinate(place), point).length(), 0.01);
    }
}

TEST_F(HostWindowTests, WheelScrollsInnerViewThenOuterView)
{
    const auto outer = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 400));
    const auto inner = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 200));
    outer->setContentSize({300, 1000});
    inner->setContentSize({300, 230});
    outer->addSubview(inner);
    driver.open(outer);
    const auto turn = [&](const QPoint &angle) {
        const QPointF point(50, 50);
        QWheelEvent event(point, point, {}, angle, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&host, &event);
        driver.settle();
    };
    // The inner view can move by only 230 - 200 = 30, less than a full notch. What is left over
    // isn't passed to the outer view in the same turn.
    turn({0, -120});
    EXPECT_EQ(inner->contentOffset().y(), 30);
    EXPECT_EQ(outer->contentOffset().y(), 0);
    turn({0, -120});
    // The inner view is at its end now, so the whole notch of 60 goes to the outer one.
    EXPECT_EQ(outer->contentOffset().y(), 60);
}

TEST_F(HostWindowTests, TrackpadScrollsOnlyViewForItsMainDirection)
{
    const auto page = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 400));
    const auto strip = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 200));
    page->setContentSize({300, 1000});
    strip->setContentSize({1000, 200});
    page->addSubview(strip);
    driver.open(page);
    const auto scroll = [&](const QPoint &pixels) {
        const QPointF point(50, 50);
        QWheelEvent event(point, point, pixels, pixels, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false,
                          Qt::MouseEventSynthesizedBySystem);
        QCoreApplication::sendEvent(&host, &event);
    };
    // The larger part of the movement picks the view: 20 down against 3 sideways scrolls the page
    // alone, and the strip mustn't drift by the 3. The second call is the mirror image, and the
    // page keeps its earlier 20.
    scroll({-3, -20});
    EXPECT_EQ(strip->contentOffset(), QPointF());
    EXPECT_EQ(page->contentOffset(), QPointF(0, 20));
    scroll({-20, -3});
    EXPECT_EQ(strip->contentOffset(), QPointF(20, 0));
    EXPECT_EQ(page->contentOffset(), QPointF(0, 20));
}

TEST_F(HostWindowTests, TellsTrackpadFromMouse)
{
    struct Recorder : UIView
    {
        // Returns true, which says that the scrolling was used, and keeps the vertical distance
        // and whether it was to be animated.
        bool scrollBy(const QPointF &delta, bool animated) override
        {
            scrolled = {delta.y(), animated};
            return true;
        }
        std::pair<double, bool> scrolled;
    };
    const auto view = add<Recorder>("Map", {0, 0, 300, 300});
    // The devices are alike in all but identity, so the window can tell them apart only by
    // remembering what each has sent.
    const QPointingDevice wayland, x11Mouse, x11Trackpad;
    // The order of the cases matters. Scrolling synthesized by the system moves by its pixels
    // without animation, while a mouse notch of 120 moves 60 with one. On X11 the source says
    // nothing, but an angle of 30 isn't a whole notch and gives the trackpad away: it moves 30 / 2
    // = 15. From then on 120 from that device isn't animated either, while the mouse's still is.
    const struct
    {
        const char *name;
        const QPointingDevice &device;
        Qt::MouseEventSource source;
        int pixels, angle;
        std::pair<double, bool> scrolled;
    } events[] = {
        {"trackpad on Wayland", wayland, Qt::MouseEventSynthesizedBySystem, -7, -14, {7, false}},
        {"less than a pixel", wayland, Qt::MouseEventSynthesizedBySystem, 0, -1, {}},
        {"mouse on Wayland", wayland, Qt::MouseEventNotSynthesized, 0, -120, {60, true}},
        {"mouse on X11", x11Mouse, Qt::MouseEventNotSynthesized, -120, -120, {60, true}},
        {"trackpad on X11", x11Trackpad, Qt::MouseEventNotSynthesized, -30, -30, {15, false}},
        {"as far as a notch", x11Trackpad, Qt::MouseEventNotSynthesized, -120, -120, {60, false}},
        {"mouse on X11 after it", x11Mouse, Qt::MouseEventNotSynthesized, -120, -120, {60, true}},
    };
    for (const auto &[name, device, source, pixels, angle, scrolled] : events) {
        const QPointF point(50, 50);
        QWheelEvent event(point, point, {0, pixels}, {0, angle}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false,
                          source, &device);
        // Clears the last result, so an event that isn't delivered shows up as a distance of 0
        // instead of the previous case's value.
        view->scrolled = {};
        QCoreApplication::sendEvent(&host, &event);
        EXPECT_EQ(view->scrolled, scrolled) << name;
    }
}

TEST_F(HostWindowTests, TracksTouchesIndependently)
{
    const auto left = add<UIControl>("Left", {0, 0, 100, 100}), right = add<UIControl>("Right", {200, 0, 100, 100});
    int taps = 0;
    left->onTap([&] { ++taps; });
    const QPoint inLeft(50, 50), inRight(250, 50);
    touch({{inLeft, QEventPoint::Pressed}, {inRight, QEventPoint::Pressed}});
    EXPECT_TRUE(left->isHighlighted() && right->isHighlighted());
    // Lifting one finger is a tap on its own control and leaves the other one pressed.
    touch({{inLeft, QEventPoint::Released}, {inRight, QEventPoint::Stationary}});
    EXPECT_EQ(taps, 1);
    EXPECT_TRUE(right->isHighlighted());
    // The left finger is listed again although it was lifted, because the right one must keep
    // index 1 and with it its id.
    touch({{inLeft, QEventPoint::Stationary}, {inRight, QEventPoint::Released}});
    EXPECT_FALSE(right->isHighlighted());
}

TEST_F(HostWindowTests, KeysOnScreenComeAndGoAfterPress)
{
    const auto email = add<UITextField>("Email", {10, 60, 200, 30});
    const auto send = add<UIControl>("Send", {0, 567, 375, 100});
    int taps = 0;
    // Besides counting, the handler moves the focus about: another window becomes key and gives
    // this up again, and the field loses and regains the first responder. None of this may bring
    // back the keys on screen.
    send->onTap([&] {
        ++taps;
        std::make_shared<UIWindow>()->makeKeyAndVisible(); // as an alert does
        driver.window()->makeKeyWindow();
        const UIWindow::FocusChange reload(*driver.window());
        email->resignFirstResponder();
        email->becomeFirstResponder();
    });
    email->becomeFirstResponder();
    // A character from a real keyboard hides the keys on screen, which a focused field otherwise
    // shows.
    type("a");
    EXPECT_FALSE(driver.sees(button("space")));

    const QPoint bottom(187, 645), inField(50, 75);
    // Holds the finger for 0.3 before it moves and lifts, so the test can see whether the keys
    // wait for the end of the touch.
    const auto touchAndMove = [&](const QPoint &from, const QPoint &to) {
        touch({{from, QEventPoint::Pressed}});
        driver.wait(0.3);
        touch({{to, QEventPoint::Updated}});
        touch({{to, QEventPoint::Released}});
        driver.settle();
    };
    // The keys are hidden, so this touch lands on "Send", which covers the bottom 100 points.
    touchAndMove(bottom, bottom);
    EXPECT_EQ(taps, 1);
    EXPECT_FALSE(driver.sees(button("space")));
    // Starts in the field but ends 100 points below it, which isn't a tap and so doesn't ask for
    // the keys. The touch after it stays in the field and does.
    touchAndMove(inField, inField + QPoint(0, 100));
    EXPECT_FALSE(driver.sees(button("space")));
    touchAndMove(inField, inField);
    EXPECT_TRUE(driver.sees(button("space")));

    driver.wait(1);
    // The space bar now covers "Send" at this point, so the click types a space and the taps stay
    // at 1. As it comes from a mouse, the keys disappear afterwards.
    click(bottom);
    driver.settle();
    EXPECT_EQ(email->text(), "a ");
    EXPECT_EQ(taps, 1);
    EXPECT_FALSE(driver.sees(button("space")));
}

TEST_F(HostWindowTests, PenWritesOnKeysOnScreen)
{
    const QPointingDevice pen("pen", 2, QInputDevice::DeviceType::Stylus, QPointingDevice::PointerType::Pen,
                              QInputDevice::Capability::Position, 1, 1);
    const auto name = add<UITextField>("Name", {10, 60, 200, 30});
    name->becomeFirstResponder();
    type("a");
    const QPointF spaceBar(187, 645);
    // The first click is in the field and brings up the keys; the other two hit the space bar.
    // Unlike after a mouse click, the keys must stay for the second one, which gives "a" and two
    // spaces.
    for (const QPointF &point : {QPointF(200, 75), spaceBar, spaceBar}) {
        click(point, &pen);
        driver.wait(1);
    }
    EXPECT_EQ(name->text(), "a  ");
}

TEST_F(HostWindowTests, TypingHidesKeysOnScreenAfterCancelledTouch)
{
    add<UITextField>("Name", {10, 60, 200, 30})->becomeFirstResponder();
    const auto email = add<UITextField>("Email", {10, 100, 200, 30});
    type("a");
    touch({{{50, 115}, QEventPoint::Pressed}});
    driver.wait(1);
    EXPECT_TRUE(driver.sees(button("space")));
    // The touch ends here without a release. It has already moved the focus to "Email", so the
    // next character goes there, and it must hide the keys as usual.
    QWindowSystemInterface::handleTouchCancelEvent<QWindowSystemInterface::SynchronousDelivery>(&host, &touchScreen);
    type("b");
    EXPECT_EQ(email->text(), "b");
    EXPECT_FALSE(driver.sees(button("space")));
}

TEST_F(HostWindowTests, ComposedTextHidesKeysOnScreen)
{
    add<UITextField>("Name", {10, 60, 200, 30})->becomeFirstResponder();
    driver.settle();
    EXPECT_TRUE(driver.sees(button("space")));
    // Text that is still being composed is enough, without a commit string, to show that another
    // keyboard is in use.
    QInputMethodEvent event("글", {});
    QCoreApplication::sendEvent(&host, &event);
    driver.settle();
    EXPECT_FALSE(driver.sees(button("space")));
}

// Screens that prefer portrait must not turn a maximised window.
TEST_F(HostWindowTests, KeepsItsSizeWhateverOrientationScreensPrefer)
{
    class Upright : public UIViewController
    {
        unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }
    };
    // Wider than tall, so turning to portrait would show up as swapped sides. The events are
    // processed before the screen opens, so that the new size has already arrived.
    host.resize(700, 400);
    QCoreApplication::processEvents();
    driver.open(std::make_shared<Upright>());
    EXPECT_EQ(host.size(), QSize(700, 400));
    EXPECT_EQ(UIScreen::main().bounds().size(), QSizeF(700, 400));
}

TEST_F(HostWindowTests, PaintsOnlyWhileItIsExposed)
{
    struct Painting : UIView
    {
        void drawRect(QPainter &, const QRectF &) override { ++count; }
        int count = 0;
    };
    const auto painting = add<Painting>("Painting", {0, 0, 100, 100});
    driver.settle();
    const int before = painting->count;
    host.hide();
    QCoreApplication::processEvents();
    // The view is marked for drawing while the window is hidden. This request may not be carried
    // out now, but must not be lost: it is due once the window is shown again.
    painting->setNeedsDisplay();
    driver.settle();
    EXPECT_EQ(painting->count, before);
    host.show();
    QCoreApplication::processEvents();
    // How often the window paints after being shown isn't fixed, so only an increase is required.
    EXPECT_GT(painting->count, before);
}

TEST_F(HostWindowTests, FocusRingContrastsWithEveryBackground)
{
    const QColor blue(0, 95, 204), navy(0, 53, 128);
    QRectF place(60, 60, 200, 40);
    for (const QColor &background : {QColor(Qt::white), navy}) {
        // The strip reaches 30 points above and below the field and 40 to its sides, which gives
        // the ring the tested background all round.
        const auto strip = std::make_shared<UIView>(place.adjusted(-40, -30, 40, 30));
        strip->setBackgroundColor(background);
        driver.open(strip);
        add<Field>("City", place);
        driver.press(Qt::Key_Tab);
        driver.settle();
        // Looks at the middle of the field's top edge, where the ring is blue, and 2 above it,
        // where it is white. The blue stands out from white and the white from navy. Points serve
        // directly as pixels, so the picture must have a scale of 1.
        const auto pictureHasRing = [&] {
            const QImage picture = host.screen()->grabWindow(host.winId()).toImage();
            picture.save(Driver::saveScreenshot("focus ring on " + background.name()));
            const QPoint top(int(place.center().x()), int(place.top()));
            return picture.pixelColor(top) == blue && picture.pixelColor(top - QPoint(0, 2)) == Qt::white;
        };
        // The window reaches the display only after a while, so the picture is taken again until
        // the ring is there or two seconds have passed.
        EXPECT_TRUE(waitFor(pictureHasRing, 2000));
        place.translate(0, 200);
    }
}

TEST_F(HostWindowTests, SlidersHaveValues)
{
    const auto price = add<UISlider>("Price", {10, 10, 200, 31});
    QAccessibleValueInterface *const value = child(0)->valueInterface();
    ASSERT_TRUE(value);
    // Accessibility sees the slider in hundredths: 30 sets the slider's own value to 0.3.
    value->setCurrentValue(30);
    EXPECT_EQ(value->currentValue(), 30);
    EXPECT_NEAR(price->value(), 0.3, 1e-9);
    // Either sign can group or mark decimals. Followed by three digits, as in "1,200" and "1.200",
    // it groups and gives 1200; followed by one, as in "3.5" and "4,5", it marks decimals. Digits
    // of other scripts and a leading minus count too.
    for (const auto &[text, number] : std::initializer_list<std::pair<const char *, double>>{
             {"€ 1,200", 1200}, {"1.200 €", 1200}, {"3.5 stars", 3.5}, {"4,5", 4.5}, {"٤٠٪", 40}, {"-2", -2}})
        EXPECT_EQ(AccessibleValue::numberIn(text), number) << text;
    EXPECT_EQ(AccessibleValue::numberIn("Any"), std::nullopt);
}

TEST_F(HostWindowTests, AnnouncesAlertsAndReadsNewScreensFromTheirHeading)
{
    ASSERT_TRUE(host.accessibleRoot());
    AccessibilityReporter reporter;
    // Reports before the change to use up older events, and settles after it so that animated
    // transitions are over before the second report.
    const auto eventsFor = [&](const std::function<void()> &change) {
        reporter.report();
        recordedEvents.clear();
        change();
        driver.settle();
        reporter.report();
        return recordedEvents;
    };
    const auto screen = [](const QString &title) {
        const auto controller = std::make_shared<UIViewController>();
        controller->setTitle(title);
        return controller;
    };
    const auto navigation = std::make_shared<UINavigationController>(screen("Results"));
    driver.open(navigation);
    // The page has no heading view of its own making here, just a title, and that must receive the
    // reading focus.
    EXPECT_TRUE(
        eventsFor([&] { navigation->pushViewController(screen("Hotel Krone"), true); }).contains("Focus: Hotel Krone"));
    const auto alert = std::make_shared<UIAlertController>("No room selected", "Choose at least one room.",
                                                           UIAlertControllerStyle::Alert);
    alert->addAction(std::make_shared<UIAlertAction>("OK"));
    // The title and the message are joined into one text with a full stop between them.
    EXPECT_THAT(eventsFor([&] { navigation->presentViewController(alert, true); }),
                testing::Contains("ObjectShow: No room selected. Choose at least one room."));
}

TEST_F(HostWindowTests, EscapeNavigatesBack)
{
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    driver.open(navigation);
    navigation->pushViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    navigation->presentViewController(std::make_shared<UIViewController>(), false);
    // Returns whether the window used the key, since an Escape that has nothing left to undo must
    // stay unaccepted.
    const auto escape = [&] {
        QKeyEvent event(QEvent::KeyPress, Qt::Key_Escape, Qt::NoModifier);
        QCoreApplication::sendEvent(&host, &event);
        driver.settle();
        return event.isAccepted();
    };
    // Each Escape undoes one thing, the topmost first: the presented controller, then the menu,
    // then the pushed page. While the menu is closing, both pages must stay.
    EXPECT_TRUE(escape());
    EXPECT_EQ(navigation->presentedViewController(), nullptr);

    const auto message = std::make_shared<Field>();
    navigation->viewControllers().back()->view()->addSubview(message);
    message->becomeFirstResponder();
    UIMenuController &menu = UIMenuController::shared();
    menu.setTargetRect({}, *message);
    menu.setMenuItems({{"Copy", [] {}}});
    menu.setMenuVisible(true);
    EXPECT_TRUE(menu.isMenuVisible());
    EXPECT_TRUE(escape());
    EXPECT_FALSE(menu.isMenuVisible());
    EXPECT_EQ(navigation->viewControllers().size(), 2u);
    EXPECT_TRUE(escape());
    EXPECT_EQ(navigation->viewControllers().size(), 1u);
    EXPECT_FALSE(escape());
}

TEST_F(HostWindowTests, KeyReleasedAndPressedAtSameTimeIsHeld)
{
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    driver.open(navigation);
    for (int page = 0; page < 3; ++page)
        navigation->pushViewController(std::make_shared<UIViewController>(), false);
    // The time is given explicitly, because it decides whether a press is new. Of the four pages,
    // the first press pops one. The releases at 1500 and 1530 are each followed by a press at the
    // same time, which counts as holding the key and pops nothing. The press at 1700 comes 100
    // after its release and pops another, leaving two.
    const auto send = [&](QEvent::Type type, quint64 time) {
        QKeyEvent event(type, Qt::Key_Escape, Qt::NoModifier);
        event.setTimestamp(time);
        QCoreApplication::sendEvent(&host, &event);
        driver.settle();
    };
    send(QEvent::KeyPress, 1000);
    for (const quint64 time : {1500, 1530}) {
        send(QEvent::KeyRelease, time);
        send(QEvent::KeyPress, time);
    }
    EXPECT_EQ(navigation->viewControllers().size(), 3u);
    send(QEvent::KeyRelease, 1600);
    send(QEvent::KeyPress, 1700);
    EXPECT_EQ(navigation->viewControllers().size(), 2u);
}

TEST_F(HostWindowTests, OnlyControlQClosesWindow)
{
    // W has to be tried before Q, which leaves no visible window for a further check.
    const auto isOpenAfter = [&](Qt::Key key) {
        QKeyEvent event(QEvent::KeyPress, key, Qt::ControlModifier);
        QCoreApplication::sendEvent(&host, &event);
        return host.isVisible();
    };
    EXPECT_TRUE(isOpenAfter(Qt::Key_W)); // which closes a tab elsewhere
    EXPECT_FALSE(isOpenAfter(Qt::Key_Q));
}

TEST_F(HostWindowTests, BackButtonNavigatesBackUnlessFirstResponderTakesAllKeys)
{
    // Claims each key by returning true. The back button of the mouse has to respect this as well,
    // although it isn't a key, so the page behind stays until the sheet is removed.
    struct LoadingSheet : UIView
    {
        bool canBecomeFirstResponder() const override { return true; }
        bool keyPressed(const QKeyEvent &) override { return true; }
    };
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    navigation->pushViewController(std::make_shared<UIViewController>(), false);
    driver.open(navigation);
    const auto sheet = std::make_shared<LoadingSheet>();
    driver.open(sheet);
    sheet->becomeFirstResponder();
    const auto pressBackButton = [&] {
        const QPointF point(50, 50);
        QMouseEvent event(QEvent::MouseButtonPress, point, point, Qt::BackButton, Qt::BackButton, Qt::NoModifier);
        QCoreApplication::sendEvent(&host, &event);
        driver.settle();
    };
    pressBackButton();
    EXPECT_EQ(navigation->viewControllers().size(), 2u);
    sheet->removeFromSuperview();
    pressBackButton();
    EXPECT_EQ(navigation->viewControllers().size(), 1u);
}

TEST_F(HostWindowTests, RightClickActsAsLongPress)
{
    const auto text = add<UIControl>("Text", {0, 0, 100, 100}), plain = add<UIControl>("Plain", {200, 0, 100, 100});
    int presses = 0, taps = 0;
    onLongPress(*text, [&] { ++presses; });
    for (const auto &control : {text, plain})
        control->onTap([&] { ++taps; });
    const auto rightClick = [&](const QPointF &point) {
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            QMouseEvent event(type, point, point, Qt::RightButton, {}, Qt::NoModifier);
            QCoreApplication::sendEvent(&host, &event);
        }
    };
    rightClick({50, 50});
    EXPECT_EQ(presses, 1);
    // A right click on a control without a long press does nothing, not even a tap, and it must
    // not stop the next one from working.
    rightClick({250, 50});
    rightClick({50, 50});
    EXPECT_EQ(presses, 2);
    EXPECT_EQ(taps, 0);
}

TEST_F(HostWindowTests, CommitsComposedTextOnceBeforeClick)
{
    const auto send = [this](const QString &composed, const QString &committed) {
        QInputMethodEvent event(composed, {});
        event.setCommitString(committed);
        QCoreApplication::sendEvent(&host, &event);
    };
    // The kinds differ in the call that makes the input method finish its text: commit(), reset()
    // or neither. In the last case the application has to commit the composed text itself.
    enum Kind { Ibus, Fcitx, LeavesTextToApplication };
    struct InputMethod : QPlatformInputContext
    {
        bool isValid() const override { return true; }
        void commit() override { kind == Ibus ? finish() : void(); }
        void reset() override { kind == Fcitx ? finish() : void(); }
        Kind kind = Ibus;
        std::function<void()> finish;
    } inputMethod;
    inputMethod.finish = [&] { send({}, "글"); };
    // Takes the place of the real input method for the whole process. It points to a local object
    // and so must be taken back before the test ends.
    QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = &inputMethod;

    const auto message = add<UITextField>("Message", {0, 200, 300, 40});
    message->becomeFirstResponder();
    QStringList sent;
    // Reads the field at the moment of the tap, so the composed text must be in it before the
    // click takes effect.
    add<UIControl>("Send", {0, 0, 100, 100})->onTap([&] {
        sent << message->text();
        message->setText({});
    });
    for (const Kind kind : {Ibus, Fcitx, LeavesTextToApplication}) {
        SCOPED_TRACE(kind);
        inputMethod.kind = kind;
        send("글", {});
        click({50, 50});
        EXPECT_EQ(std::exchange(sent, {}), QStringList("글"));
        // These kinds send the end of the composition once more after the click. The field was
        // emptied by then, so the late text must be dropped rather than appear in the next
        // message.
        if (kind != Fcitx) {
            send({}, {});
            send({}, "글");
        }
        EXPECT_EQ(message->text(), "");
        // Dropping must not go on for longer than that: text composed afresh has to arrive.
        send("글", {});
        send({}, "글");
        EXPECT_EQ(message->text(), "글");
        message->setText({});
    }
    QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = nullptr;
}

TEST_F(HostWindowTests, KeepsComposedTextWhenAnotherWindowGetsTheFocus)
{
    // Like fcitx, it commits only to a window that has the focus, and without the spaces that it shows.
    struct InputMethod : QPlatformInputContext
    {
        explicit InputMethod(HostWindow &host) : host(host) {}
        bool isValid() const override { return true; }
        void reset() override
        {
            QInputMethodEvent event;
            event.setCommitString("nihao");
            // Outside the focus nothing is sent, so the window has to call for the reset while it
            // is still the focus object.
            if (QGuiApplication::focusObject() == &host)
                QCoreApplication::sendEvent(&host, &event);
        }
        HostWindow &host;
    } inputMethod(host);
    const auto name = add<UITextField>("Name", {10, 60, 200, 30});
    name->becomeFirstResponder();
    host.requestActivate();
    driver.settle();
    QInputMethodEvent composing("ni hao", {});
    QCoreApplication::sendEvent(&host, &composing);
    // Installed only after the text has been composed, so that the earlier changes of focus can't
    // trigger its commit.
    QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = &inputMethod;
    QAccessible::installUpdateHandler(nullptr); // the other window has no accessible interface
    QRasterWindow other;
    other.show();
    other.requestActivate();
    driver.settle();
    QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = nullptr;
    // The input method's own "nihao" must win. "ni hao" would mean that the window had committed
    // the text as displayed, and an empty field that the reset had come too late.
    EXPECT_EQ(name->text(), "nihao");
}

TEST(HostWindowSizeTests, FillsDisplayOfItsUsualSize)
{
    const QSize display = QGuiApplication::primaryScreen()->size();
    // A window asked to be as large as the display must get exactly that size, with nothing taken
    // off for margins.
    EXPECT_EQ(HostWindow(display).size(), display);
}

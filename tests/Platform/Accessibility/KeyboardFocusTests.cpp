/*
 * Checks where the keyboard focus goes and what the keys do there: Tab and the arrows move it,
 * Return and Space press, and the page keys scroll. The tests build real controls in the driver's
 * window, press keys through the driver and compare the label of the focused view. Helpers and
 * data sources come first; a second fixture adds a popover for the tests at the end.
 * FocusNavigation is shared through PluggedIn, so the tests read the focus from there and report
 * pointer presses to it.
 */
#include "Platform/Accessibility/KeyboardFocus.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Containers/UIPopoverController.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISlider.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/TextInput/Pickers/UIPickerView.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

#include <QKeyEvent>

namespace {

class KeyboardFocusTests : public testing::Test
{
protected:
    std::shared_ptr<UIButton> addButton(const QString &name, const QRectF &frame)
    {
        const auto button = std::make_shared<UIButton>();
        button->setTitle(name);
        button->setFrame(frame);
        // Presses are recorded by name in the order they happen, so a test can tell a wrong button
        // from one that is pressed twice. The name is captured by value because the handler
        // outlives this call.
        button->onTap([this, name] { pressed << name; });
        driver.open(button);
        return button;
    }

    static QString focus()
    {
        // An empty string stands for no focus, but a focused view without a label looks the same
        // here.
        const UIView *view = PluggedIn<FocusNavigation>::get().focusedView();
        return view ? view->accessibilityLabel() : QString();
    }
    QString focusAfter(Qt::Key key, Qt::KeyboardModifiers modifiers = {})
    {
        driver.press(key, modifiers);
        return focus();
    }

    void tabTo(const QString &name)
    {
        // The limit ends the search when Tab goes round without meeting the name. It must exceed
        // the number of stops before the target: a page with thirty buttons still fits.
        constexpr int mostPresses = 40;
        for (int press = 0; press < mostPresses && focus() != name; ++press)
            driver.press(Qt::Key_Tab);
        // A failed assertion here returns from this helper alone; the calling test goes on.
        ASSERT_EQ(focus(), name);
    }

    // The desktop repeats the key three times.
    void hold(int key, const QString &text = {}, Qt::KeyboardModifiers modifiers = {})
    {
        // Four events in all: the first is a fresh press and three are marked as repeats. Holding
        // "a" in a field therefore types "aaaa".
        for (const bool isRepeat : {false, true, true, true}) {
            // The event goes straight to the application, because the repeat flag has to be set on
            // it.
            UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, key, modifiers, text, isRepeat));
            driver.settle();
        }
    }

    Driver driver;
    QStringList pressed;
};

// Fifty rows, of which the table creates only the visible ones.
class Rows : public Object, public UITableViewDataSource
{
public:
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 50; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        const auto cell = std::make_shared<UITableViewCell>();
        cell->textLabel()->setText(QString("Row %1").arg(first + path.row));
        return cell;
    }

    QString tableViewTitleForHeaderInSection(UITableView &, int) override { return title; }

    // Shifts the names against the positions: with 3, position 2 is called "Row 5". Changing it
    // before a reload acts as if rows had been removed or inserted above.
    int first = 0;
    QString title;
};

// Three rows that are taller than the screen, each with twenty buttons.
class TallRows : public Object, public UITableViewDataSource
{
public:
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 3; }
    QString tableViewTitleForHeaderInSection(UITableView &, int) override { return "Stays"; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        const auto cell = std::make_shared<UITableViewCell>();
        // The cell steps aside so that the buttons inside it are the stops.
        cell->setIsAccessibilityElement(false);
        std::vector<std::shared_ptr<UIView>> buttons;
        for (int action = 0; action < 20; ++action) {
            const auto button = std::make_shared<UIButton>();
            button->setTitle(QString("Action %1 of row %2").arg(action).arg(path.row));
            // Twenty buttons of 50 make a row 1000 high, more than twice the 440 of the table that
            // shows it.
            activate({button->height() == 50});
            buttons.push_back(button);
        }
        addFillingSubview(*cell->contentView(), columnOf(buttons));
        return cell;
    }
};

// Two wheels with the rows 0 to 11, so the indices of the selected rows are enough to tell which
// wheel a key has turned.
class Expiry : public Object, public UIPickerViewDataSource, public UIPickerViewDelegate
{
public:
    int numberOfComponentsInPickerView(UIPickerView &) override { return 2; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int) override { return 12; }
    QString pickerViewTitleForRow(UIPickerView &, int row, int) override { return QString::number(row); }
};

} // namespace

TEST_F(KeyboardFocusTests, ReachesEveryWheelOfPickerInPlaceOfKeyboard)
{
    const auto expiry = std::make_shared<Expiry>();
    const auto picker = std::make_shared<UIPickerView>();
    picker->setDataSource(expiry);
    picker->setDelegate(expiry);
    const auto field = std::make_shared<UITextField>(QRectF(10, 30, 200, 30));
    // The picker appears in place of the keyboard once the field is being edited, which Tab alone
    // brings about here.
    field->setInputView(picker);
    driver.open(field);
    const auto picked = [&] { return std::pair(picker->selectedRowInComponent(0), picker->selectedRowInComponent(1)); };
    driver.press(Qt::Key_Tab);
    driver.settle();
    driver.press(Qt::Key_Down);
    EXPECT_EQ(picked(), std::pair(1, 0));
    // Left and Right change the wheel, Up and Down turn it. From (1, 0), Right and two presses of
    // Down give (1, 2); Left and another Down give (2, 2), so the second wheel keeps its row.
    driver.press(Qt::Key_Right);
    driver.press(Qt::Key_Down);
    driver.press(Qt::Key_Down);
    EXPECT_EQ(picked(), std::pair(1, 2));
    driver.press(Qt::Key_Left);
    driver.press(Qt::Key_Down);
    EXPECT_EQ(picked(), std::pair(2, 2));
    // Turning the wheels must not end editing, or the picker would lose the field it belongs to.
    EXPECT_TRUE(field->isFirstResponder());
}

TEST_F(KeyboardFocusTests, KeysTurnThePickerOfARowWhoseFieldIsNoStop)
{
    const auto expiry = std::make_shared<Expiry>();
    const auto picker = std::make_shared<UIPickerView>();
    picker->setDataSource(expiry);
    picker->setDelegate(expiry);
    const auto field = std::make_shared<UITextField>(QRectF(0, 0, 100, 40));
    field->setInputView(picker);
    // Tab can't stop at the field, only at the row around it. Return on the row starts editing,
    // and the arrow keys must then reach the picker although the focus came by way of the row.
    field->setIsAccessibilityElement(false);
    const auto row = addButton("Expiry date", {10, 100, 200, 40});
    row->addSubview(field);
    row->onTap([&] { field->becomeFirstResponder(); });
    tabTo("Expiry date");
    driver.press(Qt::Key_Return);
    driver.settle();
    driver.press(Qt::Key_Down);
    driver.press(Qt::Key_Right);
    driver.press(Qt::Key_Down);
    EXPECT_EQ(std::pair(picker->selectedRowInComponent(0), picker->selectedRowInComponent(1)), std::pair(1, 1));
}

TEST_F(KeyboardFocusTests, TabLeavesPickerInPlaceOfKeyboardAsAWhole)
{
    const auto expiry = std::make_shared<Expiry>();
    const auto picker = std::make_shared<UIPickerView>();
    picker->setDataSource(expiry);
    picker->setDelegate(expiry);
    const auto field = std::make_shared<UITextField>(QRectF(10, 100, 200, 30));
    field->setInputView(picker);
    driver.open(field);
    addButton("Scan the card", {10, 30, 200, 40});
    addButton("Save", {10, 200, 200, 40});
    // The field lies between the two buttons, so Tab must lead to "Save" and Backtab to "Scan the
    // card". Both start from the second wheel; Backtab must not stop at the first one on its way
    // out.
    for (const auto &[key, name] : {std::pair(Qt::Key_Tab, "Save"), {Qt::Key_Backtab, "Scan the card"}}) {
        field->becomeFirstResponder();
        driver.settle();
        driver.press(Qt::Key_Right);
        driver.press(Qt::Key_Down);
        EXPECT_EQ(focusAfter(key), name);
    }
    // Each pass turned the second wheel by one row, and leaving the picker has not reset it: 0, 1,
    // 2.
    EXPECT_EQ(picker->selectedRowInComponent(1), 2);
}

TEST_F(KeyboardFocusTests, WheelStaysOnItsRowWhenItGetsTheFocus)
{
    const auto expiry = std::make_shared<Expiry>();
    const auto picker = std::make_shared<UIPickerView>(QRectF(0, 100, 320, 216));
    picker->setDataSource(expiry);
    picker->setDelegate(expiry);
    driver.open(picker);
    // Select a row other than the first, so that a wheel jumping back to its start would be
    // noticed.
    picker->selectRow(5, 1);
    driver.settle();
    driver.press(Qt::Key_Tab);
    driver.settle();
    const UIView &row = *picker->viewForRow(5, 1);
    // The picker is 216 high, so its middle is at 108. The selected row must still be centred
    // there after the wheel got the focus.
    EXPECT_EQ(row.convertPointTo(row.bounds().center(), picker.get()).y(), 108);
}

TEST_F(KeyboardFocusTests, OnlyKeysThatMoveTheFocusMarkAClickedField)
{
    const auto field = std::make_shared<UITextField>(QRectF(10, 100, 200, 40));
    driver.open(field);
    field->becomeFirstResponder();
    // Stands for the click that put the cursor into the field; from here on the focus is not
    // marked until a key moves it.
    PluggedIn<FocusNavigation>::get().pointerPressed();
    driver.press(Qt::Key_Shift, Qt::ShiftModifier); // for a capital letter
    EXPECT_FALSE(PluggedIn<FocusNavigation>::get().showsFocus());
    driver.press(Qt::Key_Tab);
    EXPECT_TRUE(PluggedIn<FocusNavigation>::get().showsFocus());
}

TEST_F(KeyboardFocusTests, TabFollowsReadingOrderAndReturnPresses)
{
    // The controls are added out of order on purpose: their position from top to bottom decides,
    // which gives Menu at 30, City at 100 and Search at 200. The disabled button at 150 is passed
    // over.
    addButton("Search", {10, 200, 100, 40});
    const auto unavailable = addButton("Unavailable", {10, 150, 100, 40});
    unavailable->setEnabled(false);
    addButton("Menu", {10, 30, 100, 40});
    const auto city = std::make_shared<UITextField>(QRectF(10, 100, 200, 30));
    city->setAccessibilityLabel("City");
    driver.open(city);

    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Menu");
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "City");
    EXPECT_TRUE(city->isFirstResponder());
    // The space must be typed here, although Space presses a button when one has the focus.
    driver.type("a b");
    EXPECT_EQ(city->text(), "a b");
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Search");
    EXPECT_FALSE(city->isFirstResponder());
    driver.press(Qt::Key_Return);
    driver.press(Qt::Key_Space);
    EXPECT_EQ(pressed, (QStringList{"Search", "Search"}));
    // After the last control Tab starts again at the first, and Backtab goes the other way round.
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Menu");
    EXPECT_EQ(focusAfter(Qt::Key_Backtab, Qt::ShiftModifier), "Search");
}

TEST_F(KeyboardFocusTests, StaysOnPressedControlThatEnablesAnother)
{
    const auto remove = addButton("Remove a room", {10, 30, 100, 40});
    remove->onTap([&] { remove->setEnabled(false); });
    addButton("Add a room", {10, 100, 100, 40})->onTap([&] { remove->setEnabled(true); });
    tabTo("Add a room");
    ASSERT_EQ(focusAfter(Qt::Key_Backtab), "Remove a room");
    // The first Return presses "Remove a room", which disables itself, so the focus has to move to
    // "Add a room". The second one presses that button and enables the other again, but the focus
    // must not jump back to it.
    for (int press = 0; press < 2; ++press)
        EXPECT_EQ(focusAfter(Qt::Key_Return), "Add a room");
    EXPECT_TRUE(remove->isEnabled());
}

TEST_F(KeyboardFocusTests, ReachesRowsThatAreNotVisibleYet)
{
    const auto rows = std::make_shared<Rows>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 400));
    table->setDataSource(rows);
    table->setTableHeaderView(addButton("Header", {0, 0, 375, 40}));
    table->setTableFooterView(addButton("Footer", {0, 0, 375, 40}));
    driver.open(table);
    addButton("Done", {10, 600, 100, 40});
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Header");
    // The table holds views for the visible rows alone, so Tab has to scroll and create the next
    // row before it can go there. The focus must not leap from the last visible row to the footer.
    for (int row = 0; row < 50; ++row)
        ASSERT_EQ(focusAfter(Qt::Key_Tab), QString("Row %1").arg(row));
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Footer");
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Done");
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Header");
    EXPECT_EQ(focusAfter(Qt::Key_Backtab), "Done");
    EXPECT_EQ(focusAfter(Qt::Key_Backtab), "Footer");
    for (int row = 49; row >= 0; --row)
        ASSERT_EQ(focusAfter(Qt::Key_Backtab), QString("Row %1").arg(row));
    // The focus is on Row 0 after the way back, so the first Down leads to Row 1.
    for (int row = 1; row < 30; ++row)
        ASSERT_EQ(focusAfter(Qt::Key_Down), QString("Row %1").arg(row));
    driver.press(Qt::Key_Home);
    // Home has to scroll to the very top, including the header above Row 0.
    EXPECT_EQ(table->contentOffset().y(), 0);
}

TEST_F(KeyboardFocusTests, StaysOnItsRowWhenTheListReloadsOrScrolls)
{
    const auto rows = std::make_shared<Rows>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setDataSource(rows);
    driver.open(table);
    for (int row = 0; row <= 5; ++row)
        driver.press(Qt::Key_Tab);
    ASSERT_EQ(focus(), "Row 5");
    // Reloads with the names starting at another number and returns the label that has the focus
    // once the table has settled.
    const auto focusAfterReloadFrom = [&](int first) {
        rows->first = first;
        table->reloadData();
        driver.settle();
        return focus();
    };
    // Row 5 has moved from position 5 to position 2, and the focus follows the row rather than the
    // position.
    EXPECT_EQ(focusAfterReloadFrom(3), "Row 5");
    EXPECT_EQ(focusAfterReloadFrom(20), "Row 22") << "at the same place, because row 5 is gone";
    EXPECT_EQ(focusAfterReloadFrom(0), "Row 5");
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Row 6");

    driver.press(Qt::Key_PageDown);
    // Takes the number behind the first space, such as 12 from "Row 12". How far a page leads
    // depends on the row height, so a lower bound is checked, and Tab must go on from exactly that
    // row.
    const int next = focus().section(' ', 1).toInt();
    EXPECT_GE(next, 9);
    EXPECT_EQ(focusAfter(Qt::Key_Tab), QString("Row %1").arg(next + 1));
}

TEST_F(KeyboardFocusTests, StaysOnARowThatIsReplacedWithAnAnimation)
{
    const auto rows = std::make_shared<Rows>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setDataSource(rows);
    driver.open(table);
    for (const char *row : {"Row 0", "Row 1"})
        ASSERT_EQ(focusAfter(Qt::Key_Tab), row);
    table->reloadRowsAtIndexPaths({{0, 1}}, UITableViewRowAnimation::Automatic);
    // Checked both before and after settling, because the old and the new cell may exist side by
    // side while the animation runs.
    EXPECT_EQ(focus(), "Row 1");
    driver.settle();
    EXPECT_EQ(focus(), "Row 1");
}

TEST_F(KeyboardFocusTests, HomeAndEndLeadToTheFirstAndTheLastRow)
{
    // The rows are higher than the table expects.
    struct Results : Object, UITableViewDataSource
    {
        int tableViewNumberOfRowsInSection(UITableView &, int) override { return 50; }
        std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table,
                                                                        const IndexPath &path) override
        {
            // A reused cell keeps its photo and the height of 130, so these are set up once, while
            // the label has to be set for each row.
            auto cell = table.dequeueReusableCellWithIdentifier("row");
            if (!cell) {
                cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Default, "row");
                const auto photo = std::make_shared<UIView>();
                addFillingSubview(*cell->contentView(), photo);
                activate({photo->height() == 130});
            }
            cell->setAccessibilityLabel(QString("Row %1").arg(path.row));
            return cell;
        }
    };
    const auto results = std::make_shared<Results>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setRowHeight(UITableViewAutomaticDimension);
    // By this estimate fifty rows take 2200, but at 130 each they take 6500. End must reach the
    // real last row and not the place where the estimate puts it.
    table->setEstimatedRowHeight(44);
    table->setDataSource(results);
    driver.open(table);
    for (int row = 0; row < 3; ++row)
        ASSERT_EQ(focusAfter(Qt::Key_Tab), QString("Row %1").arg(row));
    EXPECT_EQ(focusAfter(Qt::Key_Home), "Row 0") << "although the list can't scroll";

    QStringList announced; // if the view that had the focus now shows the other row
    const auto announcements =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification, [&](const Notification &notice) {
            announced << notice.info.value("text").toString();
        });
    EXPECT_EQ(focusAfter(Qt::Key_End), "Row 49");
    EXPECT_EQ(focusAfter(Qt::Key_Backtab), "Row 48");
    EXPECT_EQ(focusAfter(Qt::Key_End), "Row 49");
    for (int press = 0; press < 3; ++press) // such as by a held key
        EXPECT_EQ(focusAfter(Qt::Key_Home), "Row 0");
    // One announcement in all: once Row 0 has the focus, further presses of Home must not repeat
    // it.
    EXPECT_EQ(announced, QStringList("Row 0"));
}

TEST_F(KeyboardFocusTests, PageKeysScrollListWhileFocusIsOnToolbar)
{
    const auto screen = std::make_shared<UIView>(driver.window()->bounds());
    const auto toolbar = std::make_shared<UIButton>();
    toolbar->setTitle("Sort");
    toolbar->setFrame({0, 0, 100, 50});
    const auto list = std::make_shared<UIScrollView>(QRectF(0, 50, 320, 400));
    list->setContentSize({320, 2000});
    screen->addSubview(toolbar);
    screen->addSubview(list);
    driver.open(screen);
    ASSERT_EQ(focusAfter(Qt::Key_Tab), "Sort");
    // Page Down moves by 360 of the 400 that are visible, so 40 stay in view. End stops at 2000 -
    // 400 = 1600, the largest offset at which the content still fills the list.
    for (const auto &[key, offset] : {std::pair(Qt::Key_PageDown, 360), {Qt::Key_End, 1600}, {Qt::Key_Home, 0}}) {
        driver.press(key);
        driver.settle();
        EXPECT_EQ(list->contentOffset().y(), offset);
    }
    // The list has scrolled without taking the focus from the button outside it.
    EXPECT_EQ(focus(), "Sort");
}

TEST_F(KeyboardFocusTests, StaysInItsRowWhenAButtonGetsAnotherName)
{
    struct Guides : Object, UITableViewDataSource
    {
        int tableViewNumberOfRowsInSection(UITableView &, int) override { return 3; }
        std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
        {
            // A new cell and button are made on every load, so the focus can't be kept by holding
            // on to the old view.
            const auto cell = std::make_shared<UITableViewCell>();
            cell->setAccessibilityLabel(QString("City %1").arg(path.row));
            const auto button = std::make_shared<UIButton>(QRectF(200, 0, 100, 40));
            button->setTitle(path.row == downloaded ? "Remove" : "Download");
            cell->contentView()->addSubview(button);
            return cell;
        }
        // No row has this index, so at first all three buttons say "Download".
        int downloaded = -1;
    };
    const auto guides = std::make_shared<Guides>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setDataSource(guides);
    driver.open(table);
    for (const char *name : {"City 0", "Download", "City 1", "Download"})
        ASSERT_EQ(focusAfter(Qt::Key_Tab), name);
    guides->downloaded = 1;
    table->reloadData();
    driver.settle();
    // The rows 0 and 2 still have a button called "Download". Searching by the old name would lead
    // to one of them, so the row has to count for more than the name.
    EXPECT_EQ(focus(), "Remove");
}

TEST_F(KeyboardFocusTests, ShowsWholeRowBelowThePinnedHeader)
{
    const auto rows = std::make_shared<Rows>();
    rows->title = "Fifty rows";
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setDataSource(rows);
    driver.open(table);
    driver.press(Qt::Key_Tab);
    // From Row 0 this goes round to Row 49, so the loop walks upwards, the direction in which a
    // row could end up under the pinned header.
    driver.press(Qt::Key_Backtab, Qt::ShiftModifier);
    for (int row = 49; row >= 0; --row) {
        const Control focused = driver.find(focus());
        // find() may match a part of a name, so the whole name is compared.
        ASSERT_EQ(focused.name(), QString("Row %1").arg(row));
        const QRectF frame = focused.frame();
        // Two points just inside the upper and lower edge: if the header covered the row, the hit
        // test would give a view that doesn't belong to it.
        for (const double y : {frame.top() + 2, frame.bottom() - 2})
            EXPECT_TRUE(UIApplication::shared().hitTest({100, y})->isDescendantOf(&focused.view())) << row;
        driver.press(Qt::Key_Backtab, Qt::ShiftModifier);
    }
}

TEST_F(KeyboardFocusTests, ShowsWholeRowAboveTheBarThatCoversTheList)
{
    const auto rows = std::make_shared<Rows>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setDataSource(rows);
    driver.open(table);
    // The table reaches down to 490, but the bar lies over its last 60. A row that is inside the
    // table's frame can therefore still be covered, and its lower edge has to stay at 430 or
    // above.
    const double top = 430;
    const auto bar = std::make_shared<UIView>(QRectF(0, top, 375, 60));
    driver.open(bar);
    for (int row = 0; row < 40; ++row) {
        ASSERT_EQ(focusAfter(Qt::Key_Tab), QString("Row %1").arg(row));
        EXPECT_LE(driver.find(focus()).frame().bottom(), top) << row;
    }
}

TEST_F(KeyboardFocusTests, OpensPickerRowAndMovesOnFromIt)
{
    const auto country = addButton("Country", {10, 100, 100, 40});
    // A control with this trait is pressed as soon as Tab reaches it, without Return.
    country->setAccessibilityTraits(TraitButton | TraitPickerRow);
    addButton("Search", {10, 200, 100, 40});
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Country");
    EXPECT_EQ(pressed, QStringList("Country"));
    // Goes on to the stop after the given view. The list of presses stays the same, so the row is
    // not opened a second time on the way.
    PluggedIn<FocusNavigation>::get().moveOnFrom(*country, false);
    EXPECT_EQ(focus(), "Search");
    EXPECT_EQ(pressed, QStringList("Country"));
}

TEST_F(KeyboardFocusTests, FollowsRowsWhoseViewsAreReused)
{
    // Every other row is a long text without an action.
    struct Answers : Object, UITableViewDataSource, UITableViewDelegate
    {
        int tableViewNumberOfRowsInSection(UITableView &, int) override { return 20; }
        std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table,
                                                                        const IndexPath &path) override
        {
            auto cell = table.dequeueReusableCellWithIdentifier("row");
            if (!cell)
                cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Default, "row");
            cell->textLabel()->setText(QString("Row %1").arg(path.row));
            // The traits have to be set for every row, since a reused cell may come from a row of
            // the other kind.
            cell->setAccessibilityTraits(path.row % 2 ? TraitStaticText : TraitButton);
            return cell;
        }
        double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path) override
        {
            // A text of 600 is taller than the table's 440, so the next button is out of sight
            // whenever the focus moves on. The view that had the focus may then be reused for
            // another row.
            return path.row % 2 ? 600 : 44;
        }
    };
    const auto answers = std::make_shared<Answers>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setDataSource(answers);
    table->setDelegate(answers);
    driver.open(table);
    for (int row = 0; row < 20; row += 2)
        ASSERT_EQ(focusAfter(Qt::Key_Tab), QString("Row %1").arg(row));
}

TEST_F(KeyboardFocusTests, ReachesEveryButtonOfRowsTallerThanTheScreen)
{
    const auto rows = std::make_shared<TallRows>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 50, 375, 440));
    table->setDataSource(rows);
    driver.open(table);
    driver.settle();
    // Counts the buttons through all rows: index 23 is action 3 of row 1. The focused button must
    // lie within the table, from 50 to 490, with a hundredth to spare for rounding.
    const auto expectVisibleFocus = [&](int index) {
        ASSERT_EQ(focus(), QString("Action %1 of row %2").arg(index % 20).arg(index / 20));
        EXPECT_GE(driver.find(focus()).frame().top(), 50) << index;
        EXPECT_LE(driver.find(focus()).frame().bottom(), 490.01) << index;
    };
    for (int index = 0; index < 60; ++index) {
        driver.press(Qt::Key_Tab);
        // An assertion inside the lambda leaves the lambda alone; this wrapper ends the test as
        // well, before dozens of follow-up failures.
        ASSERT_NO_FATAL_FAILURE(expectVisibleFocus(index));
    }
    // The first loop ends at index 59, so the first step back gives 58.
    for (int index = 58; index >= 0; --index) {
        driver.press(Qt::Key_Backtab, Qt::ShiftModifier);
        ASSERT_NO_FATAL_FAILURE(expectVisibleFocus(index));
    }
}

TEST_F(KeyboardFocusTests, RowAndItsOnlyFieldAreOneStop)
{
    const auto row = std::make_shared<UIView>(QRectF(0, 100, 300, 44));
    // Both the row and the field are elements, so without special care Tab would stop twice. The
    // focus goes to the field, as its shorter label "PIN" shows after the round trip.
    row->setIsAccessibilityElement(true);
    row->setAccessibilityLabel("PIN, four digits");
    driver.open(row);
    const auto field = std::make_shared<UITextField>(QRectF(10, 5, 200, 30));
    field->setAccessibilityLabel("PIN");
    row->addSubview(field);
    addButton("Import", {0, 200, 300, 44});
    driver.press(Qt::Key_Tab);
    EXPECT_TRUE(field->isFirstResponder());
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Import");
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "PIN");
}

TEST_F(KeyboardFocusTests, ArrowsMoveInAGridAndAdjustASlider)
{
    for (int day = 0; day < 14; ++day)
        addButton(QString::number(day), {10.0 + day % 7 * 50, 100.0 + day / 7 * 50, 50, 50});
    const auto slider = std::make_shared<UISlider>(QRectF(10, 300, 300, 31));
    slider->setAccessibilityLabel("Price");
    driver.open(slider);
    driver.press(Qt::Key_Tab);
    EXPECT_EQ(focusAfter(Qt::Key_Right), "1");
    EXPECT_EQ(focusAfter(Qt::Key_Down), "8");
    EXPECT_EQ(focusAfter(Qt::Key_Left), "7");
    EXPECT_EQ(focusAfter(Qt::Key_Up), "0");
    // Backtab goes round from the first day to the slider, the last stop. There Right changes the
    // value instead of moving the focus.
    EXPECT_EQ(focusAfter(Qt::Key_Backtab), "Price");
    driver.press(Qt::Key_Right);
    EXPECT_DOUBLE_EQ(slider->value(), 0.1);
}

TEST_F(KeyboardFocusTests, ClosedScreenGivesTheFocusBack)
{
    const auto screen = std::make_shared<UIViewController>();
    const auto navigation = std::make_shared<UINavigationController>(screen);
    driver.open(navigation);
    const auto opener = std::make_shared<UIButton>(QRectF(10, 100, 100, 40));
    opener->setTitle("Open");
    opener->onTap([&] { navigation->pushViewController(std::make_shared<UIViewController>(), true); });
    screen->view()->addSubview(opener);
    driver.press(Qt::Key_Tab);
    driver.press(Qt::Key_Return);
    EXPECT_EQ(navigation->viewControllers().size(), 2u);
    // The opener is gone from view and the new page has not been given a focus. Alt and Left then
    // close that page, and the opener has to get the focus back.
    EXPECT_EQ(focus(), "");
    driver.press(Qt::Key_Left, Qt::AltModifier);
    EXPECT_EQ(navigation->viewControllers().size(), 1u);
    EXPECT_EQ(focus(), "Open");
}

TEST_F(KeyboardFocusTests, EachPageKeepsItsPlaceWhateverIsReachedOnTheNext)
{
    struct Page : UIViewController
    {
        explicit Page(int number) : number(number) {}
        void viewDidLoad() override
        {
            for (int index = 0; index < 30; ++index) {
                const auto button =
                    std::make_shared<UIButton>(QRectF(60 * (index % 6), 100 + 50 * (index / 6), 50, 40));
                button->setTitle(QString("%1 on page %2").arg(index).arg(number));
                button->onTap([this] {
                    // Any button opens a page with the next number, so the labels differ from page
                    // to page and show which page has the focus.
                    navigationController(*this)->pushViewController(std::make_shared<Page>(number + 1), true);
                });
                view()->addSubview(button);
            }
        }
        const int number;
    };
    driver.open(std::make_shared<UINavigationController>(std::make_shared<Page>(1)));
    for (const char *opener : {"5 on page 1", "25 on page 2"}) {
        tabTo(opener);
        driver.press(Qt::Key_Return);
        driver.settle();
    }
    for (const char *name : {"29 on page 3", "Back"})
        tabTo(name);
    // Covers page 3 with a button that is named like one on page 1, first modal and then not.
    // Focusing it must not overwrite the place that is remembered for page 1, which is still "5 on
    // page 1".
    for (const bool isModal : {true, false}) {
        const auto overlay = std::make_shared<UIView>(driver.window()->bounds());
        overlay->setAccessibilityViewIsModal(isModal);
        const auto button = std::make_shared<UIButton>(QRectF(10, 500, 100, 40));
        button->setTitle("12 on page 1");
        overlay->addSubview(button);
        driver.open(overlay);
        ASSERT_EQ(focusAfter(Qt::Key_Backtab), "12 on page 1");
        overlay->setAccessibilityElementsHidden(!isModal); // as a sheet that slides out
        overlay->removeFromSuperview();
    }
    // Going back passes the pages in reverse, and on each the focus returns to the button that
    // opened the next page.
    for (const char *opener : {"25 on page 2", "5 on page 1"}) {
        driver.press(Qt::Key_Left, Qt::AltModifier);
        driver.settle();
        EXPECT_EQ(focus(), opener);
    }
}

TEST_F(KeyboardFocusTests, GoesOnTypingAfterReturn)
{
    struct EndsOnReturn : Object, UITextFieldDelegate
    {
        // Ending the edit gives true, which is negated, so the delegate reports that Return needs
        // no further handling.
        bool textFieldShouldReturn(UITextField &field) override { return !field.resignFirstResponder(); }
    };
    const auto form = std::make_shared<EndsOnReturn>();
    const auto city = std::make_shared<UITextField>(QRectF(10, 100, 200, 40));
    city->setDelegate(form);
    driver.open(city);
    city->becomeFirstResponder();
    driver.type("Lisb");
    driver.press(Qt::Key_Return);
    EXPECT_FALSE(city->isFirstResponder());
    // The field is no longer being edited, yet typing goes on in it: "Lisb" and "ob" make
    // "Lisbob", Backspace takes the last letter and "n" completes "Lisbon".
    driver.type("ob");
    driver.press(Qt::Key_Return);
    driver.press(Qt::Key_Backspace);
    driver.type("n");
    EXPECT_EQ(city->text(), "Lisbon");
    driver.press(Qt::Key_Return);
    // A shortcut carries a text as well, here "c". Copying must neither type that letter nor start
    // editing again.
    UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, Qt::Key_C, Qt::ControlModifier, "c"));
    EXPECT_FALSE(city->isFirstResponder());

    // Select all does resume editing, so "Por" replaces the whole of "Lisbon" instead of being
    // added to it.
    driver.press(Qt::Key_A, Qt::ControlModifier);
    driver.type("Por");
    EXPECT_EQ(city->text(), "Por");
    driver.press(Qt::Key_Return);
    UIPasteboard::general().setString("to");
    // Pasting resumes editing too and adds "to" at the end.
    driver.press(Qt::Key_V, Qt::ControlModifier);
    EXPECT_EQ(city->text(), "Porto");
}

TEST_F(KeyboardFocusTests, HeldKeyPressesButtonOnce)
{
    addButton("Confirm", {10, 100, 100, 40});
    driver.press(Qt::Key_Tab);
    hold(Qt::Key_Return, "\r");
    hold(Qt::Key_Space, " ");
    // Each hold sends four events but presses the button once, so two keys make two presses.
    EXPECT_EQ(pressed, (QStringList{"Confirm", "Confirm"}));
}

TEST_F(KeyboardFocusTests, HeldKeyTypesOnlyWhereItHasTyped)
{
    struct Form : Object, UITextFieldDelegate
    {
        // Return hands over to the text view, so the repeats of the same held key arrive in a view
        // where that key was not pressed.
        bool textFieldShouldReturn(UITextField &) override { return !requests->becomeFirstResponder(); }
        const std::shared_ptr<UITextView> requests = std::make_shared<UITextView>(QRectF(10, 200, 300, 200));
    };
    const auto form = std::make_shared<Form>();
    const auto name = std::make_shared<UITextField>(QRectF(10, 100, 300, 40));
    name->setDelegate(form);
    driver.open(name);
    driver.open(form->requests);
    name->becomeFirstResponder();
    hold(Qt::Key_A, "a");
    hold(Qt::Key_Space, " ");
    hold(Qt::Key_Return, "\r");
    EXPECT_EQ(name->text(), "aaaa    ");
    EXPECT_TRUE(form->requests->isFirstResponder());
    // The first Return moved on and its three repeats were dropped. Otherwise the text view would
    // start with blank lines.
    EXPECT_EQ(form->requests->text(), "");
    // A new press that begins in the text view may repeat: four line breaks, which four held
    // backspaces remove again.
    hold(Qt::Key_Return, "\r");
    EXPECT_EQ(form->requests->text(), "\n\n\n\n");
    hold(Qt::Key_Backspace, "\b");
    EXPECT_EQ(form->requests->text(), "");
}

TEST_F(KeyboardFocusTests, HeldKeyClosesOnePage)
{
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    driver.open(navigation);
    // Together with the first page this makes five, so that repeats would have further pages to
    // close.
    for (int page = 0; page < 4; ++page)
        navigation->pushViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    hold(Qt::Key_Escape, "\x1b");
    // Four events close one page, from five to four; then Alt and Left close another one.
    EXPECT_EQ(navigation->viewControllers().size(), 4u);
    hold(Qt::Key_Left, {}, Qt::AltModifier);
    EXPECT_EQ(navigation->viewControllers().size(), 3u);
}

TEST_F(KeyboardFocusTests, TabDoesNotPanMap)
{
    struct Map : UIView
    {
        explicit Map(const QRectF &frame) : UIView(frame) { setAccessibilityTraits(TraitMap); }
        bool scrollBy(const QPointF &delta, bool) override
        {
            // Records how far the map was asked to move, and returning true reports the movement
            // as done.
            panned += delta;
            return true;
        }
        QPointF panned;
    };
    const auto map = std::make_shared<Map>(QRectF(0, 100, 375, 400));
    driver.open(map);
    for (const double left : {10, 40}) {
        // The pins span 10 to 60 and 40 to 90. Bringing a partly covered pin into view could tempt
        // the focus to scroll the map.
        const auto pin = std::make_shared<UIButton>(QRectF(left, 100, 50, 50)); // the second covers the first
        pin->setTitle(QString("Pin at %1").arg(left));
        map->addSubview(pin);
    }
    // More presses than there are pins, so the focus also goes past the last one. None of this may
    // move the map, whereas an arrow key does.
    for (int press = 0; press < 4; ++press)
        driver.press(Qt::Key_Tab);
    EXPECT_EQ(map->panned, QPointF());
    driver.press(Qt::Key_Down);
    EXPECT_GT(map->panned.y(), 0);
}

namespace {

// A popover with a row of three days, of which the second is selected, under a bar with "Done".
class PopoverFocusTests : public KeyboardFocusTests
{
protected:
    PopoverFocusTests()
    {
        navigationItem(*page).setLeftBarButtonItem(
            std::make_shared<UIBarButtonItem>("Done", UIBarButtonItemStyle::Plain, [this] { pressed << "Done"; }));
        for (int day = 1; day <= 3; ++day)
            addDay(day);
        const auto opener = addButton("Change dates", {10, 100, 200, 40});
        // Added to the handler from addButton, so a press is recorded and also opens the popover.
        // The button is captured by reference, because a shared pointer in its own handler would
        // keep it alive for good.
        opener->onTap([this, &view = *opener] {
            popover->presentPopoverFromRect(view.bounds(), sharedPointerTo(view), UIPopoverArrowDirectionAny, true);
        });
    }

    void addDay(int day)
    {
        const auto button = std::make_shared<UIButton>(QRectF(50 * day, 100, 50, 50));
        button->setTitle(QString::number(day));
        // The second day is the one at which the focus is expected to start.
        button->setSelected(day == 2);
        button->onTap([this] { navigation->pushViewController(nextPage, true); });
        page->view()->addSubview(button);
    }

    // The order of these members matters: the navigation is built with the page and the popover
    // with the navigation. All of them exist before the constructor's body uses them.
    const std::shared_ptr<UIViewController> page = std::make_shared<UIViewController>();
    const std::shared_ptr<UIViewController> nextPage = std::make_shared<UIViewController>();
    const std::shared_ptr<UINavigationController> navigation = std::make_shared<UINavigationController>(page);
    const std::shared_ptr<UIPopoverController> popover = std::make_shared<UIPopoverController>(navigation);
};

} // namespace

TEST_F(PopoverFocusTests, StartsAtSelectedControl)
{
    ASSERT_EQ(focusAfter(Qt::Key_Tab), "Change dates");
    driver.press(Qt::Key_Return);
    driver.settle();
    EXPECT_EQ(focus(), "2");
    EXPECT_EQ(focusAfter(Qt::Key_Right), "3");
    // After the last day Tab returns to "Done", so the focus stays inside the popover and does not
    // reach "Change dates" behind it.
    for (const char *name : {"Done", "1", "2", "3", "Done"})
        EXPECT_EQ(focusAfter(Qt::Key_Tab), name) << "Escape closes the popover, not the backdrop";
}

TEST_F(PopoverFocusTests, ReturnDoesNotPressUnmarkedControlAfterClick)
{
    driver.tap("Change dates");
    // The popover was opened by pointer, so its starting control gets no mark. Return must not
    // press a control the user can't see is focused; here it would open the next page.
    PluggedIn<FocusNavigation>::get().pointerPressed();
    driver.settle();
    driver.press(Qt::Key_Return);
    driver.settle();
    EXPECT_EQ(navigation->topViewController(), page);
    // The arrow starts from the selected day 2, so the place was kept although it was not marked.
    EXPECT_EQ(focusAfter(Qt::Key_Right), "3");
}

TEST_F(PopoverFocusTests, LeavesBarAloneAfterPageHasChanged)
{
    navigationItem(*nextPage).setRightBarButtonItem(
        std::make_shared<UIBarButtonItem>("Cancel", UIBarButtonItemStyle::Plain, [this] { pressed << "Cancel"; }));
    // This button stays in the bar when the page changes. Tabbing to it first makes it a place
    // that the focus could wrongly return to on the next page.
    navigation->navigationBar()->addSubview(addButton("Help", {150, 0, 60, 44})); // on both pages
    driver.press(Qt::Key_Tab);
    driver.press(Qt::Key_Return);
    driver.settle();
    for (const char *name : {"Help", "2"})
        tabTo(name);
    driver.press(Qt::Key_Return);
    driver.settle();
    ASSERT_EQ(navigation->topViewController(), nextPage);
    driver.press(Qt::Key_Return);
    // Return on the new page has pressed neither "Help" nor "Cancel"; the one entry comes from
    // opening the popover.
    EXPECT_EQ(pressed, QStringList("Change dates"));

    driver.press(Qt::Key_Left, Qt::AltModifier);
    driver.settle();
    EXPECT_EQ(focus(), "2");
}

TEST_F(PopoverFocusTests, PageKeysKeepTheFocusInAListThatStartsAtItsSelectedRow)
{
    const auto rows = std::make_shared<Rows>();
    const auto table = std::make_shared<UITableView>(QRectF(0, 0, 320, 400));
    table->setDataSource(rows);
    table->selectRowAtIndexPath({0, 2}, false, UITableViewScrollPosition::None);
    nextPage->view()->addSubview(table);
    // Replaces the page of days, so the popover opens with the table and the focus starts at its
    // selected row, Row 2.
    navigation->setViewControllers({nextPage}, false);
    ASSERT_EQ(focusAfter(Qt::Key_Tab), "Change dates");
    driver.press(Qt::Key_Return);
    driver.settle();
    ASSERT_EQ(focus(), "Row 2");
    driver.press(Qt::Key_PageDown);
    driver.settle();
    // The focus has to move along with the scrolled rows. If it left the list, the label would
    // have no such number and the conversion would give 0.
    EXPECT_GE(focus().section(' ', 1).toInt(), 6);
}

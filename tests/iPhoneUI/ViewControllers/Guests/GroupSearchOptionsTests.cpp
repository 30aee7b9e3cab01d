/*
 * Plays the part of the screen that opens the guest options and checks what comes back from them.
 * Opener presents the options with itself as the delegate and records what it is told: updates
 * while the user edits, then either a selection or a cancellation, both of which dismiss the
 * screen. SavedGroups stands in for the user's saved groups and keeps the observer, so that a test
 * can announce changes itself. Tests work the counters through their accessibility values and
 * compare the result with Opener's records.
 */
#include "Core/DataModel/Search/RZMutableSavedGroupInfo.h"
#include "Core/DataModel/Search/RZSavedGroupsEditor.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/Device.h"
#include "Support/Driver.h"
#include "Support/Printing.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"

#include <gtest/gtest.h>

namespace {

class Opener : public UIViewController, public RZGroupSearchOptionsViewControllerDelegate
{
public:
    void open(const RZGuestInfo &guests = RZGuestInfo())
    {
        // The fixed date is the check-out, on which children's ages depend. The delegate is passed
        // weakly, so the options don't keep their opener alive.
        presentGroupSearchOptions(*this, guests, QDate(2026, 12, 30), Weak<Opener>(this));
    }

    // Stays empty until the options are applied, which is how a test tells a cancelled screen from
    // an applied one.
    std::optional<RZGuestInfo> selected;
    std::vector<RZGuestInfo> updates;
    int cancellations = 0;

private:
    void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &) override
    {
        ++cancellations;
        dismissViewController(true);
    }
    void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override
    {
        selected = guests;
        dismissViewController(true);
    }
    void groupSearchOptionsViewControllerDidUpdateOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override
    {
        updates.push_back(guests);
    }
};

// Changing the groups here tells nobody. A test first changes the list and then calls the observer
// with the indices, so that the screen finds the new state when it reads the list again.
class SavedGroups : public RZSavedGroupsEditor
{
public:
    bool hasProfile() const override { return true; }
    const std::vector<SavedGroup> &savedGroups() const override { return groups; }
    void addSavedGroupsObserver(const Weak<RZSavedGroupsEditorObserver> &added) override { observer = added; }

    void add(const QString &name, const RZSavedGroupInfo::Birthdays &birthdays = {})
    {
        RZMutableSavedGroupInfo group;
        group.setName(name);
        group.setBirthdaysOfChildren(birthdays);
        groups.push_back({qint64(groups.size()) + 1, group});
    }

    std::vector<SavedGroup> groups;
    Weak<RZSavedGroupsEditorObserver> observer;
};

class GroupSearchOptionsTests : public ScreensUnderTest
{
protected:
    GroupSearchOptionsTests() { driver.open(opener); }

    void open(const RZGuestInfo &guests = RZGuestInfo())
    {
        opener->open(guests);
        driver.settle();
    }
    Control counter(const char *name) { return driver.find(ViewQuery(QAccessible::Slider, name)); }

    const std::shared_ptr<Opener> opener = std::make_shared<Opener>();
};

} // namespace

TEST_F(GroupSearchOptionsTests, CountsHaveMinimumButNoMaximum)
{
    open();
    EXPECT_EQ(counter("Room").value(), "1");
    EXPECT_EQ(counter("Adults").value(), "2");
    EXPECT_EQ(counter("Children").value(), "0");
    // The first step goes from two adults to one, after which the counter is called "Adult". The
    // next three try to go below one adult, one room and no children, and must change nothing.
    counter("Adults").decrease();
    counter("Adult").decrease();
    counter("Room").decrease();
    counter("Children").decrease();
    // Eleven steps lead from 1 room to 12.
    for (int rooms = 1; rooms < 12; ++rooms)
        counter("Room").increase();
    driver.tap("Apply");
    EXPECT_EQ(opener->selected, RZGuestInfo(1, 12));
    EXPECT_FALSE(driver.sees("Apply"));
}

TEST_F(GroupSearchOptionsTests, TappingPlusAddsChild)
{
    open();
    // Plus is at the right end of the counter and minus at the left. The frame is read once, so
    // the counter must also stay in place while rows for ages appear.
    const QRectF children = counter("Children").frame();
    driver.tap(QPointF(children.right() - 10, children.center().y()));
    driver.settle();
    driver.tap(QPointF(children.right() - 10, children.center().y()));
    driver.settle();
    EXPECT_EQ(counter("Children").value(), "2");
    driver.tap(QPointF(children.left() + 10, children.center().y()));
    driver.settle();
    EXPECT_EQ(counter("Child").value(), "1");
}

TEST_F(GroupSearchOptionsTests, CounterKeepsAccessibilityFocus)
{
    open();
    // The address of the view is compared, because a counter rebuilt after each change would lose
    // the focus of a screen reader.
    const UIView &adults = counter("Adults").view();
    counter("Adults").increase();
    EXPECT_EQ(&counter("Adults").view(), &adults);
}

TEST_F(GroupSearchOptionsTests, EachChildHasItsOwnAge)
{
    open(RZGuestInfo(2, 1, {5}));
    // The new child is added after the first one, with an age of 0.
    counter("Child").increase();
    EXPECT_TRUE(driver.sees("Children's ages at check-out"));
    driver.tap("Child 1");
    EXPECT_TRUE(driver.sees("Age of child 1"));
    EXPECT_EQ(driver.find(QAccessible::Slider).value(), "5 years old");
    driver.saveScreenshot("Guests, age of a child");
    driver.find(QAccessible::Slider).increase();
    driver.tap("Done");
    EXPECT_TRUE(driver.sees("6 years old"));

    driver.tap("Child 2");
    driver.find(QAccessible::Slider).increase();
    // A tap outside the picker closes it without Done, so the step from 0 to 1 is dropped.
    driver.tap(QPointF(180, 80));
    driver.settle();
    EXPECT_TRUE(driver.sees("Under 1 year old"));
    driver.tap("Apply");
    EXPECT_EQ(opener->selected.value().agesOfChildren(), (std::vector{6, 0}));
}

TEST_F(GroupSearchOptionsTests, AgeIsAppliedWhilePickerIsStillSpinning)
{
    open(RZGuestInfo(2, 1, {5}));
    driver.tap("Child 1");
    // Both positions are looked up before the drag, so that the tap on Done follows at once while
    // the wheel is still turning.
    const QPointF wheel = driver.find(QAccessible::Slider).frame().center();
    const QPointF done = driver.find("Done").frame().center();
    driver.drag(wheel, wheel - QPointF(0, 60), 0.05);
    driver.tap(done);
    driver.settle();
    driver.tap("Apply");
    // The wheel started at 5, and the fast drag must carry it more than two years further, even
    // though Done came early.
    EXPECT_GT(opener->selected.value().childAgeAtIndex(0), 7);
}

TEST_F(GroupSearchOptionsTests, RemovingLastChildRemovesAgeRows)
{
    open(RZGuestInfo(2, 1, {5, 9}));
    counter("Children").decrease();
    EXPECT_TRUE(driver.sees("5 years old"));
    EXPECT_FALSE(driver.sees("9 years old"));
    counter("Child").decrease();
    EXPECT_FALSE(driver.sees("Children's ages at check-out"));
    // A child added after all were removed starts at 0. The earlier age of 5 isn't remembered.
    counter("Children").increase();
    EXPECT_TRUE(driver.sees("Under 1 year old"));
}

TEST_F(GroupSearchOptionsTests, DelegateReceivesEveryChangeEvenIfCancelled)
{
    open(RZGuestInfo(2, 1, {5}));
    counter("Adults").increase();
    counter("Child").increase();
    // One entry for each change, with the full state after it. Cancelling neither adds an entry
    // nor counts as a selection.
    EXPECT_EQ(opener->updates, (std::vector{RZGuestInfo(3, 1, {5}), RZGuestInfo(3, 1, {5, 0})}));
    driver.tap("Cancel");
    EXPECT_EQ(opener->cancellations, 1);
    EXPECT_FALSE(opener->selected);
}

TEST_F(GroupSearchOptionsTests, SavedGroupFillsInAllGuests)
{
    const auto saved = std::make_shared<SavedGroups>();
    // The groups are plugged in before the screen opens, so that it can register as their
    // observer.
    RZSavedGroupsEditor::plugIn(saved);
    open();
    EXPECT_FALSE(driver.sees("Your travel groups"));
    // At check-out the first member turns exactly 18 and counts as an adult, while the second is
    // 6.
    saved->add("Family", {QDate(2008, 12, 30), QDate(2020, 1, 1)});
    saved->observer->editorDidInsertGroupsAtIndices({0});
    saved->add("Friends");
    saved->observer->editorDidInsertGroupsAtIndices({1});
    driver.settle();
    EXPECT_TRUE(driver.sees("Your travel groups"));
    EXPECT_TRUE(driver.sees("Pick a group to fill in everybody at once."));
    saved->groups.pop_back();
    saved->observer->editorDidRemoveGroupsAtIndices({1});
    driver.settle();
    EXPECT_FALSE(driver.sees("Friends"));
    counter("Children").increase();
    EXPECT_EQ(counter("Child").value(), "1");
    driver.saveScreenshot("Guests, saved groups");
    driver.tap("Family");
    // The 18-year-old joins the default two adults, which makes three. The child added by hand is
    // replaced, so only the age of 6 remains.
    EXPECT_EQ(opener->selected, RZGuestInfo(3, 1, {6}));
}

TEST_F(GroupSearchOptionsTests, ATabletHasNoCancelButton)
{
    Device::setTablet(true);
    const auto screen = std::make_shared<RZGroupSearchOptionsViewController>();
    // Asking for the view loads it while the device still counts as a tablet. The setting can then
    // be put back before the checks.
    screen->view();
    Device::setTablet(false);
    EXPECT_EQ(navigationItem(*screen).leftBarButtonItem()->title(), "Apply");
    EXPECT_FALSE(navigationItem(*screen).rightBarButtonItem());
    EXPECT_EQ(screen->preferredContentSize(), QSizeF(320, 500));
}

TEST_F(GroupSearchOptionsTests, FitsInEveryLanguageAndTextSize)
{
    open(RZGuestInfo(2, 1, {0, 7}));
    // The language changes while the screen is open, so its texts must be replaced in place.
    speak("de");
    driver.settle();
    EXPECT_TRUE(driver.sees("Erwachsene"));
    for (const auto size : {UIContentSizeCategory::Large, UIContentSizeCategory::AccessibilityExtraExtraExtraLarge}) {
        setPreferredContentSizeCategory(size);
        for (const char *language : {"en", "de", "ar", "es", "fr", "he"}) {
            // The opener can present the options again only after the previous ones are gone. No
            // animation is used, so there is nothing to wait for.
            opener->dismissViewController(false);
            speak(language);
            open(RZGuestInfo(2, 1, {0, 7}));
            driver.saveScreenshot(QString("Guests, %1, %2").arg(language).arg(int(size)));
        }
    }
}

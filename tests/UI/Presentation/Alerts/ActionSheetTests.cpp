/*
 * Shows action sheets on a simulated screen and checks which callbacks run, in what order and with
 * which button index. The fixture opens a plain view controller, and choose() shows a sheet in its
 * view and taps a button by title. Button actions, the delegate and the tap handler append to the
 * same list, events, so comparing it checks order as well as content. The last test reads label
 * titles from the view tree instead.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIViewController.h"
#include "Support/Driver.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/CustomActionSheet.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"

#include <gtest/gtest.h>

namespace {

class ActionSheetTests : public testing::Test
{
protected:
    ActionSheetTests() { driver.open(root); }

    void choose(UIActionSheet &sheet, const char *title)
    {
        sheet.showInView(*root->view());
        driver.settle();
        driver.tap(button(title));
    }

    Driver driver;
    std::shared_ptr<UIViewController> root = std::make_shared<UIViewController>();
    QStringList events;
};

} // namespace

TEST_F(ActionSheetTests, RunsButtonActionsAndForwardsToDelegate)
{
    struct Delegate : Object, UIActionSheetDelegate
    {
        explicit Delegate(QStringList &events) : events(events) {}
        void actionSheetClickedButton(UIActionSheet &, int index) override { events << QString("tap %1").arg(index); }
        void actionSheetDidDismiss(UIActionSheet &, int index) override { events << QString("gone %1").arg(index); }
        QStringList &events;
    };
    const auto delegate = std::make_shared<Delegate>(events);
    const auto say = [this](const char *what) { return [this, what] { events << what; }; };
    for (const bool whenDismissed : {false, true}) {
        const auto sheet = std::make_shared<UIActionSheet>("Photo", delegate);
        const ActionSheetButton cancel{"Don't", say("cancel"), ActionSheetButtonKind::Cancel};
        addButtons(*sheet, {{"Take one", say("take")}, cancel}, whenDismissed);
        // Indexes follow the order of adding: "Take one" is 0, cancel is 1, and a button added
        // later gets 2 without moving the cancel index.
        EXPECT_EQ(addButtonWithTitle(*sheet, "Choose one", say("choose")), 2);
        EXPECT_EQ(sheet->cancelButtonIndex(), 1);
        choose(*sheet, "Choose one");
        // The flag decides whether the action runs before or after the delegate hears of the tap.
        // exchange() also empties the list, so the next step starts without these entries.
        EXPECT_EQ(std::exchange(events, {}),
                  whenDismissed ? (QStringList{"tap 2", "choose", "gone 2"})
                                : (QStringList{"choose", "tap 2", "gone 2"}));
        sheet->showInView(*root->view());
        driver.settle();
        driver.tap(QPointF(100, 40)); // outside the sheet
        driver.settle();
        EXPECT_FALSE(std::exchange(events, {}).contains("cancel")) << "a sheet runs only one action";

        // A new sheet has not run an action yet, so the same outside tap now counts as cancel.
        const auto another = std::make_shared<UIActionSheet>("Photo", delegate);
        addButtons(*another, {cancel}, whenDismissed);
        another->showInView(*root->view());
        driver.wait(2); // the place of the last tap
        driver.tap(QPointF(100, 40));
        driver.settle();
        EXPECT_TRUE(std::exchange(events, {}).contains("cancel"));
    }
}

TEST_F(ActionSheetTests, PutsDestructiveButtonFirstAndCancelLast)
{
    // Looks the title up by the index it receives, so a wrong index would show as a wrong title.
    const auto tell = [this](const RKActionSheet &sheet, int index) { events << sheet.buttonTitleAtIndex(index); };
    const auto sheet = std::make_shared<RKActionSheet>("Your account", "Cancel", "Delete", QStringList{"Rename"}, tell);
    EXPECT_EQ(sheet->destructiveButtonIndex(), 0);
    EXPECT_EQ(sheet->cancelButtonIndex(), 2);
    choose(*sheet, "Rename");
    choose(*sheet, "Delete");
    EXPECT_EQ(events, (QStringList{"Rename", "Delete"}));

    const RKActionSheet plain("Maps", "Cancel", {}, {"Ours", "Theirs"}, {});
    // Without a destructive title its index is -1 and the rest start at 0: "Ours" 0, "Theirs" 1,
    // cancel 2.
    EXPECT_EQ(plain.destructiveButtonIndex(), -1);
    EXPECT_EQ(plain.cancelButtonIndex(), 2);
}

TEST_F(ActionSheetTests, OverlaysButtonsWithBrandFontTitles)
{
    const auto sheet = std::make_shared<CustomActionSheet>();
    // The sheet's own button has a blank title, which the search below skips, so what it finds is
    // the overlaid label.
    sheet->addButtonWithTitle(" ");
    // There is one button, so the second title has no place and is dropped.
    sheet->setButtonTitles({"Satellite", "too many"});
    sheet->showInView(*root->view());
    driver.settle();
    // A second layout pass must not add another label, or the title would be found twice.
    driver.window()->setNeedsLayout();
    driver.settle();
    const std::function<QStringList(const UIView &)> titles = [&](const UIView &view) {
        QStringList found;
        if (const auto *label = dynamic_cast<const UILabel *>(&view); label && !label->text().trimmed().isEmpty())
            found << label->text();
        for (const auto &subview : view.subviews())
            found << titles(*subview);
        return found;
    };
    EXPECT_EQ(titles(*driver.window()), QStringList{"Satellite"});
}

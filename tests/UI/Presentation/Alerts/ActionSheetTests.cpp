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
    QStringList heard;
};

} // namespace

TEST_F(ActionSheetTests, RunsButtonActionsAndForwardsToDelegate)
{
    struct Delegate : Object, UIActionSheetDelegate
    {
        explicit Delegate(QStringList &heard) : heard(heard) {}
        void actionSheetClickedButton(UIActionSheet &, int index) override { heard << QString("tap %1").arg(index); }
        void actionSheetDidDismiss(UIActionSheet &, int index) override { heard << QString("gone %1").arg(index); }
        QStringList &heard;
    };
    const auto delegate = std::make_shared<Delegate>(heard);
    const auto say = [this](const char *what) { return [this, what] { heard << what; }; };
    for (const bool whenDismissed : {false, true}) {
        const auto sheet = std::make_shared<UIActionSheet>("Photo", delegate);
        const ActionSheetButton cancel{"Don't", say("cancel"), ActionSheetButtonKind::Cancel};
        addButtons(*sheet, {{"Take one", say("take")}, cancel}, whenDismissed);
        EXPECT_EQ(addButtonWithTitle(*sheet, "Choose one", say("choose")), 2);
        EXPECT_EQ(sheet->cancelButtonIndex(), 1);
        choose(*sheet, "Choose one");
        EXPECT_EQ(std::exchange(heard, {}),
                  whenDismissed ? (QStringList{"tap 2", "choose", "gone 2"})
                                : (QStringList{"choose", "tap 2", "gone 2"}));
        sheet->showInView(*root->view());
        driver.settle();
        driver.tap(QPointF(100, 40)); // outside the sheet
        driver.settle();
        EXPECT_FALSE(std::exchange(heard, {}).contains("cancel")) << "a sheet runs only one action";

        const auto another = std::make_shared<UIActionSheet>("Photo", delegate);
        addButtons(*another, {cancel}, whenDismissed);
        another->showInView(*root->view());
        driver.settle();
        driver.tap(QPointF(100, 40));
        driver.settle();
        EXPECT_TRUE(std::exchange(heard, {}).contains("cancel"));
    }
}

TEST_F(ActionSheetTests, PutsDestructiveButtonFirstAndCancelLast)
{
    const auto tell = [this](const RKActionSheet &sheet, int index) { heard << sheet.buttonTitleAtIndex(index); };
    const auto sheet = std::make_shared<RKActionSheet>("Your account", "Cancel", "Delete", QStringList{"Rename"}, tell);
    EXPECT_EQ(sheet->destructiveButtonIndex(), 0);
    EXPECT_EQ(sheet->cancelButtonIndex(), 2);
    choose(*sheet, "Rename");
    choose(*sheet, "Delete");
    EXPECT_EQ(heard, (QStringList{"Rename", "Delete"}));

    const RKActionSheet plain("Maps", "Cancel", {}, {"Ours", "Theirs"}, {});
    EXPECT_EQ(plain.destructiveButtonIndex(), -1);
    EXPECT_EQ(plain.cancelButtonIndex(), 2);
}

TEST_F(ActionSheetTests, OverlaysButtonsWithBrandFontTitles)
{
    const auto sheet = std::make_shared<CustomActionSheet>();
    sheet->addButtonWithTitle(" ");
    sheet->setButtonTitles({"Satellite", "too many"});
    sheet->showInView(*root->view());
    driver.settle();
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

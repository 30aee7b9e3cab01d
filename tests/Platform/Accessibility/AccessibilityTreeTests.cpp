/*
 * Checks how the tree of views turns into the names, order, parents and roles that assistive
 * technology gets. Each test builds views by frame and traits, then reads the result through the
 * driver or asks about a single view. The order in which views are added matters, since it decides
 * what lies on top.
 */
#include "Platform/Accessibility/AccessibilityTree.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class AccessibilityTreeTests : public testing::Test
{
protected:
    std::shared_ptr<UIView> add(const QString &name, const QRectF &frame, unsigned traits = TraitStaticText,
                                UIView *to = nullptr)
    {
        auto view = std::make_shared<UIView>(frame);
        view->setAccessibilityLabel(name);
        view->setAccessibilityTraits(traits);
        // A view without traits becomes a container that is no element itself, although its label
        // can still turn up in names().
        view->setIsAccessibilityElement(traits != TraitNone);
        (to ? to : driver.window().get())->addSubview(view);
        return view;
    }

    Driver driver;
};

} // namespace

TEST_F(AccessibilityTreeTests, OrdersElementsLineByLineInReadingDirection)
{
    add("price", {200, 12, 80, 20});
    add("footer", {0, 300, 300, 20});
    add("name", {10, 10, 100, 30});
    // The tiny offset must not push this text to a line after "amount", which starts at 200. Both
    // count as one line, so x decides: 10 comes before 200.
    add("text of several lines", {10, 200 + 1e-9, 100, 60});
    add("amount", {200, 200, 80, 20});
    const auto box = std::make_shared<UIView>(QRectF(0, 100, 300, 100));
    driver.open(box);
    add("second", {100, 0, 50, 20}, TraitStaticText, box.get());
    // Added last but placed at x 0, so it is read before "second" at x 100.
    add("first", {0, 0, 50, 20}, TraitStaticText, box.get());
    EXPECT_EQ(driver.names(),
              (QStringList{"name", "price", "first", "second", "text of several lines", "amount", "footer"}));
    driver.window()->setSemanticContentAttribute(UISemanticContentAttribute::ForceRightToLeft);
    box->setSemanticContentAttribute(UISemanticContentAttribute::ForceRightToLeft);
    EXPECT_EQ(driver.names(),
              (QStringList{"price", "name", "second", "first", "amount", "text of several lines", "footer"}));
}

TEST_F(AccessibilityTreeTests, OmitsUnreachableViews)
{
    const auto behind = add("behind", {0, 0, 100, 100}, TraitButton);
    const auto dialog = add("dialog", {0, 0, 100, 100}, TraitNone);
    add("answer", {0, 0, 50, 20}, TraitButton, dialog.get());
    add("toast", {0, 200, 50, 20});
    add("hidden", {0, 0, 50, 20})->setHidden(true);
    add("faded", {0, 0, 50, 20})->setAlpha(0);
    EXPECT_EQ(driver.names(), (QStringList{"behind", "dialog", "answer", "toast"}));
    // A modal view removes what was added before it, here "behind", while "toast", which was added
    // later, stays.
    dialog->setAccessibilityViewIsModal(true);
    EXPECT_EQ(driver.names(), (QStringList{"dialog", "answer", "toast"}));
    // Hiding the dialog also ends its modal effect, so "behind" comes back.
    dialog->setAccessibilityElementsHidden(true);
    EXPECT_EQ(driver.names(), (QStringList{"behind", "toast"}));
}

TEST_F(AccessibilityTreeTests, ElementHidesItsLabelsButNotItsButtons)
{
    const auto card = add("Hotel Krone, 8.9", {0, 0, 300, 100}, TraitButton);
    add("8.9", {0, 0, 50, 20}, TraitStaticText, card.get());
    const auto heart = add("Save", {250, 0, 44, 44}, TraitButton | TraitSelected, card.get());
    EXPECT_EQ(driver.names(), (QStringList{"Hotel Krone, 8.9", "Save"}));
    // The list of names is flat, but the button still has the card as its parent.
    EXPECT_EQ(accessibleParent(*heart), card.get());
    EXPECT_TRUE(driver.find("Krone").find("Save").isSelected());
}

TEST_F(AccessibilityTreeTests, MapsViewTypesToRoles)
{
    const auto tabs = add("Tabs", {0, 0, 300, 40}, TraitTabBar), list = add("Results", {0, 50, 300, 40}, TraitList);
    for (const auto &container : {tabs, list})
        container->setIsAccessibilityElement(false);
    const struct
    {
        unsigned traits;
        UIView *in;
        QAccessible::Role role;
    } cases[] = {
        {TraitButton, nullptr, QAccessible::PushButton},
        {TraitButton, tabs.get(), QAccessible::PageTab},
        {TraitStaticText, list.get(), QAccessible::ListItem},
        {TraitHeader | TraitStaticText, list.get(), QAccessible::Heading},
        {TraitSwitch | TraitButton, nullptr, QAccessible::CheckBox},
        {TraitSearchField, nullptr, QAccessible::EditableText},
        {TraitAdjustable, nullptr, QAccessible::Slider},
        {TraitImage, nullptr, QAccessible::Graphic},
    };
    // Where traits compete, the more specific one wins: a header in a list is a heading rather
    // than a list item, and a switch that is also a button is a check box.
    for (const auto &[traits, in, role] : cases)
        EXPECT_EQ(accessibleRole(*add("one", {0, 0, 40, 40}, traits, in)), role) << traits;
    EXPECT_EQ(accessibleRole(*tabs), QAccessible::PageTabList);
}

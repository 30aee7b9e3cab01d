/*
 * Checks the card entry controls, the explanation of the security code and the badges of accepted
 * cards. Most tests open a catalogue sheet through showPage, whose argument fills the sheet with
 * either the ready-made page or just the control under test. The badge test lays its view out
 * directly and compares frames, without a window.
 */
#include "Platform/Foundation/Device.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Payment/Catalogue/Pages.h"
#include "UI/Payment/Controls/CVCInfoViewController.h"
#include "UI/Payment/Controls/CreditCardDoubleDetailCellControl.h"
#include "UI/Payment/Notices/RZAcceptedCreditCardsView.h"
#include "UI/ScreensUnderTest.h"

class CardControlsTests : public ScreensUnderTest
{
protected:
    void showPage(const CatalogueSheet::Fill &fill) { driver.open(std::make_shared<CatalogueSheet>("Cards", fill)); }
};

TEST_F(CardControlsTests, AcceptsOnlyDigitsUpToTypesLength)
{
    Device::setTablet(true);
    driver.openWindow({768, 1024});
    showPage(showCardControls);
    const Control code = driver.find(field("Security code"));
    code.type("12a345");
    // The letter is dropped and the entry stops at four digits: 12a345 would leave 12345, of which
    // 1234 is kept.
    EXPECT_EQ(code.value(), "1234");
    Driver::saveScreenshot("payment-controls-tablet");
}

TEST_F(CardControlsTests, EndsEditingWhenCodeEntryIsHidden)
{
    const auto control = std::make_shared<CreditCardDoubleDetailCellControl>();
    showPage([&](CatalogueSheet &sheet) {
        sheet.card();
        sheet.add(control, 50);
    });
    EXPECT_EQ(control->hitTest({10, 10}), nullptr);
    ASSERT_TRUE(control->CVCCodeControl().makeCVCTextFieldBecomeFirstResponder());
    driver.type("1");
    // Hiding the entry has to end editing as well, or keys would still go to a field that is out
    // of sight. The digit typed before is kept.
    control->setShowsCVCCodeEntryControl(false);
    EXPECT_EQ(driver.window()->firstResponder(), nullptr);
    EXPECT_EQ(control->CVCCodeControl().CVCCode(), "1");
}

TEST_F(CardControlsTests, ExplainsCodeAndCloses)
{
    showPage(showCardControls);
    EXPECT_TRUE(driver.sees("No card needed to reserve at Rose & Crown."));
    Driver::saveScreenshot("payment-controls");
    driver.tap(button("What is the security code?"));
    driver.wait(4);
    EXPECT_TRUE(driver.sees("on the back of your card"));
    Driver::saveScreenshot("payment-cvc");
    driver.tap(button("Close"));
    EXPECT_FALSE(driver.sees("on the back of your card"));
}

TEST_F(CardControlsTests, WrapsBadgesAndShowsGenericOneOnce)
{
    CreditCardTypes types;
    for (const qint64 id : {1, 2, 3, 4, 5, 18, 26})
        types.push_back(CreditCardType::creditCardTypeWithId(id));
    const auto view = std::make_shared<RZAcceptedCreditCardsView>(types);
    view->setFrame({{}, view->sizeThatFits({300, 0})});
    view->layoutIfNeeded();

    const auto &badges = view->cardImageViews();
    // Seven types give six badges, because the generic badge appears once even if more than one
    // type needs it.
    ASSERT_EQ(badges.size(), 6u);
    EXPECT_EQ(badges[3]->frame().top(), badges[0]->frame().top());
    EXPECT_GT(badges[4]->frame().top(), badges[3]->frame().bottom());
    // The second row holds two badges, and equal gaps on both sides of the 300 points mean that it
    // is centred: a row starting at 100 would have to end at 200.
    EXPECT_EQ(badges[4]->frame().left(), 300 - badges[5]->frame().right());
    EXPECT_DOUBLE_EQ(badges[5]->frame().bottom(), view->bounds().height() - 20);
}

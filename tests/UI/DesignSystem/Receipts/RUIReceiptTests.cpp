/*
 * Checks the rows of a receipt and its total. Items are added first, then switches decide whether
 * discounts appear below their item or above the total, and the driver reads the texts from top to
 * bottom.
 */
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Receipts/RUIReceiptView.h"
#include "UI/DesignSystem/ResvanaColors.h"

namespace {

class RUIReceiptTests : public ControlsFixture
{
protected:
    // Top to bottom
    QStringList texts()
    {
        // New rows get their places in layout, and the order of the names depends on it.
        window->layoutIfNeeded();
        return driver.names();
    }

    const CurrencyCode euro{"EUR"};
    // Must stay below euro: members are initialised in the order of declaration, and this one
    // reads it.
    const std::shared_ptr<RUIReceiptView> receipt = add<RUIReceiptView>({0, 0, 320, 500}, euro);
};

} // namespace

TEST_F(RUIReceiptTests, ListsItemsThenDiscountsThenTotal)
{
    receipt->addReceiptItem({.itemDescription = "Breakfast"});
    receipt->addReceiptItem({.itemDescription = "Two nights", .itemPrice = 180, .itemDiscounts = {{15, "Value deal"}}});
    EXPECT_EQ(texts(), QStringList({"Breakfast", "€0", "Two nights", "€180"}));
    EXPECT_EQ(driver.find("€0").view<UILabel>().textColor(), resvanaGrayColor02());
    EXPECT_EQ(driver.find("€180").view<UILabel>().textColor(), resvanaRedColor());

    receipt->setShouldShowDiscountOnItems(true);
    EXPECT_EQ(texts().mid(4), QStringList({"VALUE DEAL", "-15%"}));
    EXPECT_NEAR(driver.find("VALUE DEAL").frame().left(), 26, 0.5);
    receipt->setShouldShowDiscountOnItems(false);
    receipt->setShouldShowDiscountsOnTotal(true);
    receipt->setShouldShowTotalFooter(true);
    // 15% of 180 is 27, which leaves 153.
    EXPECT_EQ(texts().mid(4), QStringList({"VALUE DEAL", "-15%", "Total", "€153"}));
    EXPECT_NEAR(driver.find("-15%").frame().right(), 306, 0.5);
}

TEST_F(RUIReceiptTests, TheTotalIsExact)
{
    const struct
    {
        std::vector<RUIReceiptItem> items;
        // Empty if no total may be shown. The large amount lies just above 2^24, where a float can
        // no longer hold every whole number, so sums in single precision would fail. Discounts
        // applied one after the other would turn 200 into 171 instead of 170.
        QString total;
    } cases[] = {
        {{}, "€0"},
        {{{"", 200, {}, {{10, ""}, {5, ""}}}}, "€170"}, // each applies to the full price
        {{{"", 0.1}, {"", 0.2}, {"", 0.7}}, "€1"},
        {{{"", 16777217.25, {}, {}}, {"", 0.25, {}, {}}}, "€16,777,217.50"},
        {{{"", 100, CurrencyCode("GBP")}}, "£100"},
        {{{"", 100, CurrencyCode("GBP")}, {"", 100}}, {}}, // can't be added up
    };
    for (const auto &[items, total] : cases) {
        const auto summed = add<RUIReceiptView>({0, 0, 320, 500}, euro);
        for (const RUIReceiptItem &item : items)
            summed->addReceiptItem(item);
        summed->setShouldShowTotalFooter(true);
        EXPECT_EQ(driver.sees("Total"), !total.isEmpty());
        if (!total.isEmpty())
            EXPECT_EQ(texts().last(), total);
        // A "Total" left in the window would be found in the next case too.
        summed->removeFromSuperview();
    }
}

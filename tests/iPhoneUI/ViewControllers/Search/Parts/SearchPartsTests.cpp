/*
 * Checks that the search box passes taps on its buttons to its delegate and names the destination
 * button after its label. A recording delegate turns each callback into a word, so one list
 * comparison covers both which callbacks ran and in what order.
 */
#include "Support/Driver.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Labels/BigDateView.h"
#include "iPhoneUI/ViewControllers/Search/Parts/SearchboxView.h"

#include "Platform/Controls/UILabel.h"

#include <gtest/gtest.h>

namespace {

class Owner : public Object, public SearchboxViewDelegate
{
public:
    QStringList events;

private:
    void searchBoxDidSelectBtnDestination(SearchboxView &) override { events << "destination"; }
    void searchBoxDidSelectBtnCheckin(SearchboxView &) override { events << "check-in"; }
    void searchBoxDidSelectBtnCheckout(SearchboxView &) override { events << "check-out"; }
    void searchBoxDidSelectBtnMinusGuests(SearchboxView &) override { events << "fewer"; }
    void searchBoxDidSelectBtnPlusGuests(SearchboxView &) override { events << "more"; }
    void searchBoxActionSearch(SearchboxView &) override { events << "search"; }
};

} // namespace

TEST(SearchPartsTests, SearchBoxReportsTaps)
{
    Driver driver;
    const auto box = std::make_shared<SearchboxView>();
    box->setFrame({16, 40, 343, 250});
    box->lblDestination()->setText("Destination");
    box->checkin()->dayLabel()->setText("18");
    box->checkout()->dayLabel()->setText("21");
    box->btnSearch()->setTitle("Search");
    driver.open(box);
    // No delegate is set yet, so this tap checks that the box copes without one.
    driver.tap(button("Search"));

    const auto owner = std::make_shared<Owner>();
    box->setDelegate(owner);
    // The buttons are tapped in the order in which findAll() returns them, so the expected list
    // also fixes that order, from destination to search.
    for (const Control &control : driver.findAll(QAccessible::PushButton))
        control.tap();
    EXPECT_EQ(owner->events, QStringList({"destination", "check-in", "check-out", "fewer", "more", "search"}));
    box->lblDestination()->setText("Lisbon");
    box->lblNumberOfGuests()->setText("4 guests");
    box->lblGuestsPerRoom()->setText("2 guests a room");
    box->setBackgroundColor(Qt::white);
    driver.settle();
    // The label's text has become the name of the destination button.
    EXPECT_TRUE(driver.sees(button("Lisbon")));
    driver.saveScreenshot("Search box");
}

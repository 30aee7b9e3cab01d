/*
 * Checks the confirmation on the tablet: cancellations made here or elsewhere, saving, managing in
 * a popover, another currency and the city guide offer. The constructor has already launched the
 * application and opened a confirmation when a test body starts, so anything that has to precede
 * the launch belongs there. stored() gives the application's own copy of the reservation and
 * number identifies it on the server.
 */
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Journeys/Reserving/ConfirmationJourney.h"
#include "Journeys/Stays/ManagingSteps.h"
#include "Platform/Foundation/NotificationCenter.h"

class TabletConfirmationTests : public ConfirmationJourney
{
protected:
    // The day and the tablet are set before the launch. Two rooms let a test cancel one and keep
    // the reservation, and open the second room's details.
    TabletConfirmationTests()
    {
        setToday({2026, 12, 15}); // on other days, rooms can be sold out after the check-in
        useTablet();
        launch();
        openConfirmation({{"rooms", 2}});
    }
};

TEST_F(TabletConfirmationTests, ShowsCancellationAndCloses)
{
    useTallWindow(1900);
    expectWholeTexts("reopened confirmation");
    EXPECT_FALSE(driver.sees("Have a great trip!"));
    const QString cancelled = translatedStringForTag("confirmation_cancelled_resvana");
    EXPECT_FALSE(driver.sees(cancelled));
    cancelOnServer();
    EXPECT_TRUE(driver.sees(cancelled));
    driver.tap(button("Done"));
    EXPECT_FALSE(driver.sees(number));
}

TEST_F(TabletConfirmationTests, ShowsThatStayWasCancelledOnOtherDevice)
{
    useTallWindow(1900);
    // The confirmation is closed while the server cancels, so it has to find out about the
    // cancellation when it is opened again.
    driver.tap(button("Done"));
    control("cancelReservation", {{"bn", number}});
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), ConfirmationRoute{stored()}));
    driver.waitFor(translatedStringForTag("confirmation_cancelled_resvana"));
}

TEST_F(TabletConfirmationTests, SavesPictureAndKeepsManagePopoverThroughChange)
{
    driver.tap(button("Save"));
    screenshot("confirmation, saving");
    driver.tap(button("Save as a picture"));
    dismissAlert("Your confirmation is saved in your pictures.");

    driver.tap(button("Manage reservation"));
    driver.waitFor("Cancel room");
    screenshot("confirmation, managing");
    driver.tap("Cancel room");
    // The same words are tapped twice, and the second time they belong to a list item that first
    // has to become enabled.
    driver.waitForEnabled({QAccessible::ListItem, "Cancel room"}).tap();
    driver.tap(button("Yes, cancel this room"));
    // The wait ends when the stored reservation counts one cancelled room in its first block. That
    // update must not close the popover, which still has to show its message.
    driver.waitUntil([&] { return stored()->cancelledCountForRoom(*stored()->roomBlocks().front()) == 1; });
    screenshot("confirmation, after cancelling a room");
    EXPECT_TRUE(driver.sees("The room is cancelled"));
}

TEST_F(TabletConfirmationTests, ReturnDoesNotCloseThePopoverWithNewDates)
{
    // With the keyboard alone, Return could reach the confirmation below and close the popover
    // along with the dates just chosen.
    driver.useOnly(Driver::Input::Keyboard);
    driver.tap(button("Manage reservation"));
    driver.waitFor("Cancel room");
    ManagingSteps steps(driver);
    steps.chooseLaterCheckin(1);
    driver.settle();
    driver.press(Qt::Key_Return);
    screenshot("confirmation, new dates");
    EXPECT_TRUE(driver.sees("After the change"));
    // Going on to confirm shows that the popover still works, not only that it is visible.
    steps.confirmNewDates();
}

TEST_F(TabletConfirmationTests, FollowsCurrencyAndKeepsWhatIsOpen)
{
    useTallWindow(1900);
    const ViewQuery policies = button("Policies"), secondRoom = button("Room 2");
    driver.tap(policies);
    driver.tap(secondRoom);
    changeDisplayCurrency(CurrencyCode("JPY"), [](const Error &) {});
    // The yen sign is checked as well, because until the new currency applies the price is
    // formatted in the old one, and that text is already on the screen.
    driver.waitUntil([this] {
        const QString converted = formatPriceConverted(stored()->hotel->currencyCode, totalPrice(*stored()));
        return converted.contains(u'¥') && driver.sees(converted);
    });
    EXPECT_TRUE(driver.find(policies).isSelected());
    EXPECT_TRUE(driver.find(secondRoom).isSelected());
}

TEST_F(TabletConfirmationTests, OffersCityGuideOnceTheListOfGuidesArrives)
{
    // Reports the guide as available throughout but lists it only when isListed is set, so the
    // listing alone decides whether the offer appears.
    struct OneGuide : CityGuideStore
    {
        std::optional<CityGuideSummary> getCityGuideForUFI(qint64 city) const override
        {
            return isListed ? std::optional(CityGuideSummary{city, "Porto"}) : std::nullopt;
        }
        CityGuideState validateGuideStateForCity(qint64) const override { return CityGuideState::Available; }
        bool isListed = false;
    };
    const auto guides = std::make_shared<OneGuide>();
    PluggedIn<CityGuideStore>::set(guides);
    useTallWindow(1900);
    const auto offer = translatedStringForTag("ios_conf_banner_cg_free_banner");
    // The first notification comes while nothing is listed and must not bring the offer. The
    // second differs only in isListed.
    NotificationCenter::post(kNFCityGuidesReloaded);
    driver.settle();
    EXPECT_FALSE(driver.sees(offer));
    guides->isListed = true;
    NotificationCenter::post(kNFCityGuidesReloaded);
    driver.settle();
    EXPECT_TRUE(driver.sees(offer));
    screenshot("confirmation, guide listed later");
}

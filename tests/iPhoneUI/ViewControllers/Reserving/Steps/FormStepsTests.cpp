/*
 * Tests the two steps of the reservation form together with the loading of prices they depend on.
 * The fixture loads a stay and fills it in, and each step is built from that stay alone, so input
 * that has to outlast a screen is checked by opening a new step on the same stay. In these tests
 * the second step gets updateSections() before it is shown, and again after its rooms change.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Form/SelectedRoomTexts.h"
#include "Core/Reserving/ReservableStay.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/FocusNavigation.h"
#include "UI/ScreensUnderTest.h"
#include "UI/TextPlaces.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Card/ResvanaProcess2ViewController.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/FormPrices.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/RZContactInformationDetails.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/ResvanaProcess1ViewController.h"

class FormStepsTests : public ScreensUnderTest, public ReservableStay
{
protected:
    FormStepsTests()
    {
        loadStay();
        fillInStay();
    }

    // Turns the callback into a return value. The optional is empty until the callback runs, so an
    // answer of false ends the wait just as true does.
    bool loadPrices(FormPrices &prices)
    {
        std::optional<bool> outcome;
        prices.load(FormPrices::Dialog::None, [&](bool isLoaded) { outcome = isLoaded; });
        driver.waitUntil([&] { return outcome.has_value(); });
        return *outcome;
    }

    void show(const std::shared_ptr<UIViewController> &step)
    {
        driver.open(std::make_shared<ResvanaNavigationController>(step));
    }

    // In a window that is tall enough for all its rows.
    void showWholeFirstStep()
    {
        FormPrices prices(stay);
        // ASSERT_TRUE returns from the function it stands in, so it can be used here because this
        // helper returns void. The prices come first, as the step below is made for a stay that
        // has them.
        ASSERT_TRUE(loadPrices(prices));
        driver.closeWindow();
        driver.openWindow({375, 2400});
        show(std::make_shared<ResvanaProcess1ViewController>(stay));
    }
};

// The same step object is used before and after the change. The stay then holds a refundable and a
// non-refundable room, and the second is enough to end the promise of free cancellation.
TEST_F(FormStepsTests, RenewsReusedSecondStepAfterNonRefundableRoomIsAdded)
{
    // Takes the first room with the wanted flag. The hotel must have one of each kind, as the
    // result of the search is dereferenced unchecked.
    const auto offer = [&](bool refundable) {
        return *std::ranges::find(stay->hotel()->rooms(), refundable, &RZRoomBlock::refundable);
    };
    stay->clearBookedCountForAllRooms();
    stay->setBookedCount(1, *offer(true));
    const auto stepTwo = std::make_shared<ResvanaProcess2ViewController>(stay);
    stepTwo->updateSections();
    show(stepTwo);
    EXPECT_TRUE(driver.sees(button("Reserve now with free cancellation")));
    Driver::saveScreenshot("Form, free cancellation");

    stay->setBookedCount(1, *offer(false));
    stepTwo->updateSections();
    EXPECT_FALSE(driver.sees("free cancellation"));
    EXPECT_FALSE(driver.sees(button("Confirm")));
}

// The second load starts before the first has answered, and the callback of the first must then
// never run. The count set in between shows up as "2x " in the summary.
TEST_F(FormStepsTests, CompletesOnlyNewestPriceLoad)
{
    FormPrices prices(stay);
    prices.load(FormPrices::Dialog::None, [](bool) { ADD_FAILURE(); });
    stay->setBookedCount(2, *stay->roomBlocks().front());
    EXPECT_TRUE(loadPrices(prices));
    EXPECT_TRUE(prices.areCurrent());
    EXPECT_TRUE(roomsSummaryText(*stay).startsWith("2x "));
    // Loaded prices carry texts in the language of the time, so a change of language makes them
    // out of date even though the rooms are the same.
    speak("de");
    EXPECT_FALSE(prices.areCurrent()) << "their texts are English";
}

TEST_F(FormStepsTests, AsksForLatinLettersInArabic)
{
    speak("ar");
    FormPrices prices(stay);
    ASSERT_TRUE(loadPrices(prices));
    show(std::make_shared<ResvanaProcess1ViewController>(stay));
    // The label is looked up after the change to Arabic, so the test compares with the current
    // translation.
    EXPECT_TRUE(driver.sees(field(translatedStringForTag("ios_bp_first_name_en"))));
    Driver::saveScreenshot("Form, first step in Arabic");

    const auto stepTwo = std::make_shared<ResvanaProcess2ViewController>(stay);
    stepTwo->updateSections();
    show(stepTwo);
    Driver::saveScreenshot("Form, second step in Arabic");
}

// Each step is opened in English and switched to German while on screen, then opened afresh in
// German. Both ways must show the same texts.
TEST_F(FormStepsTests, FollowsLanguageAndKeepsInput)
{
    const auto openStepOne = [this] { show(std::make_shared<ResvanaProcess1ViewController>(stay)); };
    const auto openStepTwo = [this] {
        const auto stepTwo = std::make_shared<ResvanaProcess2ViewController>(stay);
        stepTwo->updateSections();
        show(stepTwo);
    };
    showWholeFirstStep(); // loads the prices
    // The two lambdas have different types, so each is wrapped in std::function to fit in one
    // list.
    for (const std::function<void()> &open : {std::function<void()>(openStepOne), std::function<void()>(openStepTwo)}) {
        speak("en");
        open();
        speak("de");
        stay->setHotel(loadHotel()); // as the property's page does
        driver.settle();
        const QStringList changed = textPlaces(*driver.window()).keys();
        open();
        const QStringList opened = textPlaces(*driver.window()).keys();
        // Two differences are needed, one for each direction. An English label left over after the
        // switch appears in the first, and a German text that the switch failed to bring in
        // appears in the second. As these are sets, the order of the texts doesn't matter.
        EXPECT_EQ(QSet(changed.begin(), changed.end()) - QSet(opened.begin(), opened.end()), QSet<QString>());
        EXPECT_EQ(QSet(opened.begin(), opened.end()) - QSet(changed.begin(), changed.end()), QSet<QString>());
    }

    // The loop ends with the second step open in German, hence the German label. The digits are
    // still being edited when the language changes and must move to the new field.
    driver.find(field("Kartennummer")).type("4111");
    speak("en");
    driver.settle();
    EXPECT_TRUE(driver.find(field("Card number")).value().startsWith("4111"));
    Driver::saveScreenshot("Form, second step after a change of language");
}

TEST_F(FormStepsTests, SendsEveryContactDetail)
{
    signInToDemoAccount("plain@example.com");
    // Set before the details are made from the stay, so that the address is asked for and can be
    // compared too. The values then go from the account to the details and from there to the
    // guest.
    stay->hotel()->addressRequired = true;
    RZContactInformationDetails details(stay);
    details.updateDetailsValuesFromDefaults();
    RZGuestDetails guest;
    details.saveTo(guest);
    expectDetailsOfPlainUser(guest);
}

TEST_F(FormStepsTests, OffersTravelGuideWhereThereIsOne)
{
    // Claims a guide for whatever city is asked about, so the test doesn't depend on the guides in
    // the test data. It has to be plugged in before the step is opened.
    struct EveryCity : CityGuideStore
    {
        std::optional<CityGuideSummary> getCityGuideForUFI(qint64 city) const override { return {{city, "Lisbon"}}; }
        CityGuideState validateGuideStateForCity(qint64) const override { return CityGuideState::Available; }
    };
    PluggedIn<CityGuideStore>::set(std::make_shared<EveryCity>());
    chooseRoomWithExtraBed();
    showWholeFirstStep();
    const ViewQuery guide{QAccessible::CheckBox, "Free travel guide"};
    EXPECT_TRUE(driver.find(guide).isSelected());
    driver.tap(guide);
    // Switching another row gives the form a reason to renew its rows, which must not tick the
    // guide again. The new step opened afterwards checks that the choice also outlasts the screen.
    driver.tap({QAccessible::CheckBox, "Extra bed"});
    driver.settle();
    EXPECT_FALSE(driver.find(guide).isSelected());
    showWholeFirstStep();
    EXPECT_FALSE(driver.find(guide).isSelected());
}

TEST_F(FormStepsTests, ShowsPartnerPolicyInPlaceOfSpecialRequests)
{
    // Exactly one of the two texts may be visible in each round. The partner's round comes last,
    // so the screenshot shows its policy.
    for (const bool isVeltrano : {false, true}) {
        stay->hotel()->isHotelVeltrano = isVeltrano;
        showWholeFirstStep();
        EXPECT_EQ(driver.sees(field("Special requests")), !isVeltrano);
        EXPECT_EQ(driver.sees("Reserved through our partner Veltrano"), isVeltrano);
    }
    Driver::saveScreenshot("Form, partner policy");
}

// The extra bed starts switched on, with a request written for the guest. Switching it off empties
// the field again. Once the guest has typed "A quiet room", switching the bed on brings back the
// promise but must leave the guest's own words alone, both in the field and in the stay.
TEST_F(FormStepsTests, RequestsExtraBedOnlyWhileItIsSwitchedOn)
{
    chooseRoomWithExtraBed();
    showWholeFirstStep();
    const QString promise = translatedStringForTag("ios_extra_bed_message");
    EXPECT_EQ(driver.find(field("Special requests")).value(), "Requested by the guest: 1 extra bed");
    EXPECT_TRUE(driver.sees(promise));
    driver.tap({QAccessible::CheckBox, "Extra bed"});
    driver.settle();
    EXPECT_EQ(driver.find(field("Special requests")).value(), "");
    EXPECT_FALSE(driver.sees(promise));
    driver.find(field("Special requests")).type("A quiet room");
    driver.tap({QAccessible::CheckBox, "Extra bed"});
    driver.settle();
    EXPECT_TRUE(driver.sees(promise));
    EXPECT_EQ(driver.find(field("Special requests")).value(), "A quiet room");
    EXPECT_EQ(specialRequest(*stay), "A quiet room");
}

TEST_F(FormStepsTests, TabPassesPlainTexts)
{
    loadStay(takesDirectPayment);
    // Needed again, because loadStay has just replaced the stay that the constructor filled in.
    fillInStay();
    stay->hotel()->usesTransferByResvana = true; // both steps list the instalments
    // Presses one key and names the view that has the focus afterwards. A plain text that took the
    // focus would be returned here in place of the expected control.
    const auto focusAfter = [this](Qt::Key key) {
        driver.press(key);
        return PluggedIn<FocusNavigation>::get().focusedView()->accessibilityLabel();
    };
    showWholeFirstStep();
    driver.tap(field("First name"));
    EXPECT_EQ(focusAfter(Qt::Key_Backtab), "Show photos");
    driver.tap(field("Special requests"));
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Continue");

    const auto stepTwo = std::make_shared<ResvanaProcess2ViewController>(stay);
    stepTwo->updateSections();
    show(stepTwo);
    // Nothing is tapped first, so this also depends on where the step puts the focus when it
    // opens.
    EXPECT_EQ(focusAfter(Qt::Key_Tab), "Card type");
}

TEST_F(FormStepsTests, KeepsGuestsNameWhileItIsTyped)
{
    chooseRoomWithExtraBed();
    showWholeFirstStep();
    driver.tap(field("Guest's full name"));
    // Selects the name already in the field, so that typing replaces it. The switch tapped next
    // updates the form, which must not bring the old name back.
    driver.press(Qt::Key_A, Qt::ControlModifier);
    driver.type("Grace Hopper");
    driver.tap({QAccessible::CheckBox, "Extra bed"});
    driver.settle();
    EXPECT_EQ(driver.find(field("Guest's full name")).value(), "Grace Hopper");
}

// Two rooms of one kind are booked, then the hotel is reloaded with a single one left. Either step
// must say so, go back to the screen below it and reduce the booking from 2 to 1.
TEST_F(FormStepsTests, ReturnsToRoomsWhenOneOfThemIsTaken)
{
    const auto rooms = std::make_shared<UIViewController>();
    const auto stepOne = [this] { return std::make_shared<ResvanaProcess1ViewController>(stay); };
    const auto stepTwo = [this] {
        const auto step = std::make_shared<ResvanaProcess2ViewController>(stay);
        step->updateSections();
        return step;
    };
    const auto hotel = stay->hotel();
    for (const std::function<std::shared_ptr<UIViewController>()> &makeStep :
         {std::function<std::shared_ptr<UIViewController>()>(stepOne), {stepTwo}}) {
        // The round before has left the stay with the reduced hotel, so each round starts from the
        // full one.
        stay->setHotel(hotel);
        stay->setBookedCount(2, *hotel->rooms().front());
        FormPrices prices(stay);
        ASSERT_TRUE(loadPrices(prices));
        const auto navigation = std::make_shared<ResvanaNavigationController>(rooms);
        driver.open(navigation);
        navigation->pushViewController(makeStep(), false);
        driver.settle();

        // A copy, so the room in the original hotel keeps its prices for the next round. Cutting
        // incrementalPrice to one entry leaves one room to book.
        RZRoomBlock lastRoom = *hotel->rooms().front();
        lastRoom.incrementalPrice.resize(1);
        const auto reloaded = hotel->copy();
        reloaded->setRooms({std::make_shared<const RZRoomBlock>(lastRoom)});
        stay->setHotel(reloaded); // as the property's page does after a change of language
        driver.waitFor(translatedStringForTag("no_longer_available_message"));
        driver.tap(button("OK"));
        driver.settle();
        EXPECT_EQ(navigation->topViewController(), rooms);
        EXPECT_EQ(totalNumberOfRooms(*stay), 1);
    }
}

TEST_F(FormStepsTests, OpensConditionsOfRoom)
{
    showWholeFirstStep();
    driver.tap("Room conditions");
    // The expected text is that of the first booked room, which must have a cancellation policy.
    driver.waitFor(stay->roomBlocks().front()->policyForType(HotelPolicyType::Cancellation)->text);
    Driver::saveScreenshot("Form, room conditions");
    EXPECT_TRUE(driver.sees(heading("Room conditions")));
    driver.swipeBack();
    EXPECT_TRUE(driver.sees(field("Special requests")));
}

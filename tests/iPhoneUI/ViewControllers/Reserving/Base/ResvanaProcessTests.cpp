/*
 * Fills in the reservation form the way a guest does, mostly by keyboard, and checks the fields,
 * the stay behind them and where the focus goes. A test prepares the stay, the language and the
 * experiments, then opens the form on that stay, and edits fields by name. Later checks read
 * either the text shown or the values stored in the stay. The cases centre on moving between
 * fields, validation, table reloads in the middle of typing, and pickers.
 */
#include "Core/Account/RememberedFormValues.h"
#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/Reserving/ReservableStay.h"
#include "Core/Rooms/BedPreference.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "SampleForm.h"
#include "Support/TabToInput.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"

#include <QInputMethodEvent>
#include <private/qinputmethod_p.h>
#include <qpa/qplatforminputcontext.h>

class ResvanaProcessTests : public ScreensUnderTest, public ReservableStay
{
protected:
    ResvanaProcessTests() { LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>()); }

    // Pushes the form above an empty root, so it has a page to go back to. The form works on the
    // fixture's own stay, where the tests look for the results.
    void openForm()
    {
        form = std::make_shared<SampleForm>(stay);
        const auto navigation = std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>());
        navigation->pushViewController(form, false);
        driver.open(navigation);
    }
    void TearDown() override { form = nullptr; }

    // Selects the row as a tap would, and waits until the keyboard or picker has settled.
    void edit(const QString &name)
    {
        form->selectDetail(form->detail(name));
        driver.settle();
    }
    void press(Qt::Key key)
    {
        driver.press(key);
        driver.settle();
    }
    QString shownText(const QString &name) const { return form->detail(name)->textField()->text(); }
    // Also requires the field to be on the screen and uncovered.
    bool isEditing(const QString &name) const
    {
        UITextField &field = *form->detail(name)->textField();
        // Without a target view the point is converted to the window's coordinates, in which the
        // hit test below works.
        const QPointF middle = field.convertPointTo(field.bounds().center(), nullptr);
        const UIView *hit = driver.window()->hitTest(middle);
        return field.isEditing() && hit && hit->isDescendantOf(&field);
    }

    std::shared_ptr<SampleForm> form;
};

// Walks through the form from the first name to the security code without touching it, mixing
// Return and Tab. Each typed text goes to whatever field has the focus, so a wrong step shows up
// in the checks that follow.
TEST_F(ResvanaProcessTests, FillsInWholeFormWithKeyboard)
{
    loadStay();
    openForm();
    Driver::saveScreenshot("form-base-empty");
    driver.find(field("First name")).type("Ada");
    press(Qt::Key_Return);
    driver.type("ada@example.org");
    tabToInput(driver);
    EXPECT_TRUE(isEditing(FieldName::zipCode));
    press(Qt::Key_Return);
    // The beginning of a name is enough for the country list to find Portugal; Return then takes
    // it.
    driver.type("portu");
    driver.settle();
    Driver::saveScreenshot("form-base-country");
    press(Qt::Key_Return);
    EXPECT_EQ(shownText(FieldName::country), "Portugal");
    EXPECT_EQ(stay->guestDetails.country.code(), "pt");

    EXPECT_TRUE(isEditing(FieldName::telephone));
    driver.type("+351 (21) 000-0000");
    tabToInput(driver);
    // The remembered number has lost its blanks, brackets and hyphen but kept the plus.
    EXPECT_EQ(rememberedFormText(FieldName::telephone), "+351210000000");
    driver.type("4111111111111111");
    tabToInput(driver);
    // Two letters move the type picker to Visa, and Tab takes it because it fits the number just
    // typed.
    driver.type("vi");
    tabToInput(driver);
    EXPECT_TRUE(isEditing(FieldName::cardHolder));
    Driver::saveScreenshot("form-base-typing");
    tabToInput(driver);
    // One step down in the months, then to the years and two steps down.
    for (const Qt::Key key : {Qt::Key_Down, Qt::Key_Right, Qt::Key_Down, Qt::Key_Down})
        press(key);
    Driver::saveScreenshot("form-base-expiry");
    press(Qt::Key_Return);
    EXPECT_TRUE(isEditing(FieldName::cvc));
    EXPECT_EQ(stay->creditCard->typeID(), CreditCardType::Visa);
    const QDate first = stay->checkout();
    // The picker starts at the month of checkout. Checkout in May 2030 gives June 2032; one in
    // December 2030 gives December 2032, as the months end at 12.
    EXPECT_EQ(stay->creditCard->expirationDate, QDate(first.year() + 2, std::min(first.month() + 1, 12), 1));

    // Backwards from the security code, the first step reaches the expiry date and the second the
    // card holder.
    tabToInput(driver, true);
    tabToInput(driver, true);
    EXPECT_TRUE(isEditing(FieldName::cardHolder));
}

// A picker always has some row selected, so leaving it must not count as a choice. Tab takes the
// selected type only if the card number agrees with it.
TEST_F(ResvanaProcessTests, TabTakesOnlyTheCardTypeThatBelongsToTheNumber)
{
    loadStay();
    stay->hotel()->ccTypesById.clear(); // the picker then begins with "American Express"
    openForm();
    const QString visa = "4111111111111111", americanExpress = "378282246310005";
    const struct
    {
        QString field, number;
        Qt::Key key;
        const char *text;
    } cases[]{{FieldName::cardType, visa, Qt::Key_Tab, ""},
              {FieldName::cardType, americanExpress, Qt::Key_Backtab, ""},
              {FieldName::cardType, americanExpress, Qt::Key_Escape, ""},
              {FieldName::cardType, americanExpress, Qt::Key_Tab, "American Express"},
              {FieldName::expiryDate, americanExpress, Qt::Key_Tab, ""}};
    // The cases share one form, so the one that fills in the type comes after those that expect it
    // to be empty.
    for (const auto &[field, number, key, text] : cases) {
        form->detail(FieldName::cardNumber)->setText(number);
        // With American Express selected, the Visa number leaves the type empty. The matching
        // number fills it on Tab, but not on Backtab or Escape. The last case shows that Tab takes
        // no expiry date either.
        edit(field);
        press(key);
        EXPECT_EQ(shownText(field), text) << qPrintable(number) << ", key " << key;
    }
}

// Walks backwards from the first name, so the labels come in reverse order. The choices are no
// text fields, yet the focus must stop at them.
TEST_F(ResvanaProcessTests, TabReachesTheChoicesBetweenTheFields)
{
    openForm();
    edit(FieldName::firstName);
    QStringList reached;
    for (int presses = 0; presses < 4; ++presses) {
        press(Qt::Key_Backtab);
        reached << PluggedIn<FocusNavigation>::get().focusedView()->accessibilityLabel();
    }
    EXPECT_EQ(reached, (QStringList{"Smoking room", "Smoking preference", "Business", "Leisure"}));
}

TEST_F(ResvanaProcessTests, AnnouncesInvalidValueWhenFieldIsLeft)
{
    QString announced;
    const Subscription listens =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &note) { announced = note.info["text"].toString(); });
    // Set before the form opens, so that it is laid out from right to left from the start.
    speak("ar");
    openForm();
    edit(FieldName::email);
    driver.type("ada@");
    tabToInput(driver, true);
    Driver::saveScreenshot("form-base-invalid-arabic");
    // Leaving backwards validates as well. Comparing with the field's own message keeps the check
    // independent of the language.
    EXPECT_EQ(announced, form->detail(FieldName::email)->validationMessage());
    EXPECT_TRUE(isEditing(FieldName::firstName));
}

// Only the first name is valid. The security code is empty too and has the focus, but the email
// field stands before it and must get the alert and then the focus.
TEST_F(ResvanaProcessTests, AlertLeadsToFirstInvalidField)
{
    openForm();
    form->detail(FieldName::firstName)->setText("Ada");
    edit(FieldName::cvc);
    press(Qt::Key_Return);
    driver.tap(button("Reserve"));
    EXPECT_TRUE(driver.sees("Please check the email address."));
    driver.tap(button("OK"));
    driver.settle();
    EXPECT_TRUE(isEditing(FieldName::email));
}

TEST_F(ResvanaProcessTests, ExplainsWhyContactDetailsAreNeeded)
{
    openForm();
    const std::pair<QString, const char *> cases[] = {
        {FieldName::email, "We send your confirmation to this address."},
        {FieldName::telephone, "So that the property can reach you about your stay."}};
    for (const auto &[name, explanation] : cases) {
        // Searches within the row of the field, because another row has a button of the same name.
        driver.find(ViewQuery::identified(name)).find("More Info").tap();
        EXPECT_TRUE(driver.sees(explanation));
        driver.tap(button("OK"));
        EXPECT_FALSE(driver.sees(explanation));
    }
}

// Reloading must neither end the editing nor move the cursor: the second half of the address has
// to land right behind the first. The unfinished "ada@" must not be validated on the way.
TEST_F(ResvanaProcessTests, KeepsEditingWhenTableReloads)
{
    openForm();
    edit(FieldName::email);
    driver.type("ada@");
    form->reloadTable();
    driver.settle();
    driver.type("example.org");
    EXPECT_EQ(shownText(FieldName::email), "ada@example.org");
    EXPECT_FALSE(driver.sees("Please check the email address."));
}

// Text still being composed by an input method is not yet part of the field. A reload has to have
// it committed instead of dropping it.
TEST_F(ResvanaProcessTests, KeepsComposedTextWhenTableReloads)
{
    struct InputMethod : QPlatformInputContext
    {
        bool isValid() const override { return true; }
        void commit() override
        {
            // Answers a request to commit with the word being composed, as a real input method
            // does.
            QInputMethodEvent event;
            event.setCommitString("byron");
            UIApplication::shared().sendInputMethod(event);
        }
    } inputMethod;
    const ExperimentVariant capitalisesHolder("bp_improve_cc_validation", 1);
    openForm();
    edit(FieldName::cardHolder);
    driver.type("Ada ");
    UIApplication::shared().sendInputMethod(QInputMethodEvent("byron", {}));
    // In place during the reload alone. It points to a local object, so it has to be taken out
    // again before the test ends.
    QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = &inputMethod;
    form->reloadTable();
    QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = nullptr;
    driver.settle();
    driver.type("s");
    // "Ada " was typed, "byron" committed by the reload and "s" typed after it, all in capitals
    // through the experiment.
    EXPECT_EQ(shownText(FieldName::cardHolder), "ADA BYRONS");
}

TEST_F(ResvanaProcessTests, MasksCardNumberAndCapitalisesHolderInExperiment)
{
    const ExperimentVariant variant("bp_improve_cc_validation", 1);
    openForm();
    edit(FieldName::cardNumber);
    UITextField &number = *form->detail(FieldName::cardNumber)->textField();
    number.insertText("4111-1111-1111-1111");
    driver.type("2345");
    // The hyphens give way to groups of four. Of "2345" three digits fit, which makes 19 in all,
    // and the 5 is dropped.
    EXPECT_EQ(number.text(), "4111 1111 1111 1111 234");
    // Puts the cursor behind the first blank. Backspace then steps over the blank to position 4
    // and removes no digit, since the blank belongs to the mask.
    number.setSelectedRange({5, 0});
    press(Qt::Key_Backspace);
    EXPECT_EQ(number.text(), "4111 1111 1111 1111 234");
    EXPECT_EQ(number.selectedRange().start, 4);

    edit(FieldName::cardHolder);
    driver.type("Ada Byron");
    EXPECT_EQ(shownText(FieldName::cardHolder), "ADA BYRON");
}

TEST_F(ResvanaProcessTests, RefusedCardNumberLeadsToItsField)
{
    loadStay();
    fillInStay();
    // Changing the last digit breaks the number's checksum. It is set after fillInStay, so the
    // other details remain valid.
    stay->creditCard->number = "4111111111111112";
    openForm();
    form->confirmAndBook();
    driver.waitFor(button("OK")).tap();
    driver.settle();
    EXPECT_TRUE(isEditing(FieldName::cardNumber));
}

TEST_F(ResvanaProcessTests, StoresChosenBeds)
{
    loadStay();
    const RZRoomBlocks &rooms = stay->hotel()->rooms();
    // Not every room leaves the beds to the guest, so one that does is searched for.
    const auto room = std::ranges::find_if(
        rooms, [](const auto &each) { return BedPreference::userCanSelectBedConfiguration(*each); });
    ASSERT_NE(room, rooms.end());
    // Booked before the form opens, so that the stay has a booked room for the choice to be stored
    // in.
    stay->setBookedCount(1, **room);
    openForm();
    const auto beds = form->makeDetail({"bed_selection", ResvanaDetailType::BedSelection, true});
    beds->room = *room;
    // The row is added by hand and appears with the reload that follows.
    form->sections().front().rows.push_back(beds);
    form->reloadTable();
    edit("bed_selection");
    // The last option, so that with several on offer a preselected first one would not pass for
    // the choice.
    const QString choice = BedPreference(stay, *room, 0).options().last();
    driver.tap(button(choice));
    EXPECT_EQ(beds->text(), choice);
    EXPECT_TRUE(beds->bookedRoom()->preferredBedConfigurationIndex);
}

TEST_F(ResvanaProcessTests, OpensTermsPage)
{
    openForm();
    edit("resvana_terms");
    driver.waitFor("Your reservation is an agreement");
}

TEST_F(ResvanaProcessTests, OpensPageWhoseAddressHasNoLanguage)
{
    openForm();
    const auto link = form->detail("privacy_statement");
    // An absolute path replaces the path and query but keeps scheme and host, so the page is still
    // asked of the same server.
    link->detailsUrl = link->detailsUrl.resolved(QUrl("/general.html?tmpl=docs/reservation-check"));
    edit("privacy_statement");
    driver.waitFor("No room has been reserved");
}

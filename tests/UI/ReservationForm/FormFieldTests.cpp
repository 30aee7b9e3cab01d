/*
 * Drives the reservation form's fields through real screens and checks both the text in a field
 * and the value that reaches the reservation. The tablet tests put two fields into one
 * DoubleDetailCell and let a small delegate link them, so that finishing one field starts the
 * other. The phone tests build a ResvanaDetail without a cell and work its switch or picker
 * directly, and the last test covers the separate text editor. The fields write into the shared
 * stay, so a test sets up the stay before it shows or builds the field that reads from it.
 */
#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ReservationForm/Cells/PurposeOfTheTripTableViewCell.h"
#include "UI/ReservationForm/Fields/ResvanaDetail.h"
#include "UI/ReservationForm/Progress/ResvanaProgressStepsCell.h"
#include "UI/ReservationForm/Tablet/DoubleDetailCell.h"
#include "UI/ReservationForm/TextEditor/NewResvanaProcessTextEditorViewController.h"
#include "UI/ScreensUnderTest.h"

#include <QKeyEvent>

class DoubleDetailCellTests : public ScreensUnderTest
{
protected:
    using Type = ResvanaDetailType;

    // Chains the two fields of one cell.
    struct Section : Object, DoubleDetailCellDelegate
    {
        // Tab and Return end up here, so the focus circles between the two fields: left, right,
        // left again. Tests rely on this to type into the second field without tapping it.
        void shouldEditResvanaDetailAfter(const Detail &detail, DoubleDetailCell &cell) override
        {
            // The test is for the left field only, so a detail that is not the left one sends the
            // focus to the left.
            cell.actionEdit(detail == cell.detailLeft() ? cell.detailRight() : cell.detailLeft());
        }
        void didLeaveResvanaDetail(const Detail &detail, DoubleDetailCell &cell, bool) override
        {
            shouldEditResvanaDetailAfter(detail, cell);
        }
        // Collects the texts in the order in which editing ends, which lets a test check that a
        // field reported its end exactly once.
        void willEndEditingResvanaDetail(const Detail &detail, DoubleDetailCell &) override
        {
            finished += detail->text();
        }
        QStringList finished;
    };

    // Puts the cell under test below two other cells of the form and opens the table on a tablet.
    // The country names are plugged in first because the fields translate between names and codes,
    // and the delegate is set before any field can be edited.
    void show(const ResvanaDetailBase::Definition &left, const ResvanaDetailBase::Definition &right)
    {
        LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
        useTablet();
        cell->setDelegate(section);
        cell->setDetailLeft(std::make_shared<ResvanaDetailIPad>(left, stay));
        cell->setDetailRight(std::make_shared<ResvanaDetailIPad>(right, stay));
        const auto table = std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{
            std::make_shared<ResvanaProgressStepsCell>(), std::make_shared<PurposeOfTheTripTableViewCell>(), cell});
        table->setRowHeight(DoubleDetailCell::preferredHeight);
        const auto screen = std::make_shared<UIViewController>();
        screen->view()->setBackgroundColor(Qt::white);
        addConstrainedSubviews(*screen->view(), {table});
        // The table gets a position and a width but no height here; the 40 points keep its first
        // row away from the screen's upper edge.
        activate({table->top() == screen->view()->top() + 40, table->leading() == screen->view()->leading(),
                  table->width() == screen->view()->width()});
        driver.open(screen);
    }

    const std::shared_ptr<Resvana> stay = std::make_shared<Resvana>();
    const std::shared_ptr<Section> section = std::make_shared<Section>();
    const std::shared_ptr<DoubleDetailCell> cell = std::make_shared<DoubleDetailCell>();
};

TEST_F(DoubleDetailCellTests, RefusesToLeaveInvalidValueOnce)
{
    show({FieldName::email, Type::Email}, {FieldName::telephone, Type::Phone});
    // The address stops after the @, so the first Tab must show the message and keep the focus.
    // The following "example" is therefore added to the same text and gives "ada@example".
    driver.find(field("Email address")).type("ada@");
    driver.press(Qt::Key_Tab);
    driver.wait(0.5);
    Driver::saveScreenshot("form-tablet-invalid");
    EXPECT_TRUE(driver.sees("Please check the email address."));
    driver.type("example");
    driver.press(Qt::Key_Tab);
    // Two successful moves would lead back to the left field. The expected texts, with the digits
    // on the right, thus need one of these two Tabs to be refused.
    driver.press(Qt::Key_Tab);
    driver.type("12 34");
    EXPECT_EQ(cell->detailLeft()->text(), "ada@example");
    // The space typed in "12 34" is dropped from the phone number.
    EXPECT_EQ(cell->detailRight()->text(), "1234");
}

TEST_F(DoubleDetailCellTests, ChoosesCountryByTyping)
{
    show({FieldName::city, Type::Name}, {FieldName::country, Type::Country});
    driver.tap("Country");
    QString announced;
    // The observer writes to a local variable by reference. The variable is declared first, so it
    // outlives the subscription.
    const Subscription listens =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &note) { announced = note.info["text"].toString(); });
    // Five letters are enough to select the country, and it is announced before Return confirms
    // it.
    driver.type("portu");
    EXPECT_EQ(announced, "Portugal");
    Driver::saveScreenshot("form-tablet-countries");
    driver.press(Qt::Key_Return);
    EXPECT_EQ(cell->detailRight()->countryCode().code(), "pt");
    // Return ends the country field, and the delegate then moves on to the city, so "Faro" needs
    // no tap.
    EXPECT_EQ(section->finished, QStringList{"Portugal"});
    driver.type("Faro");
    EXPECT_EQ(cell->detailLeft()->text(), "Faro");
    // Without this, the last expectation would pass on the announcement left over from typing.
    announced.clear();
    driver.press(Qt::Key_Tab);
    driver.settle();
    EXPECT_EQ(announced, "Portugal");
}

TEST_F(DoubleDetailCellTests, GroupsPastedCardNumberAndTakesExpiryFromPopover)
{
    show({FieldName::cardNumber, Type::Number}, {FieldName::expiryDate, Type::ExpiryDate});
    driver.tap(field("Card number"));
    // Inserts the number in one piece, as pasting does. The hyphens have to give way to a space
    // after each four digits.
    cell->editingField()->insertText("4111-1111-1111-1111");
    EXPECT_EQ(cell->detailLeft()->text(), "4111 1111 1111 1111");
    driver.press(Qt::Key_Tab);
    driver.settle();
    driver.type("mar");
    Driver::saveScreenshot("form-tablet-expiry");
    driver.tap(button("Done"));
    EXPECT_EQ(stay->creditCard->expireMonth(), 3);
    // Only the expiry date is in the list: leaving the card number with Tab is not expected to
    // report an end of editing.
    EXPECT_EQ(section->finished, QStringList{cell->detailRight()->text()});
}

TEST_F(DoubleDetailCellTests, TakesTypedExpiryDate)
{
    // Fixes today's date before the field is shown, so that 2028 and 2029 stay in the future
    // whenever the test runs.
    Calendar::setNow(QDateTime({2027, 6, 15}, {12, 0}, Qt::UTC));
    show({FieldName::cardNumber, Type::Number}, {FieldName::expiryDate, Type::ExpiryDate});
    // Sends one key event for each character. Backspace and Return need their key codes, while
    // other characters travel as text with key 0, which also lets non-Latin digits through.
    const auto press = [](QChar character) {
        const int key = character == '\b' ? Qt::Key_Backspace : character == '\r' ? Qt::Key_Return : 0;
        UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, key, Qt::NoModifier, character));
    };
    struct Case
    {
        const char *typed;
        int month; // of 2029
        const char *language = "en";
    };
    // Each entry has to end in 2029. "1229" splits into 12 and 29, but "129" into 1 and 29. "29"
    // alone changes the year and keeps month 12 from the starting date. In "1329\b\b\b229" three
    // backspaces leave "1", and the rest makes it "1229". In "13/29\r11/29" month 13 must not be
    // accepted by the first Return, so that the second entry still reaches the field.
    for (const auto &[typed, month, language] : std::initializer_list<Case>{
             {"12/29", 12},
             {"1229", 12},
             {"12/2029", 12},
             {"1/29", 1},
             {"129", 1},
             {"29", 12},
             {"2029-10", 10},
             {"mar 2029", 3},
             {"١١/٢٩", 11},
             {"11/29", 11, "ja"},
             {"11\b0/29", 10},
             {"10/28\b9", 10},
             {"12/28 29", 12},
             {"13/29\r11/29", 11},
             {"1329\b\b\b229", 12},
         }) {
        // Set for every case, because the Japanese one would otherwise affect those after it.
        speak(language);
        driver.settle();
        // Starts each case from December 2028, so a result of 2029 cannot be left over from the
        // case before.
        editableCreditCard(*stay).expirationDate = QDate(2028, 12, 1);
        cell->actionEdit(cell->detailRight());
        driver.settle();
        for (const QChar character : QString(typed))
            press(character);
        press('\r');
        driver.settle();
        EXPECT_EQ(stay->creditCard->expirationDate.toString("M/yyyy"), QString("%1/2029").arg(month)) << typed;
        // The final Return must also close the popover; the typed text names the failing case.
        EXPECT_FALSE(driver.sees(button("Done"))) << typed;
    }
}

TEST_F(DoubleDetailCellTests, TakesSmokingPreferenceOfRoomFromPopover)
{
    const auto room = std::make_shared<RZRoomBlock>(offer("twin", {100, 200}));
    // Two booked rooms give two instances, with indexes 0 and 1.
    stay->setBookedCount(2, *room);
    show({FieldName::guestName, Type::Name},
         ResvanaDetailBase::Definition::textRow("Smoking", Type::SmokingPreference));
    // The field edits one instance of one room, so it needs both room and index before its picker
    // opens. Index 1 means that only the second instance may change.
    cell->detailRight()->room = room;
    cell->detailRight()->roomIndex = 1;
    cell->showPickerForSmokingPreference(true);
    driver.tap("Smoking");
    driver.settle();
    // One step down from the initial row reaches the smoking preference.
    driver.press(Qt::Key_Down);
    driver.settle();
    Driver::saveScreenshot("form-tablet-smoking");
    driver.tap(button("Done"));
    EXPECT_EQ(stay->bookedRoomInstanceForRoom(*room, 0)->smokingPreference, SmokingPreference::None);
    EXPECT_EQ(stay->bookedRoomInstanceForRoom(*room, 1)->smokingPreference, SmokingPreference::Smoking);
    EXPECT_EQ(section->finished, QStringList{translatedStringForTag("prefer_smoking_room")});
}

class PhoneFieldTests : public ScreensUnderTest
{
protected:
    const std::shared_ptr<Resvana> stay = std::make_shared<Resvana>();
};

TEST_F(PhoneFieldTests, SwitchStartsFromReservationAndWritesToIt)
{
    // Set before the field is built, since its switch has to start from this value.
    stay->requestInvoice = true;
    ResvanaDetail invoice(ResvanaDetail::Definition::textRow("Invoice", ResvanaDetailType::RequestInvoice), stay);
    EXPECT_TRUE(invoice.onOffSwitch()->isOn());
    invoice.setOn(false);
    EXPECT_FALSE(stay->requestInvoice);
}

TEST_F(PhoneFieldTests, CompanyCountryLeavesGuestCountryAlone)
{
    LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
    stay->guestDetails.country = CountryCode("gb");
    ResvanaDetail country({FieldName::companyCountry, ResvanaDetailType::Country}, stay);
    country.setText("Portugal");
    // Goes from text to picker and back to the field, which is the path of a picked country.
    // "Portugal" must arrive as "pt" in the field while the guest's own "gb" stays.
    country.picker()->updatePickerFromResvanaDetail(country);
    country.picker()->updateResvanaDetailFromPicker(country);
    EXPECT_EQ(country.countryCode().code(), "pt");
    EXPECT_EQ(stay->guestDetails.country.code(), "gb");
}

TEST_F(PhoneFieldTests, PickedCountryFollowsLanguage)
{
    LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
    ResvanaDetail country({FieldName::country, ResvanaDetailType::Country}, stay);
    country.setText("Germany");
    country.picker()->updatePickerFromResvanaDetail(country);
    // The language changes after a country was picked, so the field has to translate its text from
    // the stored choice and then understand "Frankreich" as typed German.
    speak("de");
    country.updateTexts();
    EXPECT_EQ(country.text(), "Deutschland");
    country.setText("Frankreich");
    country.picker()->updatePickerFromResvanaDetail(country);

    UIPickerView &wheel = *country.pickerView();
    // Reports the row that is already selected, as if the user had turned the wheel to it. The
    // picker view must be its own delegate, or this cast throws.
    dynamic_cast<UIPickerViewDelegate &>(wheel).pickerViewDidSelectRow(wheel, wheel.selectedRowInComponent(0), 0);
    EXPECT_EQ(country.countryCode().code(), "fr");
}

TEST_F(PhoneFieldTests, TextEditorRefusesChangeBeyondLimit)
{
    QString result;
    const auto editor = std::make_shared<NewResvanaProcessTextEditorViewController>();
    editor->setSubtitle("Your request");
    editor->setText("12345678");
    editor->maximumTextLength = 10;
    editor->completion = [&](const QString &text) { result = text; };
    driver.open(std::make_shared<ResvanaNavigationController>(editor));
    UITextView &text = driver.find(field("Your request")).view<UITextView>();
    // Eight characters plus three would be 11, over the limit of 10, and the whole change is
    // refused instead of being cut. The next one replaces two characters with four, and 8 - 2 + 4
    // = 10 still fits.
    EXPECT_FALSE(text.replace({8, 0}, "abc"));
    EXPECT_TRUE(text.replace({0, 2}, "abcd"));
    Driver::saveScreenshot("form-text-editor");
    driver.tap(button("Done"));
    EXPECT_EQ(result, "abcd345678");
}

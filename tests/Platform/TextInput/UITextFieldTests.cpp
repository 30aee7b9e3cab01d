/*
 * Exercises single-line text editing through touches, keys, the mouse, the edit menu and input
 * method events. Most checks compare the field's text and its selected range, a start and a length
 * in which length 0 means a caret. Listener is the delegate of the fields made by addField; it
 * logs callbacks into one list and can refuse or replace what it is asked about. The pasteboard,
 * the menu and the mouse pointer are shared objects, so a test has to put them into the state it
 * needs before it acts.
 */
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Editing/MouseEditing.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/TextInput/TextInputFixture.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Gestures/MousePointer.h"

#include <QInputMethodEvent>

namespace {

// Records the delegate callbacks.
class Listener : public Object, public UITextFieldDelegate
{
public:
    bool textFieldShouldBeginEditing(UITextField &) override { return note("should begin", allowsBeginning); }
    void textFieldDidBeginEditing(UITextField &) override { note("did begin"); }
    bool textFieldShouldEndEditing(UITextField &) override { return note("should end", allowsEnding); }
    void textFieldDidEndEditing(UITextField &) override { note("did end"); }
    bool textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                const QString &text) override
    {
        // Written as start+length and the new text, so typing "a" into an empty field gives "0+0
        // a": nothing replaced at position 0.
        note(QStringLiteral("%1+%2 %3").arg(range.start).arg(range.length).arg(text));
        return decide ? decide(field, range, text) : true;
    }
    bool textFieldShouldReturn(UITextField &) override { return note("return"); }

    // Logs and passes the answer through, which lets a callback record itself and reply in one
    // expression.
    bool note(const QString &what, bool answer = true)
    {
        notes << what;
        return answer;
    }
    // Empties the list while returning it, so each check sees just what happened since the one
    // before.
    QStringList events() { return std::exchange(notes, {}); }

    QStringList notes;
    bool allowsBeginning = true, allowsEnding = true;
    // Optional: while it is empty, changes to the text are accepted.
    std::function<bool(UITextField &, const TextRange &, const QString &)> decide;
};

class UITextFieldTests : public TextInputFixture
{
protected:
    // The pasteboard outlives a single test. Text left there by an earlier one would make Paste
    // available where a test expects it not to be.
    UITextFieldTests() { UIPasteboard::general().setString({}); }

    std::shared_ptr<UITextField> addField(double y = 100)
    {
        auto field = add<UITextField>({20, y, 200, 30});
        field->setDelegate(listener);
        return field;
    }
    // The middle of a character's left edge, in the window.
    QPointF pointAt(const UITextField &field, qsizetype position)
    {
        return field.convertPointTo(field.caretRectForPosition(position).center(), nullptr);
    }
    void doubleTap(const QPointF &point)
    {
        finger(UITouchPhase::Began, point);
        finger(UITouchPhase::Ended, point);
        tap(point);
    }

    std::shared_ptr<Listener> listener = std::make_shared<Listener>();
};

} // namespace

TEST_F(UITextFieldTests, CallsDelegateInOrder)
{
    // Both fields report to the same listener, so their callbacks appear in one sequence.
    const auto field = addField(), next = addField(200);
    field->on(AllEditingEvents, [&] { listener->note("event"); });
    const auto note = [&](const Notification &) { listener->note("notice"); };
    const auto watching = NotificationCenter::observe(UITextFieldTextDidChangeNotification, field.get(), note);
    tap({100, 115});
    EXPECT_EQ(listener->events(), QStringList({"should begin", "did begin", "event"}));
    type("a");
    press(Qt::Key_Return);
    // Return asks the delegate and sends an event but changes no text, hence no second "notice".
    EXPECT_EQ(listener->events(), QStringList({"0+0 a", "event", "notice", "return", "event"}));
    next->becomeFirstResponder();
    // The new field asks for permission before the old one is asked to let go, so a refusal by
    // either leaves the focus where it was. "event" comes from the old field, since next has no
    // event handler.
    EXPECT_EQ(listener->events(), QStringList({"should begin", "should end", "did end", "event", "did begin"}));

    listener->allowsEnding = false;
    EXPECT_FALSE(window->endEditing());
    EXPECT_FALSE(field->becomeFirstResponder());
    EXPECT_TRUE(next->isFirstResponder());
    // With true the window ends editing although the delegate still answers no.
    EXPECT_TRUE(window->endEditing(true));
    listener->allowsBeginning = false;
    EXPECT_FALSE(field->becomeFirstResponder());
}

TEST_F(UITextFieldTests, DelegateCanRejectOrReplaceChange)
{
    const auto field = addField();
    field->becomeFirstResponder();
    // Covers the three possible outcomes. "-" is dropped, "4" is refused after the delegate has
    // put in its own text, and anything else goes in unchanged. Typing "1-24x" gives "1", "1",
    // "12", "12four " and "12four x". The x lands behind the space because setText moves the caret
    // to the end, which is also why the caret finishes at 8.
    listener->decide = [](UITextField &field, const TextRange &range, const QString &text) {
        if (text == "-")
            return false;
        if (text != "4")
            return true;
        field.setText(field.text().left(range.start) + "four ");
        return false;
    };
    type("1-24x");
    EXPECT_EQ(field->text(), "12four x");
    EXPECT_EQ(field->selectedRange(), TextRange({8, 0}));
}

TEST_F(UITextFieldTests, KeysMoveSelectAndDelete)
{
    constexpr auto ctrl = Qt::ControlModifier, shift = Qt::ShiftModifier;
    // The family emoji is several code points joined into one visible character. Backspace has to
    // remove it whole, so "a" remains and not a piece of the emoji.
    const QString english = "one two three", hebrew = "שלום עולם", family = "a👨‍👩‍👧";
    // Each case sets a text and a selection, presses one key and states the result. With {4, 3}
    // selected, Left and Right collapse the selection to its edges, 4 and 7, instead of moving a
    // further step; with Shift the end moves on and the length becomes 4. In Hebrew, Left goes
    // forward in the text, from 0 to 1. Ctrl+Right from 1 stops at the end of the word, 3, while
    // Ctrl+Left from 9 stops at the start of its word, 8. Ctrl+Backspace at 7 removes "two" and
    // keeps the spaces on both sides.
    const struct
    {
        QString text;
        TextRange selection;
        int key;
        Qt::KeyboardModifiers modifiers;
        QString textAfter;
        TextRange selectionAfter;
    } cases[] = {
        {english, {3, 0}, Qt::Key_Left, {}, english, {2, 0}},
        {english, {4, 3}, Qt::Key_Left, {}, english, {4, 0}},
        {english, {0, 3}, Qt::Key_Left, {}, english, {0, 0}},
        {english, {4, 3}, Qt::Key_Right, {}, english, {7, 0}},
        {english, {4, 3}, Qt::Key_Right, shift, english, {4, 4}},
        {english, {1, 0}, Qt::Key_Right, ctrl, english, {3, 0}},
        {english, {9, 0}, Qt::Key_Left, ctrl, english, {8, 0}},
        {english, {5, 0}, Qt::Key_Home, shift, english, {0, 5}},
        {english, {5, 0}, Qt::Key_End, {}, english, {13, 0}},
        {english, {5, 0}, Qt::Key_A, ctrl, english, {0, 13}},
        {hebrew, {0, 0}, Qt::Key_Left, {}, hebrew, {1, 0}},
        {hebrew, {2, 0}, Qt::Key_Right, {}, hebrew, {1, 0}},
        {english, {3, 0}, Qt::Key_Backspace, {}, "on two three", {2, 0}},
        {english, {0, 0}, Qt::Key_Backspace, {}, english, {0, 0}},
        {english, {3, 1}, Qt::Key_Backspace, {}, "onetwo three", {3, 0}},
        {english, {3, 0}, Qt::Key_Delete, {}, "onetwo three", {3, 0}},
        {english, {7, 0}, Qt::Key_Backspace, ctrl, "one  three", {4, 0}},
        {family, {family.size(), 0}, Qt::Key_Backspace, {}, "a", {1, 0}},
    };
    const auto field = addField();
    field->becomeFirstResponder();
    for (const auto &one : cases) {
        field->setText(one.text);
        // The selection has to follow the text, because setText moves the caret.
        field->setSelectedRange(one.selection);
        press(one.key, one.modifiers);
        EXPECT_EQ(field->text(), one.textAfter) << one.key;
        EXPECT_EQ(field->selectedRange(), one.selectionAfter) << qPrintable(one.text) << " " << one.key;
    }
}

TEST_F(UITextFieldTests, UndoesWordByWord)
{
    const auto field = addField();
    field->becomeFirstResponder();
    type("two words");
    press(Qt::Key_Backspace);
    press(Qt::Key_Backspace);
    // The two deletions count as one step, so the first undo restores "two words". The next ones
    // take back a word each, giving "two " and then "". The fourth finds nothing left to undo and
    // must change nothing.
    for (const char *expected : {"two words", "two ", "", ""}) {
        press(Qt::Key_Z, Qt::ControlModifier);
        EXPECT_EQ(field->text(), expected);
    }
    press(Qt::Key_Z, Qt::ControlModifier | Qt::ShiftModifier);
    EXPECT_EQ(field->text(), "two ");
    // Typing after an undo drops what could still be redone, so the redo below leaves "two x"
    // alone instead of bringing "words" back.
    type("x");
    press(Qt::Key_Z, Qt::ControlModifier | Qt::ShiftModifier);
    EXPECT_EQ(field->text(), "two x");
}

TEST_F(UITextFieldTests, TouchesPlaceCaretSelectWordAndDragHandles)
{
    const auto field = addField();
    field->setText("Hotel am Meer");
    tap(pointAt(*field, 2));
    EXPECT_EQ(field->selectedRange(), TextRange({2, 0}));
    EXPECT_FALSE(UIMenuController::shared().isMenuVisible());
    // Tapping where the caret already stands shows the menu; the first tap merely placed the
    // caret.
    tap(pointAt(*field, 2));
    EXPECT_TRUE(UIMenuController::shared().isMenuVisible());

    // Position 7 is inside "am", which starts at 6 and has 2 characters.
    doubleTap(pointAt(*field, 7));
    EXPECT_EQ(field->selectedRange(), TextRange({6, 2}));
    EXPECT_TRUE(UIMenuController::shared().isMenuVisible());
    // The handles are gripped 10 points away from the middle of the line, the end handle below it
    // and the start handle above. Dragging the end from 8 to 13 gives {6, 7}, and dragging the
    // start from 6 to 0 then gives {0, 13}.
    const QPointF below(0, 10);
    drag({pointAt(*field, 8) + below, pointAt(*field, 10) + below, pointAt(*field, 13) + below});
    EXPECT_EQ(field->selectedRange(), TextRange({6, 7}));
    drag({pointAt(*field, 6) - below, pointAt(*field, 0) - below});
    EXPECT_EQ(field->selectedRange(), TextRange({0, 13}));

    finger(UITouchPhase::Began, pointAt(*field, 4));
    // Holding the finger still for 0.6 seconds turns the touch into a long press. From then on the
    // caret follows the finger, and the menu appears once it lifts.
    Clock::advance(0.6);
    finger(UITouchPhase::Moved, pointAt(*field, 3));
    EXPECT_EQ(field->selectedRange(), TextRange({3, 0}));
    finger(UITouchPhase::Ended, pointAt(*field, 3));
    EXPECT_TRUE(UIMenuController::shared().isMenuVisible());
}

TEST_F(UITextFieldTests, EditMenuOffersAndPerformsAvailableActions)
{
    const auto field = addField();
    field->setText("Hotel");
    doubleTap(pointAt(*field, 2));
    EXPECT_FALSE(field->canPerformAction(UIEditAction::Paste));
    tapKeys({"Cut"});
    EXPECT_EQ(field->text(), "");
    EXPECT_EQ(UIPasteboard::general().string(), "Hotel");
    EXPECT_FALSE(UIMenuController::shared().isMenuVisible());

    UIPasteboard::general().setString("two\nlines\r\n");
    // The emptied field is still being edited and its caret has just one place to be, so a single
    // tap hits the caret and brings up the menu.
    tap({30, 115});
    tapKeys({"Paste"});
    // A line break inside the pasted text becomes a space, and the one at the end disappears,
    // since the field holds a single line.
    EXPECT_EQ(field->text(), "two lines");
    tap(pointAt(*field, 1));
    tap(pointAt(*field, 1));
    // "Select" picks the word at the caret and leaves the menu open, now offering "Select All" to
    // widen the selection before copying.
    tapKeys({"Select", "Select All", "Copy"});
    EXPECT_EQ(UIPasteboard::general().string(), "two lines");
}

TEST_F(UITextFieldTests, EmailFieldsTakeOnlyTheAddressOfACopiedText)
{
    const auto field = addField();
    field->setKeyboardType(UIKeyboardType::EmailAddress);
    field->becomeFirstResponder();
    // The address comes wrapped in white space, in invisible direction and zero-width characters
    // with a mailto: prefix, in angle brackets after a name, behind a label, and with full-width
    // letters. The case of "Ada+Trip" must survive in all of them.
    for (const char *copied :
         {" Ada+Trip@example.com\r\n", "\u202Amailto:Ada+Trip@example.com\u200B", "Ada Byron <Ada+Trip@example.com>",
          "Email: Ada+Trip@example.com", "Ada+Trip＠ｅｘａｍｐｌｅ．com"}) {
        UIPasteboard::general().setString(copied);
        // Selecting everything makes the paste replace the previous result instead of adding to
        // it.
        field->selectAll();
        press(Qt::Key_V, Qt::ControlModifier);
        EXPECT_EQ(field->text(), "Ada+Trip@example.com") << copied;
    }
    field->setText({});
    type("ada @b.de");
    EXPECT_EQ(field->text(), "ada@b.de");
}

TEST_F(UITextFieldTests, SecureTextIsNeverExposed)
{
    const auto field = addField();
    field->setSecureTextEntry(true);
    field->becomeFirstResponder();
    type("pass word");
    field->selectAll();
    UIPasteboard::general().setString("before");
    // Neither key may touch the pasteboard, and cutting must not delete the text either, as it
    // would then be lost without a copy.
    press(Qt::Key_C, Qt::ControlModifier);
    press(Qt::Key_X, Qt::ControlModifier);
    EXPECT_EQ(UIPasteboard::general().string(), "before");
    EXPECT_EQ(field->text(), "pass word");

    // One dot for each of the nine characters of "pass word", the space included: the length may
    // be known, the content may not.
    const QString dots(9, u'•');
    EXPECT_EQ(field->accessibilityValue(), dots);
    EXPECT_EQ(field->inputMethodQuery(Qt::ImSurroundingText), dots);
    EXPECT_EQ(field->inputMethodQuery(Qt::ImCurrentSelection), dots);
    EXPECT_TRUE(field->inputMethodQuery(Qt::ImHints).toInt() & Qt::ImhSensitiveData);
    // Selecting a word would reveal where the spaces are.
    for (const auto &selectWord : std::initializer_list<std::function<void()>>{
             [&] { field->select(); }, [&] { doubleTap(pointAt(*field, 1)); },
             [&] { press(Qt::Key_Right, Qt::ControlModifier | Qt::ShiftModifier); }}) {
        // Starting at 0, a selection by words would stop at {0, 4} and give the space away. All
        // three ways of selecting must therefore take the whole text, {0, 9}.
        field->setSelectedRange({0, 0});
        selectWord();
        EXPECT_EQ(field->selectedRange(), TextRange({0, 9}));
    }
}

TEST_F(UITextFieldTests, InputMethodsComposeAtTheCaret)
{
    const auto field = addField();
    field->becomeFirstResponder();
    type("ab");
    field->setSelectedRange({1, 0});
    const double before = field->caretRectForPosition(1).x();
    field->showMenu();
    // An event that neither composes nor commits anything must leave the menu open; the composing
    // one after it closes the menu.
    UIApplication::shared().sendInputMethod(QInputMethodEvent());
    EXPECT_TRUE(UIMenuController::shared().isMenuVisible());
    UIApplication::shared().sendInputMethod(QInputMethodEvent("nihao", {}));
    EXPECT_FALSE(UIMenuController::shared().isMenuVisible());
    EXPECT_EQ(field->text(), "ab");
    // The composition is drawn at the caret without being part of text(). The caret's rectangle
    // for position 1 therefore moves right by the width of "nihao" while the text stays "ab".
    EXPECT_GT(field->caretRectForPosition(1).x(), before + 20);
    QInputMethodEvent commit;
    commit.setCommitString("你好");
    UIApplication::shared().sendInputMethod(commit);
    EXPECT_EQ(field->text(), "a你好b");
    // The caret was at 1 and the committed text is two characters long, which makes 3.
    EXPECT_EQ(field->inputMethodQuery(Qt::ImCursorPosition), 3);

    QInputMethodEvent correction;
    // Replaces 2 characters starting 2 before the caret. From position 3 that is the range from 1
    // to 3, just the text committed above, so "a你好b" becomes "axb".
    correction.setCommitString("x", -2, 2);
    UIApplication::shared().sendInputMethod(correction);
    EXPECT_EQ(field->text(), "axb");

    field->setText({});
    // hasText counts a composition in progress, although text() leaves it out. Cancelling the
    // composition with an empty string makes the field empty again.
    for (const QString composed : {"nihao", ""}) {
        UIApplication::shared().sendInputMethod(QInputMethodEvent(composed, {}));
        EXPECT_EQ(field->hasText(), !composed.isEmpty());
    }
}

TEST_F(UITextFieldTests, NumberFieldsTakeDigitsOfEveryScript)
{
    const auto field = addField();
    field->becomeFirstResponder();
    // The same input mixes full-width and Arabic digits with a full-width plus sign. The phone
    // keyboard type turns them into ASCII, and the default type keeps them as typed.
    for (const auto &[keyboard, text] :
         {std::pair{UIKeyboardType::PhonePad, "+49 (0)30"}, {UIKeyboardType::Default, "＋٤٩ (٠)３０"}}) {
        field->setText({});
        field->setKeyboardType(keyboard);
        type("＋٤٩ (٠)３０");
        EXPECT_EQ(field->text(), text);
    }
}

TEST_F(UITextFieldTests, KeepsCaretVisibleInLongLine)
{
    const auto field = addField();
    // One text runs left to right and the other right to left, so the line has to scroll from
    // opposite sides. Going End, Home, End checks both ends and the way back.
    for (const QString text :
         {"A name that is much longer than its field", "שם ארוך הרבה יותר מהשדה שבו הוא כתוב ועוד"}) {
        field->setText({});
        field->becomeFirstResponder();
        type(text);
        for (const int key : {Qt::Key_End, Qt::Key_Home, Qt::Key_End}) {
            press(key);
            window->layoutIfNeeded();
            const QRectF caret = field->caretRectForPosition(field->selectionCursor());
            EXPECT_TRUE(field->bounds().contains(caret)) << qPrintable(text) << caret.x();
        }
        field->resignFirstResponder();
    }
}

TEST_F(UITextFieldTests, TabMovesFocusInReadingOrder)
{
    // The fields are created in another order than they have on screen, so passing depends on
    // their positions: top to bottom, then left to right within the row at 200. Tab wraps from
    // last to first, and Backtab wraps the other way.
    const auto last = addField(300), first = addField(100), right = addField(200), left = addField(200);
    left->setFrame({20, 200, 100, 30});
    right->setFrame({130, 200, 100, 30});
    first->becomeFirstResponder();
    for (const auto &next : {left, right, last, first}) {
        press(Qt::Key_Tab);
        EXPECT_TRUE(next->isFirstResponder()) << next->frame().y();
    }
    press(Qt::Key_Backtab);
    EXPECT_TRUE(last->isFirstResponder());
}

TEST_F(UITextFieldTests, TabSelectsTheTextThatItLeadsTo)
{
    const auto first = addField(), second = addField(200);
    second->setText("Ada");
    first->becomeFirstResponder();
    press(Qt::Key_Tab);
    // Tab selected "Ada" on arrival, so the typed letter replaces it instead of being added.
    type("B");
    EXPECT_EQ(second->text(), "B");
}

TEST_F(UITextFieldTests, MouseSelectsByDraggingShiftAndThreeClicks)
{
    const auto field = addField();
    field->setText("Rome and Paris");
    // Lays out first, because the caret's position is read from a field whose text or scrolling
    // may just have changed.
    const auto at = [&](qsizetype position) {
        window->layoutIfNeeded();
        return field->convertPointTo(field->caretRectForPosition(position).center(), nullptr);
    };
    // While the pointer counts as pressed, touches edit as a mouse does: a drag from 5 to 8
    // selects {5, 3}, and no menu follows.
    MousePointer::shared().isPressed = true;
    tap(at(0));
    EXPECT_TRUE(field->isFirstResponder());
    drag({at(5), at(8)});
    EXPECT_EQ(field->selectedRange(), TextRange({5, 3}));
    EXPECT_FALSE(UIMenuController::shared().isMenuVisible());

    driver.wait(1);
    MousePointer::shared().holdsShift = true;
    tap(at(14));
    // A click with Shift keeps the fixed end of the selection at 5 and moves the other to 14, so
    // the length is 9.
    EXPECT_EQ(field->selectedRange(), TextRange({5, 9}));
    MousePointer::shared().holdsShift = false;
    // Three clicks in a row select the whole line, all 14 characters, and not just the word at 6.
    for (int clicks = 0; clicks < 3; ++clicks)
        driver.tap(at(6));
    EXPECT_EQ(field->selectedRange(), TextRange({0, 14}));

    EXPECT_TRUE(pressTextWithButton(Qt::RightButton, at(3)));
    EXPECT_TRUE(UIMenuController::shared().isMenuVisible());
}

TEST_F(UITextFieldTests, TheClearButtonEmptiesAndTakesTheFocus)
{
    const auto field = addField();
    field->setClearButtonMode(UITextFieldViewMode::Always);
    field->setText("Paris");
    tapKeys({"Clear text"});
    EXPECT_EQ(field->text(), "");
    EXPECT_TRUE(field->isFirstResponder());
    // Clearing on begin takes effect when editing starts, so the field has to lose the focus that
    // the clear button gave it.
    field->resignFirstResponder();
    field->setText("Rome");
    field->setClearsOnBeginEditing(true);
    field->becomeFirstResponder();
    EXPECT_EQ(field->text(), "");
}

TEST_F(UITextFieldTests, RemovingFieldHidesKeyboard)
{
    const auto field = addField();
    field->becomeFirstResponder();
    EXPECT_FALSE(UIKeyboard::shared().frame().isEmpty());
    field->removeFromSuperview();
    // Removal ends editing properly, with the delegate told, before the keyboard is checked.
    EXPECT_EQ(listener->events().back(), "did end");
    EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
}

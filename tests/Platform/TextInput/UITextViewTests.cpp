/*
 * Tests multi-line text: scrolling to the caret, moving between lines, sizing to the content,
 * attributes of typed text and read-only use. The fixture supplies the window and the keyboard,
 * and the tests add the views they need. Positions are offsets into the whole text in which a line
 * break counts as one character. Where a test reads geometry after a change, it lays out the
 * window first.
 */
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/TextInputFixture.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/TextInput/UITextView.h"

namespace {

class UITextViewTests : public TextInputFixture
{
protected:
    QPointF pointAt(const UITextView &view, qsizetype position)
    {
        return view.convertPointTo(view.caretRectForPosition(position).center(), nullptr);
    }
};

class LinkListener : public Object, public UITextViewDelegate
{
public:
    bool textViewShouldInteractWithURL(UITextView &, const QUrl &url, const TextRange &range) override
    {
        // Logs the address with the range it covers in the text, as "address start+length".
        followed << QStringLiteral("%1 %2+%3").arg(url.toString()).arg(range.start).arg(range.length);
        // Declining keeps the view from opening the link itself.
        return false;
    }
    QStringList followed;
};

} // namespace

TEST_F(UITextViewTests, KeepsCaretVisibleWhileTyping)
{
    const auto view = add<UITextView>({20, 40, 200, 100});
    view->becomeFirstResponder();
    for (int line = 0; line < 12; ++line) {
        type("line");
        press(Qt::Key_Return);
    }
    window->layoutIfNeeded();
    EXPECT_EQ(view->text().count('\n'), 12);
    EXPECT_TRUE(view->bounds().contains(view->caretRectForPosition(view->text().size())));
    // Twelve returns put the caret on a thirteenth, empty line. That is more than a view 100
    // points high can show, so it must have scrolled.
    EXPECT_GT(view->contentOffset().y(), 50);
    press(Qt::Key_Home, Qt::ControlModifier);
    window->layoutIfNeeded();
    EXPECT_EQ(view->contentOffset().y(), 0);
}

TEST_F(UITextViewTests, ArrowKeysMoveBetweenLines)
{
    const auto view = add<UITextView>({20, 40, 300, 100});
    view->setText("first\n\nthe third line");
    view->becomeFirstResponder();
    view->setSelectedRange({3, 0});
    // The lines start at 0, 6 and 7. Down from 3 reaches the empty line, whose one position is 6,
    // then the start of the third line, 7. With no line further down, the last press goes to the
    // end of the text, 21.
    for (const qsizetype expected : {6, 7, 21}) {
        press(Qt::Key_Down);
        EXPECT_EQ(view->selectionCursor(), expected);
    }
    press(Qt::Key_Home);
    EXPECT_EQ(view->selectionCursor(), 7);
    press(Qt::Key_Up, Qt::ShiftModifier);
    press(Qt::Key_Up, Qt::ShiftModifier);
    // The selection stays anchored at 7 while its other end goes up through 6 to 0.
    EXPECT_EQ(view->selectedRange(), TextRange({0, 7}));
}

TEST_F(UITextViewTests, FitsItsTextWhenScrollingIsDisabled)
{
    const auto view = add<UITextView>({0, 0, 0, 0});
    view->setScrollEnabled(false);
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    // No constraint fixes the bottom or the height, so the height has to come from the text.
    activate({
        view->leading() == window->leading(),
        view->trailing() == window->trailing(),
        view->top() == window->top(),
    });
    view->setText("one line");
    window->layoutIfNeeded();
    const double oneLine = view->bounds().height();
    view->becomeFirstResponder();
    type("\nand another one that is so long that it has to go on below, since no screen is as wide as that");
    window->layoutIfNeeded();
    // Takes off the 16 points of the height that do not grow with the number of lines. The typed
    // text adds a line that wraps once, so two line heights are added: a first height of 36 would
    // give lines of 20 and a total of 76.
    const double line = oneLine - 16;
    EXPECT_NEAR(view->bounds().height(), oneLine + 2 * line, 3);
}

TEST_F(UITextViewTests, TypedTextUsesAdjacentOrTypingAttributes)
{
    const auto view = add<UITextView>({20, 40, 300, 100});
    view->setAttributedText(AttributedString("red", {.color = QColor(Qt::red)}));
    view->becomeFirstResponder();
    type("!");
    // Index 3 is the "!", which takes its colour from the character before it.
    EXPECT_EQ(view->attributedText().attributesAt(3).color, QColor(Qt::red));
    view->setTypingAttributes({.color = QColor(Qt::blue)});
    type("ab");
    // Index 5 is the "b": typing attributes hold for more than the first character typed.
    EXPECT_EQ(view->attributedText().attributesAt(5).color, QColor(Qt::blue));
    view->setSelectedRange({1, 0});
    type("x");
    // Moving the caret gives up the typing attributes, so the "x" is red like its neighbour and
    // not blue.
    EXPECT_EQ(view->attributedText().attributesAt(1).color, QColor(Qt::red));
}

TEST_F(UITextViewTests, ReadOnlyTextSupportsCopyAndLinks)
{
    const auto view = add<UITextView>({20, 40, 300, 100});
    const auto listener = std::make_shared<LinkListener>();
    view->setDelegate(listener);
    view->setText("See www.example.com/stay, or ask.");
    view->setEditable(false);
    view->setDetectsLinks(true);
    window->layoutIfNeeded();
    tap(pointAt(*view, 10));
    // The link gets the scheme that the text lacks, while its range still describes the text as
    // written: 20 characters from 4, without the comma.
    EXPECT_EQ(listener->followed, QStringList("http://www.example.com/stay 4+20"));
    tap(pointAt(*view, 31));
    EXPECT_FALSE(view->isFirstResponder());

    finger(UITouchPhase::Began, pointAt(*view, 31));
    // A long press selects the word "ask" at 29 even though the text is read-only, whereas the
    // plain tap before it did not take the focus.
    Clock::advance(0.6);
    finger(UITouchPhase::Ended, pointAt(*view, 31));
    EXPECT_EQ(view->selectedRange(), TextRange({29, 3}));
    EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
    EXPECT_TRUE(UIMenuController::shared().isMenuVisible());
    EXPECT_FALSE(view->canPerformAction(UIEditAction::Cut));
    type("x");
    // 33 is the length of the original text, so the typed letter was ignored.
    EXPECT_EQ(view->text().size(), 33);
}

TEST_F(UITextViewTests, TabLeavesReadOnlyText)
{
    const auto view = add<UITextView>({20, 40, 300, 100});
    view->setEditable(false);
    view->becomeFirstResponder();
    press(Qt::Key_Tab);
    // With nowhere else to go, Tab leaves the focus on the view; it moves once a field exists.
    EXPECT_TRUE(view->isFirstResponder());
    const auto field = add<UITextField>({20, 200, 300, 30});
    press(Qt::Key_Tab);
    EXPECT_TRUE(field->isFirstResponder());
}

TEST_F(UITextViewTests, FitsItsTextAtFractionalScale)
{
    const auto view = add<UITextView>({});
    view->setScrollEnabled(false);
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    view->setText(QString("Breakfast is served in the garden from seven to eleven. ").repeated(20));
    activate({
        view->leading() == window->leading() + 10,
        view->trailing() == window->trailing() - 10,
        view->top() == window->top(),
    });
    // The lines break differently as the width changes, and rounding to pixels at a scale of 1.25
    // may cut off text at some widths and not at others. Trying 160 of them catches such cases.
    for (int width = 320; width < 480; ++width) {
        UIScreen::main().resize({double(width), 667}, 1.25);
        window->layoutIfNeeded();
        EXPECT_LE(view->contentSize().height(), view->bounds().height() + 1) << width;
    }
}

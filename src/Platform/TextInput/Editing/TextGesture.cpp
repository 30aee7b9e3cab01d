/*
 * Turns touches and mouse presses on a text into taps, caret moves and selection drags. A touch on
 * a handle starts a drag at once, a resting finger after half a second, and a mouse as soon as it
 * moves a little. The gesture's action, act(), then passes each state on to the step that handles
 * it. Until reset(), movement_ tells what is being dragged, and a gesture that ends without any
 * movement is a tap. While a selection is dragged, anchor_ is the end that stays.
 */
#include "Platform/TextInput/Editing/TextGesture.h"

#include "Platform/Controls/UIControl.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/TextInput/Editing/TextBoundaries.h"
#include "Platform/TextInput/Editing/TextEditor.h"
#include "Platform/TextInput/Editing/TextMagnifier.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/Gestures/MousePointer.h"

#include <QClipboard>
#include <QGuiApplication>

static bool isMouse(const TextGesture &gesture)
{
    const auto *mouse = gesture.attachedIfAny<MousePointer>();
    return mouse && mouse->isPressed;
}

TextGesture::TextGesture(TextEditor &editor) : editor_(editor)
{
    addAction([this] { act(); });
}

TextGesture::~TextGesture() = default;

void TextGesture::touchesBegan(const UITouches &touches, const UIEvent &)
{
    constexpr double patience = 0.5;
    UIView *const touched = touches.front()->view().get();
    // Controls inside the view handle their own touches. The view itself may be a control, so it
    // is exempt.
    const bool isOnControl = touched != view() && dynamic_cast<UIControl *>(touched);
    if (numberOfTouches() > 1 || isOnControl)
        return setState(UIGestureState::Failed);
    start_ = locationIn(view());
    tapCount_ = touches.front()->tapCount();
    // Noted at the start, because tap() needs to know whether the menu was visible before this
    // touch.
    menuWasVisible_ = UIMenuController::shared().isMenuVisible();
    // Keeps the pointer's state from the time of the press, because the button is up again when
    // the gesture ends.
    attached<MousePointer>() = MousePointer::shared();
    if (isMouse(*this)) // it selects at once
        return;
    if (const auto anchor = editor_.anchorForHandleAt(start_)) {
        movement_ = Movement::SelectionEnd;
        anchor_ = *anchor;
        setState(UIGestureState::Began);
        return;
    }
    // Lifting the finger earlier makes act() stop this timer, and the touch counts as a tap.
    rest_ = Clock::after(patience, [this] {
        movement_ = Movement::Caret;
        setState(UIGestureState::Began);
    });
}

void TextGesture::touchesMoved(const UITouches &, const UIEvent &)
{
    constexpr double farthest = 10, leastDrag = 3;
    const double distance = QLineF(start_, locationIn(view())).length();
    // Distances matter only until something is dragged. A mouse starts selecting after 3 points,
    // while a finger that moves more than 10 before the timer fires fails the gesture.
    if (movement_ != Movement::None) {
        setState(UIGestureState::Changed);
    } else if (isMouse(*this) && distance > leastDrag) {
        movement_ = Movement::SelectionEnd;
        setState(UIGestureState::Began);
    } else if (distance > farthest) {
        setState(UIGestureState::Failed);
    }
}

void TextGesture::touchesEnded(const UITouches &, const UIEvent &)
{
    setState(UIGestureState::Ended);
}

void TextGesture::reset()
{
    rest_.end();
    movement_ = Movement::None;
}

void TextGesture::act()
{
    rest_.end();
    switch (state()) {
    case UIGestureState::Began: return begin();
    case UIGestureState::Changed: return follow();
    // Cancelled gestures go to dragEnded() as well, so that the magnifier disappears.
    case UIGestureState::Ended: return movement_ == Movement::None ? tap() : dragEnded();
    default: return dragEnded();
    }
}

// Two clicks or taps select a word, three clicks the paragraph.
static TextRange clickedText(const QString &text, qsizetype position, int clicks, bool isMouse)
{
    if (clicks < 2)
        return {position, 0};
    if (clicks == 2 || !isMouse)
        return wordAt(text, position);
    const QStringView paragraph = paragraphAt(text, position);
    // The paragraph is a view into the same string, so the distance between the pointers is its
    // start.
    return {paragraph.data() - text.constData(), paragraph.size()};
}

// Other applications can paste it with the middle button.
static void offerSelection(const TextEditor &editor, const UIView &view)
{
    const TextRange selection = editor.selectedRange();
    // The selection is offered only where the view would also allow copying.
    if (QGuiApplication::clipboard()->supportsSelection() && view.canPerformAction(UIEditAction::Copy))
        QGuiApplication::clipboard()->setText(editor.text().mid(selection.start, selection.length),
                                              QClipboard::Selection);
}

void TextGesture::tap()
{
    // Asked first, so that a tap that is handled there changes neither focus nor selection here.
    if (editor_.takesTap(start_))
        return;
    const bool hadFocus = view()->isFirstResponder();
    const bool selectsWord = tapCount_ > 1;
    // Read-only text becomes first responder only when something is selected.
    if (!hadFocus && ((!editor_.takesKeyboard() && !selectsWord) || !view()->becomeFirstResponder()))
        return;
    UIKeyboard::shared().updateKeys();
    const qsizetype position = editor_.positionAt(start_);
    // Compared below to recognize a tap where the caret already was.
    const TextRange before = editor_.selectedRange();
    // A click with shift extends the selection from its anchor. Without earlier focus it starts a
    // new one.
    if (attached<MousePointer>().holdsShift && hadFocus)
        return editor_.moveSelection(editor_.selectionAnchor(), position);
    editor_.setSelectedRange(clickedText(editor_.readableText(), position, tapCount_, isMouse(*this)));
    if (isMouse(*this))
        return offerSelection(editor_, *view());
    // Tapping at the caret again opens the menu, but not if it was already open when the touch
    // began.
    const bool isSameAgain = hadFocus && editor_.selectedRange() == before && !menuWasVisible_;
    if (isSameAgain || (selectsWord && !editor_.selectedRange().isEmpty()))
        editor_.showMenu();
}

void TextGesture::begin()
{
    const bool hadFocus = view()->isFirstResponder();
    if (!view()->becomeFirstResponder()) {
        setState(UIGestureState::Cancelled);
        return;
    }
    UIMenuController::shared().setMenuVisible(false);
    if (isMouse(*this)) {
        const bool extends = attached<MousePointer>().holdsShift && hadFocus;
        anchor_ = extends ? editor_.selectionAnchor() : editor_.positionAt(start_);
        gripOffset_ = {};
        return follow();
    }
    // Read-only text has no caret to move, so a resting finger selects a word. Dragging on extends
    // the selection from the word's start.
    if (movement_ == Movement::Caret && !editor_.takesKeyboard()) {
        const TextRange word = wordAt(editor_.readableText(), editor_.positionAt(start_));
        editor_.setSelectedRange(word);
        movement_ = Movement::SelectionEnd;
        anchor_ = word.start;
        return;
    }
    if (movement_ == Movement::SelectionEnd) {
        const TextRange selection = editor_.selectedRange();
        // anchor_ is the end that stays, so the finger holds the other one.
        const qsizetype held = anchor_ == selection.start ? selection.end() : selection.start;
        // Keeps the held end from jumping to the finger. If the touch is 12 points below the
        // caret's center, follow() looks 12 points above the finger.
        gripOffset_ = editor_.caretRectForPosition(held).center() - start_;
    } else {
        gripOffset_ = {};
    }
    magnifier_ = std::make_shared<TextMagnifier>();
    follow();
}

void TextGesture::follow()
{
    const QPointF grip = locationIn(view()) + gripOffset_;
    const qsizetype position = editor_.positionAt(grip);
    if (movement_ == Movement::Caret)
        editor_.setSelectedRange({position, 0});
    else if (isMouse(*this) || position != anchor_) // dragging a handle never collapses the selection
        editor_.moveSelection(anchor_, position);
    if (magnifier_ && view()->window()) {
        // The keys on the screen may have moved the line away from the finger.
        const QPointF inLine(grip.x(), editor_.caretRectForPosition(position).center().y());
        // Adding the window's origin turns the point in the window into one on the screen.
        magnifier_->magnifyAt(view()->convertPointTo(inLine, nullptr) + view()->window()->frame().topLeft());
    }
}

void TextGesture::dragEnded()
{
    magnifier_ = nullptr;
    // A mouse selection is offered for pasting and opens no menu.
    if (isMouse(*this))
        return offerSelection(editor_, *view());
    // A cancelled drag leaves the selection as it is and shows no menu.
    if (state() == UIGestureState::Ended && view()->isFirstResponder()) {
        UIKeyboard::shared().updateKeys(); // they can move the text that the menu points at
        editor_.showMenu();
    }
}

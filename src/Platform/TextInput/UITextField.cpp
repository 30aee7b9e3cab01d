/*
 * Implements a single-line text field on top of EditingView, which supplies the text area and the
 * editing hooks. The area sits in a clipping viewport, and layoutSubviews first places the side
 * views and the placeholder, then the text, which scrolls sideways to keep the caret in view.
 * Edits and focus changes arrive in the hooks, which consult the delegate where it has a say and
 * then send control actions and post notifications. Border style, view modes, focus and the
 * presence of text all feed the same rectangles, so setters for these ask for a new layout.
 */
#include "Platform/TextInput/UITextField.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Editing/TextArea.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

#include <QPainter>

static constexpr double clearButtonWidth = 25;
static constexpr double caretMargin = 2;
static const QColor placeholderColor(199, 199, 205);
static const QColor fieldBorderColor(204, 204, 204);

UITextField::UITextField(const QRectF &frame)
    : EditingView(frame, std::make_shared<TextArea>()), viewport_(std::make_shared<UIView>()),
      placeholderLabel_(std::make_shared<UILabel>()), clearButton_(std::make_shared<UIButton>())
{
    // Touches pass to the field itself, and clipping hides the part of a long line that is
    // scrolled out.
    viewport_->setUserInteractionEnabled(false);
    viewport_->setClipsToBounds(true);
    viewport_->addSubview(area());
    placeholderLabel_->setTextColor(placeholderColor);
    placeholderLabel_->setIsAccessibilityElement(false);
    const UIImage cross = UIImage::named("UITextFieldClear").withRenderingMode(UIImageRenderingMode::AlwaysTemplate);
    clearButton_->setImage(cross);
    clearButton_->setTintColor(QColor(142, 142, 147));
    clearButton_->setAccessibilityLabel(UIApplication::shared().systemText("Clear text"));
    clearButton_->onTap([this] { clear(); });
    clearButton_->setHidden(true);
    addSubview(viewport_);
    addSubview(placeholderLabel_);
    addSubview(clearButton_);
    showText();
}

const Fields &UITextField::fields() const
{
    // Spelling out the pointer types fixes both the signature and the class that property()
    // receives, whichever overload or base the name comes from.
    const QString &(UITextField::*text)() const = &UITextField::text;
    void (UITextField::*setText)(const QString &) = &UITextField::setText;
    const AttributedString &(UITextField::*attributedText)() const = &UITextField::attributedText;
    void (UITextField::*setAttributedText)(const AttributedString &) = &UITextField::setAttributedText;
    // Built on the first call and then shared by all text fields.
    static const Fields table = UIControl::fields().with({
        property("text", text, setText),
        property("attributedText", attributedText, setAttributedText),
        property("placeholder", &UITextField::placeholder, &UITextField::setPlaceholder),
    });
    return table;
}

// Appearance

void UITextField::setAttributedPlaceholder(const AttributedString &placeholder)
{
    if (change("placeholder", placeholder_, placeholder))
        showPlaceholder();
}

void UITextField::showPlaceholder()
{
    placeholderLabel_->setFont(font());
    placeholderLabel_->setTextAlignment(textAlignment());
    placeholderLabel_->setAttributedText(placeholder_);
    // The placeholder's width is part of the intrinsic size, so a new text or font can change it.
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void UITextField::setFont(const UIFont &font)
{
    TextEditor::setFont(font);
    showPlaceholder();
}

void UITextField::setTextAlignment(TextAlignment alignment)
{
    TextEditor::setTextAlignment(alignment);
    showPlaceholder();
}

void UITextField::setBorderStyle(UITextBorderStyle style)
{
    borderStyle_ = style;
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void UITextField::drawRect(QPainter &painter, const QRectF &rect)
{
    if (borderStyle_ == UITextBorderStyle::None)
        return;
    const bool isRound = borderStyle_ == UITextBorderStyle::RoundedRect;
    const double corner = isRound ? 5 : 0;
    painter.setRenderHint(QPainter::Antialiasing);
    const QColor color = borderStyle_ == UITextBorderStyle::Line ? Qt::black : fieldBorderColor;
    painter.setPen(QPen(color, isRound ? 0.5 : 1));
    painter.setBrush(isRound ? QBrush(Qt::white) : QBrush());
    // The pen is centred on the outline, so moving in by half a point keeps a line of width 1
    // within the bounds.
    painter.drawRoundedRect(inset(rect, 0.5, 0.5), corner, corner);
}

// Side views

void UITextField::setLeftView(const std::shared_ptr<UIView> &view)
{
    if (leftView_)
        leftView_->removeFromSuperview();
    leftView_ = view;
    if (view)
        addSubview(view);
    setNeedsLayout();
}

void UITextField::setLeftViewMode(UITextFieldViewMode mode)
{
    leftViewMode_ = mode;
    setNeedsLayout();
}

void UITextField::setClearButtonMode(UITextFieldViewMode mode)
{
    clearButtonMode_ = mode;
    setNeedsLayout();
}

bool UITextField::isSeen(UITextFieldViewMode mode) const
{
    // Apart from Always, a mode counts only if it matches the current focus: WhileEditing with it,
    // UnlessEditing without it.
    return mode == UITextFieldViewMode::Always
        || mode == (isFirstResponder() ? UITextFieldViewMode::WhileEditing : UITextFieldViewMode::UnlessEditing);
}

void UITextField::clear()
{
    // The delegate can keep the text from being cleared, but the field takes the focus either way.
    if (!delegate_ || delegate_->textFieldShouldClear(*this))
        put({0, text().size()}, {});
    becomeFirstResponder();
}

// Layout

double UITextField::padding() const
{
    return borderStyle_ == UITextBorderStyle::None ? 0 : borderStyle_ == UITextBorderStyle::Line ? 3 : 7;
}

QRectF UITextField::leftViewRectForBounds(const QRectF &bounds) const
{
    const QSizeF size = leftView_ ? leftView_->bounds().size() : QSizeF(0, 0);
    return {QPointF(bounds.left(), bounds.center().y() - size.height() / 2), size};
}

QRectF UITextField::clearButtonRectForBounds(const QRectF &bounds) const
{
    const double x = isRightToLeft() ? bounds.left() : bounds.right() - clearButtonWidth;
    return {x, bounds.top(), clearButtonWidth, bounds.height()};
}

QRectF UITextField::textRectForBounds(const QRectF &bounds) const
{
    // With bounds 200 wide and a rounded border, padding leaves 7 to 193. A left view of 20 moves
    // the start to 27, and a visible clear button moves the end to 175.
    QRectF rect = inset(bounds, padding(), 0);
    if (leftView_ && isSeen(leftViewMode_))
        rect.setLeft(leftViewRectForBounds(bounds).right() + padding());
    if (isSeen(clearButtonMode_) && hasText())
        isRightToLeft() ? rect.setLeft(std::max(rect.left(), clearButtonRectForBounds(bounds).right()))
                        : rect.setRight(clearButtonRectForBounds(bounds).left());
    // In a very narrow field the end could fall before the start; this makes the width 0 rather
    // than negative.
    rect.setRight(std::max(rect.left(), rect.right()));
    return rect;
}

// The distance by which the hint makes room for the caret.
static double besideCaret(const UITextField &field)
{
    if (!field.isEditing() || field.textAlignment() == TextAlignment::Center)
        return 0;
    return field.isRightToLeft() ? -caretMargin : caretMargin;
}

void UITextField::layoutSubviews()
{
    if (leftView_) {
        leftView_->setHidden(!isSeen(leftViewMode_));
        leftView_->setFrame(leftViewRectForBounds(bounds()));
    }
    // Stricter than textRectForBounds, which doesn't look at whether the field is enabled: a
    // disabled field with text hides the button but still leaves room for it.
    clearButton_->setHidden(!hasText() || !isEnabled() || !isSeen(clearButtonMode_));
    clearButton_->setFrame(clearButtonRectForBounds(bounds()));
    placeholderLabel_->setHidden(!area()->content().text.isEmpty());
    placeholderLabel_->setFrame(placeholderRectForBounds(bounds()).translated(besideCaret(*this), 0));
    placeText();
}

void UITextField::placeText()
{
    const QRectF place = isEditing() ? editingRectForBounds(bounds()) : textRectForBounds(bounds());
    const QSizeF natural = area()->sizeIn(TextBox::unlimited);
    // While editing, the area grows with its line, plus room for a caret at the end: a line of 150
    // in a place of 100 gets 152. Otherwise it is held to the visible width.
    const double width = isEditing() ? std::max(place.width(), natural.width() + caretMargin) : place.width();
    // Must come before scrollToCaret, which reads the viewport's width, as must the area's
    // unscrolled frame, which it shifts.
    viewport_->setFrame(place);
    const double top = UIScreen::main().aligned({0, (place.height() - natural.height()) / 2}).y();
    area()->setFrame({0, top, width, natural.height()});
    if (isEditing())
        scrollToCaret(width);
    else
        scroll_ = 0;
    // Comes last, because scrolling has moved the text under the caret.
    placeCaret();
}

void UITextField::scrollToCaret(double lineWidth)
{
    const double seen = viewport_->bounds().width();
    // Measured within the area, so the result doesn't depend on how far it is scrolled.
    const double caret = area()->convertRectFrom(caretRectForPosition(selectionCursor()), this).center().x();
    // Scrolls only as far as needed to show the caret with its margin. With 100 visible, a line of
    // 152 and scroll 0, a caret at 120 gives 22; going back to 10 then gives 8.
    scroll_ = std::max(std::min(scroll_, caret - caretMargin), caret + caretMargin - seen);
    // Stops at both ends of the line, here 0 and 52; a line that fits isn't scrolled at all.
    scroll_ = std::clamp(scroll_, 0.0, std::max(0.0, lineWidth - seen));
    area()->setFrame(area()->frame().translated(-scroll_, 0));
}

QSizeF UITextField::intrinsicContentSize() const
{
    const QSizeF line = area()->sizeIn(TextBox::unlimited);
    const double placeholderWidth = placeholderLabel_->intrinsicContentSize().width();
    // A line of 60 and a placeholder of 80 in a rounded border give 80 + 2 + 14 = 96, and a
    // visible left view of 20 adds 27. Taking the wider of the two keeps the size steady while
    // short text replaces the placeholder.
    double width = std::max(line.width(), placeholderWidth) + caretMargin + 2 * padding();
    if (leftView_ && isSeen(leftViewMode_))
        width += leftView_->bounds().width() + padding();
    return {std::ceil(width), std::ceil(line.height() + 2 * padding())};
}

QSizeF UITextField::sizeThatFits(const QSizeF &) const
{
    return intrinsicContentSize();
}

std::optional<double> UITextField::firstBaselineFromTop() const
{
    return padding() + font().ascender();
}

double UITextField::lastBaselineFromBottom() const
{
    // Measured from the same baseline as firstBaselineFromTop, so the two add up to the intrinsic
    // height.
    return intrinsicContentSize().height() - padding() - font().ascender();
}

// Editing

void UITextField::setEnabled(bool enabled)
{
    UIControl::setEnabled(enabled);
    // A disabled field shouldn't go on taking input, so editing ends here. The layout that follows
    // updates the clear button.
    if (!enabled)
        endEditing(true);
    setNeedsLayout();
}

void UITextField::returnKeyPressed()
{
    // A delegate that answers false suppresses the action, as UISearchBar does.
    if (!delegate_ || delegate_->textFieldShouldReturn(*this))
        sendActions(EditingDidEndOnExit);
}

bool UITextField::shouldChange(const TextRange &range, const QString &replacement)
{
    return !delegate_ || delegate_->textFieldShouldChangeCharactersInRange(*this, range, replacement);
}

void UITextField::textWasEdited()
{
    sendActions(EditingChanged);
    NotificationCenter::post(UITextFieldTextDidChangeNotification, this);
}

bool UITextField::shouldBeginEditing()
{
    return !delegate_ || delegate_->textFieldShouldBeginEditing(*this);
}

void UITextField::didBeginEditing()
{
    // The caret goes to the end first, then the text may be cleared, so the delegate, the actions
    // and the notification all find the field in its final starting state. Clearing needs the same
    // consent as a tap on the clear button.
    setSelectedRange({text().size(), 0});
    if (clearsOnBeginEditing_ && hasText() && (!delegate_ || delegate_->textFieldShouldClear(*this)))
        put({0, text().size()}, {});
    if (delegate_)
        delegate_->textFieldDidBeginEditing(*this);
    sendActions(EditingDidBegin);
    NotificationCenter::post(UITextFieldTextDidBeginEditingNotification, this);
}

bool UITextField::shouldEndEditing() const
{
    // The hook is const but the delegate takes a mutable field, hence the cast.
    return !delegate_ || delegate_->textFieldShouldEndEditing(const_cast<UITextField &>(*this));
}

void UITextField::didEndEditing()
{
    if (delegate_)
        delegate_->textFieldDidEndEditing(*this);
    sendActions(EditingDidEnd);
    NotificationCenter::post(UITextFieldTextDidEndEditingNotification, this);
}

unsigned UITextField::defaultAccessibilityTraits() const
{
    // Multiplying by the flag adds the secure trait's bit when entry is secure and 0 otherwise.
    return UIControl::defaultAccessibilityTraits() | TraitTextField | isSecureTextEntry() * TraitSecure;
}

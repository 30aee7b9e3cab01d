/*
 * Shows text in a TextArea inside a scroll view and reports editing to a delegate and through
 * notifications. Changes that affect links go through showText(), so that decorate() can add links
 * and colours again. Selection moves only set followsCaret_; the next layoutSubviews() sizes the
 * text first and then scrolls to the caret. Read-only text can still take focus, but its focus
 * changes bypass the delegate.
 */
#include "Platform/TextInput/UITextView.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Text/DetectedLinks.h"
#include "Platform/TextInput/Editing/TextArea.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

UITextView::UITextView(const QRectF &frame) : EditingView(frame, std::make_shared<TextArea>())
{
    setBackgroundColor(Qt::white);
    addSubview(area());
    setFont(UIFont::systemFont(12));
}

const Fields &UITextView::fields() const
{
    const QString &(UITextView::*text)() const = &UITextView::text;
    void (UITextView::*setText)(const QString &) = &UITextView::setText;
    const AttributedString &(UITextView::*attributedText)() const = &UITextView::attributedText;
    void (UITextView::*setAttributedText)(const AttributedString &) = &UITextView::setAttributedText;
    static const Fields table = UIScrollView::fields().with({
        property("text", text, setText),
        property("attributedText", attributedText, setAttributedText),
    });
    return table;
}

void UITextView::setDelegate(Weak<UITextViewDelegate> delegate)
{
    // The base class needs the delegate too, for the scrolling calls that UITextViewDelegate
    // inherits. It gets a copy first, because the next line moves from the parameter.
    UIScrollView::setDelegate(delegate);
    delegate_ = std::move(delegate);
}

// The flag changes before editing ends, so shouldEndEditing() returns true without asking the
// delegate. The text is shown again because decorate() detects links only in read-only text.
void UITextView::setEditable(bool editable)
{
    editable_ = editable;
    if (!editable)
        endEditing(true);
    showText();
}

void UITextView::setScrollEnabled(bool enabled)
{
    UIScrollView::setScrollEnabled(enabled);
    invalidateIntrinsicContentSize();
}

void UITextView::setTextContainerInset(const UIEdgeInsets &inset)
{
    inset_ = inset;
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void UITextView::setLineFragmentPadding(double padding)
{
    padding_ = padding;
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

// Layout

std::optional<double> UITextView::intrinsicHeightForWidth(double width) const
{
    if (isScrollEnabled())
        return {};
    // For example, with side insets of 0, padding 5 and top and bottom insets of 8, a width of 200
    // leaves 190 for the text; a text height of 28.3 then gives 44.3, rounded up to 45.
    return std::ceil(area()->sizeIn(width - besideText()).height() + inset_.top + inset_.bottom);
}

QSizeF UITextView::sizeThatFits(const QSizeF &size) const
{
    // A width of zero or less means no limit. intrinsicContentSize() relies on this: the default
    // QSizeF that it passes has a width of -1.
    const double room = size.width() > 0 ? size.width() - besideText() : TextBox::unlimited;
    const QSizeF text = area()->sizeIn(room);
    return {std::ceil(text.width() + besideText()), std::ceil(text.height() + inset_.top + inset_.bottom)};
}

QSizeF UITextView::intrinsicContentSize() const
{
    return isScrollEnabled() ? QSizeF(noIntrinsicMetric, noIntrinsicMetric) : sizeThatFits({});
}

void UITextView::layoutSubviews()
{
    const QPointF corner(inset_.left + padding_, inset_.top);
    double width = std::max(0.0, bounds().width() - besideText());
    // Rounding the frame to whole pixels may have taken part of one from the text, which would then need another line.
    if (intrinsicHeightForWidth(bounds().width()).value_or(0) > bounds().height() + 1)
        width += 1 / UIScreen::main().scale();
    // The first frame gives the area its new width, so that layout() wraps for it; the second
    // takes the height from that result.
    area()->setFrame({corner, QSizeF(width, area()->bounds().height())});
    area()->setFrame({corner, QSizeF(width, area()->layout().size().height())});
    setContentSize({bounds().width(), std::ceil(area()->frame().bottom() + inset_.bottom)});
    // The request is cleared even if the view isn't first responder, so it can't cause a scroll in
    // some later layout.
    if (std::exchange(followsCaret_, false) && isFirstResponder())
        scrollRangeToVisible({selectionCursor(), 0});
    placeCaret();
    UIScrollView::layoutSubviews();
}

void UITextView::scrollRangeToVisible(const TextRange &range)
{
    // Joining the carets at both ends covers the lines from start to end. The vertical insets are
    // added so that scrolling to the first line also reveals the space above it.
    const QRectF place = caretRectForPosition(range.start) | caretRectForPosition(range.end());
    scrollRectToVisible(place.adjusted(0, -inset_.top, 0, inset_.bottom), false);
}

// Links

void UITextView::decorate(AttributedString &text) const
{
    // Detected links are added before the colouring below, so they get the tint colour just like
    // links already in the text.
    if (detectsLinks_ && !editable_) {
        for (const DetectedLink &link : detectLinks(text.string()))
            text.addAttributes(link.start, link.length, {.link = link.url});
    }
    for (const AttributedString::Run &run : text.runs()) {
        if (run.attributes.link)
            text.addAttributes(run.start, run.length, {.color = tintColor()});
    }
}

void UITextView::setDetectsLinks(bool detects)
{
    detectsLinks_ = detects;
    showText();
}

bool UITextView::takesTap(const QPointF &point)
{
    const TextLayout &layout = area()->layout();
    const QPointF inText = area()->convertPointFrom(point, this);
    const auto link = editable_ ? std::nullopt : layout.linkAt(inText);
    if (!link)
        return false;
    const AttributedString::Run &run = layout.text().runAt(*layout.characterAt(inText));
    const QUrl url(*link);
    // Without a delegate the URL opens. A delegate that returns false stops that, but the tap
    // still counts as taken.
    if (!delegate_ || delegate_->textViewShouldInteractWithURL(*this, url, {run.start, run.length}))
        UIApplication::shared().openURL(url);
    return true;
}

// Editing

bool UITextView::shouldChange(const TextRange &range, const QString &replacement)
{
    return !delegate_ || delegate_->textViewShouldChangeTextInRange(*this, range, replacement);
}

void UITextView::textWasEdited()
{
    if (delegate_)
        delegate_->textViewDidChange(*this);
    NotificationCenter::post(UITextViewTextDidChangeNotification, this);
}

void UITextView::selectionWasMoved()
{
    followsCaret_ = true;
    if (delegate_)
        delegate_->textViewDidChangeSelection(*this);
}

// Read-only text can become first responder, for its selection.

bool UITextView::shouldBeginEditing()
{
    return !editable_ || !delegate_ || delegate_->textViewShouldBeginEditing(*this);
}

void UITextView::didBeginEditing()
{
    if (!editable_)
        return;
    followsCaret_ = true;
    if (delegate_)
        delegate_->textViewDidBeginEditing(*this);
    NotificationCenter::post(UITextViewTextDidBeginEditingNotification, this);
}

bool UITextView::shouldEndEditing() const
{
    return !editable_ || !delegate_ || delegate_->textViewShouldEndEditing(const_cast<UITextView &>(*this));
}

void UITextView::didEndEditing()
{
    if (!editable_)
        return;
    if (delegate_)
        delegate_->textViewDidEndEditing(*this);
    NotificationCenter::post(UITextViewTextDidEndEditingNotification, this);
}

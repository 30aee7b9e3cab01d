/*
 * Declares a text view that serves as both editor and label: editable_ decides whether it takes
 * the keyboard, whether the delegate is asked about focus and how accessibility describes it. With
 * scrolling off it reports a height that fits its text; with scrolling on it reports none.
 */
#pragma once

#include "Platform/TextInput/Editing/EditingView.h"
#include "Platform/TextInput/UITextViewDelegate.h"

inline const QString UITextViewTextDidBeginEditingNotification =
    QStringLiteral("UITextViewTextDidBeginEditingNotification");
inline const QString UITextViewTextDidChangeNotification = QStringLiteral("UITextViewTextDidChangeNotification");
inline const QString UITextViewTextDidEndEditingNotification =
    QStringLiteral("UITextViewTextDidEndEditingNotification");

// Multi-line text, editable or read-only. It either scrolls or grows to fit its text.
class UITextView : public EditingView<UIScrollView>
{
public:
    explicit UITextView(const QRectF &frame = {});
    const Fields &fields() const override;

    void setDelegate(Weak<UITextViewDelegate> delegate);
    UITextViewDelegate *delegate() const { return delegate_.get(); }

    bool isEditable() const { return editable_; }
    void setEditable(bool editable);
    void setScrollEnabled(bool enabled) override;
    // Turns URLs in read-only text into links.
    void setDetectsLinks(bool detects);

    const UIEdgeInsets &textContainerInset() const { return inset_; }
    void setTextContainerInset(const UIEdgeInsets &inset);
    // Horizontal padding of each line, in addition to the inset.
    double lineFragmentPadding() const { return padding_; }
    void setLineFragmentPadding(double padding);
    void scrollRangeToVisible(const TextRange &range);

    // Separate from focus: read-only text can become first responder for its selection but doesn't
    // take the keyboard.
    bool takesKeyboard() const override { return editable_; }
    bool isMultiline() const override { return true; }
    bool takesTap(const QPointF &point) override;
    bool canBecomeFirstResponder() const override { return true; }

    QSizeF intrinsicContentSize() const override;
    std::optional<double> intrinsicHeightForWidth(double width) const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;
    // Links carry the tint colour as a text attribute, so a new tint requires decorating the text
    // again.
    void tintColorDidChange() override { showText(); }

protected:
    void returnKeyPressed() override {}
    bool shouldChange(const TextRange &range, const QString &replacement) override;
    void textWasEdited() override;
    void selectionWasMoved() override;
    void decorate(AttributedString &text) const override;
    bool shouldBeginEditing() override;
    void didBeginEditing() override;
    bool shouldEndEditing() const override;
    void didEndEditing() override;

    // Read-only text is announced as its own content. Editable text gets no default label, since
    // its text is a value rather than a name.
    QString defaultAccessibilityLabel() const override { return editable_ ? QString() : text(); }
    unsigned defaultAccessibilityTraits() const override { return editable_ ? TraitTextField : TraitStaticText; }

private:
    // The width that the text can't use: side insets of 10 and 10 with padding 5 give 30.
    double besideText() const { return inset_.left + inset_.right + 2 * padding_; }

    Weak<UITextViewDelegate> delegate_;
    UIEdgeInsets inset_{.top = 8, .bottom = 8};
    double padding_ = 5;
    bool editable_ = true;
    bool detectsLinks_ = false;
    bool followsCaret_ = false; // scroll to the caret in the next layout
};

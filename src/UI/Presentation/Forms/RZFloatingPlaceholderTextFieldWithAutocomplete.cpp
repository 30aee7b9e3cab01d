/*
 * Shows a suggested completion in a label placed right after the typed text. While completion is
 * enabled, each edit asks the delegate for a suggestion, and layout positions the label from the
 * measured width of the text. A non-empty suggestion_ marks a suggestion as active: layout and the
 * end of editing rely on it, so hiding the label must clear it too.
 */
#include "UI/Presentation/Forms/RZFloatingPlaceholderTextFieldWithAutocomplete.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/TextInput/Editing/TextArea.h"

void RZFloatingPlaceholderTextFieldWithAutocomplete::setAutocompleteEnabled(bool enabled)
{
    autocompleteEnabled_ = enabled;
    // The label is made on first use and kept when completion is turned off again.
    if (enabled && !autocompleteLabel_) {
        autocompleteLabel_ = std::make_shared<UILabel>();
        autocompleteLabel_->setUserInteractionEnabled(false);
        autocompleteLabel_->setIsAccessibilityElement(false);
        addSubview(autocompleteLabel_);
    }
    hideSuggestion();
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::setAutocompleteDelegate(
    Weak<RZFloatingPlaceholderTextFieldWithAutocompleteDelegate> delegate)
{
    autocompleteDelegate_ = std::move(delegate);
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::showSuggestion(const QString &suggestion)
{
    if (!autocompleteLabel_)
        return;
    // Text in the opposite direction ends at the field's edge, leaving no space for a suggestion.
    if (text().isRightToLeft() != isRightToLeft())
        return hideSuggestion();
    // For the text "ber" and the suggestion "Berlin" the label shows "lin". A suggestion that
    // doesn't start with the text is shown whole.
    const bool continuesText = suggestion.startsWith(text(), Qt::CaseInsensitive);
    suggestion_ = suggestion;
    autocompleteLabel_->setText(continuesText ? suggestion.mid(text().size()) : suggestion);
    autocompleteLabel_->setHidden(false);
    setNeedsLayout();
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::hideSuggestion()
{
    suggestion_.clear();
    if (autocompleteLabel_)
        autocompleteLabel_->setHidden(true);
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::setAutocompleteLabelPos(const QPointF &offset)
{
    autocompleteLabelPos_ = offset;
    setNeedsLayout();
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::layoutSubviews()
{
    RZFloatingPlaceholderTextField::layoutSubviews();
    if (suggestion_.isEmpty())
        return;
    QRectF rest = textRectForBounds(bounds());
    const double written = area()->sizeIn(TextBox::unlimited).width();
    // With a text area from 5 to 195 and 60 of text, the label runs from 65 to 195, or from 5 to
    // 135 when right to left.
    isRightToLeft() ? rest.setRight(rest.right() - written) : rest.setLeft(rest.left() + written);
    autocompleteLabel_->setFrame(rest.translated(autocompleteLabelPos_));
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::setAttributedText(const AttributedString &text)
{
    // The suggestion was for the previous text.
    hideSuggestion();
    RZFloatingPlaceholderTextField::setAttributedText(text);
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::textWasEdited()
{
    RZFloatingPlaceholderTextField::textWasEdited();
    if (!autocompleteEnabled_)
        return;
    // No delegate counts as no suggestion, which removes one left from the previous edit.
    const QString suggestion =
        autocompleteDelegate_ ? autocompleteDelegate_->floatingTextFieldSuggestionForText(*this, text()) : QString();
    if (suggestion.isEmpty())
        hideSuggestion();
    else
        showSuggestion(suggestion);
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::didEndEditing()
{
    // Accept the suggestion first, so that end-of-editing observers get the final text.
    if (!suggestion_.isEmpty()) {
        // The whole text is replaced, so "ber" becomes "Berlin" with the suggestion's capital. The
        // copy keeps its value even if the edit changes suggestion_.
        put({0, text().size()}, QString(suggestion_));
        hideSuggestion();
    }
    RZFloatingPlaceholderTextField::didEndEditing();
}

void RZFloatingPlaceholderTextFieldWithAutocomplete::setShouldHideCaret(bool hides)
{
    shouldHideCaret_ = hides;
    setNeedsLayout();
}

QRectF RZFloatingPlaceholderTextFieldWithAutocomplete::caretRectForPosition(qsizetype position) const
{
    // An empty rectangle leaves no caret to draw.
    return shouldHideCaret_ ? QRectF() : RZFloatingPlaceholderTextField::caretRectForPosition(position);
}

bool RZFloatingPlaceholderTextFieldWithAutocomplete::canPerformAction(UIEditAction action) const
{
    // The filter can only take actions away, as the field's own check must also agree.
    return isAllowed(action) && RZFloatingPlaceholderTextField::canPerformAction(action);
}

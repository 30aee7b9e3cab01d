#pragma once

#include "UI/Presentation/Forms/RZFilteringResponder.h"
#include "UI/Presentation/Forms/RZFloatingPlaceholderTextField.h"

class RZFloatingPlaceholderTextFieldWithAutocomplete;

class RZFloatingPlaceholderTextFieldWithAutocompleteDelegate
{
public:
    virtual ~RZFloatingPlaceholderTextFieldWithAutocompleteDelegate() = default;
    // Returns the full suggested text, or an empty string.
    virtual QString floatingTextFieldSuggestionForText(RZFloatingPlaceholderTextFieldWithAutocomplete &field,
                                                       const QString &text) = 0;
};

// The text field used in forms. It can show an inline completion, which is accepted when editing ends.
class RZFloatingPlaceholderTextFieldWithAutocomplete : public RZFloatingPlaceholderTextField,
                                                       public RZFilteringResponder
{
public:
    using RZFloatingPlaceholderTextField::RZFloatingPlaceholderTextField;

    bool autocompleteEnabled() const { return autocompleteEnabled_; }
    void setAutocompleteEnabled(bool enabled);
    void setAutocompleteDelegate(Weak<RZFloatingPlaceholderTextFieldWithAutocompleteDelegate> delegate);
    const QString &currentSuggestion() const { return suggestion_; }
    void showSuggestion(const QString &suggestion);
    void hideSuggestion();

    // Null until completion is enabled for the first time.
    const std::shared_ptr<UILabel> &autocompleteLabel() const { return autocompleteLabel_; }
    // An offset from the end of the text.
    void setAutocompleteLabelPos(const QPointF &offset);

    void setAttributedText(const AttributedString &text) override;
    void setShouldHideCaret(bool hides);
    QRectF caretRectForPosition(qsizetype position) const override;
    bool canPerformAction(UIEditAction action) const override;
    void layoutSubviews() override;

protected:
    void textWasEdited() override;
    void didEndEditing() override;

private:
    std::shared_ptr<UILabel> autocompleteLabel_;
    Weak<RZFloatingPlaceholderTextFieldWithAutocompleteDelegate> autocompleteDelegate_;
    QString suggestion_;
    QPointF autocompleteLabelPos_;
    bool autocompleteEnabled_ = false;
    bool shouldHideCaret_ = false;
};

/*
 * Declares an editable one-line field that arranges a placeholder, an optional left view and a
 * clear button around its text. The editing base class supplies the shared behaviour, and the
 * protected hooks let the field consult its delegate before a change and report afterwards. The
 * rect methods decide where each part goes for given bounds, so a subclass can move a part without
 * replacing layoutSubviews().
 */
#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/TextInput/Editing/EditingView.h"
#include "Platform/TextInput/UITextFieldDelegate.h"

class UIButton;
class UILabel;

// Being inline, the string is a single object shared by all files that include the header.
inline const QString UITextFieldTextDidBeginEditingNotification =
    QStringLiteral("UITextFieldTextDidBeginEditingNotification");
inline const QString UITextFieldTextDidChangeNotification = QStringLiteral("UITextFieldTextDidChangeNotification");
inline const QString UITextFieldTextDidEndEditingNotification =
    QStringLiteral("UITextFieldTextDidEndEditingNotification");

enum class UITextBorderStyle { None, Line, Bezel, RoundedRect };
// When the left view or the clear button is visible.
enum class UITextFieldViewMode { Never, WhileEditing, UnlessEditing, Always };

// A single-line text input.
class UITextField : public EditingView<UIControl>
{
public:
    explicit UITextField(const QRectF &frame = {});
    const Fields &fields() const override;

    // The field doesn't own its delegate, so whoever sets it must keep it alive elsewhere.
    void setDelegate(Weak<UITextFieldDelegate> delegate) { delegate_ = std::move(delegate); }
    UITextFieldDelegate *delegate() const { return delegate_.get(); }

    const QString &placeholder() const { return placeholder_.string(); }
    // Goes through setAttributedPlaceholder(), so a subclass that overrides the attributed setter
    // handles plain strings too.
    virtual void setPlaceholder(const QString &placeholder) { setAttributedPlaceholder(placeholder); }
    const AttributedString &attributedPlaceholder() const { return placeholder_; }
    virtual void setAttributedPlaceholder(const AttributedString &placeholder);

    void setBorderStyle(UITextBorderStyle style);
    void setClearButtonMode(UITextFieldViewMode mode);
    void setClearsOnBeginEditing(bool clears) { clearsOnBeginEditing_ = clears; }

    void setLeftView(const std::shared_ptr<UIView> &view);
    void setLeftViewMode(UITextFieldViewMode mode);

    // Override these to customise the layout.
    virtual QRectF textRectForBounds(const QRectF &bounds) const;
    // Follows textRectForBounds(), as the placeholder does: overriding that one method moves all
    // three unless these are overridden too.
    virtual QRectF editingRectForBounds(const QRectF &bounds) const { return textRectForBounds(bounds); }
    virtual QRectF placeholderRectForBounds(const QRectF &bounds) const { return textRectForBounds(bounds); }
    virtual QRectF clearButtonRectForBounds(const QRectF &bounds) const;
    virtual QRectF leftViewRectForBounds(const QRectF &bounds) const;

    void setFont(const UIFont &font) override;
    void setTextAlignment(TextAlignment alignment) override;
    bool isMultiline() const override { return false; }
    bool canBecomeFirstResponder() const override { return isEnabled(); }
    void setEnabled(bool enabled) override;
    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    std::optional<double> firstBaselineFromTop() const override;
    double lastBaselineFromBottom() const override;
    void layoutSubviews() override;
    void drawRect(QPainter &painter, const QRectF &rect) override;
    // Assistive technology starts editing by giving the field focus, and gets false if it can't
    // become first responder.
    bool accessibilityActivate() override { return becomeFirstResponder(); }

protected:
    void returnKeyPressed() override;
    bool shouldChange(const TextRange &range, const QString &replacement) override;
    void textWasEdited() override;
    bool shouldBeginEditing() override;
    void didBeginEditing() override;
    bool shouldEndEditing() const override;
    void didEndEditing() override;

    // Without a label of its own, the field is announced by its placeholder.
    QString defaultAccessibilityLabel() const override { return placeholder(); }
    unsigned defaultAccessibilityTraits() const override;

private:
    bool isSeen(UITextFieldViewMode mode) const;
    void clear();
    double padding() const;
    void showPlaceholder();
    void placeText();
    void scrollToCaret(double lineWidth);

    Weak<UITextFieldDelegate> delegate_;
    std::shared_ptr<UIView> viewport_; // clips the text area
    std::shared_ptr<UILabel> placeholderLabel_;
    AttributedString placeholder_;
    std::shared_ptr<UIButton> clearButton_;
    std::shared_ptr<UIView> leftView_;
    // Both modes start at Never, so setting a left view alone isn't enough to show it; its mode
    // must be set as well.
    UITextFieldViewMode clearButtonMode_ = UITextFieldViewMode::Never;
    UITextFieldViewMode leftViewMode_ = UITextFieldViewMode::Never;
    UITextBorderStyle borderStyle_ = UITextBorderStyle::None;
    bool clearsOnBeginEditing_ = false;
    double scroll_ = 0;
};

/*
 * Declares a bar that wraps a text field and stands in for it: text, placeholder and first
 * responder calls go straight to the field, so the bar holds no copy that could get out of step.
 * Field events come back through the privately overridden UITextFieldDelegate methods and leave
 * through the bar's own delegate.
 */
#pragma once

#include "Platform/TextInput/UISearchBarDelegate.h"
#include "Platform/TextInput/UITextField.h"

class UIBarBackground;
class UISegmentedControl;

enum class UISearchBarStyle { Default, Minimal };

// A search field with a cancel button and an optional scope bar.
class UISearchBar : public UIView, public UITextFieldDelegate
{
public:
    explicit UISearchBar(const QRectF &frame = {});

    // Held weakly, so the delegate must be kept alive elsewhere; once it is gone, the bar acts as
    // if none were set.
    void setDelegate(Weak<UISearchBarDelegate> delegate) { delegate_ = std::move(delegate); }
    const QString &text() const { return field_->text(); }
    void setText(const QString &text) { field_->setText(text); }
    const QString &placeholder() const { return field_->placeholder(); }
    void setPlaceholder(const QString &placeholder) { field_->setPlaceholder(placeholder); }
    // Gives access to the field's other settings, such as keyboard type and font.
    const std::shared_ptr<UITextField> &searchField() const { return field_; }

    bool showsCancelButton() const;
    void setShowsCancelButton(bool shows, bool animated = false);
    const std::shared_ptr<UIButton> &cancelButton() const { return cancelButton_; }

    bool showsScopeBar() const;
    void setShowsScopeBar(bool shows);
    // The selected index survives a change of titles, cut down to the last one if there are now
    // fewer.
    void setScopeButtonTitles(const QStringList &titles);
    int selectedScopeButtonIndex() const;
    void setSelectedScopeButtonIndex(int index);

    // Minimal has no background.
    void setSearchBarStyle(UISearchBarStyle style);
    void setBarTintColor(const QColor &color);
    void setTranslucent(bool translucent);
    void setSearchIcon(const UIImage &image);

    // The bar is first responder when its field is.
    bool isFirstResponder() const override { return field_->isFirstResponder(); }
    bool becomeFirstResponder() override { return field_->becomeFirstResponder(); }
    bool resignFirstResponder() override { return field_->resignFirstResponder(); }

    // Sets no width of its own; the height is 44, or 88 with the scope bar.
    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    class Field;

    bool textFieldShouldBeginEditing(UITextField &) override;
    void textFieldDidBeginEditing(UITextField &) override;
    bool textFieldShouldEndEditing(UITextField &) override;
    void textFieldDidEndEditing(UITextField &) override;
    bool textFieldShouldChangeCharactersInRange(UITextField &, const TextRange &range, const QString &text) override;
    bool textFieldShouldReturn(UITextField &) override;

    Weak<UISearchBarDelegate> delegate_;
    std::shared_ptr<UIBarBackground> background_;
    // Created as a Field, which setSearchIcon relies on when it casts.
    std::shared_ptr<UITextField> field_;
    std::shared_ptr<UIButton> cancelButton_;
    std::shared_ptr<UISegmentedControl> scopes_;
};

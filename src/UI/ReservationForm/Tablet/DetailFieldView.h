/*
 * Declares the tablet form's control for one field, which it shares with the form. The owner hands
 * over a field with setDetail() and calls showValue() after changes made elsewhere. The user's
 * edits go into the field by themselves.
 */
#pragma once

#include "Core/Reserving/Fields/ResvanaDetailIPad.h"
#include "Platform/TextInput/UITextField.h"

class SwitchControl;
class UIImageView;
class SpeechBubble;

// One half of a DoubleDetailCell: a field's title above its value, and the field's buttons.
class DetailFieldView : public UIControl
{
public:
    DetailFieldView();

    const std::shared_ptr<ResvanaDetailIPad> &detail() const { return detail_; }
    // Hidden without a field.
    void setDetail(const std::shared_ptr<ResvanaDetailIPad> &detail);
    const std::shared_ptr<UITextField> &textField() const { return textField_; }
    // setDetail() sets the title again for a new field, so a title of the owner's own has to be
    // set after it.
    void setTitle(const QString &title);
    // This and the smoking switch stay as they are when the field changes, so an owner that reuses
    // the view has to set both again.
    void setShowsDisclosureIndicator(bool shows);
    void setShowsSmokingSwitch(bool shows);

    // Leaves a text alone while it is being edited.
    void showValue();
    void showError(const QString &message);

    void layoutSubviews() override;

protected:
    bool isElementByDefault() const override;
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override { return textField_->text(); }
    unsigned defaultAccessibilityTraits() const override;

private:
    void setUpButtons();
    void setUpForDetail();
    QString shownText() const;
    void textDidChange();

    // Null until setDetail() supplies a field. The handlers for text and buttons need one.
    std::shared_ptr<ResvanaDetailIPad> detail_;
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UITextField> textField_;
    const std::shared_ptr<UIImageView> cardImageView_;
    const std::shared_ptr<UIView> disclosureView_;
    const std::shared_ptr<UIButton> infoButton_, whatsThisButton_;
    const std::shared_ptr<SwitchControl> smokingSwitch_;
    // Kept so that the next edit can release it.
    std::shared_ptr<SpeechBubble> errorBubble_;
};

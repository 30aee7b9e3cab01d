#pragma once

#include "Platform/TextInput/UITextField.h"

// A text field whose placeholder floats above the text once there is any. It needs free space above it.
class RZFloatingPlaceholderTextField : public UITextField
{
public:
    explicit RZFloatingPlaceholderTextField(const QRectF &frame = {});

    const std::shared_ptr<UILabel> &floatingLabel() const { return floatingLabel_; }
    void setFloatingLabelFont(const UIFont &font);
    // The colours while editing and not editing. Both default to the field's tint.
    void setFloatingLabelActiveTextColor(const QColor &color);
    void setFloatingLabelInactiveTextColor(const QColor &color);
    void setPlaceholderColor(const QColor &color);

    void setPlaceholder(const QString &placeholder) override;
    void setAttributedPlaceholder(const AttributedString &placeholder) override;
    void setTextAlignment(TextAlignment alignment) override;
    QRectF textRectForBounds(const QRectF &bounds) const override;
    void layoutSubviews() override;
    void tintColorDidChange() override { showColor(); }

protected:
    void didBeginEditing() override;
    void didEndEditing() override;

private:
    void showColor();
    void placeFloatingLabel();

    std::shared_ptr<UILabel> floatingLabel_;
    QColor activeColor_, inactiveColor_, placeholderColor_{0xa0, 0xa0, 0xa4};
    bool isRaised_ = false;
};

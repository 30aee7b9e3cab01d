#pragma once

#include "Platform/TextInput/UITextField.h"

// Its placeholder rises above the text as soon as there is one. The field needs free space above it for that.
class RZFloatingPlaceholderTextField : public UITextField
{
public:
    explicit RZFloatingPlaceholderTextField(const QRectF &frame = {});

    const std::shared_ptr<UILabel> &floatingLabel() const { return floatingLabel_; }
    void setFloatingLabelFont(const UIFont &font);
    // While the field is written in, and otherwise. Without their own colours both are the field's tint.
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

#pragma once

#include "Platform/TextInput/UITextField.h"

// A text field whose text keeps a distance from its edges.
class PaddedTextField : public UITextField
{
public:
    using UITextField::UITextField;

    // Takes effect at the next layout.
    const UIEdgeInsets &padding() const { return padding_; }
    void setPadding(const UIEdgeInsets &padding) { padding_ = padding; }

    // The editing and placeholder rectangles follow this one.
    QRectF textRectForBounds(const QRectF &bounds) const override
    {
        return inset(UITextField::textRectForBounds(bounds), padding_);
    }

private:
    UIEdgeInsets padding_;
};

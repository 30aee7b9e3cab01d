#pragma once

#include "Platform/Controls/UIButton.h"

// A button whose image and title colour show whether it is checked.
class CustomCheckmarkButton : public UIButton
{
public:
    struct Look
    {
        UIImage image;
        QColor color;
    };

    CustomCheckmarkButton(Look normal, Look checked, bool isChecked = false);

    bool isChecked() const { return isChecked_; }
    void setChecked(bool isChecked);

    QSizeF intrinsicContentSize() const override;

protected:
    unsigned defaultAccessibilityTraits() const override;

private:
    const Look normal_, checked_;
    bool isChecked_ = false;
};

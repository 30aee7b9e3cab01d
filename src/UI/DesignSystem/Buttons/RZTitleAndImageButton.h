/*
 * Both setters are overridden because a new title or image can create or remove the spacing, which
 * sizeThatFits() must include.
 */
#pragma once

#include "UI/DesignSystem/Buttons/RZButton.h"

// Adds spacing between its image and title.
class RZTitleAndImageButton : public RZButton
{
public:
    using RZButton::RZButton;

    void setTitle(const QString &title, unsigned state = StateNormal) override;
    void setImage(const UIImage &image, unsigned state = StateNormal) override;
    QSizeF sizeThatFits(const QSizeF &size) const override;

private:
    void updateInsets();
};

/*
 * Declares a row without a value or a callback. It doesn't override canBecomeFirstResponder, so
 * the keyboard's previous and next buttons pass over it.
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Text/AttributedString.h"
#include "UI/ProfileFields/Fields/RZUserProfileField.h"

// A row that only shows something.
class RZUserProfileStaticField : public RZUserProfileField
{
public:
    RZUserProfileStaticField();

    std::shared_ptr<RZUserProfileFieldCell> fieldView() const override { return cell_; }

    void setTitle(const QString &title) override;
    void setSubtitle(const AttributedString &subtitle);
    void setImage(const UIImage &image);

private:
    const std::shared_ptr<RZUserProfileFieldCell> cell_;
};

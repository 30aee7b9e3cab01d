#pragma once

#include "UI/ProfileFields/Cells/RZUserProfileTextFieldCell.h"

class RZTextFieldWithFilteringResponder;

// The title at the leading side, the text at the trailing side.
class RZUserProfileValueStyleTextFieldCell : public RZUserProfileTextFieldCell
{
public:
    explicit RZUserProfileValueStyleTextFieldCell(const QString &reuseIdentifier = {});

    QString title() const override;
    void setTitle(const QString &title) override;
    UITextField &textField() const override;

protected:
    void showPalette(const RZUserProfilePalette &palette) override;

private:
    const std::shared_ptr<RZTextFieldWithFilteringResponder> textField_;
};

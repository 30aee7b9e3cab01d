#pragma once

#include "UI/ProfileFields/Cells/RZUserProfileTextFieldCell.h"

class RZFloatingPlaceholderTextFieldWithAutocomplete;

// A text field whose title floats above the text once there is any.
class RZUserProfileFloatingLabelTextFieldCell : public RZUserProfileTextFieldCell
{
public:
    explicit RZUserProfileFloatingLabelTextFieldCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                                     const QString &reuseIdentifier = {});

    QString title() const override;
    void setTitle(const QString &title) override;
    UITextField &textField() const override;

    QSizeF systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority = UILayoutPriorityFittingSizeLevel,
                                   float verticalPriority = UILayoutPriorityFittingSizeLevel) override;

protected:
    void showPalette(const RZUserProfilePalette &palette) override;

private:
    const std::shared_ptr<RZFloatingPlaceholderTextFieldWithAutocomplete> inputTextField_;
};

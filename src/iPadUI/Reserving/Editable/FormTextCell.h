#pragma once

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A text of any length, with an optional second one below it. Sizes itself.
class FormTextCell : public UITableViewCell
{
public:
    explicit FormTextCell(const QString &text, const QString &detail = {});

    UILabel &label() const { return *label_; }

private:
    const std::shared_ptr<UILabel> label_;
};

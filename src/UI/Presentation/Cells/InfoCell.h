#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

// The label with the tag 1 shows whether the row is pressed.
class InfoCell : public UITableViewCell
{
public:
    static constexpr int labelTag = 1;

    explicit InfoCell(UITableViewCellStyle style = UITableViewCellStyle::Default, const QString &reuseIdentifier = {});

    void setHighlighted(bool highlighted, bool animated = false) override;
};

#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// The label with tag 1 reflects the highlighted state.
class InfoCell : public UITableViewCell
{
public:
    static constexpr int labelTag = 1;

    explicit InfoCell(UITableViewCellStyle style = UITableViewCellStyle::Default, const QString &reuseIdentifier = {});

    void setHighlighted(bool highlighted, bool animated = false) override;
};

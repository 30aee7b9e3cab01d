#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

// Stands where the results would, when the filters leave none of them.
class RZOverFilterBannerTableViewCell : public UITableViewCell
{
public:
    explicit RZOverFilterBannerTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                             const QString &reuseIdentifier = {});
};

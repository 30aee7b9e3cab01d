#pragma once

#include "iPhoneUI/ViewControllers/Results/Banners/ResultsMessageCell.h"

// For when the filters leave none of the results.
class RZOverFilterBannerTableViewCell : public ResultsMessageCell
{
public:
    explicit RZOverFilterBannerTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                             const QString &reuseIdentifier = {});
};

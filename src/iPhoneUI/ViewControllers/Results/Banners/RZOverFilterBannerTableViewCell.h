/*
 * Specialises the general message cell by supplying its own texts, so a table can use it without
 * calling setMessage.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Results/Banners/ResultsMessageCell.h"

// Shown when the filters exclude all results.
class RZOverFilterBannerTableViewCell : public ResultsMessageCell
{
public:
    explicit RZOverFilterBannerTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                             const QString &reuseIdentifier = {});

    void prepareForReuse() override;

private:
    void showTexts();
};

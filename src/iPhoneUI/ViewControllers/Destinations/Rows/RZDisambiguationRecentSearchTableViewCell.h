/*
 * Declares a two-label cell that is laid out once on construction and filled through a view model.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZDisambiguationRecentSearchViewModel;
class UILabel;

// A recent search: the destination above its dates and guests.
class RZDisambiguationRecentSearchTableViewCell : public UITableViewCell
{
public:
    explicit RZDisambiguationRecentSearchTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                                       const QString &reuseIdentifier = {});

    // Replaces both texts with their fonts and colours, so nothing remains from an earlier row.
    void setViewModel(const RZDisambiguationRecentSearchViewModel &viewModel);

private:
    void arrange();

    std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
};

/*
 * Lays out two equally wide tiles in a table row and reports a tap with the theme of the tapped
 * tile. The tiles and their tap handlers are made once; show() only replaces the themes and the
 * callback, which the handlers read at the time of the tap.
 */
#include "iPhoneUI/ViewControllers/Discovery/Explore/ThemeTilesCell.h"

#include "Platform/Views/Arrangement.h"

ThemeTilesCell::ThemeTilesCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier),
      tiles_{std::make_shared<ThemeTile>(), std::make_shared<ThemeTile>()}
{
    constexpr double gap = 8, margin = 16, height = 132;
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(Qt::transparent);
    const auto row = rowOf({tiles_[0], tiles_[1]}, gap);
    row->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), row, {0, margin, gap, margin});
    activate({row->height() == height});
    for (int i : {0, 1})
        tiles_[i]->onTap([this, i] { select_(themes_[i]); });
}

void ThemeTilesCell::show(const Theme &first, const Theme &second, std::function<void(const Theme &)> select)
{
    themes_[0] = first;
    themes_[1] = second;
    select_ = std::move(select);
    tiles_[0]->show(*first);
    // Set on each call, as a reused row may have had one theme before.
    tiles_[1]->setHidden(!second);
    if (second)
        tiles_[1]->show(*second);
}

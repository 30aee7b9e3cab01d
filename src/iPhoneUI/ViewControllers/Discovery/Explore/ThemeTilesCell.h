#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "iPhoneUI/ViewControllers/Discovery/Explore/ThemeTile.h"

// One theme, or two side by side.
class ThemeTilesCell : public UITableViewCell
{
public:
    using Theme = std::shared_ptr<const RZJSONGetInspirationTheme>;

    explicit ThemeTilesCell(const QString &reuseIdentifier);
    // The second may be null.
    void show(const Theme &first, const Theme &second, std::function<void(const Theme &)> select);

private:
    const std::shared_ptr<ThemeTile> tiles_[2];
    Theme themes_[2];
    std::function<void(const Theme &)> select_;
};

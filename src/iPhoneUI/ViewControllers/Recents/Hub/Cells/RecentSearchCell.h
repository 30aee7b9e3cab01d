/*
 * Declares a row that creates its views once and keeps them for life, so setRecentSearch() must
 * refresh everything that differs between searches, including what a former search left visible.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZOccupancyWithChildrenView;
class RZRecentSearch;

// The tablet's row for a recent search.
class RecentSearchCell : public UITableViewCell
{
public:
    explicit RecentSearchCell(const QString &reuseIdentifier);

    void setRecentSearch(const std::shared_ptr<const RZRecentSearch> &search);
    void setHighlighted(bool highlighted, bool animated = false) override;

private:
    const std::shared_ptr<UILabel> locationLabel_, checkinLabel_, nightsLabel_, createdLabel_, sourceIcon_;
    const std::shared_ptr<RZOccupancyWithChildrenView> occupancyView_;
};

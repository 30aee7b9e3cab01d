#pragma once

#include "Core/DataModel/References/RZPopularCity.h"
#include "Core/DataModel/References/RZPopularCountry.h"
#include "Platform/Foundation/Subscription.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZCityCellConfigurator.h"

class DefaultDestinations;
class RZSDCRecentsTitleView;
class RZSDCScrollingItemsView;

class DestinationsForChinaDelegate
{
public:
    virtual ~DestinationsForChinaDelegate() = default;
    virtual void didSelectLocation(const std::shared_ptr<const Location> &location) = 0;
    virtual void didTapClearRecents() = 0;
    virtual void willBeginDragging() = 0;
};

// What Chinese users see before they type, in place of the separate lists: the cities nearby, the recent destinations,
// and popular cities by country.
class RZDefaultSelectDestinationForChinaDataSource : public Object,
                                                     public UITableViewDataSource,
                                                     public UITableViewDelegate
{
public:
    RZDefaultSelectDestinationForChinaDataSource(UITableView &table, DefaultDestinations &destinations,
                                                 Weak<DestinationsForChinaDelegate> delegate);

    // Call when the nearby or the recent destinations have changed.
    void reload();
    void setClearingRecents(bool isClearing);

private:
    enum class Section { Nearby, Recents, Popular };

    std::vector<Section> sections() const;
    Section sectionAt(int index) const { return sections().at(index); }
    void updatePopularCities(size_t tab);

    int numberOfSectionsInTableView(UITableView &) override { return int(sections().size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    double tableViewHeightForFooterInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void scrollViewWillBeginDragging(UIScrollView &) override;

    std::shared_ptr<UITableViewCell> makeNearbyCell() const;

    UITableView &tableView_;
    DefaultDestinations &destinations_;
    const Weak<DestinationsForChinaDelegate> delegate_;
    RZCityCellConfigurator cityCellConfigurator_;
    // The most popular first.
    std::vector<std::shared_ptr<const RZPopularCountry>> allPopularCountriesList_;
    std::vector<std::shared_ptr<const RZPopularCity>> allPopularCitiesList_;
    std::vector<std::shared_ptr<const Location>> popularCities_; // of the chosen tab
    const std::shared_ptr<RZSDCScrollingItemsView> popularCountriesSelector_;
    const std::shared_ptr<RZSDCRecentsTitleView> recentsTitleView_;
    const Subscription guideChanges_;
};

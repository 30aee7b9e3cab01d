#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Guides/GuideSections.h"

class RZKGuideLandingPageWeatherTableViewCell;

// The rows of a guide's landing page. Those without content are left out.
class GuideLandingRows : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    struct Actions
    {
        std::function<void(GuideSection section)> showSection;
        std::function<void(bool isFocusedOnHotel)> showMap;
    };

    // The view of the offline map is the first row. Null leaves it out.
    GuideLandingRows(const CityGuide &guide, const std::shared_ptr<UITableView> &table,
                     const std::shared_ptr<UIView> &offlineMap, Actions actions);

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(dataOrder_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    struct Row
    {
        std::shared_ptr<UITableViewCell> cell;
        std::function<void()> open = {};
    };

    Row sectionRow(GuideSection section) const;
    std::shared_ptr<UITableViewCell> makeHeaderCell() const;
    void showOrHideSavedPlaces();
    void retrieveWeatherInfo();

    const CityGuide cityGuide_;
    const std::shared_ptr<UITableView> table_;
    const Actions actions_;
    std::vector<Row> dataOrder_;
    const Row savedPlacesRow_;
    const std::shared_ptr<RZKGuideLandingPageWeatherTableViewCell> weatherCell_;
    RequestHandle weatherRequest_;
    Subscription savedPlacesChanges_;
};

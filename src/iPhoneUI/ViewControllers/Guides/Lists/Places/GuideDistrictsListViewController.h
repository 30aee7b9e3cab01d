#pragma once

#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuidePlacesListViewController.h"

// The city's districts, with the traveller's own marked.
class GuideDistrictsListViewController : public RZGuidePlacesListViewController
{
public:
    explicit GuideDistrictsListViewController(const CityGuide &guide);

private:
    void updateDistances() override { setPlaces(origin().nearestFirst(places())); }
    std::shared_ptr<UITableViewCell> cellForPlace(const RZGuideLocation &place) override;

    const qint64 userDistrictID_; // 0 if there is none
};

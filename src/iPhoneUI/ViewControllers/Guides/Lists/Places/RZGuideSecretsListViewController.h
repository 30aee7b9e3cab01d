#pragma once

#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuidePlacesListViewController.h"

// The places that people of the city recommend.
class RZGuideSecretsListViewController : public RZGuidePlacesListViewController
{
public:
    explicit RZGuideSecretsListViewController(const CityGuide &guide);

private:
    void updateDistances() override { setPlaces(origin().nearestFirst(places())); }
    std::shared_ptr<UITableViewCell> cellForPlace(const RZGuideLocation &place) override;
};

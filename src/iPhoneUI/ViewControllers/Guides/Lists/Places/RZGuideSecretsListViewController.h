#pragma once

#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuidePlacesListViewController.h"

// The places that people of the city recommend.
class RZGuideSecretsListViewController : public RZGuidePlacesListViewController
{
public:
    explicit RZGuideSecretsListViewController(const CityGuide &guide);

private:
    GuideOrigin origin() const override { return nearestOrigin(guide()); }
    std::shared_ptr<UITableViewCell> cellForPlace(const RZGuideLocation &place) override;
};

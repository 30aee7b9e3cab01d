/*
 * Shows the landmarks of a guide in a list that can be filtered, with a large photo per row.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Guides/Lists/Filter/FilteredPlacesListViewController.h"

class GuideLandmarksListViewController : public FilteredPlacesListViewController
{
public:
    explicit GuideLandmarksListViewController(const CityGuide &guide);

private:
    std::shared_ptr<UITableViewCell> cellForPlace(const RZGuideLocation &place) override;
};

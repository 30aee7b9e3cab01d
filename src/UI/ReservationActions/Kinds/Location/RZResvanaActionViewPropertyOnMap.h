#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

// Leads to the offline map, to route planning or to the map of the destination screens.
class RZResvanaActionViewPropertyOnMap : public RZResvanaAction
{
public:
    RZResvanaActionViewPropertyOnMap(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
    void showInAppMap() const;
    void showRoute() const;
    void showOfflineMap() const;
};

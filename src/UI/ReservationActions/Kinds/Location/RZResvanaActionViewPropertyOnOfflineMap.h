#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

// Shows the property on the map of its city's guide.
class RZResvanaActionViewPropertyOnOfflineMap : public RZResvanaAction
{
public:
    RZResvanaActionViewPropertyOnOfflineMap(std::shared_ptr<RZCompletedResvana> resvana,
                                            Weak<UIViewController> presenter);

private:
    void handle() override;
};

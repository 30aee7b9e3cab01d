#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONDestinationDetails.h"
#include "Platform/Controls/PressableControl.h"

class UILabel;

// One month with its usual temperature, on a colour from cold to hot. The best month has a star.
class MonthTile : public PressableControl
{
public:
    MonthTile();
    void show(const RZJSONDestinationWhenToVisitDataPoint &month);

protected:
    void stateChanged() override;

private:
    const std::shared_ptr<UILabel> name_, temperature_, star_;
    QColor color_;
};

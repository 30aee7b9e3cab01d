#pragma once

#include "Core/Rides/RideEstimate.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Error;

// Offers a ride, with the lowest price and the shortest time. Self-sizing.
class RZUberGetThereTableViewCell : public UITableViewCell
{
public:
    static inline const QString identifier = QStringLiteral("uberCell");

    RZUberGetThereTableViewCell();

    // Without estimates it shows that they are loading.
    void configure(const std::optional<RideEstimates> &estimates, const Error &error);

private:
    const std::shared_ptr<UILabel> durationLabel_, messageLabel_;
};

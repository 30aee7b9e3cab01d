#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

struct RZHotelTransportRoute;

// One way of getting to a property, with its fare and duration. Self-sizing.
class RZHotelTransportInfoRouteCell : public UITableViewCell
{
public:
    static inline const QString identifier = QStringLiteral("HotelTransportRouteCell");

    RZHotelTransportInfoRouteCell();

    void configure(const RZHotelTransportRoute &route);

private:
    const std::shared_ptr<UILabel> transportTypeIconLabel_, transportTypeTitleLabel_;
    const std::shared_ptr<UILabel> priceLabel_, durationLabel_, descriptionTextLabel_;
};

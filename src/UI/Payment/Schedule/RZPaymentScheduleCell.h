#pragma once

#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

// The whole payment schedule in one row, as a server-driven component. Its frame has the height that it needs.
class RZPaymentScheduleCell : public SSVTableViewCell
{
public:
    RZPaymentScheduleCell(const RZDirectPaymentDetails &details, double width);

    void updateWithDirectPaymentDetails(const RZDirectPaymentDetails &details);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
};

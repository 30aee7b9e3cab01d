/*
 * Holds a widget's rows and tells the screen through one handler when they change. The rows are
 * replaced before the handler runs, so it can already read the new ones from cells().
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"

RZDestinationOSWidgetController::RZDestinationOSWidgetController(std::shared_ptr<RZCompletedResvana> resvana)
    : resvana_(std::move(resvana))
{
}

void RZDestinationOSWidgetController::setCells(Cells cells)
{
    cells_ = std::move(cells);
    rowsDidChange();
}

void RZDestinationOSWidgetController::rowsDidChange() const
{
    // No handler can be set yet while a subclass's constructor sets its first rows, so those go
    // unannounced.
    if (rowsChanged_)
        rowsChanged_();
}

void RZDestinationOSWidgetController::trackTap(const QString &entryPoint) const
{
    RZDestinationOSAnalytics::trackEvent("destination_os_view_tapped", *resvana_, entryPoint);
}

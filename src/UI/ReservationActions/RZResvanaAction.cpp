/*
 * Holds what the kinds of action share: default colours, the guarded run of a handler, tracking
 * and the property's page. Constructors of the kinds set the public fields after this one has run.
 */
#include "UI/ReservationActions/RZResvanaAction.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/HotelRoutes.h"

// The reservation must not be null, since tracking and the handlers dereference it; the factory
// makes no action without one. The presenter is held weakly, so an action doesn't keep its screen
// alive.
RZResvanaAction::RZResvanaAction(std::shared_ptr<RZCompletedResvana> resvana,
                                 Weak<UIViewController> presentingViewController)
    : titleColor(resvanaGrayColor01()), disabledTitleColor(resvanaGrayColor03()), iconColor(Qt::black),
      disabledIconColor(resvanaGrayColor04()), resvana_(std::move(resvana)),
      presentingViewController_(std::move(presentingViewController))
{
}

void RZResvanaAction::executeHandlerBlock()
{
    // The handler may cause the list to reload.
    const auto keptAlive = retained(this);
    if (enabled)
        handle();
}

void RZResvanaAction::trackEventWithName(const QString &name) const
{
    if (!name.isEmpty())
        RZDestinationOSAnalytics::trackEvent("destination_os_view_tapped", *resvana_, name);
}

void RZResvanaAction::leaveBreadcrumb(const QString &operation) const
{
    RZCrashlyticsWrapper::setSelector(operation, *this);
}

void RZResvanaAction::openPropertyPage(const QString &entryPoint) const
{
    constexpr int reservationsListType = 2;
    // Returns before the tracking, so that a tap that can't show a property isn't recorded as an
    // opening.
    if (!resvana_->hotel)
        return;
    leaveBreadcrumb();
    trackEventWithName(entryPoint);
    // A copy, because the page fills in the perks of the property, which the stay may not have.
    openRoute(HotelRoute{.hotel = resvana_->hotel->copy(), .reason = "resvanas_vc", .listType = reservationsListType});
}

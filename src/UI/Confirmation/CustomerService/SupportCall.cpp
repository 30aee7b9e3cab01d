/*
 * Passes the number to callPhone() with a callback that records the goal and the analytics event,
 * then runs the caller's function if there is one.
 */
#include "UI/Confirmation/CustomerService/SupportCall.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Navigation/PhoneCalls.h"

void callCustomerService(const QString &number, const std::function<void()> &called)
{
    callPhone(number, [called] {
        trackPredefinedGoal("make_customer_service_request");
        GoogleAnalyticsHelper::trackEvent("make_customer_service_request", "tel");
        if (called)
            called();
    });
}

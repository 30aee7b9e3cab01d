/*
 * Sends the start-up request and hands the response to the token handler, the deprecation handler,
 * the stored figures and, through the Lifecycle, the features. Both perform and validateToken send
 * through call_ and share one callback. A failed request leaves proceed_ and the country as they
 * were, so until the server has accepted, a later unforced call sends again.
 */
#include "Shell/StartUpCall.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Application/RZKGetAppUpdateRequestConfig.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/IAdCampaignTracker.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Shell/RZGetAppUpdateAuthTokenHandler.h"

static const QString timerSinceStart = QStringLiteral("timer_appstart_to_getappupdate_return");

StartUpCall::StartUpCall(Lifecycle &lifecycle) : lifecycle_(lifecycle)
{
    RKKPITimer::sharedKPITimer().startTimingKPI(timerSinceStart);
}

void StartUpCall::perform(bool forced)
{
    if (proceed_ && !forced)
        return;
    // The token is captured on sending, because the user may sign in or out before the response
    // arrives.
    call_ = backend().send<RZJSONGetAppUpdate>(
        RZKGetAppUpdateRequestConfig::requestWithDefaults(IAdCampaignTracker::currentStatus()
                                                          == IAdCampaignTracker::Status::Attributed),
        [this, token = RZUserProfileService::instance().authToken()](const auto &response, const Error &) {
            RKKPITimer::sharedKPITimer().stopTimingKPI(timerSinceStart);
            if (!response) {
                // The server said nothing about the token, so validateToken may ask about the same
                // one again.
                validatedToken_.clear();
                return;
            }
            // The profile reload may have signed the user out for the same reason. The explanation is still due then.
            const RZUserProfileService &account = RZUserProfileService::instance();
            // An answer about one user's token must not be applied to another user who has signed
            // in since.
            if (account.authToken() == token || account.hasJustExpired(token))
                RZGetAppUpdateAuthTokenHandler::handleMappedResponse(*response);
            applyResponse(*response);
        });
}

void StartUpCall::validateToken()
{
    const QString token = RZUserProfileService::instance().authToken();
    // While call_ is set, the exchange isn't reached and the token isn't marked as asked about.
    // Otherwise the first call with a token sends a request, and further calls with the same token
    // don't.
    if (!token.isEmpty() && !call_ && std::exchange(validatedToken_, token) != token)
        perform(true);
}

static void storeFigures(const RZJSONGetAppUpdateUSPFigures &figures)
{
    // A figure that is skipped keeps the value stored earlier.
    for (const Field &figure : figures.fields().all()) {
        // Zero means that the server doesn't know the figure.
        if (const QVariant count = figure.read(figures); count.toLongLong() != 0)
            KeyValueStorage::defaultStorage().storeObject(count, figure.key);
    }
    NotificationCenter::post(ResvanaUSPsDidUpdate);
}

void StartUpCall::applyResponse(const RZJSONGetAppUpdate &response)
{
    proceed_ = response.proceed;
    deprecation_.handleMappedResponse(response);
    if (response.usp_figures)
        storeFigures(*response.usp_figures);
    // A response without a country keeps the known one. The member is set before the notification,
    // so observers that call country() get the new value.
    if (const CountryCode country(response.country); country) {
        country_ = country;
        NotificationCenter::post(kUserCountryUpdatedNotification, nullptr, {{"country_code", country.code()}});
    }
    lifecycle_.run(response);
    // The first search asks for permission, when the user can see why.
    if (Device::isTablet() && isAuthorized(CLLocationManager::authorizationStatus()))
        ResvanaLocationManager::sharedLocationManager()->start();
}

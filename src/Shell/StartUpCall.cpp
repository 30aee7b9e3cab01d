#include "Shell/StartUpCall.h"

#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"
#include "Core/Localization/CurrencyManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Application/RZKGetAppUpdateRequestConfig.h"
#include "Core/Networking/RoamingProtection.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/CopyTesting.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Core/Tracking/RuntimePatches.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"

StartUpCall::~StartUpCall()
{
    if (call_)
        call_->cancel();
}

void StartUpCall::perform(bool forced)
{
    if (proceed_ && !forced)
        return;
    if (call_)
        call_->cancel();
    call_ = RZMobileBackendService::instance().sendRequestWithConfiguration<RZJSONGetAppUpdate>(
        RZKGetAppUpdateRequestConfig::requestWithDefaults(false), DispatchQueue::main(),
        [this](const std::shared_ptr<const RZJSONGetAppUpdate> &answer, const Error &) {
            if (answer)
                takeOver(*answer);
        });
}

static void keepFigures(const RZJSONGetAppUpdateUSPFigures &figures)
{
    for (const Field &figure : figures.fields().all()) {
        // Zero means that the server doesn't know the figure.
        if (const QVariant count = figure.read(figures); count.toLongLong() != 0)
            KeyValueStorage::defaultStorage().storeObject(count, figure.key);
    }
    NotificationCenter::post("ResvanaUSPsDidUpdate");
}

void StartUpCall::takeOver(const RZJSONGetAppUpdate &answer)
{
    proceed_ = answer.proceed;
    if (answer.usp_figures)
        keepFigures(*answer.usp_figures);
    if (const CountryCode country(answer.country); country) {
        country_ = country;
        NotificationCenter::post("kUserCountryUpdatedNotification", nullptr, {{"country_code", country.code()}});
    }
    const CountryCode home = ApplicationServices::shared().operatorCountryCode();
    CurrencyManager::instance()->guessDefaultCurrency(Device::isTablet() ? CountryCode() : home);
    CurrencyManager::instance()->downloadSortedRemoteCurrency();
    RoamingProtection::shared()->detect(country_, home);
    CopyTesting::instance().checkUpdateRequiredSince(answer.last_copy_update);
    reportIgnoredPatches(answer.patch_data);
    RZSkrellManager::sharedSkrellManager().setMutedSkrellMessages(
        {answer.mute_skrells.begin(), answer.mute_skrells.end()});
}

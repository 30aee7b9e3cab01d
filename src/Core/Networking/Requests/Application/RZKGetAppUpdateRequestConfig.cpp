#include "Core/Networking/Requests/Application/RZKGetAppUpdateRequestConfig.h"

#include "Core/Networking/Requests/PushToken.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/FirstUse.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIScreen.h"

RZKGetAppUpdateRequestConfig::RZKGetAppUpdateRequestConfig(const QString &app, const QString &version)
    : app(app), version(version)
{
}

RZKGetAppUpdateRequestConfig RZKGetAppUpdateRequestConfig::requestWithDefaults(bool wasAdvertised)
{
    const auto textOrNull = [](const QString &text) { return text.isEmpty() ? QString() : text; };
    const QSizeF screen = UIScreen::main().bounds().size();
    const auto defaults = UserDefaults::standard();

    RZKGetAppUpdateRequestConfig request("resvana.iPhone", appVersionWithDevice());
    request.includeUspFigures = 1;
    request.lastCopyUpdate = 1;
    request.showSid = 1;
    request.showCountry = 1;
    request.addPatchData = 1;
    request.authTokenValidation = 1;
    request.brand = "Apple";
    request.model = hardwareMachineName();
    request.screenHeight = quint64(screen.height());
    request.screenWidth = quint64(screen.width());
    request.carrier = textOrNull(NetworkMonitor::state().carrierName);
    request.carrierCountry = textOrNull(ApplicationServices::shared().operatorCountryCode().code());
    request.firstUse = firstUseInSeconds();
    request.idfa = advertisingIdentifier();
    request.trademobId = defaults->integer("TMRandomSequence");
    if (trackVariant("ios_performance_kpi_freeze") != 0)
        request.setObject(1, "enable_ios_freeze_kpi_threshold");
    if (wasAdvertised)
        request.installReferrer = "utm_source=nn:iAd";
    request.deviceToken = pushToken();
    return request;
}

const Fields &RZKGetAppUpdateRequestConfig::fields() const
{
    using Self = RZKGetAppUpdateRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("app", &Self::app),
        field("version", &Self::version),
        field("add_patch_data", &Self::addPatchData),
        field("affiliate_label", &Self::affiliateLabel),
        field("app_store", &Self::appStore),
        field("auth_token_validation", &Self::authTokenValidation),
        field("brand", &Self::brand),
        field("carrier", &Self::carrier),
        field("carrier_country", &Self::carrierCountry),
        field("deeplink_affiliate_id", &Self::deeplinkAffiliateId),
        field("device_token", &Self::deviceToken),
        field("enable_push", &Self::enablePush),
        field("experiments", &Self::experiments),
        field("explanatory_response", &Self::explanatoryResponse),
        field("first_use", &Self::firstUse),
        field("idfa", &Self::idfa),
        field("include_google_web_rating", &Self::includeGoogleWebRating),
        field("include_usp_figures", &Self::includeUspFigures),
        field("install_referrer", &Self::installReferrer),
        field("itime", &Self::itime),
        field("last_copy_update", &Self::lastCopyUpdate),
        field("limit_ad_tracking_enabled", &Self::limitAdTrackingEnabled),
        field("model", &Self::model),
        field("os", &Self::os),
        field("osversion", &Self::osversion),
        field("preinstalled_affiliate_id", &Self::preinstalledAffiliateId),
        field("resolve_country_from_ip", &Self::resolveCountryFromIp),
        field("screen_height", &Self::screenHeight),
        field("screen_width", &Self::screenWidth),
        field("server_time", &Self::serverTime),
        field("service_hostnames", &Self::serviceHostnames),
        field("show_country", &Self::showCountry),
        field("show_currency", &Self::showCurrency),
        field("show_sid", &Self::showSid),
        field("show_srvtest", &Self::showSrvtest),
        field("support_actions", &Self::supportActions),
        field("trademob_id", &Self::trademobId),
        field("utime", &Self::utime),
    });
    return table;
}

/*
 * Connects the server-driven views to the app's own services. It signs the update request, passes
 * experiment data and view tracking to the experiments controller, logs errors and unpacks
 * archives within fixed limits. It keeps no state of its own, so each call looks up what it needs.
 */
#include "UI/ServerDrivenViews/RZServerSideViewsFacadeDelegate.h"

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Archives/ZipArchive.h"
#include "Platform/URLLoading/URLRequest.h"

void RZServerSideViewsFacadeDelegate::willSendUpdateRequest(URLRequest &request)
{
    const auto servers = RZServerConfigurationManager::serverConfiguration();
    // HTTP Basic authentication joins the two parts with a colon and encodes them as Base64, so
    // the identifier itself can't contain a colon.
    const QString credentials = servers->clientIdentifier + u':' + servers->clientSecret;
    request.headers.set("User-Agent", userAgentString());
    request.headers.set("Authorization", "Basic " + QString::fromLatin1(credentials.toUtf8().toBase64()));
}

qint64 RZServerSideViewsFacadeDelegate::didPresentViewForExperimentTagname(const QString &tag)
{
    return RZFlatExperimentsController::sharedController().trackVariantForExperimentWithTagname(tag.toStdString());
}

void RZServerSideViewsFacadeDelegate::didReceiveExperimentsUpdate(const QVariantMap &experiments)
{
    RZFlatExperimentsController::sharedController().etlib().createOrUpdateExperimentsWithSSVData(experiments);
}

void RZServerSideViewsFacadeDelegate::reportError(const Error &error)
{
    EventLog::skrell("ssv_error", error);
}

Error RZServerSideViewsFacadeDelegate::unzipFile(const QString &zipFile, const QString &folder) const
{
    // The leading :: selects the free function; without it the name would find this method. The
    // limits are 200 entries and a total size of 10 << 20, which is 10485760.
    return ::unzipFile(zipFile, folder, {.totalSize = 10 << 20, .entries = 200});
}

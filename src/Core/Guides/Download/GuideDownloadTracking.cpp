/*
 * Reports the start and end of a guide's download to the event log, the experiment goals and the
 * analytics. Most events pass through trackGuideDownloadEvent, which adds the city and, if there
 * is one, the current stay. Which events mark an end depends on the component and on whether it
 * failed.
 */
#include "Core/Guides/Download/GuideDownloadTracking.h"

#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Archives/ZipArchive.h"
#include "Platform/Storage/FileWriting.h"

void trackGuideDownloadEvent(const QString &event, qint64 ufi)
{
    QVariantMap data{{"ufi", ufi}};
    // Without a current stay the event is sent without "bn".
    if (const auto stay = GuideStays::instance()->currentResvanaInfoForUFI(ufi))
        data.insert("bn", stay->resvanaID);
    EventLog::skrell(event, data);
}

void trackGuideDownloadStart(qint64 ufi)
{
    trackPredefinedGoal("city_guides_city_download_started");
    trackGuideDownloadEvent("start_download", ufi);
}

// The map reports both success and failure. For the others a failure is mostly silent: only images
// that couldn't be unpacked or written are logged, so a lost connection during the images leaves
// no event here. The end of the images also stands for the end of the whole guide, which is why it
// alone reaches the success goal.
void trackEndOfGuideComponent(GuideComponent component, const Error &error, qint64 ufi)
{
    if (component == GuideComponent::Map) {
        trackGuideDownloadEvent(
            error ? "city_guides_map_download_finished_failure" : "city_guides_map_download_finished", ufi);
    } else if (error) {
        const bool isFromArchive =
            error.domain() == zipErrorDomain || error.is(fileErrorDomain, int(FileError::CannotWrite));
        if (component == GuideComponent::Graphics && isFromArchive)
            EventLog::skrell("cityguides_images_unzip_error", error, {{"ufi", ufi}});
    } else if (component == GuideComponent::Routing) {
        trackGuideDownloadEvent("city_guides_routing_download_finished", ufi);
    } else if (component == GuideComponent::Graphics) {
        trackGuideDownloadEvent("city_guides_download_finished", ufi);
        trackGuideDownloadEvent("city_guides_images_download_finished", ufi);
        trackPredefinedGoal("city_guides_city_download_success");
        GoogleAnalyticsHelper::trackEvent("Guide download complete", "Cityguide Persistence", {}, 1);
    }
}

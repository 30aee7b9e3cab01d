/*
 * Turns the downloader's status of two components, map and routing, into one state with one
 * progress for a screen. The state is read once from the files and the index, and then follows the
 * downloader's reports until both components have finished or one has failed. Every change goes
 * through setState(), which calls the owner back.
 */
#include "Core/Guides/Store/GuideMapDownload.h"

#include "Core/Guides/Download/GuideDownloadTracking.h"
#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"

namespace {

RZTravelGuidesDownloader &downloader()
{
    return RZTravelGuidesDownloader::defaultDownloader();
}

bool hasFailed(const RZTravelGuideDownloadStatus &status)
{
    return status.state == RZTravelGuideDownloadState::Failed || status.state == RZTravelGuideDownloadState::Cancelled;
}

double contributionOf(const RZTravelGuideDownloadStatus &status)
{
    // Each component makes up half of the progress. A finished map with routing at 0.4 gives 0.5 +
    // 0.2 = 0.7. A component that hasn't started adds nothing.
    switch (status.state) {
    case RZTravelGuideDownloadState::InProgress: return status.progress / 2;
    case RZTravelGuideDownloadState::Finished: return 0.5;
    default: return 0;
    }
}

} // namespace

void GuideMapDownload::startObserving()
{
    const RZOfflineGuideIndex index = downloader().offlineGuideIndexForUFI(ufi_).value_or(RZOfflineGuideIndex());
    // The files on disk take precedence over the index, so the map counts as stored even while
    // other parts of the guide are loading.
    if (CityGuidesPersistence::sharedPersistence()->isOfflineDataAvailable(ufi_))
        setState(State::Stored);
    else if (index.statusOfComponent(GuideComponent::Map).isLoading()
             || index.statusOfComponent(GuideComponent::Routing).isLoading())
        follow();
    else
        setState(State::NotStored);
}

void GuideMapDownload::follow()
{
    // Set before observing, so that it can't overwrite a newer state reported by the observer.
    setState(State::Loading);
    observation_ = downloader().addProgressObserverForGuide(ufi_, [this](const auto &index) { didAdvance(index); });
}

void GuideMapDownload::start()
{
    downloader().startLoadingGuide(ufi_);
    follow();
    trackGuideDownloadStart(ufi_);
}

void GuideMapDownload::didAdvance(const RZOfflineGuideIndex &index)
{
    const auto map = index.statusOfComponent(GuideComponent::Map);
    const auto routing = index.statusOfComponent(GuideComponent::Routing);
    if (hasFailed(map) || hasFailed(routing)) {
        // The observation ends before the cancellation, because hasFailed() counts a cancelled
        // component as failed and the failure could be reported twice.
        observation_.end();
        downloader().cancelLoadingGuide(ufi_);
        setState(State::NotStored, 0, map.error ? map.error : routing.error);
    } else if (map.state == RZTravelGuideDownloadState::Finished
               && routing.state == RZTravelGuideDownloadState::Finished) {
        observation_.end();
        setState(State::Stored);
    } else {
        setState(State::Loading, contributionOf(map) + contributionOf(routing));
    }
}

void GuideMapDownload::cancel()
{
    // Ended first for the same reason: the user's own cancellation must not arrive in didAdvance()
    // as a failure.
    observation_.end();
    downloader().cancelLoadingGuide(ufi_);
    setState(State::NotStored);
}

void GuideMapDownload::remove()
{
    downloader().cancelLoadingGuide(ufi_); // which still loads the photos
    downloader().resetIndexForUFI(ufi_);
    CityGuidesPersistence::sharedPersistence()->clearMapCacheForCity(ufi_);
    setState(State::NotStored);
}

void GuideMapDownload::setState(State state, double progress, const Error &failure)
{
    // Both values are set before the callback, so that the owner reads the new ones from it.
    // Progress goes back to 0 in every state but Loading, also in Stored.
    state_ = state;
    progress_ = progress;
    changed_(failure);
}

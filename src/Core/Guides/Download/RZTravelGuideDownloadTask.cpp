/*
 * Loads the record of a guide, then fetches the archives whose paths it holds, while index_ keeps
 * a state for each component. start() leads to contentDidLoad(), which starts the transfers. Each
 * of these goes on to archiveDidLoad(), is installed on guideFilesQueue(), and ends in
 * componentDidEnd() on the main thread. Once nothing is loading, finish() posts the notification
 * if everything succeeded, and reports the last change. cancel() ends the components itself,
 * without finish().
 */
#include "Core/Guides/Download/RZTravelGuideDownloadTask.h"

#include "Core/Guides/Download/GuideDownloadTracking.h"
#include "Core/Guides/Download/GuideInstallation.h"
#include "Core/Guides/Download/HotelPhotoDownload.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/Places/GuideRecordValues.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/URLError.h"

#include <algorithm>

namespace {

// Ties a component to the name of its file in the temporary folder and to the function that
// installs it.
struct Archive
{
    GuideComponent component;
    const char *fileName;
    Error (*install)(qint64 ufi, const QString &file);
};

constexpr Archive archives[] = {
    {GuideComponent::Graphics, "images.zip", installGuideImages},
    {GuideComponent::Map, "map.mbtiles", installGuideMapTiles},
    {GuideComponent::Routing, "routing.zip", installGuideRoutingData},
};

// Content arrives as a record and has no entry in the table, so it must not be passed here.
const Archive &archiveOf(GuideComponent component)
{
    return *std::ranges::find(archives, component, &Archive::component);
}

QString pathOf(GuideComponent component, const QVariantMap &record)
{
    const QVariantMap maps = guideDictionary(record, "b_maps");
    switch (component) {
    case GuideComponent::Graphics: return guideImagesPath(record);
    case GuideComponent::Map: return stringForKey(maps, "b_map_download_url");
    default: return stringForKey(maps, "b_routing_map_download_url");
    }
}

} // namespace

RZTravelGuideDownloadTask::RZTravelGuideDownloadTask(qint64 ufi, Callbacks callbacks)
    : callbacks_(std::move(callbacks)), folder_(templateForGuideDownloadFolder()), index_{ufi}
{
}

void RZTravelGuideDownloadTask::start(GuideComponents components)
{
    // The request is kept after it has ended, so adding components to a task doesn't count as
    // another start.
    if (!contentRequest_ && Device::isTablet())
        trackGuideDownloadStart(index_.UFI);
    // If the guide's language has changed since the request was made, the content is loaded again
    // below. Archives that already have a transfer aren't fetched again.
    if (contentRequest_ && contentRequest_->language() != guideLanguage(index_.UFI)) {
        contentRequest_.reset();
        index_.components.erase(GuideComponent::Content);
    }
    // Components add up over the calls. One that already has an entry keeps its state and
    // progress.
    requested_ |= components;
    for (const GuideComponent component :
         {GuideComponent::Content, GuideComponent::Graphics, GuideComponent::Map, GuideComponent::Routing}) {
        if (requested_.testFlag(component) && !index_.components.contains(component))
            index_.components[component] = {State::InProgress};
    }
    // While the request is still running without a record, nothing is started here:
    // contentDidLoad() will find the new components in requested_.
    if (!contentRequest_) {
        contentRequest_ = std::make_shared<GuideContentRequest>(
            index_.UFI, [this](const QVariantMap &record, const Error &error) { contentDidLoad(record, error); });
        contentRequest_->start();
    } else if (!record_.isEmpty()) {
        startArchives();
    }
    callbacks_.changed();
}

void RZTravelGuideDownloadTask::contentDidLoad(const QVariantMap &record, const Error &error)
{
    // Every component takes on the failure of the content, with its progress back at 0.
    if (error) {
        for (auto &[component, status] : index_.components)
            status = {State::Failed, 0, error};
        return finish();
    }
    record_ = record;
    // On a tablet the record waits until componentDidEnd() is called for the photos. If they have
    // already finished, as after a change of language, that call won't come again, so the record
    // is stored here.
    if (!storesContentWithPhotos() || index_.statusOfComponent(GuideComponent::Graphics).state == State::Finished)
        callbacks_.storeContent(record);
    trackGuideDownloadEvent("city_guides_metadata_download_finished", index_.UFI);
    startArchives();
    // Archives that were requested are already InProgress in the index, so the end of the content
    // doesn't finish the download before them.
    componentDidEnd(GuideComponent::Content, {});
}

// A tablet can't add the photos later, so without them the guide doesn't count as stored there.
bool RZTravelGuideDownloadTask::storesContentWithPhotos() const
{
    return Device::isTablet() && requested_.testFlag(GuideComponent::Graphics);
}

// Where the record doesn't wait for the photos, contentDidLoad() stores it on arrival, and nothing
// is left to do here.
void RZTravelGuideDownloadTask::storeContentNow()
{
    if (storesContentWithPhotos() && !record_.isEmpty())
        callbacks_.storeContent(record_);
}

void RZTravelGuideDownloadTask::startArchives()
{
    // A transfer keeps its entry after it has ended, so calling this again starts only the
    // components that were added since.
    for (const Archive &archive : archives) {
        if (requested_.testFlag(archive.component) && !transfers_.contains(archive.component))
            startArchive(archive.component);
    }
}

void RZTravelGuideDownloadTask::startArchive(GuideComponent component)
{
    if (component == GuideComponent::Map)
        trackGuideDownloadEvent("city_guides_map_download_started", index_.UFI);
    const QString file = folder_.filePath(archiveOf(component).fileName);
    const auto advanced = [this, component](qint64 written, qint64 expected) {
        // A progress call that comes after pause() must not set InProgress again, because resume()
        // acts only on components that are Paused.
        const bool isPaused = index_.components[component].state == State::Paused;
        setStatus(component, isPaused ? State::Paused : State::InProgress, double(written) / double(expected));
    };
    const auto ended = [this, component, file](const Error &error) { archiveDidLoad(component, file, error); };
    transfers_[component] = FileTransfer::start(ServerURLFunctions::staticAssetURL(pathOf(component, record_)), file,
                                                TransferNetwork::WiFiOnceBegunThere, {advanced, guarded(this, ended)});
}

void RZTravelGuideDownloadTask::archiveDidLoad(GuideComponent component, const QString &file, const Error &error)
{
    if (error)
        return componentDidEnd(component, error);
    const auto installed =
        guarded(this, [this, component](const Error &failure) { componentDidEnd(component, failure); });
    // The block on the queue works with copies and uses no member of the task. The result goes
    // back to the main thread, where the index is changed.
    guideFilesQueue().async([=, ufi = index_.UFI, install = archiveOf(component).install] {
        const Error failure = install(ufi, file);
        DispatchQueue::main().async([=] { installed(failure); });
    });
}

void RZTravelGuideDownloadTask::componentDidEnd(GuideComponent component, const Error &error)
{
    if (!index_.components[component].isLoading())
        return; // cancelled while the files were being replaced
    trackEndOfGuideComponent(component, error, index_.UFI);
    // cancel() doesn't run this callback, so the transfer was cancelled because the Wi-Fi connection was lost.
    const bool hasLostWiFi = error.is(URLError::domain(), URLError::Cancelled);
    // A failure keeps the progress that was reached, for example 0.4, and success sets it to 1. A
    // lost Wi-Fi connection ends as Cancelled but has an error, which tells it apart from a call
    // of cancel().
    index_.components[component] = {hasLostWiFi ? State::Cancelled
                                        : error ? State::Failed
                                                : State::Finished,
                                    error ? index_.components[component].progress : 1,
                                    hasLostWiFi ? URLError::make(URLError::ConnectionLost, {}) : error};
    if (component == GuideComponent::Graphics && !error) {
        // The photos are in place now, so the record that contentDidLoad() held back can be
        // stored.
        if (storesContentWithPhotos())
            callbacks_.storeContent(record_);
        storeHotelPhoto(index_.UFI); // again, because the archive has replaced the folder
    }
    if (index_.isLoading())
        callbacks_.changed();
    else
        finish();
}

void RZTravelGuideDownloadTask::setStatus(GuideComponent component, State state, double progress, const Error &error)
{
    index_.components[component] = {state, progress, error};
    callbacks_.changed();
}

void RZTravelGuideDownloadTask::finish()
{
    const auto hasFinished = [](const auto &entry) { return entry.second.state == State::Finished; };
    // A task that began without a user, with the ID 0, can post for whoever is signed in at its
    // end.
    const bool isOfFormerUser = userID_ != 0 && userID_ != RequestIdentity::current().userID;
    if (!isOfFormerUser && std::ranges::all_of(index_.components, hasFinished)) {
        // One failed or cancelled component is enough to prevent the notification. In a variant
        // other than 0, a download without photos doesn't post it either.
        const bool needsPhotos = trackVariant("guides_move_download_notification") != 0;
        if (!needsPhotos || requested_.testFlag(GuideComponent::Graphics))
            NotificationCenter::post(RZTravelGuideDownloadTaskCompletedNotification, this, {{"ufi", index_.UFI}});
    }
    callbacks_.changed();
}

void RZTravelGuideDownloadTask::cancel()
{
    if (!index_.isLoading())
        return;
    contentRequest_.reset();
    // Components that have ended keep their result. The others keep their progress and get no
    // error.
    for (auto &[component, status] : index_.components) {
        if (!status.isLoading())
            continue;
        // Content and archives that still wait for the record have no transfer, so no end is
        // tracked for them.
        if (transfers_.contains(component))
            trackEndOfGuideComponent(component, URLError::make(URLError::Cancelled, {}), index_.UFI);
        status = {State::Cancelled, status.progress};
    }
    // Cleared after the loop, which still looks for the transfers. An installation that is already
    // on the queue isn't stopped, but componentDidEnd() ignores its result.
    transfers_.clear();
    callbacks_.changed();
}

void RZTravelGuideDownloadTask::pause()
{
    changeState(State::InProgress, State::Paused, &FileTransfer::pause);
}

void RZTravelGuideDownloadTask::resume()
{
    changeState(State::Paused, State::InProgress, &FileTransfer::resume);
}

// Only components with a transfer change, so pausing doesn't hold back the content or the archives
// that start after it. An archive that is being installed can become Paused too. That still counts
// as loading, so componentDidEnd() accepts its end.
void RZTravelGuideDownloadTask::changeState(State from, State to, void (FileTransfer::*act)())
{
    for (const auto &[component, transfer] : transfers_) {
        if (index_.components[component].state != from)
            continue;
        index_.components[component].state = to;
        (transfer.get()->*act)();
    }
    callbacks_.changed();
}

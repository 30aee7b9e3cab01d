/*
 * Keeps a task for each city and passes requests on to it. A change in a task reaches
 * notifyObserversOf() through its callback, and from there each observer of that city gets a copy
 * of the index in a later block on the main queue. A task stays in tasks_ after its end, so its
 * result can be read until it is reset or a new download replaces it.
 */
#include "Core/Guides/Download/RZTravelGuidesDownloader.h"

#include "Core/Downloads/DownloadFolders.h"
#include "Core/Guides/Content/GuideContentStore.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Platform/Foundation/Singletons.h"

#include <ranges>

RZTravelGuidesDownloader &RZTravelGuidesDownloader::defaultDownloader()
{
    return singleton<RZTravelGuidesDownloader>();
}

RZTravelGuidesDownloader::RZTravelGuidesDownloader()
{
    removeAbandonedDownloads(offlineGuidesFolder(), guideFilesQueue());
}

RZTravelGuideDownloadTask *RZTravelGuidesDownloader::taskFor(qint64 ufi) const
{
    const auto task = tasks_.find(ufi);
    return task == tasks_.end() ? nullptr : task->second.get();
}

void RZTravelGuidesDownloader::startLoadingGuide(qint64 ufi, GuideComponents components)
{
    // A paused download counts as running and takes on the components. One that has ended is
    // replaced by a new task with fresh states.
    if (!isGuideDownloading(ufi))
        tasks_[ufi] = std::make_shared<RZTravelGuideDownloadTask>(
            ufi,
            RZTravelGuideDownloadTask::Callbacks{
                [ufi](const QVariantMap &record) { GuideContentStore::instance().storeRecord(record, ufi); },
                [this, ufi] { notifyObserversOf(ufi); }});
    // Content is always loaded, because it names the archives.
    taskFor(ufi)->start(components | GuideComponent::Content);
}

void RZTravelGuidesDownloader::cancelLoadingGuide(qint64 ufi)
{
    if (RZTravelGuideDownloadTask *task = taskFor(ufi))
        task->cancel();
}

void RZTravelGuidesDownloader::cancelAll()
{
    // Each cancel() calls back into notifyObserversOf(). Observers are called later, so none of
    // them can change tasks_ during this loop.
    for (const auto &[ufi, task] : tasks_)
        task->cancel();
}

void RZTravelGuidesDownloader::pauseLoadingGuide(qint64 ufi)
{
    if (RZTravelGuideDownloadTask *task = taskFor(ufi))
        task->pause();
}

void RZTravelGuidesDownloader::resumeLoadingGuide(qint64 ufi)
{
    if (RZTravelGuideDownloadTask *task = taskFor(ufi))
        task->resume();
}

void RZTravelGuidesDownloader::storeContentNow(qint64 ufi)
{
    if (RZTravelGuideDownloadTask *task = taskFor(ufi))
        task->storeContentNow();
}

Subscription RZTravelGuidesDownloader::addProgressObserverForGuide(qint64 ufi, Progress progress)
{
    // Shared by the list, the subscription and the blocks that wait on the main queue. Ending the
    // subscription clears only the callback, and the next notifyObserversOf() removes the entry.
    const auto observer = std::make_shared<Observer>(Observer{ufi, std::move(progress)});
    observers_.push_back(observer);
    if (taskFor(ufi))
        notify(observer);
    // It can outlive the downloader.
    return Subscription([observer] { observer->progress = nullptr; });
}

std::optional<RZOfflineGuideIndex> RZTravelGuidesDownloader::offlineGuideIndexForUFI(qint64 ufi) const
{
    const RZTravelGuideDownloadTask *task = taskFor(ufi);
    return task ? std::optional(task->index()) : std::nullopt;
}

bool RZTravelGuidesDownloader::isGuideDownloading(qint64 ufi) const
{
    const RZTravelGuideDownloadTask *task = taskFor(ufi);
    return task && task->index().isLoading();
}

void RZTravelGuidesDownloader::resetIndexForUFI(qint64 ufi)
{
    // Erasing a task gives up its transfers, so a city that is loading or paused is left alone.
    if (!isGuideDownloading(ufi))
        tasks_.erase(ufi);
}

void RZTravelGuidesDownloader::notifyObserversOf(qint64 ufi)
{
    std::erase_if(observers_, [](const auto &observer) { return !observer->progress; });
    for (const auto &observer : observers_) {
        if (observer->ufi == ufi)
            notify(observer);
    }
}

// Later, so that a callback can start or reset a download, or end its own observation.
void RZTravelGuidesDownloader::notify(const std::shared_ptr<Observer> &observer) const
{
    // The city must have a task here. Its index is copied now, so the block delivers this state
    // even if the task is reset before it runs.
    DispatchQueue::main().async([observer, index = taskFor(observer->ufi)->index()] {
        // The local copy keeps the callback alive while it runs, even if it ends its own
        // observation. An observation that ended earlier gets no call.
        if (const Progress progress = observer->progress)
            progress(index);
    });
}

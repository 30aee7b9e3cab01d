#pragma once

#include "Core/Guides/Download/RZTravelGuideDownloadTask.h"

// Runs the downloads of guides, at most one for each city. Main thread only.
class RZTravelGuidesDownloader
{
public:
    using Progress = std::function<void(const RZOfflineGuideIndex &index)>;

    RZTravelGuidesDownloader();

    static RZTravelGuidesDownloader &defaultDownloader();

    // Adds the components to a download that is running.
    void startLoadingGuide(qint64 ufi, GuideComponents components = allGuideComponents);
    void cancelLoadingGuide(qint64 ufi);
    void cancelAll();
    void pauseLoadingGuide(qint64 ufi);
    void resumeLoadingGuide(qint64 ufi);
    // A tablet stores the content of a guide with its photos. This stores it as soon as it has arrived.
    void storeContentNow(qint64 ufi);

    // Called after each change, with a last call when index.isLoading() is false. After the end of a download, this is
    // the first call.
    Subscription addProgressObserverForGuide(qint64 ufi, Progress progress);
    // The running or the last download; nullopt if there is none.
    std::optional<RZOfflineGuideIndex> offlineGuideIndexForUFI(qint64 ufi) const;
    bool isGuideDownloading(qint64 ufi) const;
    // Forgets a download that has ended.
    void resetIndexForUFI(qint64 ufi);

private:
    struct Observer
    {
        qint64 ufi;
        Progress progress;
    };

    RZTravelGuideDownloadTask *taskFor(qint64 ufi) const;
    void notify(const std::shared_ptr<Observer> &observer) const;
    void notifyObserversOf(qint64 ufi);

    std::map<qint64, std::shared_ptr<RZTravelGuideDownloadTask>> tasks_;
    std::vector<std::shared_ptr<Observer>> observers_;
};

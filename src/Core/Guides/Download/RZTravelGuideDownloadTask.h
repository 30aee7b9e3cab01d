#pragma once

#include "Core/Downloads/FileTransfer.h"
#include "Core/Guides/Download/GuideContentRequest.h"
#include "Core/Guides/Download/RZOfflineGuideIndex.h"
#include "Core/Support/Identity/RequestIdentity.h"

#include <QTemporaryDir>

// Posted after a download that succeeded, unless its user has signed out. The info has the city's ID under "ufi".
inline const QString RZTravelGuideDownloadTaskCompletedNotification =
    QStringLiteral("RZTravelGuideDownloadTaskCompletedNotification");

// Downloads a guide: first its content, and then the archives that this names, at the same time. Each is checked before
// it replaces an earlier version. Main thread only.
class RZTravelGuideDownloadTask : public Object
{
public:
    struct Callbacks
    {
        std::function<void(const QVariantMap &record)> storeContent;
        std::function<void()> changed; // the last call is at the end of the download
    };

    RZTravelGuideDownloadTask(qint64 ufi, Callbacks callbacks);

    // Can be called again while the task runs, for more components.
    void start(GuideComponents components);
    void cancel();
    void pause();
    void resume();
    // Stores the content if it has arrived, also where it would wait for the photos.
    void storeContentNow();
    const RZOfflineGuideIndex &index() const { return index_; }

private:
    using State = RZTravelGuideDownloadState;

    void contentDidLoad(const QVariantMap &record, const Error &error);
    bool storesContentWithPhotos() const;
    void startArchives();
    void startArchive(GuideComponent component);
    void archiveDidLoad(GuideComponent component, const QString &file, const Error &error);
    void componentDidEnd(GuideComponent component, const Error &error);
    void setStatus(GuideComponent component, State state, double progress, const Error &error = {});
    void changeState(State from, State to, void (FileTransfer::*act)());
    void finish();

    const Callbacks callbacks_;
    const qint64 userID_ = RequestIdentity::current().userID;
    const QTemporaryDir folder_; // beside the stored files, so that they can be moved
    GuideComponents requested_;
    RZOfflineGuideIndex index_;
    std::shared_ptr<GuideContentRequest> contentRequest_;
    QVariantMap record_; // empty until it has arrived
    std::map<GuideComponent, std::shared_ptr<FileTransfer>> transfers_;
};

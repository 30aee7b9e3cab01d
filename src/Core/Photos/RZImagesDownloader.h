#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QHash>
#include <QUrl>

// Downloads a batch of pictures in parallel, without caches, retries or roaming protection. Only HTTPS URLs are loaded.
// Destroying the downloader cancels it. Main thread only.
class RZImagesDownloader : public Object
{
public:
    // Each URL is in exactly one of the two.
    using Completion = std::function<void(const QHash<QUrl, UIImage> &images, const QHash<QUrl, Error> &errors)>;

    RZImagesDownloader(const QList<QUrl> &urls, Completion completionHandler)
        : urls_(urls.begin(), urls.end()), completionHandler_(std::move(completionHandler))
    {
    }

    // Only the first call has an effect.
    void start();
    void cancel();

    bool isExecuting() const { return state_ == State::Executing; }
    bool isFinished() const { return state_ == State::Finished; }
    bool isCancelled() const { return state_ == State::Cancelled; }

private:
    enum class State { Created, Executing, Finished, Cancelled };

    void download(const QUrl &url);
    void record(const QUrl &url, const UIImage &image, const Error &error);
    void finishIfComplete();

    const QSet<QUrl> urls_;
    const Completion completionHandler_;
    State state_ = State::Created;
    std::vector<RequestHandle> downloads_;
    QHash<QUrl, UIImage> images_;
    QHash<QUrl, Error> errors_;
};

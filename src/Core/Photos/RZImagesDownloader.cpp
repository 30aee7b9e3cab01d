/*
 * Starts a task for each distinct URL and files its result under pictures or errors. The batch is
 * complete when the two together are as large as the set of URLs, and the handler then runs once
 * on the main thread.
 */
#include "Core/Photos/RZImagesDownloader.h"

#include "Core/Images/ImageLoading.h"
#include "Platform/URLLoading/URLError.h"

static Error notAnImageError()
{
    return {
        "RZImagesDownloader", 0, {{"description", "Could not generate image from data (it might be nil or invalid)"}}};
}

void RZImagesDownloader::start()
{
    if (state_ != State::Created)
        return;
    state_ = State::Executing;
    for (const QUrl &url : urls_)
        download(url);
    // Completes even if there is nothing to download.
    DispatchQueue::main().async(guarded(this, [this] { finishIfComplete(); }));
}

void RZImagesDownloader::cancel()
{
    // A finished batch stays finished. Cancelling before the start also counts, and start() then
    // does nothing.
    if (!isFinished())
        state_ = State::Cancelled;
    downloads_.clear();
}

void RZImagesDownloader::download(const QUrl &url)
{
    if (url.scheme() != u"https") {
        // Completion is left to the check queued by start(), so the handler doesn't run inside
        // start().
        errors_.insert(url, URLError::make(URLError::UnsupportedURL, url));
        return;
    }
    const auto done =
        guarded(this, [this, url](const UIImage &image, const Error &error) { record(url, image, error); });
    const auto task = pictureSession().dataTask({.url = url});
    downloads_.emplace_back(task);
    task->resume(DispatchQueue::background(), [done](const URLSessionTask::Outcome &outcome) {
        // Decoding happens on the background queue; just the recording returns to the main thread.
        const UIImage image = outcome.error ? UIImage() : decodeImage(outcome.body);
        DispatchQueue::main().async([done, image, error = outcome.error] { done(image, error); });
    });
}

void RZImagesDownloader::record(const QUrl &url, const UIImage &image, const Error &error)
{
    // Data that arrives but can't be decoded has no error of its own, so it gets one here.
    if (image.isNull())
        errors_.insert(url, error ? error : notAnImageError());
    else
        images_.insert(url, image);
    finishIfComplete();
}

void RZImagesDownloader::finishIfComplete()
{
    // With three URLs, one of them not HTTPS, one error and two pictures make it complete. The
    // state check stops a second completion when both the queued check and the last result find
    // the counts full.
    if (!isExecuting() || images_.size() + errors_.size() < urls_.size())
        return;
    state_ = State::Finished;
    completionHandler_(images_, errors_);
}

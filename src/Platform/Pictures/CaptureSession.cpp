/*
 * Keeps one camera feed open for the live picture and serves queued still requests with it, one at
 * a time. start() asks for access and then opens the feed; its frames go to the preview layer, and
 * a finished still goes to the completion at the front of the queue. Requests wait while there is
 * no feed, so open() ends by taking the next one. stop() closes the feed and fails whatever is
 * queued.
 */
#include "Platform/Pictures/CaptureSession.h"

#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Layers/CALayer.h"

CaptureSession::CaptureSession(CameraPosition position)
    : position_(position), previewLayer_(std::make_shared<CALayer>())
{
    previewLayer_->setContentsGravity(ContentsGravity::ResizeAspectFill);
    previewLayer_->setMasksToBounds(true);
    stateChanges_.on(UIApplicationDidEnterBackgroundNotification, [this] {
        isInBackground_ = true;
        // The queue and isStarted_ are kept, so a still that was under way is taken again after
        // the return.
        feed_.reset();
        timeout_.end();
    });
    stateChanges_.on(UIApplicationWillEnterForegroundNotification, [this] {
        isInBackground_ = false;
        // start() does nothing while isStarted_ is set, so it is cleared first.
        if (std::exchange(isStarted_, false))
            start();
    });
}

void CaptureSession::start()
{
    if (std::exchange(isStarted_, true))
        return;
    DeviceCamera::requestAccess(guarded(this, [this](bool isGranted) {
        if (isGranted && DeviceCamera::current().isAvailable())
            open();
        else
            stop();
    }));
}

void CaptureSession::open()
{
    // The answer about access comes later, when the session may have been stopped or sent to the
    // background.
    if (!isStarted_ || isInBackground_ || feed_)
        return;
    const auto show = [this](const QImage &frame) { previewLayer_->setContents(frame); };
    const auto finish = [this](const QImage &still, const Error &error) {
        if (feed_)
            finishStill(still, error);
    };
    feed_ = CameraFeed::open(position_, {.frame = guarded(this, show), .still = guarded(this, finish)});
    takeNextStill();
}

void CaptureSession::stop()
{
    isStarted_ = false;
    feed_.reset();
    timeout_.end();
    // The queue is emptied before the completions run, so one that asks for another still doesn't
    // change the list being walked.
    for (const Completion &completion : std::exchange(waiting_, {}))
        completion({}, Error(cameraErrorDomain, 0));
}

void CaptureSession::captureStill(Completion completion)
{
    if (!isStarted_)
        return DispatchQueue::main().async([=] { completion({}, Error(cameraErrorDomain, 0)); });
    waiting_.push_back(std::move(completion));
    // With more than one waiting, finishStill() gets to this one in turn.
    if (waiting_.size() == 1)
        takeNextStill();
}

void CaptureSession::takeNextStill()
{
    constexpr double longestWait = 10;
    if (!feed_ || waiting_.empty())
        return;
    timeout_ = Clock::after(longestWait, guarded(this, [this] {
                                stop();
                                start();
                            }));
    feed_->takeStill();
}

void CaptureSession::finishStill(const QImage &picture, const Error &error)
{
    timeout_.end();
    if (waiting_.empty())
        return;
    const Completion completion = std::move(waiting_.front());
    waiting_.pop_front();
    // Runs after the pop, so that it sees the next request.
    takeNextStill();
    completion(picture, error);
}

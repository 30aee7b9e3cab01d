/*
 * Reads a camera through Qt Multimedia on a separate thread and passes frames and stills to the
 * main queue. The constructor moves a Recorder to the thread, and the thread's start opens the
 * camera there. Video frames then go through receive(), which shows them, uses one as a still, or
 * does both. takeStill() just leaves a wish that a later frame fulfils.
 */
#include "Platform/Pictures/HostCameraFeed.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QCamera>
#include <QMediaCaptureSession>
#include <QMediaDevices>
#include <QVideoFrame>
#include <QVideoSink>

// Works on the camera thread once it has been moved there. wantsStill_ is used on that thread
// alone and needs no lock.
class HostCameraFeed::Recorder : public QObject
{
public:
    Recorder(CameraPosition position, Callbacks callbacks) : position_(position), callbacks_(std::move(callbacks)) {}

    void open()
    {
        // Created here and not in the constructor, so that these objects belong to the camera
        // thread. As children they are deleted with the recorder.
        auto *const camera = new QCamera(device(), this);
        auto *const session = new QMediaCaptureSession(this);
        auto *const sink = new QVideoSink(this);
        session->setCamera(camera);
        session->setVideoSink(sink);
        connect(sink, &QVideoSink::videoFrameChanged, this, [this](const QVideoFrame &frame) { receive(frame); });
        connect(camera, &QCamera::errorOccurred, this, [this](QCamera::Error code) {
            // An error ends a still that is wanted; without one, nobody is told.
            if (code != QCamera::NoError && std::exchange(wantsStill_, false))
                deliverStill({}, Error(cameraErrorDomain, code));
        });
        camera->start();
    }

    // The next frame becomes the still: a computer's camera has no higher resolution for it.
    void takeStill() { wantsStill_ = true; }

private:
    QCameraDevice device() const
    {
        const auto wanted = position_ == CameraPosition::Front ? QCameraDevice::FrontFace
            : position_ == CameraPosition::Back                ? QCameraDevice::BackFace
                                                               : QCameraDevice::UnspecifiedPosition;
        const QList<QCameraDevice> devices = QMediaDevices::videoInputs();
        const auto found = std::ranges::find(devices, wanted, &QCameraDevice::position);
        return found == devices.end() ? QMediaDevices::defaultVideoInput() : *found;
    }

    // Drops frames while the main thread hasn't shown the last one.
    void receive(const QVideoFrame &frame)
    {
        // The first frame sets the flag and is shown. Until the main thread clears it, later
        // frames are converted only if a still is wanted.
        const bool isShown = !isShowing_->exchange(true);
        if (!isShown && !wantsStill_)
            return;
        const QImage image = frame.toImage();
        // An empty image leaves the wish set, so the next frame is tried.
        if (!image.isNull() && std::exchange(wantsStill_, false))
            deliverStill(image, {});
        if (!isShown)
            return;
        // Runs for an empty image too, because the flag would otherwise stay set and no further
        // frame would be shown. It holds copies, as the recorder may be gone by then.
        DispatchQueue::main().async([image, show = callbacks_.frame, isShowing = isShowing_] {
            *isShowing = false;
            if (!image.isNull())
                show(image);
        });
    }

    void deliverStill(const QImage &still, const Error &error)
    {
        DispatchQueue::main().async([=, deliver = callbacks_.still] { deliver(still, error); });
    }

    const CameraPosition position_;
    const Callbacks callbacks_;
    const std::shared_ptr<std::atomic<bool>> isShowing_ = std::make_shared<std::atomic<bool>>(false);
    bool wantsStill_ = false;
};

HostCameraFeed::HostCameraFeed(CameraPosition position, Callbacks callbacks)
    : recorder_(new Recorder(position, std::move(callbacks)))
{
    recorder_->moveToThread(thread_);
    // The recorder as context makes open() run on its thread. `started` is emitted before queued
    // calls are handled, so an early takeStill() comes after open().
    QObject::connect(thread_, &QThread::started, recorder_, [recorder = recorder_] { recorder->open(); });
    QObject::connect(thread_, &QThread::finished, recorder_, &QObject::deleteLater);
    QObject::connect(thread_, &QThread::finished, thread_, &QObject::deleteLater);
    thread_->start();
}

HostCameraFeed::~HostCameraFeed()
{
    // Doesn't wait for the thread, so the caller isn't held up while the camera closes.
    thread_->quit();
}

void HostCameraFeed::takeStill()
{
    QMetaObject::invokeMethod(recorder_, [recorder = recorder_] { recorder->takeStill(); });
}

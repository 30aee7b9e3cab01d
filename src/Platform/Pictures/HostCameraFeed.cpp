#include "Platform/Pictures/HostCameraFeed.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QCamera>
#include <QImageCapture>
#include <QMediaCaptureSession>
#include <QMediaDevices>
#include <QVideoFrame>
#include <QVideoSink>

class HostCameraFeed::Recorder : public QObject
{
public:
    Recorder(CameraPosition position, Callbacks callbacks) : position_(position), callbacks_(std::move(callbacks)) {}

    void open()
    {
        camera_ = new QCamera(device(), this);
        stills_ = new QImageCapture(this);
        auto *const session = new QMediaCaptureSession(this);
        auto *const frames = new QVideoSink(this);
        session->setCamera(camera_);
        session->setImageCapture(stills_);
        session->setVideoSink(frames);
        connect(frames, &QVideoSink::videoFrameChanged, this, [this](const QVideoFrame &frame) { show(frame); });
        connect(stills_, &QImageCapture::readyForCaptureChanged, this, [this] { takeWantedStill(); });
        connect(stills_, &QImageCapture::imageCaptured, this, [this](int, const QImage &still) { deliver(still, {}); });
        connect(stills_, &QImageCapture::errorOccurred, this,
                [this](int, QImageCapture::Error code) { deliver({}, Error(cameraErrorDomain, code)); });
        connect(camera_, &QCamera::errorOccurred, this, [this](QCamera::Error code) {
            if (code != QCamera::NoError && std::exchange(wantsStill_, false))
                deliver({}, Error(cameraErrorDomain, code));
        });
        camera_->start();
    }

    void takeStill()
    {
        wantsStill_ = true;
        takeWantedStill();
    }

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
    void show(const QVideoFrame &frame)
    {
        if (isShowing_->exchange(true))
            return;
        DispatchQueue::main().async([show = callbacks_.frame, image = frame.toImage(), isShowing = isShowing_] {
            *isShowing = false;
            show(image);
        });
    }

    // The camera needs a moment before its first picture.
    void takeWantedStill()
    {
        if (stills_->isReadyForCapture() && std::exchange(wantsStill_, false))
            stills_->capture();
    }

    void deliver(const QImage &still, const Error &error)
    {
        DispatchQueue::main().async([=, deliver = callbacks_.still] { deliver(still, error); });
    }

    const CameraPosition position_;
    const Callbacks callbacks_;
    const std::shared_ptr<std::atomic<bool>> isShowing_ = std::make_shared<std::atomic<bool>>(false);
    QCamera *camera_ = nullptr;
    QImageCapture *stills_ = nullptr;
    bool wantsStill_ = false;
};

HostCameraFeed::HostCameraFeed(CameraPosition position, Callbacks callbacks)
    : recorder_(new Recorder(position, std::move(callbacks)))
{
    recorder_->moveToThread(thread_);
    QObject::connect(thread_, &QThread::started, recorder_, [recorder = recorder_] { recorder->open(); });
    QObject::connect(thread_, &QThread::finished, recorder_, &QObject::deleteLater);
    QObject::connect(thread_, &QThread::finished, thread_, &QObject::deleteLater);
    thread_->start();
}

HostCameraFeed::~HostCameraFeed()
{
    thread_->quit();
}

void HostCameraFeed::takeStill()
{
    QMetaObject::invokeMethod(recorder_, [recorder = recorder_] { recorder->takeStill(); });
}

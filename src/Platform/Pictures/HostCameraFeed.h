#pragma once

#include "Platform/Pictures/CameraFeed.h"

#include <QThread>

// The computer's camera. It is opened, read and closed on a thread of its own, because each step can take long.
class HostCameraFeed : public CameraFeed
{
public:
    HostCameraFeed(CameraPosition position, Callbacks callbacks);
    ~HostCameraFeed() override;

    void takeStill() override;

private:
    class Recorder;

    QThread *const thread_ = new QThread; // both delete themselves when the thread ends
    Recorder *const recorder_;
};

#pragma once

#include <QImage>

// The simulated cameras. They are missing until a test or the developer window puts a picture in front of them. Main
// thread only.
// TODO(photo reviews): take the pictures of a real camera.
struct DeviceCamera
{
    QImage rearView, frontView; // what each camera sees; null without that camera

    bool isAvailable() const { return !rearView.isNull() || !frontView.isNull(); }

    static DeviceCamera &current();
};

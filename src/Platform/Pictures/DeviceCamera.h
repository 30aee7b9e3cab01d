#pragma once

#include <QImage>

#include <functional>

enum class CameraPosition { Front, Back, Unspecified };
enum class CameraAuthorizationStatus { NotDetermined, Restricted, Denied, Authorized };

// The device's cameras and the permission to use them. The computer's camera is used, unless tests or the developer
// window put a picture in front of a simulated one. Main thread only.
struct DeviceCamera
{
    QImage rearView, frontView; // what each simulated camera sees; null without that camera
    bool fails = false;         // to take a picture

    CameraAuthorizationStatus authorization = CameraAuthorizationStatus::NotDetermined;
    bool allowsWhenAsked = true;

    static DeviceCamera &current();

    bool isAvailable() const { return isSimulated() || hasHostCamera(); }
    bool isSimulated() const { return !rearView.isNull() || !frontView.isNull(); }
    // Another camera replaces one that the device doesn't have.
    const QImage &viewFrom(CameraPosition position) const;

    // Asks the user unless they have answered before. The completion runs later.
    static void requestAccess(std::function<void(bool isGranted)> completion);

private:
    static bool hasHostCamera();
};

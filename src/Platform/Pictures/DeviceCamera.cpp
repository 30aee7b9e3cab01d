/*
 * Holds the answer about camera access and picks the simulated view for a position, falling back
 * to the other one.
 */
#include "Platform/Pictures/DeviceCamera.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"

#include <QDir>

DeviceCamera &DeviceCamera::current()
{
    return deviceSingleton<DeviceCamera>();
}

const QImage &DeviceCamera::viewFrom(CameraPosition position) const
{
    // With just a rear view, Front gets the rear one; with just a front view, Back gets the front
    // one. Unspecified prefers the rear.
    const bool isFront = position == CameraPosition::Front ? !frontView.isNull() : rearView.isNull();
    return isFront ? frontView : rearView;
}

void DeviceCamera::requestAccess(std::function<void(bool)> completion)
{
    DispatchQueue::main().async([completion = std::move(completion)] {
        using enum CameraAuthorizationStatus;
        DeviceCamera &camera = current();
        // The answer is stored, so a later request repeats it.
        if (camera.authorization == NotDetermined)
            camera.authorization = camera.allowsWhenAsked ? Authorized : Denied;
        completion(camera.authorization == Authorized);
    });
}

// Asking Qt Multimedia would load its plugins, which takes long.
bool DeviceCamera::hasHostCamera()
{
    // Device files are listed with QDir::System, not as ordinary files.
    return !AppFolders::areTemporary() && !QDir("/dev").entryList({"video*"}, QDir::System).isEmpty();
}

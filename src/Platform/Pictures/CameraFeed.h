#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Pictures/DeviceCamera.h"

#include <memory>

inline const QString cameraErrorDomain = QStringLiteral("Camera");

// A camera that is switched on. Its callbacks run later and on the main thread; some may still run after the feed was
// destroyed, which switches the camera off.
class CameraFeed
{
public:
    struct Callbacks
    {
        std::function<void(const QImage &)> frame;
        std::function<void(const QImage &, const Error &)> still;
    };

    static std::unique_ptr<CameraFeed> open(CameraPosition position, Callbacks callbacks);
    virtual ~CameraFeed() = default;

    // Wait for the result before the next call.
    virtual void takeStill() = 0;
};

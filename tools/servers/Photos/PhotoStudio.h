#pragma once

#include "servers/World/WorldPhoto.h"

#include <QByteArray>
#include <QCache>
#include <QSize>

#include <functional>
#include <memory>

// Renders property photos as JPEG.
class PhotoStudio
{
public:
    // Parses a size name: "square60", "max600", "640x200", "original". Returns nullopt if invalid.
    // Only "max" and "original" keep the aspect ratio.
    static std::optional<QSize> size(const QString &word, double aspectRatio = 4.0 / 3);

    // Completes on the main thread: synchronously if cached, otherwise later.
    void take(const WorldPhoto &photo, QSize size, std::function<void(const QByteArray &)> finish);

private:
    using Album = QCache<QString, QByteArray>;
    std::shared_ptr<Album> album_ = std::make_shared<Album>(64 << 20);
};

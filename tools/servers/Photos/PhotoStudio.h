#pragma once

#include "servers/World/WorldPhoto.h"

#include <QByteArray>
#include <QCache>
#include <QSize>

#include <functional>
#include <memory>

// Paints the pictures that the world's properties show, as JPEG.
class PhotoStudio
{
public:
    // Of a size word: "square60", "max600", "640x200", "original". None for a word that isn't one.
    static std::optional<QSize> size(const QString &word);

    // Answers on the main thread, later unless the picture was taken before.
    void take(const WorldPhoto &photo, QSize size, std::function<void(const QByteArray &)> finish);

private:
    using Album = QCache<QString, QByteArray>;
    std::shared_ptr<Album> album_ = std::make_shared<Album>(64 << 20);
};

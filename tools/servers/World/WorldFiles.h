#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QByteArray>

class StreetNetwork;
class WorldAtlas;

// Downloads that take long to make, such as maps. Made one after another in the background, and kept.
class WorldFiles
{
public:
    // Has streets of its own, because a network isn't thread-safe.
    WorldFiles(std::shared_ptr<const WorldAtlas> atlas, quint64 seed);

    // The same name must always stand for the same content. Completes on the main thread.
    void make(const QString &name, std::function<QByteArray(StreetNetwork &streets)> content,
              std::function<void(const QByteArray &)> finish);

private:
    struct Workshop;

    DispatchQueue queue_{"servers.files"};
    std::shared_ptr<Workshop> workshop_;
};

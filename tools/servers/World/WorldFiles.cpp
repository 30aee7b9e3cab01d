/*
 * Makes files one at a time on a background queue, keeps them in a cache by name and delivers them
 * on the main thread.
 */
#include "servers/World/WorldFiles.h"

#include "servers/World/Streets/StreetNetwork.h"

#include <QCache>

struct WorldFiles::Workshop
{
    Workshop(std::shared_ptr<const WorldAtlas> atlas, quint64 seed)
        : atlas(std::move(atlas)), streets(*this->atlas, seed)
    {
    }

    // Must be declared before the streets, which are built from this member after the parameter
    // has been moved from.
    const std::shared_ptr<const WorldAtlas> atlas;
    StreetNetwork streets;
    QCache<QString, QByteArray> made{512 << 20};
};

WorldFiles::WorldFiles(std::shared_ptr<const WorldAtlas> atlas, quint64 seed)
    : workshop_(std::make_shared<Workshop>(std::move(atlas), seed))
{
}

void WorldFiles::make(const QString &name, std::function<QByteArray(StreetNetwork &)> content,
                      std::function<void(const QByteArray &)> finish)
{
    // The task shares ownership of the workshop, so it can outlive this object.
    queue_.async([workshop = workshop_, name, content = std::move(content), finish = std::move(finish)] {
        const QByteArray *known = workshop->made.object(name);
        // Copied before insert(), which deletes a file larger than the whole cache at once.
        const QByteArray file = known ? *known : content(workshop->streets);
        if (!known)
            workshop->made.insert(name, new QByteArray(file), std::max<qsizetype>(file.size(), 1));
        DispatchQueue::main().async([file, finish] { finish(file); });
    });
}

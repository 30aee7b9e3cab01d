/*
 * Observes each key along each path and calls changed_ after a change once no link is dirty. When
 * a key changes, the objects beyond it may be different ones, so the links after it are rebuilt. A
 * change of the dictionary's contents rebuilds all links.
 */
#include "ServerDrivenViews/Bindings/SSVBindingObserver.h"

SSVBindingObserver::SSVBindingObserver(std::shared_ptr<SSVBindingsDictionary> object, std::vector<SSVKeyPath> keyPaths,
                                       std::function<void()> changed)
    : object_(std::move(object)), keyPaths_(std::move(keyPaths)), changed_(std::move(changed)), links_(keyPaths_.size())
{
    const auto followAll = [this] {
        for (size_t path = 0; path < keyPaths_.size(); ++path)
            follow(path, 0);
    };
    followAll();
    namesChanged_ = object_->observe(SSVBindingsDictionary::contentsKey, [this, followAll] {
        followAll();
        notifyIfSettled();
    });
}

void SSVBindingObserver::follow(size_t path, size_t firstKey)
{
    const std::vector<std::string> &keys = keyPaths_[path].keys();
    // Sized before any link is captured by reference; later calls keep the size and so the
    // addresses.
    links_[path].resize(keys.size());
    for (size_t key = firstKey; key < keys.size(); ++key) {
        Link &link = links_[path][key] = {};
        const auto object = keyPaths_[path].valueIn(*object_, key).value<std::shared_ptr<Object>>();
        // A missing object or field leaves this link empty, neither observed nor dirty.
        if (!object || !object->fields().find(keys[key]))
            continue;
        link.subscription = object->observe(
            keys[key],
            [this, &link, path, key] {
                link.dirtyCounter = std::max(link.dirtyCounter - 1, 0);
                // For a path a.b.c, a change of b renews only the link of c. The link whose
                // callback is running stays in place.
                follow(path, key + 1);
                notifyIfSettled();
            },
            [&link] { ++link.dirtyCounter; });
    }
}

void SSVBindingObserver::notifyIfSettled()
{
    const auto isDirty = [](const std::vector<Link> &links) { return std::ranges::any_of(links, &Link::dirtyCounter); };
    if (std::ranges::none_of(links_, isDirty))
        changed_();
}

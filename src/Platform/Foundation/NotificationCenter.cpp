/*
 * Keeps observers in a table by name, guarded by one mutex, and calls them from post(). Callbacks
 * run on a copy of the list after the mutex is released, so they may post, observe or end
 * subscriptions themselves. Ending a subscription sets its flag before taking the mutex, so a post
 * under way skips that observer if it hasn't reached it yet.
 */
#include "Platform/Foundation/NotificationCenter.h"

#include <QHash>

namespace {

struct Observer
{
    std::shared_ptr<ObjectAnchor> object; // null: observes all senders
    NotificationCenter::Callback callback;
    std::atomic<bool> ended = false;
};

std::mutex observersMutex;

QHash<QString, std::vector<std::shared_ptr<Observer>>> &observers()
{
    // Never deleted, so a subscription that ends during static destruction still finds the table.
    static auto *observers = new QHash<QString, std::vector<std::shared_ptr<Observer>>>;
    return *observers;
}

} // namespace

void NotificationCenter::post(const QString &name, const Object *object, const QVariantMap &info)
{
    std::vector<std::shared_ptr<Observer>> listening;
    {
        std::lock_guard guard(observersMutex);
        listening = observers().value(name);
    }
    if (listening.empty())
        return;
    // Senders are compared by anchor, which an observer keeps alive, so a new object at a reused
    // address doesn't match. Without a sender, only observers of all senders match.
    const auto anchor = object ? object->anchor() : nullptr;
    const Notification notification{name, object ? object->weak_from_this().lock() : nullptr, info};
    for (const auto &observer : listening) {
        if (!observer->ended && (!observer->object || observer->object == anchor))
            observer->callback(notification);
    }
}

Subscription NotificationCenter::observe(const QString &name, Callback callback)
{
    return observe(name, nullptr, std::move(callback));
}

Subscription NotificationCenter::observe(const QString &name, const Object *object, Callback callback)
{
    auto observer = std::make_shared<Observer>();
    observer->object = object ? object->anchor() : nullptr;
    observer->callback = std::move(callback);
    std::lock_guard guard(observersMutex);
    observers()[name].push_back(observer);
    return Subscription([name, observer] {
        observer->ended = true;
        std::lock_guard guard(observersMutex);
        const auto found = observers().find(name);
        // removeAllObservers() may have emptied the table already.
        if (found == observers().end())
            return;
        std::erase(*found, observer);
        if (found->empty())
            observers().erase(found);
    });
}

void NotificationCenter::removeAllObservers()
{
    std::remove_reference_t<decltype(observers())> removed; // destroyed outside the lock
    std::lock_guard guard(observersMutex);
    removed.swap(observers());
}

#pragma once

#include "Platform/Foundation/Weak.h"

#include <QVariantMap>

struct Notification
{
    QString name;
    std::shared_ptr<const Object> object;
    QVariantMap info;
};

// Broadcasts notifications between modules that don't depend on each other. Callbacks run on the posting thread,
// in the order of registration.
class NotificationCenter
{
public:
    using Callback = std::function<void(const Notification &)>;

    static void post(const QString &name, const Object *object = nullptr, const QVariantMap &info = {});
    // If an object is given, only notifications posted for that object are delivered.
    static Subscription observe(const QString &name, Callback callback);
    static Subscription observe(const QString &name, const Object *object, Callback callback);

    // A name is a constant declared beside its sender: a misspelled literal would silently never match.
    static void post(const char *, const Object * = nullptr, const QVariantMap & = {}) = delete;
    static Subscription observe(const char *, Callback) = delete;
    static Subscription observe(const char *, const Object *, Callback) = delete;

private:
    friend class Singletons;
    static void removeAllObservers();
};

#pragma once

#include "Platform/Foundation/Weak.h"

#include <QVariantMap>

struct Notification
{
    QString name;
    std::shared_ptr<const Object> object;
    QVariantMap info;
};

// Carries changes between rooms that don't know each other. Callbacks run on the thread that posts.
class NotificationCenter
{
public:
    using Callback = std::function<void(const Notification &)>;

    static void post(const QString &name, const Object *object = nullptr, const QVariantMap &info = {});
    // With an object, only what is posted about that object is heard.
    static Subscription observe(const QString &name, Callback callback);
    static Subscription observe(const QString &name, const Object *object, Callback callback);
};

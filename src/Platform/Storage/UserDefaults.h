#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Object.h"

#include <QVariantMap>

// The user's settings: property list values by key, in one file. Thread-safe. Changes are visible immediately and saved
// asynchronously.
class UserDefaults : public Object
{
public:
    explicit UserDefaults(const QString &file);
    ~UserDefaults() override;

    static std::shared_ptr<UserDefaults> standard();

    // An unset key returns its registered default, or else an invalid QVariant.
    QVariant object(const QString &key) const;
    QString string(const QString &key) const { return object(key).toString(); }
    bool boolean(const QString &key) const { return object(key).toBool(); }
    qlonglong integer(const QString &key) const { return object(key).toLongLong(); }
    double number(const QString &key) const { return object(key).toDouble(); }
    bool contains(const QString &key) const { return object(key).isValid(); }

    // An invalid QVariant removes the key.
    void set(const QString &key, const QVariant &value);
    void remove(const QString &key) { set(key, {}); }
    void registerDefaults(const QVariantMap &defaults);

    // Runs on the thread that changes the value.
    Subscription observe(const QString &key, std::function<void()> changed) const;

    // Blocks until all changes so far have been written.
    void synchronize();

private:
    struct File;

    const DispatchQueue queue_{"UserDefaults"};
    const std::shared_ptr<File> file_;
};

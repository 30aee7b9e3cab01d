#pragma once

#include <QDBusConnection>
#include <QDBusVariant>
#include <QObject>

// Applies the desktop's text scaling and its wish for reduced motion, also when they change. Reads them from the
// settings portal, which GNOME, KDE and others provide.
class DesktopSettings : public QObject
{
    Q_OBJECT

public:
    explicit DesktopSettings(const QDBusConnection &bus);
    static std::unique_ptr<DesktopSettings> onSessionBus();

private Q_SLOTS:
    void settingChanged(const QString &group, const QString &key, const QDBusVariant &value);

private:
    void read(const QString &group, const QString &key);
    void apply(const QString &group, const QString &key, const QVariant &value);

    QDBusConnection bus_;
};

#pragma once

#include "Core/SystemSearch/RZSpotlightSearchApi.h"

#include <QDBusConnection>
#include <QDBusVirtualObject>

// Answers the searches of GNOME ("org.gnome.Shell.SearchProvider2") and KDE ("org.kde.krunner1") from the index. A
// result's ID is its link. Main thread only.
class SystemSearchProvider : public QDBusVirtualObject
{
public:
    // `open` receives the link of a chosen result.
    explicit SystemSearchProvider(std::function<void(const QUrl &)> open) : open_(std::move(open)) {}

    // Returns false if another process answers already.
    bool registerOn(QDBusConnection bus);

    QString introspect(const QString &path) const override;
    bool handleMessage(const QDBusMessage &message, const QDBusConnection &bus) override;

    // Runs with each request.
    std::function<void()> requested;

private:
    using Entries = std::vector<RZSpotlightSearchApi::Entry>;
    void openResult(const QString &id) const;

    std::function<void(const QUrl &)> open_;
};

#pragma once

#include <QCache>
#include <QHash>
#include <QImage>
#include <QVariantMap>

#include <memory>
#include <mutex>

// A folder of things the application is shipped with, found by file name wherever below it they stand. Variants for a
// language have a folder of their own, which belongs to their names: "ja.lproj/logo.png". Works from any thread.
class Bundle
{
public:
    explicit Bundle(const QString &folder);

    // The application's own.
    static std::shared_ptr<const Bundle> main();

    // Nothing when there is no such file.
    QString path(const QString &fileName) const { return paths_.value(fileName); }
    QByteArray data(const QString &fileName) const;

    // The picture of that name ("heart" or "heart.png") that suits the screen's scale: heart@3x.png, heart@2x.png,
    // heart.png, or heart.svg, which is drawn at the given size in points, or else at its own.
    QImage image(const QString &name, double scale, QSizeF size = {}) const;

    // What Info.plist says.
    const QVariantMap &info() const { return info_; }
    QString identifier() const { return info_.value("CFBundleIdentifier").toString(); }
    QString shortVersion() const { return info_.value("CFBundleShortVersionString").toString(); }
    QString buildNumber() const { return info_.value("CFBundleVersion").toString(); }

private:
    QImage load(const QString &name, double scale, QSizeF size) const;

    QHash<QString, QString> paths_;
    QVariantMap info_;
    mutable std::mutex mutex_;
    mutable QCache<QString, QImage> images_; // cost in bytes
};

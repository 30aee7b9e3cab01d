#pragma once

#include <QCache>
#include <QHash>
#include <QImage>
#include <QVariantMap>

#include <memory>
#include <mutex>

// A folder of bundled resources, looked up by file name at any depth. Localised variants include their folder in the
// name: "ja.lproj/logo.png". Thread-safe.
class Bundle
{
public:
    explicit Bundle(const QString &folder);

    // The application's bundle.
    static std::shared_ptr<const Bundle> main();

    // Empty if there is no such file.
    QString path(const QString &fileName) const { return paths_.value(fileName); }
    QByteArray data(const QString &fileName) const;

    // Loads the best variant of an image ("heart" or "heart.png") for the scale: heart@3x.png, heart@2x.png, heart.png
    // or heart.svg. An SVG is rendered at the given size in points, or else at its own size.
    QImage image(const QString &name, double scale, QSizeF size = {}) const;

    // The contents of Info.plist.
    const QVariantMap &info() const { return info_; }
    QString identifier() const { return info_.value("CFBundleIdentifier").toString(); }
    QString shortVersion() const { return info_.value("CFBundleShortVersionString").toString(); }
    QString buildNumber() const { return info_.value("Buildnumber").toString(); }

private:
    QImage load(const QString &name, double scale, QSizeF size) const;

    QHash<QString, QString> paths_;
    QVariantMap info_;
    mutable std::mutex mutex_;
    mutable QCache<QString, QImage> images_; // cost in bytes
};

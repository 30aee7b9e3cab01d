#pragma once

#include <QImage>
#include <QString>

#include <vector>

// Lays pictures of screens side by side, each under its name.
class ContactSheet
{
public:
    explicit ContactSheet(int columns) : columns_(columns) {}

    void add(const QString &name, const QImage &picture) { screens_.push_back({name, picture}); }
    // Starts another file after every `columns / 2` rows. Returns the paths.
    QStringList save(const QString &pathWithoutSuffix) const;

private:
    struct Screen
    {
        QString name;
        QImage picture;
    };

    QImage draw(std::span<const Screen> screens) const;

    const int columns_;
    std::vector<Screen> screens_;
};

#pragma once

#include <QDateTime>
#include <QHash>

// Counts attempts within the last minute, by key. Keys ignore case.
class RateLimits
{
public:
    void record(const QString &key);
    qsizetype count(const QString &key) const;

private:
    QHash<QString, QList<QDateTime>> attempts_;
};

#pragma once

#include <QStringList>
#include <QUrl>
#include <QVariantList>

#include <vector>

// A landmark of a city's guide that a notification recommends.
struct RZNotificationRecommendation
{
    QString itemId, title, text;
    QUrl imageURL;
    QStringList tags; // only the first is shown

    static std::vector<RZNotificationRecommendation> fromLandmarks(const QVariantList &landmarks);
};

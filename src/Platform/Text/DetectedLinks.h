#pragma once

#include <QList>
#include <QString>

// A web or mail address within a text.
struct DetectedLink
{
    qsizetype start;
    qsizetype length;
    QString url; // always with a scheme
};

// In text order.
QList<DetectedLink> detectLinks(const QString &text);

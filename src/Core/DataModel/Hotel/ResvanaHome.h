#pragma once

#include <QVariantMap>

// An apartment or house where guests collect the key themselves.
class ResvanaHome
{
public:
    enum Segment { kNonResvanaHome, kRegularResvanaHome, kSUPResvanaHome };

    ResvanaHome() = default;
    explicit ResvanaHome(const QVariantMap &response);

    QString group; // as the server names it
    qint64 segment = kNonResvanaHome;
    QString keyLocation, keyCollection; // where the key is, and how to get it
};

#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QSet>

#include <memory>

class RZCompletedResvana;

// Records what the user sees of a stay's destination screen, and for how long.
class DestinationVisit
{
public:
    explicit DestinationVisit(std::shared_ptr<const RZCompletedResvana> resvana);

    void begin();
    void end();
    // Records each part once.
    void didScrollTo(const QString &entryPoint);

private:
    void trackTimeSpent() const;

    const std::shared_ptr<const RZCompletedResvana> resvana_;
    QSet<QString> trackedEntryPoints_;
    double startTime_ = 0; // on the clock's scale
    Subscription timer_;
};

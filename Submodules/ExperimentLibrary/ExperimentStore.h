#pragma once

#include "ExperimentLibrary/Milestone.h"

#include <QVariantMap>

#include <memory>

class ObjectContext;

// Persistent state of the experiment library.
class ExperimentStore
{
public:
    enum Source { Server, ServerDrivenViews, Override };

    explicit ExperimentStore(const QString &folder);
    // Waits until everything is written.
    ~ExperimentStore();

    // Keyed by tag.
    QVariantMap experiments(Source source);
    void setExperiments(Source source, const QVariantMap &experiments);

    Milestones milestones(bool areReported);
    void add(const Milestone &milestone, const QDateTime &moment);
    // Reported goals are removed, so they can be reached again.
    void didReport(const Milestones &milestones);

private:
    std::shared_ptr<ObjectContext> experiments_;
    std::shared_ptr<ObjectContext> milestones_;
};

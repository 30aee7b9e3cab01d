#pragma once

#include "ExperimentLibrary/Milestone.h"

#include <QVariantMap>

#include <memory>

class ObjectContext;

// What the experiment library remembers from run to run.
class ExperimentStore
{
public:
    enum Source { Server, ServerDrivenViews, Override };

    explicit ExperimentStore(const QString &folder);
    // Waits until everything is written.
    ~ExperimentStore();

    // By tag, as they were set.
    QVariantMap experiments(Source source);
    void setExperiments(Source source, const QVariantMap &experiments);

    Milestones milestones(bool areReported);
    void add(const Milestone &milestone, const QDateTime &moment);
    // Goals are forgotten then: they can be reached again.
    void didReport(const Milestones &milestones);

private:
    std::shared_ptr<ObjectContext> experiments_;
    std::shared_ptr<ObjectContext> milestones_;
};

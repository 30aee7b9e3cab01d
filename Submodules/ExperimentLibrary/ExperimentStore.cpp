/*
 * Persists experiments and milestones in two SQLite files, each with its own context. Reads run
 * synchronously and return plain maps, while writes are queued as blocks that end with their own
 * save. Those blocks capture their arguments by value, because they may run after the caller has
 * returned. A failed save is only logged, so callers carry on with their state in memory.
 */
#include "ExperimentLibrary/ExperimentStore.h"

#include "Platform/Storage/ObjectContext.h"

namespace {

class StoredExperiment : public StoredObject
{
public:
    Stored<QString> tag{this, "tag"};
    // Holds the number of an ExperimentStore::Source, so reordering that enum would assign stored
    // rows to other sources. The same goes for the milestone's kind.
    Stored<int> source{this, "source"};
    Stored<QVariantMap> data{this, "data"};
};

class StoredMilestone : public StoredObject
{
public:
    Stored<int> kind{this, "kind"};
    Stored<QString> tag{this, "tag"};
    Stored<QString> name{this, "name"};
    Stored<QDateTime> moment{this, "moment"};
    Stored<bool> isReported{this, "isReported"};

    // Leaves out the moment and isReported, so the result can be looked up in a Milestones map.
    Milestone milestone() const { return {Milestone::Kind(kind()), tag().toStdString(), name().toStdString()}; }
};

std::shared_ptr<ObjectContext> contextOf(const QString &path, const StoredEntity &entity)
{
    return std::make_shared<ObjectStore>(path, std::vector{entity})->context();
}

} // namespace

ExperimentStore::ExperimentStore(const QString &folder)
    : experiments_(contextOf(folder + "/Experiments.sqlite", entity<StoredExperiment>("Experiment"))),
      milestones_(contextOf(folder + "/GoalsAndStages.sqlite", entity<StoredMilestone>("Milestone")))
{
}

ExperimentStore::~ExperimentStore()
{
    // The empty block does no work; waiting for it lets the writes queued before it finish.
    for (const auto &context : {experiments_, milestones_})
        context->sync([](ObjectContext &) {});
}

QVariantMap ExperimentStore::experiments(Source source)
{
    QVariantMap experiments;
    experiments_->sync([&](ObjectContext &context) {
        for (const auto &experiment : context.fetch<StoredExperiment>(where("source") == int(source)))
            experiments.insert(experiment->tag(), experiment->data());
    });
    return experiments;
}

void ExperimentStore::setExperiments(Source source, const QVariantMap &experiments)
{
    experiments_->async([=](ObjectContext &context) {
        // Old rows go first, so a tag that has been dropped doesn't return at the next start.
        // Removal and new rows share one save.
        context.removeAll<StoredExperiment>(where("source") == int(source));
        for (const auto &[tag, entry] : experiments.asKeyValueRange()) {
            const auto experiment = context.make<StoredExperiment>();
            experiment->tag = tag;
            experiment->source = int(source);
            experiment->data = entry.toMap();
        }
        logIfFailed("Saving experiments", context.save());
    });
}

Milestones ExperimentStore::milestones(bool areReported)
{
    Milestones milestones;
    milestones_->sync([&](ObjectContext &context) {
        for (const auto &stored : context.fetch<StoredMilestone>(where("isReported") == areReported))
            milestones.emplace(stored->milestone(), stored->moment());
    });
    return milestones;
}

// Doesn't look for duplicates; ABTestingSDK::record() has ruled them out by then.
void ExperimentStore::add(const Milestone &milestone, const QDateTime &moment)
{
    milestones_->async([=](ObjectContext &context) {
        const auto stored = context.make<StoredMilestone>();
        stored->kind = int(milestone.kind);
        stored->tag = QString::fromStdString(milestone.tag);
        stored->name = QString::fromStdString(milestone.name);
        stored->moment = moment;
        logIfFailed("Saving experiments", context.save());
    });
}

void ExperimentStore::didReport(const Milestones &milestones)
{
    milestones_->async([=](ObjectContext &context) {
        for (const auto &stored : context.fetch<StoredMilestone>(where("isReported") == false)) {
            // Milestones recorded while the report was being sent aren't in the map and stay
            // unreported. After a failed report the map is empty and no row changes.
            if (!milestones.contains(stored->milestone()))
                continue;
            // Exposures and stages keep their row, which stops them from being recorded again
            // after a restart.
            if (stored->kind() == Milestone::Goal)
                context.remove(stored);
            else
                stored->isReported = true;
        }
        logIfFailed("Saving experiments", context.save());
    });
}

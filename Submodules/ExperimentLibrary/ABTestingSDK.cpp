/*
 * Merges experiments from three sources into one variant per tag and reports what the user has
 * seen or reached. Every change to a source goes through setExperiments(), which stores it and has
 * assignVariants() rebuild the merged result. Tracking calls end in record(), which queues a
 * milestone in memory and on disk; a timer then leads to reportNow(), and didReport() clears what
 * was sent. One mutex guards the shared state and is released before the server is called. Delayed
 * work holds weak pointers, so the object must be owned by a shared_ptr for timers and completions
 * to have any effect.
 */
#include "ExperimentLibrary/ABTestingSDK.h"

#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

static constexpr int secondsBetweenRefreshes = 1800;
static constexpr double secondsToRetry = 60;
// Counted from the first waiting milestone, so those recorded in the meantime go out in the same
// report.
static constexpr double secondsToReport = 60;
// Used in two places: as a key in a source it sets the variant of all tags, and as the tag of a
// milestone it marks a predefined goal.
static constexpr const char *everyExperiment = "*";

// Contains the three keys that setExperiments() demands; without one of them an override would be
// skipped.
static QVariantMap assigned(int variant)
{
    return {{"id", 0}, {"variant", variant}, {"track", true}};
}

static int variantOf(const QVariant &data)
{
    return numberValue<int>(data.toMap().value("variant")).value_or(0);
}

ABTestingSDK::ABTestingSDK(const QString &folder) : store_(folder)
{
    // Filled directly rather than through setExperiments(), which would write the same data back
    // to the store.
    for (const auto source : {ExperimentStore::Server, ExperimentStore::ServerDrivenViews, ExperimentStore::Override})
        sources_[source] = store_.experiments(source);
    // These may stem from an earlier run. No timer starts here, as there is no server yet;
    // setServer() does that.
    pending_ = store_.milestones(false);
    reported_ = store_.milestones(true);
    assignVariants();
}

int ABTestingSDK::variant(std::string_view tag) const
{
    std::shared_lock guard(mutex_);
    const auto found = experiments_.find(tag);
    // An unknown tag isn't added to the map, since the shared lock only permits reading.
    return found == experiments_.end() ? variantOfOthers_ : found->second.variant;
}

int ABTestingSDK::trackVariant(std::string_view tag)
{
    {
        std::shared_lock guard(mutex_);
        const auto found = experiments_.find(tag);
        // Comparing the two variants, rather than keeping a flag, makes a change from 1 to 2 count
        // as a new exposure.
        if (found != experiments_.end() && found->second.trackedVariant == found->second.variant)
            return found->second.variant;
    }
    std::lock_guard guard(mutex_);
    // Looked up again because another thread may have changed the map between the two locks. An
    // unknown tag is added here and reported by default.
    Experiment &seen = experiment(tag);
    if (seen.isReported) {
        seen.trackedVariant = seen.variant;
        record({Milestone::Exposure, std::string(tag), std::to_string(seen.variant)});
    }
    return seen.variant;
}

void ABTestingSDK::trackStage(int stage, std::string_view tag)
{
    std::lock_guard guard(mutex_);
    record({Milestone::Stage, std::string(tag), std::to_string(stage)});
}

void ABTestingSDK::trackCustomGoal(int index, std::string_view tag)
{
    std::lock_guard guard(mutex_);
    record({Milestone::Goal, std::string(tag), std::to_string(index)});
}

void ABTestingSDK::trackPredefinedGoal(std::string_view name)
{
    std::lock_guard guard(mutex_);
    record({Milestone::Goal, everyExperiment, std::string(name)});
}

void ABTestingSDK::record(Milestone milestone)
{
    // The moment isn't part of the comparison, so a repeated milestone keeps its first time. Sent
    // goals are in neither map and can be recorded anew.
    if (reported_.contains(milestone) || pending_.contains(milestone))
        return;
    const QDateTime now = Calendar::now();
    // Has to precede the move below, which empties the milestone.
    store_.add(milestone, now);
    pending_.emplace(std::move(milestone), now);
    reportSoon();
}

QString ABTestingSDK::translationOverrideForTag(const QString &tag, const QString &locale)
{
    CopyText copy;
    {
        // Released before trackVariant(), which locks the same non-recursive mutex.
        std::shared_lock guard(mutex_);
        if (copyTexts_.isEmpty())
            return {};
        copy = copyTexts_.value({locale, tag});
    }
    // The text is checked first, so a tag without a replacement causes no exposure. Variant 0 is
    // tracked but yields null, which leaves the normal translation in place.
    return !copy.text.isEmpty() && trackVariant(copy.experimentTag) != 0 ? copy.text : QString();
}

void ABTestingSDK::setServer(std::shared_ptr<ExperimentServer> server)
{
    std::lock_guard guard(mutex_);
    server_ = std::move(server);
    if (!pending_.empty())
        reportSoon();
}

void ABTestingSDK::refresh()
{
    std::shared_ptr<ExperimentServer> server;
    {
        std::lock_guard guard(mutex_);
        const bool isRecent = lastRefresh_.isValid() && lastRefresh_.secsTo(Calendar::now()) < secondsBetweenRefreshes;
        // isRefreshing_ keeps a second fetch from starting while one is under way.
        if (!server_ || isRefreshing_ || isRecent)
            return;
        isRefreshing_ = true;
        // The copy keeps the server alive during a call made without the lock. The completion
        // locks the mutex itself, so a server that answers at once would otherwise deadlock.
        server = server_;
    }
    server->fetchExperiments([weak = weak_from_this()](const QVariantMap &experiments, const Error &error) {
        const auto self = weak.lock();
        if (!self)
            return;
        {
            std::lock_guard guard(self->mutex_);
            // Cleared on failure as well, or no later refresh would get past the check above.
            self->isRefreshing_ = false;
            if (error)
                return self->retryFirstRefresh();
            self->lastRefresh_ = Calendar::now();
            self->setExperiments(ExperimentStore::Server, experiments);
        }
        // Posted without the lock, so observers can ask for variants right away. A failed fetch
        // posts nothing.
        NotificationCenter::post(kDidRefreshRemoteExperiments);
    });
}

void ABTestingSDK::retryFirstRefresh()
{
    // With stored server experiments at hand, a failure simply waits for the next call of
    // refresh().
    if (!sources_[ExperimentStore::Server].isEmpty())
        return;
    nextRefresh_ = Clock::after(secondsToRetry, [weak = weak_from_this()] {
        if (const auto self = weak.lock())
            self->refresh();
    });
}

void ABTestingSDK::createOrUpdateExperimentsWithSSVData(const QVariantMap &experiments)
{
    std::lock_guard guard(mutex_);
    QVariantMap updated = sources_[ExperimentStore::ServerDrivenViews];
    // New entries replace those with the same tag and the others stay: {a, b} updated with {b, c}
    // gives {a, b, c}.
    updated.insert(experiments);
    setExperiments(ExperimentStore::ServerDrivenViews, updated);
}

void ABTestingSDK::overrideVariant(const QString &tag, std::optional<int> variant)
{
    std::lock_guard guard(mutex_);
    // A copy is needed, since setExperiments() clears the map in sources_ before it reads its
    // argument.
    QVariantMap overrides = sources_[ExperimentStore::Override];
    if (variant)
        overrides[tag] = assigned(*variant);
    else
        overrides.remove(tag);
    setExperiments(ExperimentStore::Override, overrides);
}

void ABTestingSDK::setAllExperimentsVariantOne()
{
    std::lock_guard guard(mutex_);
    // Replaces the whole override source, so overrides of single tags are lost too.
    setExperiments(ExperimentStore::Override, {{everyExperiment, assigned(1)}});
}

void ABTestingSDK::setAllExperimentsBase()
{
    std::lock_guard guard(mutex_);
    setExperiments(ExperimentStore::Override, {{everyExperiment, assigned(0)}});
}

void ABTestingSDK::setAllExperimentsToServerVariant()
{
    std::lock_guard guard(mutex_);
    setExperiments(ExperimentStore::Override, {});
}

void ABTestingSDK::setExperiments(ExperimentStore::Source source, const QVariantMap &experiments)
{
    QVariantMap &known = sources_[source];
    known.clear();
    for (const auto &[tag, entry] : experiments.asKeyValueRange()) {
        const QVariantMap data = entry.toMap();
        // "id" and "track" only have to be present, while "variant" must also convert to an
        // integer. One bad entry doesn't affect the others.
        if (data.contains("id") && data.contains("track") && numberValue<int>(data.value("variant")))
            known.insert(tag, data);
        else
            qWarning("Skipping incomplete experiment %s", qUtf8Printable(tag));
    }
    store_.setExperiments(source, known);
    assignVariants();
}

void ABTestingSDK::assignVariants()
{
    variantOfOthers_ = 0;
    copyTexts_.clear();
    // Entries are reset rather than erased: trackedVariant must survive so that an unchanged
    // variant isn't tracked again.
    for (auto &[tag, known] : experiments_)
        known = {.trackedVariant = known.trackedVariant};
    // Later sources override earlier ones.
    for (const QVariantMap &source : sources_) {
        // Applied before the source's own tags, so a tag beats "*" within a source, while "*"
        // beats the tags of earlier sources. If the server has {a: 2} and the overrides are {*: 1,
        // b: 0}, a gets 1, b gets 0 and unknown tags get 1.
        if (const QVariant all = source.value(everyExperiment); all.isValid()) {
            variantOfOthers_ = variantOf(all);
            for (auto &[tag, known] : experiments_)
                known.variant = variantOfOthers_;
        }
        for (const auto &[tag, entry] : source.asKeyValueRange()) {
            Experiment &assigned = experiment(tag.toStdString());
            assigned.variant = variantOf(entry);
            assigned.isReported = entry.toMap().value("track").toBool();
            readTexts(tag, entry.toMap().value("texts").toMap());
        }
    }
}

void ABTestingSDK::readTexts(const QString &experimentTag, const QVariantMap &languages)
{
    for (const auto &[code, language] : languages.asKeyValueRange()) {
        const QVariantMap texts = language.toMap();
        // Replaces an existing text for the same language and tag, so the experiment read last
        // wins.
        for (const auto &[tag, text] : texts.asKeyValueRange())
            copyTexts_.insert({code, tag}, {experimentTag.toStdString(), text.toString()});
    }
}

// May insert, so callers need the exclusive lock. The reference stays valid when other tags are
// added, as an unordered_map doesn't move its elements.
ABTestingSDK::Experiment &ABTestingSDK::experiment(std::string_view tag)
{
    const auto found = experiments_.find(tag);
    if (found != experiments_.end())
        return found->second;
    return experiments_.emplace(tag, Experiment{.variant = variantOfOthers_, .trackedVariant = {}}).first->second;
}

void ABTestingSDK::reportSoon()
{
    // A waiting timer is left alone; restarting it for each milestone could put the report off
    // indefinitely.
    if (server_ && !nextReport_) {
        nextReport_ = Clock::after(secondsToReport, [weak = weak_from_this()] {
            if (const auto self = weak.lock())
                self->reportNow();
        });
    }
}

void ABTestingSDK::reportNow()
{
    std::shared_ptr<ExperimentServer> server;
    Milestones milestones;
    {
        std::lock_guard guard(mutex_);
        nextReport_.end();
        // Nothing is lost by returning during a report, because didReport() schedules another for
        // whatever is still pending.
        if (!server_ || isReporting_ || pending_.empty())
            return;
        isReporting_ = true;
        server = server_;
        // A snapshot, so that milestones recorded while the report is under way aren't taken for
        // sent ones.
        milestones = pending_;
    }
    server->report(payload(milestones), [weak = weak_from_this(), milestones](const Error &error) {
        // On failure the empty map removes nothing, but isReporting_ is still cleared and a new
        // attempt scheduled.
        if (const auto self = weak.lock())
            self->didReport(error ? Milestones() : milestones);
    });
}

void ABTestingSDK::didReport(const Milestones &milestones)
{
    std::lock_guard guard(mutex_);
    isReporting_ = false;
    for (const auto &[milestone, moment] : milestones) {
        pending_.erase(milestone);
        // A goal can be reached again.
        if (milestone.kind != Milestone::Goal)
            reported_.emplace(milestone, moment);
    }
    store_.didReport(milestones);
    if (!pending_.empty())
        reportSoon();
}

QVariantMap ABTestingSDK::experimentTrackingPayloadDictionary() const
{
    std::shared_lock guard(mutex_);
    return payload(pending_);
}

QVariantMap ABTestingSDK::payload(const Milestones &milestones)
{
    // Indexed by Milestone::Kind, so the order must match that enum.
    static const char *const sectionNames[] = {"track_experiments", "track_stages", "track_goals"};
    const QDateTime now = Calendar::now();
    std::map<QString, std::map<QString, QVariantMap>> sections;
    for (const auto &[milestone, moment] : milestones) {
        QVariantMap &secondsSince = sections[sectionNames[milestone.kind]][QString::fromStdString(milestone.tag)];
        // A goal "3" of tag "a" reached 90 seconds ago becomes {"track_goals": {"a": {"3": 90}}}.
        // The age is negative if the clock was set back since.
        secondsSince.insert(QString::fromStdString(milestone.name), moment.secsTo(now));
    }
    QVariantMap payload;
    for (const auto &[name, tags] : sections) {
        QVariantMap section;
        for (const auto &[tag, secondsSince] : tags)
            section.insert(tag, secondsSince);
        payload.insert(name, section);
    }
    return payload;
}

#include "ExperimentLibrary/ABTestingSDK.h"

#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

static constexpr int secondsBetweenRefreshes = 1800;
static constexpr double secondsToReport = 60;
static constexpr const char *everyRunningExperiment = "*";

int ABTestingSDK::variant(std::string_view tag) const
{
    std::shared_lock guard(mutex_);
    const auto found = experiments_.find(tag);
    return found == experiments_.end() ? variantOfAll_.value_or(0) : found->second.variant();
}

int ABTestingSDK::trackVariant(std::string_view tag)
{
    {
        std::shared_lock guard(mutex_);
        const auto found = experiments_.find(tag);
        if (found != experiments_.end() && found->second.trackedVariant == found->second.variant())
            return *found->second.trackedVariant;
    }
    std::lock_guard guard(mutex_);
    Experiment &seen = experiment(tag);
    seen.trackedVariant = seen.variant();
    if (seen.isReported)
        record({Milestone::Exposure, std::string(tag), std::to_string(seen.variant())});
    return seen.variant();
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
    record({Milestone::Goal, everyRunningExperiment, std::string(name)});
}

void ABTestingSDK::record(Milestone milestone)
{
    if (reported_.contains(milestone))
        return;
    pending_.try_emplace(std::move(milestone), Calendar::now());
    reportSoon();
}

QString ABTestingSDK::translationOverride(const QString &tag, const QString &locale)
{
    CopyText copy;
    {
        std::shared_lock guard(mutex_);
        if (copyTexts_.isEmpty())
            return {};
        copy = copyTexts_.value({locale, tag});
    }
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
        const bool isRecent = lastRefresh_.isValid()
            && lastRefresh_.secsTo(Calendar::now()) < secondsBetweenRefreshes;
        if (!server_ || isRefreshing_ || isRecent)
            return;
        isRefreshing_ = true;
        server = server_;
    }
    server->fetchExperiments([weak = weak_from_this()](const QVariantMap &experiments, const Error &error) {
        const auto self = weak.lock();
        if (!self)
            return;
        {
            std::lock_guard guard(self->mutex_);
            self->isRefreshing_ = false;
            if (error)
                return;
            self->takeOverRemoteExperiments(experiments);
        }
        NotificationCenter::post(kDidRefreshRemoteExperiments);
    });
}

void ABTestingSDK::takeOverRemoteExperiments(const QVariantMap &experiments)
{
    lastRefresh_ = Calendar::now();
    copyTexts_.clear();
    for (auto &[tag, known] : experiments_) {
        if (!known.isServerDrivenView)
            known.assignedVariant = 0;
    }
    for (auto entry = experiments.begin(); entry != experiments.end(); ++entry) {
        if (!update(entry.key(), *entry))
            continue;
        const QVariantMap languages = entry->toMap().value("texts").toMap();
        for (auto language = languages.begin(); language != languages.end(); ++language) {
            const QVariantMap texts = language->toMap();
            for (auto text = texts.begin(); text != texts.end(); ++text)
                copyTexts_.insert({language.key(), text.key()}, {entry.key().toStdString(), text->toString()});
        }
    }
}

void ABTestingSDK::createOrUpdateExperimentsWithSSVData(const QVariantMap &experiments)
{
    std::lock_guard guard(mutex_);
    for (auto entry = experiments.begin(); entry != experiments.end(); ++entry) {
        if (Experiment *updated = update(entry.key(), *entry))
            updated->isServerDrivenView = true;
    }
}

ABTestingSDK::Experiment *ABTestingSDK::update(const QString &tag, const QVariant &data)
{
    const QVariantMap fields = data.toMap();
    const auto variant = numberValue<int>(fields.value("variant"));
    const auto track = numberValue<bool>(fields.value("track"));
    if (!fields.contains("id") || !variant || !track) {
        qWarning("The experiment %s came incomplete and was left out", qUtf8Printable(tag));
        return nullptr;
    }
    Experiment &updated = experiment(tag.toStdString());
    updated.assignedVariant = *variant;
    updated.isReported = *track;
    return &updated;
}

ABTestingSDK::Experiment &ABTestingSDK::experiment(std::string_view tag)
{
    const auto found = experiments_.find(tag);
    if (found != experiments_.end())
        return found->second;
    Experiment &made = experiments_[std::string(tag)];
    made.overriddenVariant = variantOfAll_;
    return made;
}

void ABTestingSDK::overrideAll(std::optional<int> variant)
{
    std::lock_guard guard(mutex_);
    variantOfAll_ = variant;
    for (auto &[tag, known] : experiments_)
        known.overriddenVariant = variant;
}

void ABTestingSDK::setAllExperimentsVariantOne()
{
    overrideAll(1);
}

void ABTestingSDK::setAllExperimentsBase()
{
    overrideAll(0);
}

void ABTestingSDK::setAllExperimentsToServerVariant()
{
    overrideAll(std::nullopt);
}

void ABTestingSDK::overrideVariant(std::string_view tag, std::optional<int> variant)
{
    std::lock_guard guard(mutex_);
    experiment(tag).overriddenVariant = variant;
}

void ABTestingSDK::reportSoon()
{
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
    std::map<Milestone, QDateTime> milestones;
    {
        std::lock_guard guard(mutex_);
        nextReport_.end();
        if (!server_ || isReporting_ || pending_.empty())
            return;
        isReporting_ = true;
        server = server_;
        milestones = pending_;
    }
    server->report(payload(milestones), [weak = weak_from_this(), milestones](const Error &error) {
        if (const auto self = weak.lock())
            self->didReport(error ? std::map<Milestone, QDateTime>() : milestones);
    });
}

void ABTestingSDK::didReport(const std::map<Milestone, QDateTime> &milestones)
{
    std::lock_guard guard(mutex_);
    isReporting_ = false;
    for (const auto &[milestone, moment] : milestones) {
        pending_.erase(milestone);
        // A goal can be reached again.
        if (milestone.kind != Milestone::Goal)
            reported_.insert(milestone);
    }
    if (!pending_.empty())
        reportSoon();
}

QVariantMap ABTestingSDK::experimentTrackingPayloadDictionary() const
{
    std::shared_lock guard(mutex_);
    return payload(pending_);
}

QVariantMap ABTestingSDK::payload(const std::map<Milestone, QDateTime> &milestones)
{
    static const char *const sectionNames[] = {"track_experiments", "track_stages", "track_goals"};
    const QDateTime now = Calendar::now();
    std::map<QString, std::map<QString, QVariantMap>> sections;
    for (const auto &[milestone, moment] : milestones) {
        QVariantMap &secondsSince = sections[sectionNames[milestone.kind]][QString::fromStdString(milestone.tag)];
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

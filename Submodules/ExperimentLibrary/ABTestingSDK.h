#pragma once

#include "ExperimentLibrary/ExperimentServer.h"
#include "ExperimentLibrary/ExperimentStore.h"
#include "Platform/Foundation/Subscription.h"

#include <QDateTime>
#include <QHash>

#include <memory>
#include <optional>
#include <shared_mutex>
#include <string>
#include <string_view>
#include <unordered_map>

inline const QString kDidRefreshRemoteExperiments = QStringLiteral("kDidRefreshRemoteExperiments");

// Which variant of each experiment this device has, and what its user saw and did of them. Variant 0 is the base; it
// holds until the server assigns another. Every operation may be called from any thread.
class ABTestingSDK : public std::enable_shared_from_this<ABTestingSDK>
{
public:
    // The folder keeps what it knows from run to run.
    explicit ABTestingSDK(const QString &folder);

    int variant(std::string_view tag) const;
    // Also records that the user was exposed to the experiment. Cheap enough for every cell of a scrolling list: only
    // the first exposure to a variant has anything to do.
    int trackVariant(std::string_view tag);
    void trackStage(int stage, std::string_view tag);
    void trackCustomGoal(int index, std::string_view tag);
    // A goal of every running experiment.
    void trackPredefinedGoal(std::string_view name);

    // The text that a running copy experiment puts in place of the translation; null when there is none.
    QString translationOverrideForTag(const QString &tag, const QString &locale);

    void setServer(std::shared_ptr<ExperimentServer> server);
    // Asks the server unless it answered in the last half hour. Posts kDidRefreshRemoteExperiments.
    void refresh();
    void reportNow();
    // What waits to be reported: "track_experiments" (by variant), "track_stages" and "track_goals" (by number or
    // name), each by tag, "*" standing for every running experiment; the values are seconds that have passed since.
    QVariantMap experimentTrackingPayloadDictionary() const;

    // Experiments that another part of the server decides, in the form of ExperimentServer::fetchExperiments.
    void createOrUpdateExperimentsWithSSVData(const QVariantMap &experiments);

    // For those who try the application out: they hold over what the server says.
    void setAllExperimentsVariantOne();
    void setAllExperimentsBase();
    void setAllExperimentsToServerVariant();
    void overrideVariant(const QString &tag, std::optional<int> variant);

private:
    struct Experiment
    {
        int variant = 0;
        std::optional<int> trackedVariant;
        bool isReported = true;
    };
    struct CopyText
    {
        std::string experimentTag;
        QString text;
    };
    struct TagHash : std::hash<std::string_view>
    {
        using is_transparent = void;
    };

    // All called with the lock held.
    Experiment &experiment(std::string_view tag);
    void setExperiments(ExperimentStore::Source source, const QVariantMap &experiments);
    void assignVariants();
    void readTexts(const QString &experimentTag, const QVariantMap &languages);
    void record(Milestone milestone);
    void reportSoon();

    void didReport(const Milestones &milestones);
    static QVariantMap payload(const Milestones &milestones);

    ExperimentStore store_;
    mutable std::shared_mutex mutex_;
    std::unordered_map<std::string, Experiment, TagHash, std::equal_to<>> experiments_;
    int variantOfOthers_ = 0;
    QHash<std::pair<QString, QString>, CopyText> copyTexts_; // by language and translation tag
    QMap<ExperimentStore::Source, QVariantMap> sources_;
    Milestones pending_;
    Milestones reported_;

    std::shared_ptr<ExperimentServer> server_;
    QDateTime lastRefresh_;
    bool isRefreshing_ = false;
    bool isReporting_ = false;
    Subscription nextReport_;
};

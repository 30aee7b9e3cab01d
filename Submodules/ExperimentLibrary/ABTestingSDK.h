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

// Stores this device's experiment variants and tracks exposures, stages and goals. Variant 0 is the base and applies
// until the server assigns another. Thread-safe.
class ABTestingSDK : public std::enable_shared_from_this<ABTestingSDK>
{
public:
    // State is persisted in `folder`.
    explicit ABTestingSDK(const QString &folder);

    int variant(std::string_view tag) const;
    // Also records the exposure, unless the server doesn't want it reported. Cheap enough to call for every cell while
    // scrolling: only the first exposure to a variant does any work.
    int trackVariant(std::string_view tag);
    void trackStage(int stage, std::string_view tag);
    void trackCustomGoal(int index, std::string_view tag);
    // A goal of every running experiment.
    void trackPredefinedGoal(std::string_view name);

    // A running copy experiment's replacement for the translation, or null.
    QString translationOverrideForTag(const QString &tag, const QString &locale);

    void setServer(std::shared_ptr<ExperimentServer> server);
    // Fetches the experiments unless the last fetch succeeded within 30 minutes. Posts kDidRefreshRemoteExperiments.
    void refresh();
    void reportNow();
    // The pending report: "track_experiments" (by variant), "track_stages" and "track_goals" (by number or name), each
    // keyed by tag, where "*" means every running experiment. Values are ages in seconds.
    QVariantMap experimentTrackingPayloadDictionary() const;

    // Experiments assigned by another server component, in the format of ExperimentServer::fetchExperiments.
    void createOrUpdateExperimentsWithSSVData(const QVariantMap &experiments);

    // Developer overrides; they take precedence over the server.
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
    // Later starts have stored variants, which shouldn't change while the application is used.
    void retryFirstRefresh();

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
    Subscription nextReport_, nextRefresh_;
};

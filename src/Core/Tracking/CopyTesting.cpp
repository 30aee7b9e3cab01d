/*
 * Combines the server's texts for the current language with debugging replacements into one table,
 * from which getCopy answers. A new source, language or replacement, or a response for the current
 * language, first updates its own field and then has the whole table rebuilt by apply. The mutex
 * guards only that table, because the other fields stay on the main thread.
 */
#include "Core/Tracking/CopyTesting.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"

CopyTesting &CopyTesting::instance()
{
    return singleton([] { return CopyTesting(); });
}

void CopyTesting::setSource(std::shared_ptr<CopyTestingSource> source)
{
    source_ = std::move(source);
    overrides_ = source_ ? source_->savedOverrides() : QVariantMap();
    apply();
}

void CopyTesting::setLanguage(const QString &languageCode)
{
    language_ = languageCode;
    apply();
}

QString CopyTesting::getCopy(const QString &tag) const
{
    Copy copy;
    {
        // The entry is copied so that the lock is released before the experiment is tracked below.
        std::shared_lock guard(mutex_);
        const auto found = copies_.find(tag);
        if (found == copies_.end())
            return {};
        copy = *found;
    }
    // Variant 0 of an experiment yields null, though its exposure is recorded; variants from 1 up
    // yield the text.
    const bool isShown = copy.experiment.empty()
        || RZFlatExperimentsController::sharedController().trackVariantForExperimentWithTagname(copy.experiment) >= 1;
    return isShown && !copy.text.isEmpty() ? copy.text : QString();
}

void CopyTesting::checkUpdateRequiredSince(qint64 lastChange)
{
    // Without a saved response this is 0, so a positive time leads to a request. With 500 saved,
    // 500 requests nothing and 501 does.
    const qint64 known = overrides_.value(language_).toMap().value("last_change").toLongLong();
    if (!source_ || known >= lastChange)
        return;
    // The language is captured because another may be current when the response arrives. A
    // response without "last_change" is dropped, which keeps the saved texts after a failure.
    source_->requestOverrides(language_, [this, language = language_](const QVariantMap &response) {
        if (response.contains("last_change"))
            takeOver(language, response);
    });
}

void CopyTesting::replaceText(const QString &tag, const QString &text)
{
    if (text.isEmpty())
        replacements_.remove(tag);
    else
        replacements_[tag] = {text, {}};
    apply();
}

void CopyTesting::takeOver(const QString &language, const QVariantMap &response)
{
    overrides_.insert(language, response);
    source_->saveOverrides(overrides_);
    if (language == language_)
        apply();
}

void CopyTesting::apply()
{
    QHash<QString, Copy> copies;
    QVariantMap experiments;
    for (const QVariant &element : overrides_.value(language_).toMap().value("tags").toList()) {
        const QVariantMap entry = element.toMap();
        const QString experiment = entry.value("experiment").toString();
        Copy &copy = copies[entry.value("tag").toString()];
        copy.text = entry.value("text").toString();
        if (experiment == "no_exp")
            continue;
        copy.experiment = experiment.toStdString();
        experiments.insert(experiment,
                           QVariantMap{{"id", experiment}, {"variant", entry.value("variant")}, {"track", true}});
    }
    // Added last so that a debugging text wins over the server's for the same tag. Its experiment
    // is empty, so it is shown without tracking.
    copies.insert(replacements_);
    // The experiments are registered before the new table becomes visible, so getCopy finds no
    // text from it whose experiment hasn't been passed on yet.
    RZFlatExperimentsController::sharedController().etlib().createOrUpdateExperimentsWithSSVData(experiments);
    std::lock_guard guard(mutex_);
    copies_ = std::move(copies);
}

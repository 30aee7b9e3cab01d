/*
 * The overloads all lead to the one with a type, which hands the event to the shared manager. An
 * error is first flattened into plain values and then logged with the type Error.
 */
#include "Core/Tracking/EventLog.h"

#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/RZSkrellManager.h"

void EventLog::skrell(const QString &message, const QVariantMap &data)
{
    skrell(message, SkrellType::Event, data);
}

void EventLog::skrell(const QString &message, SkrellType type, const QVariantMap &data)
{
    RZSkrellManager::sharedSkrellManager().addSkrell({message, data, type});
}

static QString orElse(const QString &text, const char *otherwise)
{
    return text.isEmpty() ? QString(otherwise) : text;
}

void EventLog::skrell(const QString &message, const Error &error, const QVariantMap &data)
{
    QVariantMap described = data;
    // The error's values are inserted after the caller's, so they replace caller data under the
    // same four keys.
    described.insert("code", error.code());
    described.insert("domain", orElse(error.domain(), "none"));
    described.insert("message", orElse(englishDescription(error), "No description"));
    described.insert("localizedDescription", orElse(error.message(), "Empty description"));
    skrell(message, SkrellType::Error, described);
}

#pragma once

#include "Platform/Foundation/Error.h"

struct URLRequest;

inline const QString SSVErrorDomain = QStringLiteral("SSVErrorDomain");
enum class SSVError { InvalidResponse = 100, UnusableLayout = 101, UnusablePackage = 102 };

inline Error ssvError(SSVError code, QVariantMap details)
{
    return {SSVErrorDomain, int(code), std::move(details)};
}

// The application's request identity, experiments, event log and zip extraction.
class SSVFacadeDelegate
{
public:
    virtual ~SSVFacadeDelegate() = default;

    // For the update call only; packages are downloaded without these headers.
    virtual void willSendUpdateRequest(URLRequest &request) = 0;
    // Tracks the exposure and returns the variant. 0 means the shipped layout.
    virtual qint64 didPresentViewForExperimentTagname(const QString &tag) = 0;
    // Maps tags to {"id", "variant", "track"}.
    virtual void didReceiveExperimentsUpdate(const QVariantMap &experiments) = 0;
    virtual void reportError(const Error &error) = 0;
    // Called on the store's queue; all others on the main thread. The archive is untrusted.
    virtual Error unzipFile(const QString &zipFile, const QString &folder) const = 0;
};

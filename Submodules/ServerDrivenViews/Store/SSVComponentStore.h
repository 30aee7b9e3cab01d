#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Weak.h"
#include "ServerDrivenViews/SSVFacadeDelegate.h"
#include "ServerDrivenViews/Store/SSVComponentStoreUpdateCall.h"

class Bundle;
class SSVComponentFiles;

// Posted on the main thread for each component that an update changed. "componentName" in the info names it.
inline const QString kSSVComponentStoreComponentUpdatedNotification =
    QStringLiteral("kSSVComponentStoreComponentUpdatedNotification");

// The downloaded packages, by component name. A failed download has no entry.
using SSVPackages = QHash<QString, QByteArray>;

struct SSVUpdateResult
{
    QVariantMap experimentChanges;
    QStringList changedComponents;
    QList<Error> packageErrors; // each turns one component off; the update goes on
    Error error;
};

// The components that the server has put in force: a record and a folder for each. Main thread only. Lookups read a
// copy of the records, so they never wait for the files, which are written on a queue.
class SSVComponentStore : public Object
{
public:
    // Lookups find nothing until the records have been read.
    static std::shared_ptr<SSVComponentStore> open(const QString &folder, Weak<SSVFacadeDelegate> delegate);
    SSVComponentStore(const QString &folder, Weak<SSVFacadeDelegate> delegate);

    static Subscription observeComponents(std::function<void(const QString &componentName)> changed);

    std::optional<SSVComponentViewVariant> variantForComponentName(const QString &name) const;
    QString layoutDataURLForVariant(const SSVComponentViewVariant &variant) const;
    QString localizationDataURLForVariant(const SSVComponentViewVariant &variant) const;
    // Null if the package has no images.
    std::shared_ptr<const Bundle> localBundleForVariant(const SSVComponentViewVariant &variant) const;

    void createUpdateCallRequest(std::function<void(const SSVComponentStoreUpdateCallRequest &)> completion);
    bool needsPackage(const SSVComponentStoreUpdateCallResponseComponent &component) const;
    void updateDataFromResponse(const SSVComponentStoreUpdateCallResponse &response, const SSVPackages &packages,
                                std::function<void(const SSVUpdateResult &)> completion);

private:
    // Runs `work` on the queue, then copies the records and runs `completion` on the main thread.
    void perform(std::function<void(SSVComponentFiles &)> work, std::function<void()> completion);

    const DispatchQueue queue_{"SSVComponentStore"};
    const std::shared_ptr<SSVComponentFiles> files_;
    QList<SSVComponentViewVariant> variants_;
};

#pragma once

#include "ServerDrivenViews/Store/SSVComponentStore.h"

class ObjectContext;
class SSVStoredVariant;

// The component store's database and package folders. Except for the paths, it is used on the store's queue only.
class SSVComponentFiles
{
public:
    using Component = SSVComponentStoreUpdateCallResponseComponent;

    SSVComponentFiles(QString folder, Weak<SSVFacadeDelegate> delegate, const DispatchQueue &queue);

    QString path(const QString &componentName, SSVComponentViewVariant::ResourceType resource) const;
    static bool needsPackage(const Component &component, const QString &installedHash);

    void createFolder();
    QList<SSVComponentViewVariant> variants() const;
    SSVUpdateResult apply(const SSVComponentStoreUpdateCallResponse &response, const SSVPackages &packages);

private:
    QString componentFolder(const QString &name) const { return folder_ + u'/' + name; }
    void putInForce(const Component &component, const QByteArray &package, SSVUpdateResult &result);
    void withdraw(const QString &name, SSVUpdateResult &result);
    // A package that can't be extracted leaves the installed one as it is.
    Error writeResources(const QByteArray &package, SSVStoredVariant &record) const;

    const QString folder_;
    const Weak<SSVFacadeDelegate> delegate_;
    const std::shared_ptr<ObjectContext> context_;
};

/*
 * Keeps the component database and one folder of resources per component, and brings both in line
 * with a server response. apply goes through the response: putInForce updates or creates a record
 * and has writeResources install the package, while withdraw deletes folder and record. Both add
 * to one SSVUpdateResult, and a single save at the end commits the records, whereas folders change
 * at once. The stored resourceHash ties the two together: it names the installed package and
 * decides through needsPackage whether another one is needed.
 */
#include "ServerDrivenViews/Store/SSVComponentFiles.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/ObjectContext.h"

#include <QDir>

class SSVStoredVariant : public StoredObject
{
public:
    // The name is the key that putInForce and withdraw look a record up by, and it also names the
    // component's folder.
    Stored<QString> componentName{this, "componentName", Unique::Yes};
    Stored<qint64> experimentID{this, "experimentID"};
    Stored<qint64> experimentVariant{this, "experimentVariant"};
    Stored<QString> experimentTagName{this, "experimentTagName"};
    Stored<bool> isExperimentOn{this, "isExperimentOn"};
    // Empty while no package is installed, which makes needsPackage ask for one.
    Stored<QString> resourceHash{this, "resourceHash"};
    Stored<unsigned> resourceTypesBits{this, "resourceTypesBits"};
};

using Resource = SSVComponentViewVariant::ResourceType;

static Error cannotWrite(const QString &path)
{
    return {fileErrorDomain, int(FileError::CannotWrite), {{"path", path}}};
}

// The map is keyed by tag, so a later component with the same tag replaces the earlier entry. Call
// this once isExperimentOn has its final value, because "track" is read from the record here.
static void addExperimentChange(const SSVStoredVariant &record, SSVUpdateResult &result)
{
    if (record.experimentTagName().isEmpty())
        return;
    result.experimentChanges.insert(record.experimentTagName(),
                                    QVariantMap{{"id", record.experimentID()},
                                                {"track", record.isExperimentOn()},
                                                {"variant", record.experimentVariant()}});
}

// folder_ is declared before context_ and so is initialised first. The database path must use the
// member, since the parameter has been moved from by then.
SSVComponentFiles::SSVComponentFiles(QString folder, Weak<SSVFacadeDelegate> delegate, const DispatchQueue &queue)
    : folder_(std::move(folder)), delegate_(std::move(delegate)),
      context_(
          ObjectStore::at(folder_ + "/SSVComponentStore.sqlite", {entity<SSVStoredVariant>("SSVComponentViewVariant")})
              ->context(queue))
{
}

// Only composes the path and doesn't check that anything exists there. With the folder "/ssv", the
// layout of "Banner" is "/ssv/Banner/layout.dat".
QString SSVComponentFiles::path(const QString &componentName, Resource resource) const
{
    return componentFolder(componentName)
        + (resource == Resource::Layout             ? "/layout.dat"
               : resource == Resource::Localization ? "/localization.dat"
                                                    : "/images.bundle");
}

// With "a1" installed, a response with "a1" needs no package and one with "b2" does. An empty
// installed hash needs one whatever the response says, and a component without an experiment never
// does.
bool SSVComponentFiles::needsPackage(const Component &component, const QString &installedHash)
{
    return component.isExperimentOn && component.experimentID != SSVComponentViewVariant::noExperiment
        && (installedHash.isEmpty() || installedHash != component.resourceHash);
}

void SSVComponentFiles::createFolder()
{
    AppFolders::make(folder_);
    AppFolders::excludeFromBackup(folder_);
}

QList<SSVComponentViewVariant> SSVComponentFiles::variants() const
{
    QList<SSVComponentViewVariant> variants;
    Error error;
    for (const auto &record : context_->fetch<SSVStoredVariant>({}, {}, &error)) {
        variants.append({record->componentName(), record->experimentID(), record->experimentVariant(),
                         record->experimentTagName(), record->isExperimentOn(), record->resourceHash(),
                         record->resourceTypesBits()});
    }
    // The caller gets no error, so it can't tell an unreadable store from an empty one. That is
    // why apply makes a read of its own first.
    logIfFailed("Reading the component store", error);
    return variants;
}

SSVUpdateResult SSVComponentFiles::apply(const SSVComponentStoreUpdateCallResponse &response,
                                         const SSVPackages &packages)
{
    SSVUpdateResult result;
    // No folder is changed unless its record can be read.
    context_->first<SSVStoredVariant>({}, &result.error);
    if (result.error)
        return result;
    for (const Component &component : response.components) {
        if (component.isExperimentOn)
            putInForce(component, packages[component.componentName], result);
        else
            withdraw(component.componentName, result);
    }
    // Commits the records of all components together. An error here replaces a folder error that
    // withdraw may have left.
    if (const Error error = context_->save())
        result.error = error;
    return result;
}

// A new component gets its record before its package is installed. If the installation fails, the
// record stays with the experiment off, and its unchanged hash makes the next update try again.
void SSVComponentFiles::putInForce(const Component &component, const QByteArray &package, SSVUpdateResult &result)
{
    auto record = context_->first<SSVStoredVariant>(where("componentName") == component.componentName);
    bool isChanged = !record;
    if (!record) {
        record = context_->make<SSVStoredVariant>();
        record->componentName = component.componentName;
    }
    record->experimentID = component.experimentID;
    record->experimentVariant = component.variant;
    record->experimentTagName = component.experimentTagName;
    record->isExperimentOn = component.experimentID != SSVComponentViewVariant::noExperiment;
    if (needsPackage(component, record->resourceHash())) {
        if (const Error error = writeResources(package, *record)) {
            record->isExperimentOn = false;
            result.packageErrors.append(error);
        } else {
            // Set only after the installation has succeeded, as a hash without its package would
            // stop further downloads.
            record->resourceHash = component.resourceHash;
            isChanged = true;
        }
    }
    // Comes after the installation, which may have turned the experiment off.
    addExperimentChange(*record, result);
    if (isChanged)
        result.changedComponents.append(component.componentName);
}

// A name without a record is ignored, since a response may withdraw a component that was never
// installed.
void SSVComponentFiles::withdraw(const QString &name, SSVUpdateResult &result)
{
    const auto record = context_->first<SSVStoredVariant>(where("componentName") == name);
    if (!record)
        return;
    record->isExperimentOn = false;
    // Reads the record, so it must come before the removal. The tag is reported with "track"
    // false.
    addExperimentChange(*record, result);
    if (!QDir(componentFolder(name)).removeRecursively())
        result.error = cannotWrite(componentFolder(name));
    context_->remove(record);
    result.changedComponents.append(name);
}

// Unpacks into a staging folder first and replaces the component's folder only when extraction has
// succeeded. An empty package, which is what apply passes after a failed download, is an error.
Error SSVComponentFiles::writeResources(const QByteArray &package, SSVStoredVariant &record) const
{
    const QString name = record.componentName();
    const auto delegate = delegate_.lock();
    if (package.isEmpty() || !delegate)
        return ssvError(SSVError::UnusablePackage, {{"componentName", name}});

    // No component's name contains a dot.
    QDir staging(folder_ + "/.staging");
    const QString zipFile = staging.filePath("data.zip"), extracted = staging.filePath("package");
    // Clears what an interrupted installation may have left. The guard below does the same on
    // every way out.
    staging.removeRecursively();
    const auto cleanUp = qScopeGuard([&] { staging.removeRecursively(); });
    if (!AppFolders::make(extracted))
        return cannotWrite(extracted);
    if (const Error error = replaceFile(zipFile, package))
        return error;
    if (const Error error = delegate->unzipFile(zipFile, extracted))
        return error;

    // Cleared before the old folder goes. If the removal or the rename fails, the empty hash makes
    // the next update fetch the package again.
    record.resourceHash = QString();
    record.resourceTypesBits = 0;
    if (!QDir(componentFolder(name)).removeRecursively() || !staging.rename(extracted, componentFolder(name)))
        return cannotWrite(componentFolder(name));
    // The bits come from the files found, not from the response: a package with a layout and
    // images but no localization gives 1 | 4 = 5.
    for (const Resource resource : {Resource::Layout, Resource::Localization, Resource::Images}) {
        if (QFileInfo::exists(path(name, resource)))
            record.resourceTypesBits = record.resourceTypesBits() | resource;
    }
    return {};
}

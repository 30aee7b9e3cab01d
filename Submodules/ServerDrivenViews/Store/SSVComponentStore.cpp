/*
 * Gives the main thread quick lookups of the components while files and database are handled on a
 * queue. Every access to the database goes through perform, which runs work on the queue, reads
 * the records again and replaces variants_ on the main thread before the completion runs. Lookups
 * use only that copy and may therefore lag behind work in progress.
 */
#include "ServerDrivenViews/Store/SSVComponentStore.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Bundle.h"
#include "ServerDrivenViews/Store/SSVComponentFiles.h"

// Creating the folder through perform also brings the first read of the records into variants_.
std::shared_ptr<SSVComponentStore> SSVComponentStore::open(const QString &folder, Weak<SSVFacadeDelegate> delegate)
{
    auto store = std::make_shared<SSVComponentStore>(folder, std::move(delegate));
    store->perform(&SSVComponentFiles::createFolder, [] {});
    return store;
}

// files_ needs queue_ at construction, so queue_ must stay declared before it.
SSVComponentStore::SSVComponentStore(const QString &folder, Weak<SSVFacadeDelegate> delegate)
    : files_(std::make_shared<SSVComponentFiles>(folder, std::move(delegate), queue_))
{
}

void SSVComponentStore::perform(std::function<void(SSVComponentFiles &)> work, std::function<void()> completion)
{
    // The copy is replaced before the completion, which can thus look up what its own work has
    // changed.
    const auto finish = guarded(this, [this, completion](const QList<SSVComponentViewVariant> &variants) {
        variants_ = variants;
        completion();
    });
    // The block holds files_ itself and not the store, so work under way doesn't depend on the
    // store's lifetime.
    queue_.async([files = files_, work, finish] {
        work(*files);
        // The capture calls variants() while still on the queue. Only the finished list crosses to
        // the main thread.
        DispatchQueue::main().async([finish, variants = files->variants()] { finish(variants); });
    });
}

Subscription SSVComponentStore::observeComponents(std::function<void(const QString &)> changed)
{
    return NotificationCenter::observe(
        kSSVComponentStoreComponentUpdatedNotification,
        [changed](const Notification &note) { changed(note.info["componentName"].toString()); });
}

// Returns a copy, which stays valid when perform replaces variants_.
std::optional<SSVComponentViewVariant> SSVComponentStore::variantForComponentName(const QString &name) const
{
    const auto found = std::ranges::find(variants_, name, &SSVComponentViewVariant::componentName);
    return found == variants_.end() ? std::nullopt : std::optional(*found);
}

QString SSVComponentStore::layoutDataURLForVariant(const SSVComponentViewVariant &variant) const
{
    return files_->path(variant.componentName, SSVComponentViewVariant::Layout);
}

QString SSVComponentStore::localizationDataURLForVariant(const SSVComponentViewVariant &variant) const
{
    return files_->path(variant.componentName, SSVComponentViewVariant::Localization);
}

std::shared_ptr<const Bundle> SSVComponentStore::localBundleForVariant(const SSVComponentViewVariant &variant) const
{
    if (!(variant.resourceTypesBits & SSVComponentViewVariant::Images))
        return nullptr;
    return std::make_shared<Bundle>(files_->path(variant.componentName, SSVComponentViewVariant::Images));
}

void SSVComponentStore::createUpdateCallRequest(
    std::function<void(const SSVComponentStoreUpdateCallRequest &)> completion)
{
    // There is no work to do, but the pass through the queue refreshes variants_, so the request
    // doesn't list an outdated copy.
    perform([](SSVComponentFiles &) {}, [this, completion] { completion({variants_}); });
}

bool SSVComponentStore::needsPackage(const SSVComponentStoreUpdateCallResponseComponent &component) const
{
    const auto stored = variantForComponentName(component.componentName);
    return SSVComponentFiles::needsPackage(component, stored ? stored->resourceHash : QString());
}

void SSVComponentStore::updateDataFromResponse(const SSVComponentStoreUpdateCallResponse &response,
                                               const SSVPackages &packages,
                                               std::function<void(const SSVUpdateResult &)> completion)
{
    // Shared by both steps. The queue writes it before the completion is dispatched, and the main
    // thread reads it only afterwards, so it needs no lock.
    const auto result = std::make_shared<SSVUpdateResult>();
    perform([=](SSVComponentFiles &files) { *result = files.apply(response, packages); },
            [this, result, completion] {
                // Observers are told before the caller, and also when the result carries an error,
                // because some components may have changed by then.
                for (const QString &name : std::as_const(result->changedComponents))
                    NotificationCenter::post(kSSVComponentStoreComponentUpdatedNotification, this,
                                             {{"componentName", name}});
                completion(*result);
            });
}

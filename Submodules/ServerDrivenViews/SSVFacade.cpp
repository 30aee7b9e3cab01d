/*
 * Opens the component store, creates its update controller and hands the store to the shared
 * loaders. The other methods forward to these objects.
 */
#include "ServerDrivenViews/SSVFacade.h"

#include "ServerDrivenViews/Layouts/SSVLocalizationLoader.h"
#include "ServerDrivenViews/Layouts/SSVNibLoader.h"

SSVFacade::SSVFacade(const QString &storeFolder, const QString &currentLanguage, SSVClient client,
                     Weak<SSVFacadeDelegate> delegate)
    : componentStore_(SSVComponentStore::open(storeFolder, delegate)),
      updateController_(
          std::make_shared<SSVComponentStoreUpdateController>(componentStore_, std::move(client), delegate))
{
    // The loaders take weak references, so it is the facade's own pointer that keeps the store
    // alive for them.
    SSVNibLoader::shared().setComponentStore(componentStore_);
    // The delegate is moved here, after the store and the controller have received their copies.
    SSVNibLoader::shared().setDelegate(std::move(delegate));
    SSVLocalizationLoader::shared().setComponentStore(componentStore_);
    setCurrentLanguage(currentLanguage);
}

void SSVFacade::synchronizedUpdateFromURL(const QUrl &url, std::function<void(const Error &)> completion)
{
    updateController_->updateFromURL(url, std::move(completion));
}

void SSVFacade::setCurrentLanguage(const QString &code)
{
    SSVLocalizationLoader::shared().setCurrentLanguage(code);
}

void SSVFacade::setEnableLocalDB(bool enable)
{
    SSVNibLoader::shared().setEnableLocalDB(enable);
}

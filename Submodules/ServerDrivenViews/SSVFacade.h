#pragma once

#include "ServerDrivenViews/Store/SSVComponentStoreUpdateController.h"

// The one object of this library that the application holds. While it exists, the shared loaders read its store. Main
// thread only.
class SSVFacade
{
public:
    SSVFacade(const QString &storeFolder, const QString &currentLanguage, SSVClient client,
              Weak<SSVFacadeDelegate> delegate);

    // An update that is requested while one runs starts after it.
    void synchronizedUpdateFromURL(const QUrl &url, std::function<void(const Error &)> completion);
    bool isUpdating() const { return updateController_->isUpdating(); }

    void setCurrentLanguage(const QString &code);
    // Allows downloaded layouts.
    void setEnableLocalDB(bool enable);
    const std::shared_ptr<SSVComponentStore> &componentStore() const { return componentStore_; }

private:
    const std::shared_ptr<SSVComponentStore> componentStore_;
    const std::shared_ptr<SSVComponentStoreUpdateController> updateController_;
};

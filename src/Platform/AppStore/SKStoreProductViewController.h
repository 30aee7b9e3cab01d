#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Error.h"

class SKStoreProductViewController;
class StoreProductPage;

class SKStoreProductViewControllerDelegate
{
public:
    virtual ~SKStoreProductViewControllerDelegate() = default;
    // The user is done. The delegate dismisses the sheet.
    virtual void productViewControllerDidFinish(SKStoreProductViewController &sheet) = 0;
};

// A sheet with the store's page of an application. Load the product first, and present the sheet if that succeeds.
class SKStoreProductViewController : public UINavigationController
{
public:
    SKStoreProductViewController();

    void setDelegate(Weak<SKStoreProductViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    void loadProduct(const QString &itemIdentifier, std::function<void(const Error &)> completion);

private:
    const std::shared_ptr<StoreProductPage> page_;
    Weak<SKStoreProductViewControllerDelegate> delegate_;
};

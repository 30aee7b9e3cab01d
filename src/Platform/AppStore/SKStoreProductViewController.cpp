/*
 * Shows a single product page inside a navigation stack; its Done button reports to the delegate,
 * and a load either goes to that page or fails at once.
 */
#include "Platform/AppStore/SKStoreProductViewController.h"

#include "Platform/AppStore/AppStore.h"
#include "Platform/AppStore/StoreProductPage.h"
#include "Platform/URLLoading/URLError.h"

SKStoreProductViewController::SKStoreProductViewController() : page_(std::make_shared<StoreProductPage>())
{
    setViewControllers({page_});
    navigationItem(*page_).setLeftBarButtonItem(
        std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Done, guarded(this, [this] {
                                              // Done only tells the delegate, which has to do the
                                              // closing.
                                              if (delegate_)
                                                  delegate_->productViewControllerDidFinish(*this);
                                          })));
}

void SKStoreProductViewController::loadProduct(const QString &itemIdentifier,
                                               std::function<void(const Error &)> completion)
{
    const QUrl product = AppStore::url("app/id" + itemIdentifier);
    // Without a store address, the completion runs before this method returns, and an empty one
    // would throw.
    if (AppStore::isAvailable())
        page_->load(product, std::move(completion));
    else
        completion(URLError::make(URLError::ResourceUnavailable, product));
}

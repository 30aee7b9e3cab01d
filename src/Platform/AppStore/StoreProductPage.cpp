/*
 * Shows an address in a web view and reports how the first load ended, through a completion that
 * runs once.
 */
#include "Platform/AppStore/StoreProductPage.h"

#include "Platform/Web/UIWebView.h"

void StoreProductPage::loadView()
{
    const auto page = std::make_shared<UIWebView>();
    page->setDelegate(this);
    setView(page);
}

void StoreProductPage::load(const QUrl &address, std::function<void(const Error &)> completion)
{
    completion_ = std::move(completion);
    static_cast<UIWebView &>(*view()).loadRequest({.url = address});
}

void StoreProductPage::webViewDidFinishLoad(UIWebView &page)
{
    setTitle(page.title());
    finish({});
}

void StoreProductPage::webViewDidFailLoad(UIWebView &, const Error &error)
{
    finish(error);
}

void StoreProductPage::finish(const Error &error)
{
    // The member is emptied before the call, so later page loads report nothing and the completion
    // may itself start another load.
    if (const auto completion = std::exchange(completion_, nullptr))
        completion(error);
}

#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Web/UIWebViewDelegate.h"

class QUrl;

// The web page in a store sheet.
class StoreProductPage : public UIViewController, public UIWebViewDelegate
{
public:
    void load(const QUrl &address, std::function<void(const Error &)> completion);

    void loadView() override;

private:
    void webViewDidFinishLoad(UIWebView &page) override;
    void webViewDidFailLoad(UIWebView &page, const Error &error) override;
    void finish(const Error &error);

    std::function<void(const Error &)> completion_; // null once the first load has ended
};

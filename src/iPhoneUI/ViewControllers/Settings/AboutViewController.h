#pragma once

#include "UI/Presentation/Web/WebViewController.h"

// The page about the company, with the application's version and build number.
class AboutViewController : public WebViewController
{
public:
    AboutViewController();

    void reloadURL() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    void languageDidChange() override { reloadURL(); }

    void webViewDidFinishLoad(UIWebView &view) override;
    void webViewDidFailLoad(UIWebView &view, const Error &error) override;

private:
    void showBarItems();

    std::shared_ptr<UIView> buildView_;
    std::shared_ptr<UIBarButtonItem> versionButton_;
    std::shared_ptr<UIBarButtonItem> closeItem_; // null on phones
    bool didLoad_ = false;
};

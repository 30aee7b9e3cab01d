#pragma once

#include "Platform/Foundation/Error.h"
#include "UI/Presentation/Web/WebViewController.h"

#include <QUrlQuery>

// A page on which an outside service asks the user for consent (OAuth). The page answers by opening a link to its
// "redirect_uri", which must return the "state" of the request.
class ConsentScreen : public WebViewController
{
public:
    // Runs once, after the screen has disappeared.
    using Completion = std::function<void(const QUrlQuery &answer, const Error &error)>;

    ConsentScreen(const QUrl &request, Completion completion);

    // Closes the screen if the link answers the request.
    void receive(const QUrl &link);

    void viewDidLoad() override;
    void viewDidDisappear(bool animated) override;
    bool webViewShouldStartLoad(UIWebView &view, const URLRequest &request, UIWebViewNavigationType type) override;
    void webViewDidFailLoad(UIWebView &view, const Error &error) override;

private:
    void close(const QUrlQuery &answer, const Error &error);

    Completion completion_;
    QUrlQuery answer_;
    Error error_;
};

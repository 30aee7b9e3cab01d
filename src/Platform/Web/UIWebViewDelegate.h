#pragma once

class Error;
class UIWebView;
struct URLRequest;

enum class UIWebViewNavigationType { LinkClicked, FormSubmitted, BackForward, Reload, Other };

class UIWebViewDelegate
{
public:
    virtual ~UIWebViewDelegate() = default;
    virtual bool webViewShouldStartLoad(UIWebView &, const URLRequest &, UIWebViewNavigationType) { return true; }
    // Followed by one of the other two, unless another load starts first.
    virtual void webViewDidStartLoad(UIWebView &) {}
    virtual void webViewDidFinishLoad(UIWebView &) {}
    // Also for a page that the server refuses, with an HTTP status of 400 or more.
    virtual void webViewDidFailLoad(UIWebView &, const Error &) {}
};

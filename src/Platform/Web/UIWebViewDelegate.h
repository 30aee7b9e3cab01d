#pragma once

class Error;
class UIWebView;
struct URLRequest;

enum class UIWebViewNavigationType { LinkClicked, BackForward, Reload, Other };

class UIWebViewDelegate
{
public:
    virtual ~UIWebViewDelegate() = default;
    virtual bool webViewShouldStartLoad(UIWebView &, const URLRequest &, UIWebViewNavigationType) { return true; }
    // One of the other two follows, unless something else is loaded in the meantime.
    virtual void webViewDidStartLoad(UIWebView &) {}
    virtual void webViewDidFinishLoad(UIWebView &) {}
    virtual void webViewDidFailLoad(UIWebView &, const Error &) {}
};

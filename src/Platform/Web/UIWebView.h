#pragma once

#include "Platform/URLLoading/URLSession.h"
#include "Platform/Views/UIView.h"
#include "Platform/Web/UIWebViewDelegate.h"

class UIScrollView;
class WebDocument;
class WebPageView;

// Shows the text, tables, links and images of web pages. It doesn't run scripts, submit forms or read local files.
class UIWebView : public UIView
{
public:
    UIWebView();
    ~UIWebView() override;

    void loadRequest(const URLRequest &request);
    void loadHTMLString(const QString &html, const QUrl &baseURL = {});
    void reload();
    void stopLoading();
    bool isLoading() const { return task_ != nullptr; }
    bool canGoBack() const { return history_.size() > 1; }
    void goBack();

    // The current page's request.
    const URLRequest &request() const;
    QString title() const;

    void setDelegate(Weak<UIWebViewDelegate> delegate) { delegate_ = std::move(delegate); }
    const std::shared_ptr<UIScrollView> &scrollView() const { return scrollView_; }

    void layoutSubviews() override;

private:
    struct Page
    {
        URLRequest request;
        QString html; // for pages without a URL
        QPointF offset = {};
    };
    // How a load changes the history.
    enum class Step { Forward, Back, Reload };

    void load(Page page, UIWebViewNavigationType type, Step step);
    void arrived(Page page, Step step, const URLSessionTask::Outcome &outcome);
    void show(const Page &page, Step step, const QString &html);
    void follow(const QString &link);
    void layOutPage();

    const std::shared_ptr<UIScrollView> scrollView_;
    const std::shared_ptr<WebDocument> document_;
    const std::shared_ptr<WebPageView> pageView_;
    const URLSession session_;
    URLSession::Task task_;
    std::vector<Page> history_; // the last one is shown
    Weak<UIWebViewDelegate> delegate_;
};

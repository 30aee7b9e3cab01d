#pragma once

#include "Platform/URLLoading/URLSession.h"
#include "Platform/Views/UIView.h"
#include "Platform/Web/UIWebViewDelegate.h"
#include "Platform/Web/WebForms.h"

class UIScrollView;
class WebDocument;
class WebFormControls;
class WebPageView;

// Shows the text, tables, links, images and plain forms of web pages. It doesn't run scripts or read local files.
class UIWebView : public UIView
{
public:
    UIWebView();
    ~UIWebView() override;

    const Fields &fields() const override;

    void loadRequest(const URLRequest &request);
    void loadHTMLString(const QString &html, const QUrl &baseURL = {});
    void reload();
    void stopLoading();
    bool isLoading() const { return task_ != nullptr; }
    // From 0 to 1, including the page's images. Observable.
    double estimatedProgress() const { return estimatedProgress_; }
    bool canGoBack() const { return history_.size() > 1; }
    void goBack();

    // The current page's request.
    const URLRequest &request() const;
    QString title() const;

    // What the user has entered in the page's forms; empty without a form.
    WebForms::Input formInput() const;
    void setFormInput(const WebForms::Input &input);

    void setDelegate(Weak<UIWebViewDelegate> delegate) { delegate_ = std::move(delegate); }
    const std::shared_ptr<UIScrollView> &scrollView() const { return scrollView_; }

    void layoutSubviews() override;

private:
    struct Page
    {
        URLRequest request;
        QString html; // for pages that can't be requested again
        QPointF offset = {};
    };
    // How a load changes the history.
    enum class Step { Forward, Back, Reload };

    void load(Page page, UIWebViewNavigationType type, Step step);
    void received(Page page, Step step, const URLSessionTask::Outcome &outcome);
    void show(const Page &page, Step step, const QString &html);
    void follow(const QString &link);
    void submit(size_t field);
    void layOutPage();
    void showProgress();
    void setEstimatedProgress(double progress) { change("estimatedProgress", estimatedProgress_, progress); }

    const std::shared_ptr<UIScrollView> scrollView_;
    const std::shared_ptr<WebDocument> document_;
    const std::shared_ptr<WebPageView> pageView_;
    std::unique_ptr<WebFormControls> formControls_;
    const URLSession session_;
    URLSession::Task task_;
    std::vector<Page> history_; // the last one is shown
    Weak<UIWebViewDelegate> delegate_;
    double estimatedProgress_ = 0;
};

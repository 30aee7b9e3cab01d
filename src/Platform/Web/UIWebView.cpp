/*
 * Loads web pages, shows them in a scroll view and keeps the history for going back. Requests,
 * given HTML, links and forms all pass through load(), which asks the delegate, replaces a running
 * load and either shows stored HTML at once or starts a task that ends in received(). Only show()
 * changes the history, so a load that fails or is stopped leaves the current page in place. The
 * document reports arriving images and style sheets, which leads to another layout or a new
 * progress value. All of this relies on task_ being set exactly while a page is requested.
 */
#include "Platform/Web/UIWebView.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/URLError.h"
#include "Platform/Web/WebDocument.h"
#include "Platform/Web/WebFormControls.h"
#include "Platform/Web/WebPageView.h"

#include <QStringDecoder>

// A load starts at 0.1, reaches 0.6 with the page's HTML and gets the rest from its images and
// style sheets.
static constexpr double progressAtStart = 0.1, progressWithoutResources = 0.6;

UIWebView::UIWebView()
    : scrollView_(std::make_shared<UIScrollView>()),
      document_(std::make_shared<WebDocument>(WebDocument::Callbacks{
          .changed = guarded(this, [this] { layOutPage(); }), .advanced = guarded(this, [this] { showProgress(); })})),
      pageView_(std::make_shared<WebPageView>([this](const QString &link) { follow(link); }))
{
    setBackgroundColor(Qt::white);
    scrollView_->addSubview(pageView_);
    addSubview(scrollView_);
}

UIWebView::~UIWebView()
{
    stopLoading();
}

const Fields &UIWebView::fields() const
{
    static const Fields table = UIView::fields().with({observable("estimatedProgress")});
    return table;
}

// Refers to an entry of the history, so the reference lasts only until the next page is shown.
const URLRequest &UIWebView::request() const
{
    static const URLRequest none;
    return history_.empty() ? none : history_.back().request;
}

QString UIWebView::title() const
{
    return document_->text().metaInformation(QTextDocument::DocumentTitle);
}

// Loading

void UIWebView::loadRequest(const URLRequest &request)
{
    load({request, {}}, UIWebViewNavigationType::Other, Step::Forward);
}

void UIWebView::loadHTMLString(const QString &html, const QUrl &baseURL)
{
    // A null string would make load() request the address, so it becomes an empty one, which shows
    // an empty page.
    load({{.url = baseURL}, html.isNull() ? QString("") : html}, UIWebViewNavigationType::Other, Step::Forward);
}

void UIWebView::reload()
{
    if (!history_.empty())
        load(history_.back(), UIWebViewNavigationType::Reload, Step::Reload);
}

void UIWebView::goBack()
{
    // The current page stays in the history until the previous one has arrived, so a failure
    // changes nothing.
    if (canGoBack())
        load(history_[history_.size() - 2], UIWebViewNavigationType::BackForward, Step::Back);
}

void UIWebView::stopLoading()
{
    // task_ is emptied before the task is cancelled, so isLoading() is already false by then. The
    // delegate isn't told, and the progress stays where it was.
    if (const auto task = std::exchange(task_, nullptr))
        task->cancel();
}

void UIWebView::load(Page page, UIWebViewNavigationType type, Step step)
{
    // Asked before anything changes: if the delegate refuses, a load that is already running goes
    // on.
    if (delegate_ && !delegate_->webViewShouldStartLoad(*this, page.request, type))
        return;
    stopLoading();
    setEstimatedProgress(progressAtStart);
    if (delegate_)
        delegate_->webViewDidStartLoad(*this);
    if (!page.html.isNull()) {
        show(page, step, page.html);
        return;
    }
    const QUrl &address = page.request.url;
    if (address.scheme() != "https" && address.scheme() != "http") {
        // Takes the same path as a failed request, so the delegate hears of the failure after the
        // start.
        received(page, step, {.error = URLError::make(URLError::UnsupportedURL, address)});
        return;
    }
    constexpr qint64 megabyte = 1 << 20;
    // A copy, so that the size limit and the user agent don't get into the history with the page.
    URLRequest request = page.request;
    request.maxResponseSize = 2 * megabyte;
    if (const QString agent = UserDefaults::standard()->string("UserAgent"); !agent.isEmpty())
        request.headers.set("User-Agent", agent);
    task_ = session_.dataTask(request);
    task_->resume(DispatchQueue::main(),
                  guarded(this, [this, page, step](const auto &outcome) { received(page, step, outcome); }));
}

static QString textOf(const URLSessionTask::Outcome &outcome)
{
    const QString kind = outcome.response.mimeType();
    // An image by itself becomes a page with one image element, which the document then loads like
    // any other.
    if (kind.startsWith("image/"))
        return QString("<img src=\"%1\">").arg(outcome.response.url.toString(QUrl::FullyEncoded).toHtmlEscaped());
    const QString type = outcome.response.headers.value(u"Content-Type");
    // From "text/html; charset="utf-8"" this takes "utf-8". If the decoder doesn't know the name,
    // the encoding is looked up in the HTML itself.
    QStringDecoder decoder(type.section("charset=", 1).remove('"').trimmed().toLatin1().constData());
    if (!decoder.isValid())
        decoder = QStringDecoder::decoderForHtml(outcome.body);
    const QString text = decoder(outcome.body);
    return kind == "text/plain" ? "<pre style=\"white-space: pre-wrap\">" + text.toHtmlEscaped() + "</pre>" : text;
}

void UIWebView::received(Page page, Step step, const URLSessionTask::Outcome &outcome)
{
    // Must come first: showProgress() does nothing while isLoading() is true.
    task_.reset();
    constexpr int firstFailure = 400;
    const bool isRefused = !outcome.error && outcome.response.status >= firstFailure;
    const Error error = isRefused ? URLError::make(URLError::BadServerResponse, outcome.response.url) : outcome.error;
    if (error) {
        // The page shown before remains, along with its place in the history.
        setEstimatedProgress(1);
        if (delegate_)
            delegate_->webViewDidFailLoad(*this, error);
        return;
    }
    page.request.url = outcome.response.url; // it may have been redirected
    const QString html = textOf(outcome);
    // Going back or reloading must not submit the form again.
    if (page.request.method != u"GET")
        page = {{.url = page.request.url}, html};
    show(page, step, html);
}

// `page` must not refer to an entry of history_, as entries are removed before it is added.
void UIWebView::show(const Page &page, Step step, const QString &html)
{
    if (!history_.empty() && step == Step::Forward)
        history_.back().offset = scrollView_->contentOffset();
    // With the history A, B, C, going back removes C and then B, and adds B as it has just been
    // loaded: A, B. Reloading removes C and adds it again.
    if (!history_.empty() && step != Step::Forward)
        history_.pop_back();
    if (step == Step::Back)
        history_.pop_back();
    history_.push_back(page);
    const WebForms forms(html);
    pageView_->forgetLinks();
    document_->show(forms.htmlWithPlaceholders(), page.request.url);
    formControls_ = std::make_unique<WebFormControls>(forms, *scrollView_, [this](size_t field) { submit(field); });
    // Sets the size of the content, which has to be that of the new page before the offset is
    // applied.
    layOutPage();
    // The top for a new page, or the offset saved when the user left it for another.
    scrollView_->setContentOffset(scrollView_->clamped(page.offset));
    // Images and style sheets may still be loading; estimatedProgress() tells about them.
    if (delegate_)
        delegate_->webViewDidFinishLoad(*this);
}

void UIWebView::follow(const QString &link)
{
    const QUrl address = document_->resolved(link);
    // Scrolls without a load, so neither the history nor the delegate is involved. An unknown
    // anchor does nothing. A full address with a fragment is loaded, even if it is that of the
    // current page.
    if (link.startsWith('#')) {
        if (const auto top = document_->topOf(address.fragment(QUrl::FullyDecoded)))
            scrollView_->setContentOffset(scrollView_->clamped({0, *top}), true);
        return;
    }
    load({{.url = address}, {}}, UIWebViewNavigationType::LinkClicked, Step::Forward);
}

WebForms::Input UIWebView::formInput() const
{
    return formControls_ ? formControls_->forms().input() : WebForms::Input();
}

void UIWebView::setFormInput(const WebForms::Input &input)
{
    if (formControls_)
        formControls_->setInput(input);
}

void UIWebView::submit(size_t field)
{
    if (isLoading()) // a second tap
        return;
    endEditing(true);
    // Without HTML of its own, the new page is requested, and joins the history once the answer is
    // there.
    load({formControls_->forms().submission(field, request().url), {}}, UIWebViewNavigationType::FormSubmitted,
         Step::Forward);
}

void UIWebView::layoutSubviews()
{
    scrollView_->setFrame(bounds());
    layOutPage();
}

void UIWebView::layOutPage()
{
    // Until the first page is shown, there are no form controls either.
    if (history_.empty())
        return;
    // Without a size the layout waits for layoutSubviews(). The order matters: the document is
    // laid out to the width first, then the views that depend on its layout, and the content size
    // comes from the page view's new frame.
    if (!bounds().isEmpty()) {
        document_->layOut(bounds().width());
        pageView_->show(document_->text());
        formControls_->layOut(*document_);
        scrollView_->setContentSize(pageView_->frame().size());
    }
    showProgress();
}

void UIWebView::showProgress()
{
    // With half of the resources loaded, this gives 0.8. During a load it would overwrite the new
    // page's progress with that of the old one.
    if (!isLoading())
        setEstimatedProgress(std::lerp(progressWithoutResources, 1.0, document_->resourceProgress()));
}

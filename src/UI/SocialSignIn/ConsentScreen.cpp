/*
 * Shows one consent page and reports one outcome to its completion. The outcome starts as a
 * cancellation; a matching link or a failed load replaces it through close(), and
 * viewDidDisappear() delivers whatever is stored by then. That is why the Cancel button only has
 * to dismiss the screen.
 */
#include "UI/SocialSignIn/ConsentScreen.h"

#include "Core/Account/AccountError.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/URLLoading/URLRequest.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"

static QString parameterOf(const QUrl &url, const char *name)
{
    return QUrlQuery(url).queryItemValue(name, QUrl::FullyDecoded);
}

ConsentScreen::ConsentScreen(const QUrl &request, Completion completion)
    : WebViewController(request), completion_(std::move(completion)), error_(loginError(LoginError::Cancelled))
{
    setOverridesLeftBarButtonItem(false);
    setPreferredContentSize({415, 600});
}

void ConsentScreen::viewDidLoad()
{
    WebViewController::viewDidLoad();
    navigationItem(*this).setLeftBarButtonItem(cancelBarButton([this] { dismissViewController(true); }));
}

void ConsentScreen::receive(const QUrl &link)
{
    // Otherwise any page could sign the user in to another user's account.
    const QString state = parameterOf(originalURL(), "state");
    // A request without a state accepts no link at all, because a link that also lacks one would
    // otherwise match.
    if (!state.isEmpty() && parameterOf(link, "state") == state)
        close(QUrlQuery(link), {});
}

void ConsentScreen::close(const QUrlQuery &answer, const Error &error)
{
    answer_ = answer;
    error_ = error;
    dismissViewController(true);
}

void ConsentScreen::viewDidDisappear(bool animated)
{
    WebViewController::viewDidDisappear(animated);
    if (presentedViewController())
        return; // only covered
    // The completion may open another screen, which has to wait until this one is gone.
    if (const Completion completion = std::exchange(completion_, nullptr))
        DispatchQueue::main().async([completion, answer = answer_, error = error_] { completion(answer, error); });
}

bool ConsentScreen::webViewShouldStartLoad(UIWebView &view, const URLRequest &request, UIWebViewNavigationType type)
{
    if (request.url.scheme() != QUrl(parameterOf(originalURL(), "redirect_uri")).scheme())
        return WebViewController::webViewShouldStartLoad(view, request, type);
    receive(request.url);
    return false;
}

void ConsentScreen::webViewDidFailLoad(UIWebView &, const Error &error)
{
    close({}, error);
}

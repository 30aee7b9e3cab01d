#pragma once

#include "Core/Messaging/Pushes/MessageThreadPresenter.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"

class P2GToastWindow;

// Opens message threads from anywhere, above the current screen. On a tablet a thread has a window of its own, unless
// something is open above the former one there. All of them close for another user, and so does the banner.
class P2GMessageThreadPresentationHandler : public Object, public MessageThreadPresenter
{
public:
    static const std::shared_ptr<P2GMessageThreadPresentationHandler> &sharedHandler();

    // Returns false, and does nothing, if the thread is on the screen already or the user is signed out.
    bool presentUIForMessageThreadWithIdentifier(const QString &identifier,
                                                 P2GThreadKeyboardMode mode = P2GThreadKeyboardMode::Requests);

    bool messageThreadIsAlreadyOpen(const QString &threadIdentifier) const override;
    void presentMessageThread(const QString &threadIdentifier) override;
    void closeThreads() override;
    void showBanner(const QString &title, const QString &subtitle, std::function<void()> tapped) override;

private:
    // Another thread would close what is open there.
    bool isThreadInWindowCovered() const;
    void createWindowForViewController(const std::shared_ptr<UIViewController> &controller);
    void removeWindow();

    std::shared_ptr<UIWindow> ipadWindow_;
    std::vector<std::weak_ptr<UIViewController>> presented_; // without a window of their own
    std::shared_ptr<P2GToastWindow> toastWindow_;
    Subscription waiting_; // for the end of a loading sheet
    const Subscription userChange_ = AccountSession::onUserChange([this] {
        closeThreads();
        toastWindow_ = nullptr;
    });
};

#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/SlidingNotice.h"

class Error;
class UILabel;

// A short text at the top of a thread: that it is loading, or what has failed.
class P2GMessageToastView : public SlidingNotice
{
public:
    P2GMessageToastView();

    // Stays until it is replaced, or ended by endMessage().
    void animateInWithMessage(const QString &message, const QColor &background);
    void endMessage();
    void animateInAndOutWithMessage(const QString &message, const QColor &background);
    // Without a connection, it says so instead.
    void showError(const Error &error, const QString &message);

private:
    std::function<void()> showing(const QString &message, const QColor &background);

    const std::shared_ptr<UILabel> messageLabel_;
    bool hasLastingMessage_ = false;
};

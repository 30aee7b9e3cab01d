#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/SlidingNotice.h"

class UILabel;

// A short text at the top of a thread: that it is loading, or what has failed.
class P2GMessageToastView : public SlidingNotice
{
public:
    P2GMessageToastView();

    // Stays until it is replaced or slides out.
    void animateInWithMessage(const QString &message, const QColor &background);
    void animateInAndOutWithMessage(const QString &message, const QColor &background);

private:
    std::function<void()> showing(const QString &message, const QColor &background);

    const std::shared_ptr<UILabel> messageLabel_;
};

#pragma once

#include <QString>

#include <functional>

// Opens message threads from notifications. The messaging screens provide it.
class MessageThreadPresenter
{
public:
    virtual ~MessageThreadPresenter() = default;

    // Whether the thread is on screen.
    virtual bool messageThreadIsAlreadyOpen(const QString & /*threadIdentifier*/) const { return false; }
    virtual void presentMessageThread(const QString & /*threadIdentifier*/) {}
    // Before another screen is opened.
    virtual void closeThreads() {}
    // Announces a message while the application is on screen. A new banner replaces the last one.
    virtual void showBanner(const QString & /*title*/, const QString & /*subtitle*/, std::function<void()> /*tapped*/)
    {
    }
};

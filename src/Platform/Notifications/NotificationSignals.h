#pragma once

#include <QDBusConnection>
#include <QObject>

#include <functional>

// Receives the signals of the desktop's notification service.
class NotificationSignals : public QObject
{
    Q_OBJECT

public:
    using Responded = std::function<void(uint id, const QString &action, const QString &typedText)>;
    NotificationSignals(QDBusConnection bus, Responded responded, std::function<void(uint id)> closed);

    // Of the click that is being reported. Empty on desktops without tokens.
    const QString &activationToken() const { return activationToken_; }

private Q_SLOTS:
    // Precedes the click's own signal.
    void activationTokenReceived(uint, const QString &token) { activationToken_ = token; }
    void actionInvoked(uint id, const QString &action)
    {
        responded_(id, action, {});
        activationToken_.clear();
    }
    void notificationReplied(uint id, const QString &text) { responded_(id, "inline-reply", text); }
    void notificationClosed(uint id, uint) { closed_(id); }

private:
    QString activationToken_;
    Responded responded_;
    std::function<void(uint)> closed_;
};
